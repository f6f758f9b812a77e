import type { NoParams, Rows } from '#/navigation/row';

type Params = {
  Mine: NoParams;
  PersonInfoScreen: NoParams;
  OnlineService: NoParams;
  SystemSettingScreen: NoParams;
  HomeSettingScreen: NoParams;
  ScanScreen: NoParams;
};

export const routes: Rows<Params> = {
  Mine: { stacks: ['tabs'], screen: () => import('./Mine') },
  PersonInfoScreen: { title: ['fixed', '个人信息'], screen: () => import('./PersonInfoScreen') },
  OnlineService: { title: ['fixed', 'connecting'] },
  SystemSettingScreen: { screen: () => import('./SystemSettingScreen') },
  HomeSettingScreen: { title: ['fixed', 'combined_home_setting'] },
  ScanScreen: { title: ['fixed', 'scan'] },
};
