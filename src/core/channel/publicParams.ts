const allowed = ['deviceId', 'homeId', 'roomId', 'sceneId', 'categoryId', 'id', 'pageType', 'type', 'dataType'];

/** Parameters that are public for these native pages only. */
const alsoAllowed = new Map([
  ['YsCamera', ['serialNo', 'cameraIndex', 'global', 'limitSecs']],
  ['AkuvoxCall', ['sip']],
]);

/** The route parameters that may appear in the click log and the browser's URL. Others can hold passwords, keys and codes. */
export function publicParams(route: string, params: object = {}): Record<string, string | number> {
  const names = [...allowed, ...(alsoAllowed.get(route) ?? [])];
  return Object.fromEntries(
    Object.entries(params).filter(([key, value]) => names.includes(key) && (typeof value === 'string' || Number.isFinite(value))),
  );
}
