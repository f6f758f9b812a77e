import { form, get } from './row';

export const player = {
  getPlayerExPageInfo: get('/player/getPageInfoV2', 'deviceId', { cache: 'getPlayerExPageInfo' }),
  getPosters: get('/player/getPosters', 'deviceId searchKey type pageNo pageSize', { cache: 'getPosters' }),
  getAmpBindDeviceList: get('/player/getAmpBindDeviceList', 'deviceId', { cache: 'getAmpBindDeviceList' }),
  getPlayerFileDetailDTO: get('/player/getPlayerFileDetailDTO', 'deviceId fileId', { result: 'reply' }),
  getWDPosters: get('/player/getWDPosters', 'deviceId type pageNo pageSize searchKey', { result: 'reply' }),
  getPlayerConfigDTO: get('/player/getPlayerConfigDTO', 'deviceId', { result: 'reply' }),
  bindAmpDevice: form('/player/bindAmpDevice', 'deviceId ampDeviceId', { result: 'reply' }),
};
