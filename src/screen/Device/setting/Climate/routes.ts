import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  AirconMode: Undeclared;
  AddMode: Undeclared;
  EnergySavingParameters: Undeclared;
  SleepMode: Undeclared;
  FreshAirFilter: Undeclared;
  FreshAirMode: Undeclared;
  FreshAirPressure: Undeclared;
};

export const routes: Rows<Params> = {
  AirconMode: { title: ['present', 'combined_eco_setting'] },
  AddMode: {
    title: ['present', 'new_custom_mode'],
    right: [{ text: 'setting', glyph: 'common_setting_new', opens: 'EnergySavingParameters', when: 'showSettingBtn', hands: 'all' }],
  },
  EnergySavingParameters: { title: ['fixed', 'energy_saving_parameters'] },
  SleepMode: { title: ['present', 'new_custom_mode'] },
  FreshAirFilter: { title: ['present', 'combined_filter_set'] },
  FreshAirMode: { title: ['present', 'combined_operate_set'] },
  FreshAirPressure: { title: ['present', 'combined_high_static_pressure_set'] },
};
