import type { Rows } from '#/navigation/row';

/** `pageType` is the kind of climate device: "aircon", "floorheat" or "freshair". */
type ModeParams = { deviceId: string; mode: string; pageType?: string; title?: string };

/** `id` is "0" for the recommended rule set, and empty for a new one. */
type RuleSetParams = ModeParams & { id?: string };

/** `type` chooses the page's view. */
type FreshAirParams = { deviceId: string; type?: number; title?: string };

type Params = {
  AirconMode: ModeParams;
  AddMode: RuleSetParams & { showSettingBtn?: boolean };
  EnergySavingParameters: { id: string };
  SleepMode: RuleSetParams;
  FreshAirFilter: FreshAirParams;
  FreshAirMode: FreshAirParams;
  FreshAirPressure: Omit<FreshAirParams, 'type'>;
};

export const routes: Rows<Params> = {
  AirconMode: { title: ['present', 'combined_eco_setting'], screen: () => import('./AirconMode') },
  AddMode: {
    title: ['present', 'new_custom_mode'],
    right: [{ text: 'setting', glyph: 'common_setting_new', opens: 'EnergySavingParameters', when: 'showSettingBtn', forwards: 'all' }],
    screen: () => import('./AddMode'),
  },
  EnergySavingParameters: {
    title: ['fixed', 'energy_saving_parameters'],
    forAdmins: true,
    screen: () => import('./EnergySavingParameters'),
  },
  SleepMode: { title: ['present', 'new_custom_mode'], screen: () => import('./SleepMode') },
  FreshAirFilter: { title: ['present', 'combined_filter_set'], screen: () => import('./FreshAirFilter') },
  FreshAirMode: { title: ['present', 'combined_operate_set'], screen: () => import('./FreshAirMode') },
  FreshAirPressure: { title: ['present', 'combined_high_static_pressure_set'], screen: () => import('./FreshAirPressure') },
};
