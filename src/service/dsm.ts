import { form, get, is } from './row';

export const dsm = {
  /** Never cached: the password ends after half an hour. */
  getDynamicPassword: get('/dsm/getDynamicPassword', 'deviceId regenerate', { answer: is<{ password: string }> }),
  syncDsmDeviceToGateway: form('/dsm/syncDeviceToGateway', 'deviceId devSn'),
  getBellVideoParam: get('/dsm/getBellVideoParam', 'id'),
};
