export const screens = {
  Mine: () => import('./Mine'),
  PersonInfoScreen: () => import('./PersonInfoScreen'),
  SystemSettingScreen: () => import('./SystemSettingScreen'),
};
