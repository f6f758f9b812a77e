import { form, get } from './row';

export const yhj = {
  syncDeviceFuns: form('/yhj/syncDeviceFuns', 'homeDeviceId', { result: 'reply' }),
  getDevices: get('/yhj/getDevices', 'init', { result: 'reply' }),
  cancelAuth: form('/yhj/cancelAuth', '', { result: 'reply' }),
};
