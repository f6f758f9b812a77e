import { get, json } from './row';

export const kavra = {
  getCurrentStatus: get('/kavra/statusQuery', 'deviceId'),
  queryTimedConfig: get('/kavra/queryTimedConfig', 'deviceId number', { cache: 'queryTimedConfig' }),
  setTimedConfig: json('/kavra/setTimedConfig', 'deviceId operation config'),
  getAllProp: get('/kavra/getAllProp', 'deviceId'),
};
