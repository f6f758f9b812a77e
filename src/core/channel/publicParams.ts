const allowed = ['deviceId', 'homeId', 'roomId', 'sceneId', 'categoryId', 'id', 'pageType', 'type'];

/** Of a route's parameters, all that may leave the app's memory, into the click log or the browser's address. Others hold passwords, keys and codes. */
export function publicParams(route: string, params: object = {}): Record<string, string | number> {
  // It edits any value, passwords too, and its openers name the parameters as they like.
  if (route === 'ModifyParamScreen') return {};
  return Object.fromEntries(
    Object.entries(params).filter(([key, value]) => allowed.includes(key) && (typeof value === 'string' || Number.isFinite(value))),
  );
}
