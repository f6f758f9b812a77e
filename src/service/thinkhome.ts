import { form, get } from './row';

export const thinkhome = {
  getThinkHomeDevices: get('/thinkhome/getDevices', 'parentId', { result: 'plain' }),
  addDeviceByMac: form('/thinkhome/addDeviceByMac', 'mac'),
  ready4BindPanel: form('/thinkhome/ready4BindPanel', 'gateDeviceId'),
};
