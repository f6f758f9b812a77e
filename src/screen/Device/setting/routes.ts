import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  DeviceSetting: { deviceId: string; showLogOnly?: boolean };
  BatchSyncPropertyScreen: Undeclared;
  SyncPropertyScreen: Undeclared;
  DevicePropertySetting: { deviceId: string };
  IncDecBindScreen: { deviceId: string; callback?: () => void };
  VoiceName: ({ deviceId: string } | { sceneId: string }) & { title?: string };
  RoomTest: { deviceId: string; title?: string };
};

export const routes: Rows<Params> = {
  DeviceSetting: {
    title: ['fixed', 'setting'],
    inConfig: { title: ['fixed', 'combined_device_setting'], left: { closes: 'settings' } },
    screen: () => import('./DeviceSetting'),
  },
  BatchSyncPropertyScreen: {},
  SyncPropertyScreen: {},
  DevicePropertySetting: {},
  IncDecBindScreen: { title: ['fixed', 'self_increase_decrease_bind'] },
  VoiceName: { title: ['present', 'combined_voice_alias_setting'], inConfig: { title: ['present', '语音别名设置'] } },
  RoomTest: { vertical: true },
};
