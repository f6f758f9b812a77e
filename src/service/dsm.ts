import { form, get } from './row';

export const dsm = {
  getDynamicPassword: get('/dsm/getDynamicPassword', 'deviceId regenerate', { cache: 'getDynamicPassword', secure: true }),
  syncDsmDeviceToGateway: form('/dsm/syncDeviceToGateway', 'deviceId devSn'),
  getBellVideoParam: get('/dsm/getBellVideoParam', 'id'),
};
