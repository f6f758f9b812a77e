import { form, get } from './row';

export const orvibo = {
  getSelfDefineFuns: get('/orvibo/getSelfDefineFuns', 'deviceId', { result: 'reply' }),
  initDeviceFun: form('/orvibo/initDeviceFun', 'deviceId', { result: 'reply' }),
};
