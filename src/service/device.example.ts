import { lamp, relay, scene, type Examples } from './example';

export const device: Examples<'device'> = {
  getHostResult: '{}',
  getIncDecBindMapList: { list: [] },
  getDeviceFunLogs: { list: [{ logDate: '2025-06-02', logTime: '18:05', desc: 'Switched on' }], total: 1 },
  getDeviceStatLog4Page: { list: [{ logDate: '2025-06-02', logTime: '18:00', desc: '23.5 °C' }], total: 1 },
  getTriggerLog4Page: {
    list: [{ logDate: '2025-06-02', logWeekDay: 'Monday', listSub: [{ logTime: '18:05', desc: 'Opened' }] }],
    total: 1,
  },
  getDevicePageInfo: { ...lamp, online: true, funList: [] },
  getPanelBindedDeviceList: { devices: [{ uuid: '821', name: 'Key 1', bindDevices: [{ ...lamp, bindType: 1, bindKey: '' }] }] },
  getPanelSelectDeviceList: [lamp],
  getDeviceSelfBtns: { canAdd: true, list: [{ btnKey: scene.uuid, btnVal: scene.uuid, btnName: scene.name, btnType: 2 }] },
  getDeviceSelectSelfBtns: [scene],
  getHostSecurityDeviceHomeDeviceId: { homeDeviceId: '831' },
  getHasBindDeviceList: [lamp],
  getCanSelectBindDeviceList: [lamp, relay],
  getOpenPanelVersionInfo: {
    rnBundleUrlAndroid: 'https://panels.example/index.android.bundle',
    rnBundleUrlIos: 'https://panels.example/index.ios.bundle',
    openPanelRuleUnits: [],
  },
  getOpenPanelPreviewDevice: lamp.uuid,
  getRemoteKeyBindDTO: { list: [] },
  getRotateBindDeviceList: { list: [lamp] },
  getCommonRemoteKeyHasBindDTO: { list: [{ funNoName: 'Key 1', funValName: 'Click', sceneType: 6 }] },
};
