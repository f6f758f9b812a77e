import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  UncontrollableDeviceScreen: Undeclared;
  CommonIconSelectScreen: Undeclared;
  RemoteSelectScreen: { deviceId: string };
  RemoteBindList: { deviceId: string };
  RemoteConfig: { deviceId: string; funNo?: string; funVal?: string };
  SpeakerConfig: { deviceId: string };
  EditSelf: Undeclared;
  YodarSpeak: { deviceId: string };
};

export const routes: Rows<Params> = {
  UncontrollableDeviceScreen: { title: ['fixed', 'setting'] },
  CommonIconSelectScreen: { title: ['fixed', 'select_icon'] },
  RemoteSelectScreen: {},
  RemoteBindList: {},
  RemoteConfig: { title: ['fixed', 'combined_add_bind'] },
  SpeakerConfig: { title: ['fixed', 'audio_setting'] },
  EditSelf: { title: ['present', '添加功能'] },
  YodarSpeak: {},
};
