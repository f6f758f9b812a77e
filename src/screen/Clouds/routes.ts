import type { NoParams, Rows, Undeclared } from '#/navigation/row';

type Params = {
  ThirdCloudDeviceSelectAddScreen: NoParams;
  ThirdCloudDeviceAddScreen: Undeclared;
  ThirdCloudChildDeviceAddScreen: Undeclared;
  ThirdCloudDeviceAuthLoginScreen: Undeclared;
  ThirdCloudDeviceSetScreen: Undeclared;
  ThirdCloudLoginAuthScreen: NoParams;
  ThinkHomeDeviceAddScreen: Undeclared;
  YsAuthAddView: Undeclared;
  YsAuthOldScreen: NoParams;
  YsDeviceList: Undeclared;
  YsDeviceAddView: Undeclared;
  TeslaAuthLoginScreen: Undeclared;
};

export const routes: Rows<Params> = {
  ThirdCloudDeviceSelectAddScreen: { title: ['nonEmpty', 'connect_third_party_platforms'] },
  ThirdCloudDeviceAddScreen: { title: ['nonEmpty', 'add_device'] },
  ThirdCloudChildDeviceAddScreen: { title: ['nonEmpty', 'add_device'], right: [{ text: 'setting', glyph: 'common_setting_new' }] },
  ThirdCloudDeviceAuthLoginScreen: { title: ['nonEmpty', 'combined_add_auth'] },
  ThirdCloudDeviceSetScreen: { title: ['nonEmpty', 'add_device'] },
  ThirdCloudLoginAuthScreen: { title: ['nonEmpty', 'login_auth'] },
  ThinkHomeDeviceAddScreen: { title: ['nonEmpty', 'add_device'] },
  YsAuthAddView: { title: ['fixed', 'combined_ezviz_auth'] },
  YsAuthOldScreen: { title: ['fixed', 'auth'] },
  YsDeviceList: { title: ['fixed', 'combined_ezviz_auth'] },
  YsDeviceAddView: { title: ['fixed', 'add_device'] },
  TeslaAuthLoginScreen: { title: ['nonEmpty', 'login_auth'] },
};
