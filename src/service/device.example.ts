import { lamp, scene, type Examples } from './example';

export const device: Examples<'device'> = {
  getDevicePageInfo: { ...lamp, online: true, funList: [] },
  getDeviceSelectSelfBtns: [scene],
};
