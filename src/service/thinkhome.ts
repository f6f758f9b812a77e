import type { CloudDevice } from './cloud';
import { form, get, is } from './row';

/** `deviceId` is its id at the outside cloud. */
export type ThinkHomeDevice = Omit<CloudDevice, 'uuid' | 'deviceId'> & { deviceId: string };

export const thinkhome = {
  getThinkHomeDevices: get('/thinkhome/getDevices', 'parentId', {
    result: 'plain',
    answer: is<{ devices?: ThinkHomeDevice[] } | undefined>,
  }),
  addDeviceByMac: form('/thinkhome/addDeviceByMac', 'mac'),
  ready4BindPanel: form('/thinkhome/ready4BindPanel', 'gateDeviceId'),
};
