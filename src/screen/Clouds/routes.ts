import type { NoParams, Rows } from '#/navigation/row';
import type { YsRegistration } from '#/service/ys';

type Params = {
  ThirdCloudDeviceSelectAddScreen: NoParams;
  /** `urlPrefix` is for the kinds without a fixed one; `parentId` is the ThinkHome gateway whose children are listed. */
  ThirdCloudDeviceAddScreen: { type?: string; title?: string; urlPrefix?: string; parentId?: string };
  ThirdCloudChildDeviceAddScreen: { urlPrefix: string; title?: string; parentUuid: string; parentInnerDeviceId?: string };
  ThirdCloudDeviceAuthLoginScreen: { title: string; url: string };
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
    /** What the service registers besides the name and the room. */
    camera: Omit<YsRegistration, 'roomId' | 'deviceName'>;
  };
  TeslaAuthLoginScreen: { title: string; url: string };
};

type Answers = {
  /** Whatever the page posts. */
  ThirdCloudDeviceAuthLoginScreen: string;
  /** The authorisation code. */
  TeslaAuthLoginScreen: string;
};

export const routes: Rows<Params, Answers> = {
  ThirdCloudDeviceSelectAddScreen: {
    title: ['nonEmpty', 'connect_third_party_platforms'],
    forAdmins: true,
    screen: () => import('./ThirdCloudDeviceSelectAddScreen'),
  },
  ThirdCloudDeviceAddScreen: { title: ['nonEmpty', 'add_device'], forAdmins: true, screen: () => import('./ThirdCloudDeviceAddScreen') },
  ThirdCloudChildDeviceAddScreen: {
    title: ['nonEmpty', 'add_device'],
    right: [{ text: 'setting', glyph: 'common_setting_new' }],
    forAdmins: true,
    screen: () => import('./list/ThirdCloudChildDeviceAddScreen'),
  },
  ThirdCloudDeviceAuthLoginScreen: {
    title: ['nonEmpty', 'combined_add_auth'],
    noLink: true,
    screen: () => import('./signIn/ThirdCloudDeviceAuthLoginScreen'),
  },
  ThirdCloudDeviceSetScreen: {
    title: ['nonEmpty', 'add_device'],
    forAdmins: true,
    screen: () => import('./register/ThirdCloudDeviceSetScreen'),
  },
  ThirdCloudLoginAuthScreen: {
    title: ['nonEmpty', 'login_auth'],
    forAdmins: true,
    screen: () => import('./akuvox/ThirdCloudLoginAuthScreen'),
  },
  ThinkHomeDeviceAddScreen: {
    title: ['nonEmpty', 'add_device'],
    forAdmins: true,
    screen: () => import('./thinkHome/ThinkHomeDeviceAddScreen'),
  },
  YsAuthAddView: { title: ['fixed', 'combined_ezviz_auth'], forAdmins: true, screen: () => import('./cameras/YsAuthAddView') },
  YsAuthOldScreen: { title: ['fixed', 'auth'], forAdmins: true, screen: () => import('./cameras/YsAuthOldScreen') },
  YsDeviceList: { title: ['fixed', 'combined_ezviz_auth'], forAdmins: true, screen: () => import('./cameras/YsDeviceList') },
  YsDeviceAddView: { title: ['fixed', 'add_device'], noLink: true, screen: () => import('./cameras/YsDeviceAddView') },
  TeslaAuthLoginScreen: { title: ['nonEmpty', 'login_auth'], noLink: true, screen: () => import('./signIn/TeslaAuthLoginScreen') },
};
