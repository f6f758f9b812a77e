import type { NoParams, Rows } from '#/navigation/row';
import type { SettingShowInfo } from '#/service/common';

type Params = {
  Mine: NoParams;
  PersonInfoScreen: NoParams;
  OnlineService: NoParams;
  SystemSettingScreen: NoParams;
  HomeSettingScreen: { settingInfo?: SettingShowInfo };
  ScanScreen: NoParams;
};

export const routes: Rows<Params> = {
  Mine: { stacks: ['tabs'], screen: () => import('./Mine') },
  PersonInfoScreen: { title: ['fixed', '个人信息'], screen: () => import('./PersonInfoScreen') },
  OnlineService: { title: ['fixed', 'connecting'], screen: () => import('./OnlineService') },
  SystemSettingScreen: { screen: () => import('./SystemSettingScreen') },
  HomeSettingScreen: { title: ['fixed', 'combined_home_setting'], screen: () => import('./HomeSettingScreen') },
  ScanScreen: { title: ['fixed', 'scan'], screen: () => import('./ScanScreen') },
};
