import { form, get } from './row';

export const recommend = {
  getNextControlList: get('/recommend/getNextControlList', 'deviceId'),
  delNextControlById: form('/recommend/delNextControlById', 'ids,'),
};
