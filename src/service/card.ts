import { get } from './row';

export const card = {
  cardGetSceneList: get('/card/getSceneList', 'homeId', { result: 'reply' }),
  getDeviceList: get('/card/getDeviceList', 'homeId', { result: 'reply', fixed: { deviceCategoryIds: '5,6,7,8,10,12' } }),
};
