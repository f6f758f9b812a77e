// The values that fresh-air units, fans and heaters have glyphs and texts for, in the order in which they are offered.
import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';

export type Entry = { value: string; icon: GlyphName; text: TextKey };

export const freshAirModes: Entry[] = [
  { value: '0', icon: 'freshair_hot_change', text: 'heat_exchange' },
  { value: '1', icon: 'freshair_circular', text: 'inner_loop' },
  { value: '2', icon: 'freshair_mode_internal_dehumidification', text: 'freshair_mode_Internal_dehumidification' },
  { value: '3', icon: 'freshair_mode_freshair_dehumidification', text: 'freshair_mode_freshair_dehumidification' },
  { value: '4', icon: 'freshair_mode_manual', text: 'manual' },
  { value: '5', icon: 'freshair_mode_night_mode', text: 'night_mode' },
  { value: '6', icon: 'freshair_vocation', text: 'holiday' },
  { value: '7', icon: 'freshair_auto', text: 'mode_auto' },
  { value: '8', icon: 'freshair_sterilize', text: 'sterilize' },
  { value: '9', icon: 'freshair_mode_ventilation', text: 'ventilation' },
  { value: '10', icon: 'freshair_mode_exhaust', text: 'exhaust' },
  { value: '11', icon: 'freshair_mode_intelligent', text: 'intelligent' },
  { value: '12', icon: 'freshair_mode_powerful', text: 'powerful' },
  { value: '13', icon: 'freshair_mode_air_supply', text: 'air_supply' },
  { value: '14', icon: 'freshair_mode_bypass', text: 'bypass' },
  { value: '15', icon: 'freshair_mode_quick_clean', text: 'quick_clean' },
  { value: '16', icon: 'freshair_mode_comfort', text: 'comfort' },
  { value: '17', icon: 'freshair_mode_cool_air', text: 'cool_air' },
  { value: '18', icon: 'freshair_mode_mute', text: 'quiet' },
  { value: '19', icon: 'freshair_mode_cold', text: 'mode_cold' },
  { value: '20', icon: 'freshair_mode_hot', text: 'mode_hot' },
  { value: '21', icon: 'freshair_mode_heat_exchange', text: 'heat_exchange' },
  { value: '22', icon: 'freshair_mode_inner_loop', text: 'inner_loop' },
  { value: '23', icon: 'freshair_mode_outside_loop', text: 'outside_loop' },
  { value: '24', icon: 'freshair_mode_mixed_air', text: 'mixed_air' },
  { value: '25', icon: 'freshair_mode_close', text: 'close' },
];

export const freshAirSpeeds: Entry[] = [
  { value: '0', icon: 'freshair_low_noice', text: 'low_noise' },
  { value: '1', icon: 'freshair_low_wind', text: 'weak' },
  { value: '2', icon: 'freshair_strong_wind', text: 'strong1' },
  { value: '3', icon: 'freshair_auto', text: 'speed_auto' },
];

/** Modes of the unit that also sets temperature and humidity. */
export const ventilationModes: Entry[] = [
  { value: '0', icon: 'freshair_ventilate', text: 'ventilate' },
  { value: '3', icon: 'aircon_mode_hum', text: 'mode_hum' },
  { value: '7', icon: 'freshair_auto', text: 'intelligent' },
  { value: '8', icon: 'kl_airpurge', text: 'purge' },
];

export const fanModes: Entry[] = [
  { value: 'normal', icon: 'fan_wind_mode_normal', text: 'normal_wind' },
  { value: 'storm', icon: 'fan_wind_mode_circulate', text: 'circulating_air' },
  { value: 'ecology', icon: 'fan_wind_mode_ecology', text: '生态风' },
  { value: 'sleeping_wind', icon: 'fan_wind_mode_sleeping', text: '安睡风' },
  { value: 'self_selection', icon: 'fan_wind_mode_self', text: '自选风' },
  { value: 'baby', icon: 'fan_wind_mode_sleeping', text: '宝宝风' },
];

/** A fan has only these in its mode for babies. */
export const babyGears: Entry[] = [
  { value: '1', icon: 'aircon_fan_low', text: 'speed_low' },
  { value: '2', icon: 'aircon_fan_high', text: 'speed_high' },
];

export const heaterModes: Entry[] = [
  { value: 'normal', icon: 'common_days', text: 'combined_heat_mode' },
  { value: 'efficient', icon: 'heater_mode_eco', text: 'mode_eco' },
];

export const heaterLevels: Entry[] = [
  { value: '1', icon: 'aircon_fan_low', text: 'speed_low' },
  { value: '3', icon: 'aircon_fan_high', text: 'speed_high' },
];

export const entryOf = (table: readonly Entry[], value: string | undefined) => table.find((entry) => entry.value === value);
