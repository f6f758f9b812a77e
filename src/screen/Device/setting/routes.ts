import type { Rows } from '#/navigation/row';

type Params = {
  DeviceSetting: { deviceId: string; showLogOnly?: boolean };
  BatchSyncPropertyScreen: { deviceId: string };
  SyncPropertyScreen: { deviceId: string; /** The property's key. */ syncPropName: string };
  DevicePropertySetting: { deviceId: string };
  IncDecBindScreen: { deviceId: string };
  VoiceName: ({ deviceId: string; sceneId?: string } | { deviceId?: undefined; sceneId: string }) & { title?: string };
  RoomTest: { deviceId: string; title?: string };
};

export const routes: Rows<Params> = {
  DeviceSetting: {
    title: ['fixed', 'setting'],
    inConfig: { title: ['fixed', 'combined_device_setting'], left: { closes: 'settings' } },
    screen: () => import('./DeviceSetting'),
  },
  BatchSyncPropertyScreen: { forAdmins: true, screen: () => import('./property/BatchSyncPropertyScreen') },
  SyncPropertyScreen: { forAdmins: true, screen: () => import('./property/SyncPropertyScreen') },
  DevicePropertySetting: { screen: () => import('./property/DevicePropertySetting') },
  IncDecBindScreen: { title: ['fixed', 'self_increase_decrease_bind'], screen: () => import('./IncDecBindScreen') },
  VoiceName: {
    title: ['present', 'combined_voice_alias_setting'],
    inConfig: { title: ['present', '语音别名设置'] },
    screen: () => import('./VoiceName'),
  },
  RoomTest: { vertical: true, screen: () => import('./RoomTest') },
};
