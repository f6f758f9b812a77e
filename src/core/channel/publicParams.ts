const allowed = ['deviceId', 'homeId', 'roomId', 'sceneId', 'categoryId', 'id', 'pageType', 'type', 'dataType'];

/** What the reports of native pages carry besides, and what a screen needs to open again after a reload. */
const alsoAllowed = new Map([
  ['HopePlayList', ['sheetName']],
  ['HopeQQListDetailSong', ['listType']],
  ['BackSongPage', ['title', 'picUrl']],
  ['SmatekSongPage', ['title', 'picUrl']],
  ['SongPage', ['title', 'picUrl', 'picFlag']],
  ['VideoDetail', ['movieId']],
  ['DefaultFilmDetail', ['movieId', 'checkedType']],
  ['ZdFilmDetail', ['movieId']],
  ['VideoChannel', ['chanId', 'range']],
  ['MgTvSearch', ['vodTypeId']],
  ['MgTvDetail', ['clipId', 'vodTypeId']],
  ['YsCamera', ['serialNo', 'cameraIndex', 'global', 'limitSecs']],
  ['AkuvoxCall', ['sip']],
  ['ThirdCloudDeviceAddScreen', ['urlPrefix', 'parentId']],
  ['ThirdCloudChildDeviceAddScreen', ['urlPrefix', 'parentUuid', 'parentInnerDeviceId']],
  ['ThirdCloudDeviceSetScreen', ['urlPrefix', 'uuid', 'parentInnerDeviceId']],
  ['ThinkHomeDeviceAddScreen', ['parentId']],
  ['YsAuthAddView', ['mapId']],
  ['YsDeviceList', ['mapId']],
  ['SelectBind', ['selectedIndex']],
  ['SimBedTimingEdit', ['alarmIndex']],
  ['AirconMode', ['mode']],
  ['AddMode', ['mode']],
  ['SleepMode', ['mode']],
]);

/** The route parameters that may appear in the click log and the browser's URL. Others can hold passwords, keys and codes. */
export function publicParams(route: string, params: object = {}): Record<string, string | number> {
  // This screen edits arbitrary values, including passwords, under parameter names that its callers choose.
  if (route === 'ModifyParamScreen') return {};
  const names = [...allowed, ...(alsoAllowed.get(route) ?? [])];
  return Object.fromEntries(
    Object.entries(params).filter(([key, value]) => names.includes(key) && (typeof value === 'string' || Number.isFinite(value))),
  );
}
