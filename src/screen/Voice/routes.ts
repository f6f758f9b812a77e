import type { NoParams, Rows, Undeclared } from '#/navigation/row';

type Params = {
  VoiceManageScreen: NoParams;
  VoiceSettingScreen: NoParams;
  VoiceListScreen: Undeclared;
  HomeKitTest: NoParams;
  HomeKitSyncScreen: NoParams;
  HomeKitFilterSelectScreen: Undeclared;
  SiriShortCutScreen: NoParams;
};

export const routes: Rows<Params> = {
  VoiceManageScreen: {
    title: ['fixed', 'voice_management'],
    right: [{ text: 'setting', glyph: 'common_setting_new', opens: 'VoiceSettingScreen' }],
  },
  VoiceSettingScreen: { title: ['fixed', 'voice_setting'] },
  VoiceListScreen: { title: ['present', 'combined_voice_management_list'] },
  HomeKitTest: { title: ['untranslated', 'HomeKit Test'] },
  HomeKitSyncScreen: { title: ['fixed', 'homekit_sync'] },
  HomeKitFilterSelectScreen: { title: ['fixed', 'select_scene'], right: [{ text: 'ok1' }] },
  SiriShortCutScreen: { title: ['nonEmpty', 'combined_add_siri_shortcut'] },
};
