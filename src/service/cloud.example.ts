import type { Examples } from './example';

export const cloud: Examples<'cloud'> = {
  getCloudDeviceAddListDTO: { needAuth: false, lst: [{ uuid: 'strip-1', name: 'Power strip', canSplit: true }] },
  getAuthRedirectUri: 'https://cloud.example/sign-in',
  getRegCloudDeviceForm: { uuid: 'socket-1', name: 'Socket 1', canNetML: true, canDel: false },
  getChildDevices: { children: [{ uuid: 'socket-1', name: 'Socket 1' }] },
};
