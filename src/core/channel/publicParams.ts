const allowed = ['deviceId', 'homeId', 'roomId', 'sceneId', 'categoryId', 'id', 'pageType', 'type'];

/** The route parameters that may appear in the click log and the browser's URL. Others can hold passwords, keys and codes. */
export function publicParams(route: string, params: object = {}): Record<string, string | number> {
  // This screen edits arbitrary values, including passwords, under parameter names that its callers choose.
  if (route === 'ModifyParamScreen') return {};
  return Object.fromEntries(
    Object.entries(params).filter(([key, value]) => allowed.includes(key) && (typeof value === 'string' || Number.isFinite(value))),
  );
}
