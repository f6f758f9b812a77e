import type { NoParams, Rows } from '#/navigation/row';

type Params = {
  ThirdCloudDeviceSelectAddScreen: NoParams;
  /** `urlPrefix` is for the kinds without a fixed one; `parentId` is the ThinkHome gateway whose children are listed. */
  ThirdCloudDeviceAddScreen: { type?: string; title?: string; urlPrefix?: string; parentId?: string };
  ThirdCloudChildDeviceAddScreen: { urlPrefix: string; title?: string; parentUuid: string; parentInnerDeviceId?: string };
  ThirdCloudDeviceAuthLoginScreen: {
    title?: string;
    url?: string;
    /** Hears what the page posts. `close` closes the sign-in page and never another screen. */
    onMessage?: (message: string, close: () => void) => void;
  };
  ThirdCloudDeviceSetScreen: { urlPrefix: string; title?: string; uuid: string; parentInnerDeviceId?: string };
  ThirdCloudLoginAuthScreen: NoParams;
  ThinkHomeDeviceAddScreen: { title?: string; parentId?: string };
  /** With `mapId`, that developer account is authorised again. */
  YsAuthAddView: { mapId?: string };
  YsAuthOldScreen: NoParams;
  YsDeviceList: { mapId: string };
  YsDeviceAddView: {
    deviceName?: string;
    structId?: string;
    structName?: string;
    /** Of a camera that is registered. */
    homeDeviceId?: string;
    addDevice?: (name: string, roomId: string) => Promise<unknown>;
  };
  TeslaAuthLoginScreen: { title?: string; url?: string; onCode?: (code: string) => Promise<unknown> };
};

export const routes: Rows<Params> = {
  ThirdCloudDeviceSelectAddScreen: {
    title: ['nonEmpty', 'connect_third_party_platforms'],
    screen: () => import('./ThirdCloudDeviceSelectAddScreen'),
  },
  ThirdCloudDeviceAddScreen: { title: ['nonEmpty', 'add_device'], screen: () => import('./ThirdCloudDeviceAddScreen') },
  ThirdCloudChildDeviceAddScreen: {
    title: ['nonEmpty', 'add_device'],
    right: [{ text: 'setting', glyph: 'common_setting_new' }],
    screen: () => import('./list/ThirdCloudChildDeviceAddScreen'),
  },
  ThirdCloudDeviceAuthLoginScreen: {
    title: ['nonEmpty', 'combined_add_auth'],
    screen: () => import('./signIn/ThirdCloudDeviceAuthLoginScreen'),
  },
  ThirdCloudDeviceSetScreen: { title: ['nonEmpty', 'add_device'], screen: () => import('./register/ThirdCloudDeviceSetScreen') },
  ThirdCloudLoginAuthScreen: { title: ['nonEmpty', 'login_auth'], screen: () => import('./akuvox/ThirdCloudLoginAuthScreen') },
  ThinkHomeDeviceAddScreen: { title: ['nonEmpty', 'add_device'], screen: () => import('./thinkHome/ThinkHomeDeviceAddScreen') },
  YsAuthAddView: { title: ['fixed', 'combined_ezviz_auth'], screen: () => import('./cameras/YsAuthAddView') },
  YsAuthOldScreen: { title: ['fixed', 'auth'], screen: () => import('./cameras/YsAuthOldScreen') },
  YsDeviceList: { title: ['fixed', 'combined_ezviz_auth'], screen: () => import('./cameras/YsDeviceList') },
  YsDeviceAddView: { title: ['fixed', 'add_device'], screen: () => import('./cameras/YsDeviceAddView') },
  TeslaAuthLoginScreen: { title: ['nonEmpty', 'login_auth'], noLink: true, screen: () => import('./signIn/TeslaAuthLoginScreen') },
};
