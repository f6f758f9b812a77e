import type { NoParams, Rows } from '#/navigation/row';

type Params = {
  VoiceManageScreen: NoParams;
  VoiceSettingScreen: NoParams;
  /** `netDeviceId` is a bridge of Apple Home. */
  VoiceListScreen: { appId: string; supportDevice?: boolean; supportScene?: boolean; netDeviceId?: string; title?: string };
  HomeKitTest: NoParams;
  HomeKitSyncScreen: NoParams;
  SiriShortCutScreen: NoParams;
};

export const routes: Rows<Params> = {
  VoiceManageScreen: {
    screen: () => import('./VoiceManageScreen'),
    title: ['fixed', 'voice_management'],
    right: [{ text: 'setting', glyph: 'common_setting_new', opens: 'VoiceSettingScreen' }],
  },
  VoiceSettingScreen: { screen: () => import('./VoiceSettingScreen'), title: ['fixed', 'voice_setting'] },
  VoiceListScreen: { screen: () => import('./VoiceListScreen'), title: ['present', 'combined_voice_management_list'] },
  HomeKitTest: { screen: () => import('./homeKit/HomeKitTest'), title: ['untranslated', 'HomeKit Test'] },
  HomeKitSyncScreen: { screen: () => import('./homeKit/HomeKitSyncScreen'), title: ['fixed', 'homekit_sync'] },
  SiriShortCutScreen: { screen: () => import('./siri/SiriShortCutScreen'), title: ['nonEmpty', 'combined_add_siri_shortcut'] },
};
