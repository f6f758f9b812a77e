import type { Examples } from './example';

export const ys: Examples<'ys'> = {
  getYsAuthListDTO: { needAuth: false, lst: [{ mapId: '1', accessKey: 'example', accessSecret: '', global: '0' }] },
  getYsAddListDTO: {
    needAuth: false,
    canAuth: true,
    canDel: true,
    showSelfEntry: true,
    lst: [{ uuid: 'C0000001', name: 'Garden camera' }],
  },
  getConfigYsDeviceDTO: { lstDevice: [{ deviceSerial: 'C0000001', cameraNo: 1, name: 'Garden camera', status: 1 }] },
  getDoorAccessSelectListDTO: { deviceName: 'Front door', cameras: [], locks: [], bells: [] },
};
