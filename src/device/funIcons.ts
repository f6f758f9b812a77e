import type { GlyphName } from '#/img/glyph';

type Glyphs = Partial<Record<string, GlyphName>>;

const upAndDown: Glyphs = { 0: 'curtain_pause', 1: 'curtion_up', 2: 'curtion_down' };

/** The glyphs of a function's values. A key is the function and the category, then a variant or a page type. */
const byFunction: Record<string, Glyphs> = {
  mode_6: {
    0: 'aircon_mode_wind',
    1: 'aircon_mode_hot',
    2: 'aircon_mode_cold',
    3: 'aircon_fan_auto',
    4: 'aircon_mode_floorheat',
    5: 'aircon_mode_floorheat',
    6: 'aircon_mode_hum',
    7: 'aircon_mode_hum',
    8: 'aircon_mode_cold',
    9: 'aircon_mode_hot',
    10: 'aircon_mode_hot',
    11: 'aircon_mode_cold',
    12: 'aircon_mode_hot',
    13: 'aircon_mode_hot',
    14: 'aircon_mode_hot',
    15: 'aircon_mode_protect',
    24: 'aircon_mode_floorheat',
    25: 'aircon_mode_floorheat',
  },
  windspeed_6: {
    0: 'aircon_fan_low',
    1: 'aircon_fan_middle',
    2: 'aircon_fan_high',
    3: 'aircon_fan_auto',
    4: 'heater_gear',
    5: 'aircon_fan_low',
    6: 'aircon_fan_low',
    7: 'aircon_fan_high',
    8: 'aircon_fan_high',
    9: 'freshair_circular',
    10: 'freshair_low_noice',
  },
  switch_6_jfairconm: { 0: 'aircon_mode_switch', 1: 'aircon_mode_go_home', 2: 'aircon_mode_leave_home' },
  switch_6_jfaircons: { 0: 'aircon_mode_switch', 1: 'aircon_mode_comfortable', 2: 'aircon_mode_save_energy' },
  status_12_ver1: upAndDown,
  status_12_ver2: upAndDown,
  status_12_hor1: { 0: 'curtain_pause', 1: 'curtain_open', 2: 'curtain_close' },
  mode_8_sjfreshair: { 0: 'freshair_ventilate', 3: 'aircon_mode_hum', 7: 'freshair_auto', 8: 'kl_airpurge' },
  mode_kavra_fan: { normal: 'fan_wind_mode_normal', storm: 'fan_wind_mode_circulate' },
  mode_kavra_heater: { normal: 'aircon_mode_hot', efficient: 'heater_mode_eco' },
  level_kavra_heater: { 1: 'aircon_fan_low', 3: 'aircon_fan_high' },
  child_lock_kavra_heater: { true: 'heater_lock_off', false: 'heater_lock_on' },
  input_source_hue_sync: { 1: 'sync_hdmi', 2: 'sync_hdmi' },
  mode_hue_sync: { 1: 'sync_video', 2: 'sync_music', 3: 'sync_game' },
  intensity_hue_sync: { 1: 'sync_one', 2: 'sync_two', 3: 'sync_three', 4: 'sync_four' },
  mode_kavra_fsr1: { arc: 'kavra_fsr_arc', edge: 'kavra_fsr_edge', area: 'kavra_fsr_area' },
  water_level_kavra_fsr1: { low: 'kavra_fsr_water_low', normal: 'kavra_fsr_water_normal', high: 'kavra_fsr_water_high' },
  fan_level_kavra_fsr1: { low: 'kavra_fsr_fan_low', normal: 'kavra_fsr_fan_normal', high: 'kavra_fsr_fan_high' },
  direction_control_kavra_fsr1: { left: 'kavra_dir_left', forward: 'kavra_dir_forward', right: 'kavra_dir_right' },
  chsameplay_5: { 1: 'music_join_party', 2: 'music_quit_party', 3: 'music_quit_party', 4: 'music_create_party', 5: 'music_disband_party' },
};

const pageTypesWithOwn = ['jfairconm', 'jfaircons', 'sjfreshair', 'kavra_fan', 'kavra_heater', 'hue_sync', 'kavra_fsr1'];

const ofSwitches: Glyphs = {
  udsweep: 'aircon_mode_verwind',
  lrsweep: 'aircon_mode_horwind',
  indirect_wind: 'aircon_mode_prevdirect',
  eco: 'aircon_mode_eco',
  comfort_power_save: 'aircon_mode_comfort',
  screen_display: 'aircon_mode_led',
  dry: 'aircon_mode_dry',
};

const own = <T>(table: Partial<Record<string, T>>, key: string) => (Object.hasOwn(table, key) ? table[key] : undefined);

/** What holds for the whole category wins over the variant's, and that over the page type's. */
export function getFunNoIconMap(funNo: string, categoryId?: string, variant?: string, pageType = '') {
  const base = categoryId ? `${funNo}_${categoryId}` : funNo;
  return (
    own(byFunction, base) ??
    (variant ? own(byFunction, `${base}_${variant}`) : undefined) ??
    (pageTypesWithOwn.includes(pageType) ? own(byFunction, `${base}_${pageType}`) : undefined)
  );
}

export const getBoolFunNoIcon = (funNo: string) => own(ofSwitches, funNo);
