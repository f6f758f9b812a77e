import type { CloudDevice } from './cloud';
import { form, get, is } from './row';

export const thinkhome = {
  getThinkHomeDevices: get('/thinkhome/getDevices', 'parentId', { result: 'plain', answer: is<{ devices?: CloudDevice[] }> }),
  addDeviceByMac: form('/thinkhome/addDeviceByMac', 'mac'),
  ready4BindPanel: form('/thinkhome/ready4BindPanel', 'gateDeviceId'),
};
