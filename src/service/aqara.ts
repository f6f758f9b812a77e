import { form, get } from './row';

export const aqara = {
  getFP2ConfigDTO: get('/aqara/getFP2ConfigDTO', 'deviceId'),
  modifyFP2RegionName: form('/aqara/modifyFP2RegionName', 'deviceId key defineName enable'),
};
