import type { Examples } from './example';

export const ys: Examples<'ys'> = {
  getYsDeviceDTO: { appKey: 'example', token: '', serialNo: 'C0000001', cameraIndex: 1, global: '0', limitSecs: 600 },
  getYsDoorAccessDeviceDTO: {
    appKey: 'example',
    token: '',
    serialNo: 'D0000001',
    cameraIndex: 1,
    canOpenDoor: 1,
    openType: 0,
    global: '0',
  },
  getYsCameraExConfig: { ptzPresetShow: true, ptzPresetList: [{ id: '1', name: 'Gate' }] },
  getYsDoorAccessExConfig: { syncStatus: 0, persons: [] },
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
