import { get } from './row';

export const dreame = {
  getAllProperties: get('/dreame/getAllProperties', 'deviceId'),
  getProp: get('/dreame/getProp', 'deviceId propKey'),
  setProp: get('/dreame/setProp', 'deviceId propKey propValue'),
  selectCleaning: get('/dreame/selectCleaning', 'deviceId funVal', { fixed: { funNo: 'clean_room' } }),
  syncRegionInfo: get('/dreame/syncRegionInfo', 'deviceId'),
  getDeviceImg: get('/dreame/getDeviceImg', 'deviceId'),
};
