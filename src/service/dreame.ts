import { get, is } from './row';

/** An area of a robot's map. Its type chooses the name of one that has none. */
export type CleanRegion = { areaId: string | number; name?: string; type?: number; index?: number };

export const dreame = {
  getAllProperties: get('/dreame/getAllProperties', 'deviceId', { answer: is<Record<string, string>> }),
  getProp: get('/dreame/getProp', 'deviceId propKey'),
  setProp: get('/dreame/setProp', 'deviceId propKey propValue'),
  selectCleaning: get('/dreame/selectCleaning', 'deviceId funVal', { fixed: { funNo: 'clean_room' } }),
  syncRegionInfo: get('/dreame/syncRegionInfo', 'deviceId', { answer: is<{ regions?: CleanRegion[] }> }),
  getDeviceImg: get('/dreame/getDeviceImg', 'deviceId', { answer: is<string | undefined> }),
};
