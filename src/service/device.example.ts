import { lamp, relay, scene, type Examples } from './example';

export const device: Examples<'device'> = {
  getDevicePageInfo: { ...lamp, online: true, funList: [] },
  getDeviceSelfBtns: { canAdd: true, list: [{ btnKey: scene.uuid, btnVal: scene.uuid, btnName: scene.name, btnType: 2 }] },
  getDeviceSelectSelfBtns: [scene],
  getHostSecurityDeviceHomeDeviceId: { homeDeviceId: '831' },
  getHasBindDeviceList: [lamp],
  getCanSelectBindDeviceList: [lamp, relay],
  getRemoteKeyBindDTO: { list: [] },
  getCommonRemoteKeyHasBindDTO: { list: [{ funNoName: 'Key 1', funValName: 'Click', sceneType: 6 }] },
};
