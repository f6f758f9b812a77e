import type { CloudDevice } from './cloud';
import { form, get, is } from './row';

type YhjDeviceList = {
  needAuth?: boolean;
  authUrl?: string;
  lst?: (Pick<CloudDevice, 'uuid' | 'name' | 'online'> & { homeStructName?: string })[];
};

export const yhj = {
  syncDeviceFuns: form('/yhj/syncDeviceFuns', 'homeDeviceId', { result: 'reply' }),
  getDevices: get('/yhj/getDevices', 'init', { result: 'plain', answer: is<YhjDeviceList | undefined> }),
  cancelAuth: form('/yhj/cancelAuth', '', { result: 'plain' }),
};
