import { form, get, is, json } from './row';

export const security = {
  getSecurityDTO: get('/security/getSecurityDTO', 'deviceId', { cache: 'getSecurityDTO' }),
  getSecurityForm: get('/security/getSecurityForm', 'deviceId', { result: 'reply' }),
  saveSecurity: json('/security/saveSecurity', '', { result: 'reply', body: is<unknown> }),
  getSecuritySelectDeviceList: get('/security/getSecuritySelectDeviceList', 'mode deviceId', { result: 'reply' }),
  getSecurityAlarmInfo: get('/security/getSecurityAlarmInfo', 'deviceId', { result: 'reply' }),
  syncTime: form('/security/syncTime', 'deviceId', { result: 'reply' }),
};
