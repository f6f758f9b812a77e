import type { Rows } from '#/navigation/row';

type Params = {
  UncontrollableDeviceScreen: { deviceId: string; /** Of the matrix's input. */ channelNo?: string };
  CommonIconSelectScreen: {
    icons?: readonly { iconIndex: string; iconName?: string }[];
    /** The current one. */
    iconIndex?: string;
  };
  RemoteSelectScreen: { deviceId: string };
  RemoteBindList: { deviceId: string };
  /** A key has either a function or a code. */
  RemoteConfig: { deviceId: string; funNo?: string; funVal?: string };
  SpeakerConfig: { deviceId: string };
  EditSelf: {
    deviceId: string;
    /** The code of the key. */
    funNoVal?: string;
    title?: string;
  };
  YodarSpeak: { deviceId: string };
};

type Answers = { CommonIconSelectScreen: string };

export const routes: Rows<Params, Answers> = {
  UncontrollableDeviceScreen: { title: ['fixed', 'setting'], forAdmins: true, screen: () => import('./UncontrollableDeviceScreen') },
  CommonIconSelectScreen: { title: ['fixed', 'select_icon'], noLink: true, screen: () => import('./CommonIconSelectScreen') },
  RemoteSelectScreen: { title: ['fixed', 'remote_select'], screen: () => import('./RemoteSelectScreen') },
  RemoteBindList: { title: ['fixed', 'bind_device_list'], screen: () => import('./RemoteBindList') },
  RemoteConfig: { title: ['fixed', 'combined_add_bind'], screen: () => import('./RemoteConfig') },
  SpeakerConfig: { title: ['fixed', 'audio_setting'], screen: () => import('./SpeakerConfig') },
  EditSelf: { title: ['present', '添加功能'], forAdmins: true, screen: () => import('./EditSelf') },
  YodarSpeak: { screen: () => import('./YodarSpeak') },
};
