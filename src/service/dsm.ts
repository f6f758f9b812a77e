import { form, get, is } from './row';

export const dsm = {
  getDynamicPassword: get('/dsm/getDynamicPassword', 'deviceId regenerate', {
    cache: 'getDynamicPassword',
    secure: true,
    answer: is<{ password: string }>,
  }),
  syncDsmDeviceToGateway: form('/dsm/syncDeviceToGateway', 'deviceId devSn'),
  getBellVideoParam: get('/dsm/getBellVideoParam', 'id'),
};
