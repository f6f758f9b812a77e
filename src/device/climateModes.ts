import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';

/** One value of a function. It holds the key of its text, so that what is drawn follows the language. */
export type Choice = { val: number; icon: GlyphName; text: TextKey };

/** The chosen mode's button, and the pop-up's gradient in the dark and in the light theme. */
type Colors = { buttonFillColor: string; popupBg: [string, string]; popupBgWhite: [string, string] };

const teal: Colors = { buttonFillColor: '#10C5B4', popupBg: ['#244C48', '#0E3D37'], popupBgWhite: ['#41978E', '#1A5F56'] };
const orange: Colors = { buttonFillColor: '#FB8B27', popupBg: ['#4C3824', '#412810'], popupBgWhite: ['#B07C48', '#694421'] };
const blue: Colors = { buttonFillColor: '#367CEC', popupBg: ['#24324C', '#102341'], popupBgWhite: ['#4870B6', '#213B65'] };
const cyan: Colors = { buttonFillColor: '#32C0F8', popupBg: ['#24414C', '#0E303D'], popupBgWhite: ['#5481AF', '#1A4468'] };

/** Each entry also knows its key, by which panels find what else belongs to it. */
const named = <Name extends string, Entry extends Choice>(table: Record<Name, Entry>) =>
  Object.fromEntries(Object.entries<Entry>(table).map(([name, entry]) => [name, { name, ...entry }])) as Record<
    Name,
    Entry & { name: Name }
  >;

// Panels offer the entries in the order in which they stand here.

export const modeConfig = named({
  wind: { val: 0, icon: 'aircon_mode_wind', text: 'mode_wind', ...teal },
  hot: { val: 1, icon: 'aircon_mode_hot', text: 'mode_hot', ...orange },
  cold: { val: 2, icon: 'aircon_mode_cold', text: 'mode_cold', ...blue },
  auto: { val: 3, icon: 'aircon_fan_auto', text: 'mode_auto', ...teal },
  floorheart: { val: 4, icon: 'aircon_mode_floorheat', text: 'mode_floorheat', ...orange },
  floorhearthot: { val: 5, icon: 'aircon_mode_floorheat', text: 'mode_floorheat_hot', ...orange },
  arefactionhot: { val: 6, icon: 'aircon_mode_hum', text: 'mode_arefaction_hot', ...cyan },
  arefaction: { val: 7, icon: 'aircon_mode_hum', text: 'mode_hum', ...cyan },
  pumpCycle: { val: 8, icon: 'aircon_fan_auto', text: 'mode_pump_cycle', ...teal },
  coldFastHotWater: { val: 9, icon: 'aircon_mode_cold', text: 'mode_cold_fast_hot_water', ...blue },
  hotFastHotWater: { val: 10, icon: 'aircon_mode_hot', text: 'mode_hot_fast_hot_water', ...orange },
  coldNormalHotWater: { val: 11, icon: 'aircon_mode_cold', text: 'mode_cold_normal_hot_water', ...blue },
  hotNormalHotWater: { val: 12, icon: 'aircon_mode_hot', text: 'mode_hot_normal_hot_water', ...orange },
  fastHotWater: { val: 13, icon: 'aircon_mode_hot', text: 'mode_fast_hot_water', ...orange },
  normalHotWater: { val: 14, icon: 'aircon_mode_hot', text: 'mode_normal_hot_water', ...orange },
  protect: { val: 15, icon: 'aircon_fan_auto', text: 'mode_protect', ...teal },
  close: { val: 16, icon: 'aircon_mode_wind', text: 'mode_close', ...teal },
  floorCold: { val: 17, icon: 'aircon_mode_floorheat', text: 'mode_floor_cold', ...blue },
  coldFloorCold: { val: 18, icon: 'aircon_mode_floorheat', text: 'mode_cold_floor_cold', ...blue },
  ceilingCold: { val: 19, icon: 'aircon_mode_cold', text: 'mode_ceiling_cold', ...blue },
  ceilingFloorCold: { val: 20, icon: 'aircon_mode_floorheat', text: 'mode_ceiling_floor_cold', ...blue },
  ceilingHot: { val: 21, icon: 'aircon_mode_hot', text: 'mode_ceiling_hot', ...orange },
  ceilingFloorHot: { val: 22, icon: 'aircon_mode_floorheat', text: 'mode_ceiling_floor_hot', ...orange },
  heating: { val: 24, icon: 'aircon_mode_floorheat', text: 'heating', ...orange },
  integratedheating: { val: 25, icon: 'aircon_mode_floorheat', text: 'integrated_heating', ...orange },
  hotSleep: { val: 26, icon: 'aircon_mode_hot', text: 'mode_hot_sleep', ...orange },
  coldSleep: { val: 27, icon: 'aircon_mode_cold', text: 'mode_cold_sleep', ...blue },
  constantTemp: { val: 28, icon: 'aircon_fan_auto', text: 'mode_constant_temp', ...teal },
  supplyWind: { val: 29, icon: 'aircon_mode_wind', text: 'mode_supply_wind', ...teal },
  coldRoom: { val: 30, icon: 'aircon_mode_cold', text: 'mode_cold_room', ...blue },
  warmRoom: { val: 31, icon: 'aircon_mode_hot', text: 'mode_warm_room', ...orange },
  hotWater: { val: 32, icon: 'aircon_mode_hot', text: 'mode_hot_water', ...orange },
  coldHotWater: { val: 33, icon: 'aircon_mode_cold', text: 'mode_cold_hot_water', ...blue },
  hotHotWater: { val: 34, icon: 'aircon_mode_hot', text: 'mode_hot_hot_water', ...orange },
});

export const windSpeedConfig = named({
  low3: { val: 4, icon: 'heater_gear', text: 'no_wind' },
  low: { val: 0, icon: 'aircon_fan_low', text: 'speed_low' },
  middle: { val: 1, icon: 'aircon_fan_middle', text: 'speed_middle' },
  high: { val: 2, icon: 'aircon_fan_high', text: 'speed_high' },
  auto: { val: 3, icon: 'aircon_fan_auto', text: 'speed_auto' },
  low1: { val: 5, icon: 'aircon_fan_low', text: 'speed_ultra_low' },
  low2: { val: 6, icon: 'aircon_fan_low', text: 'speed_mid_low' },
  high1: { val: 7, icon: 'aircon_fan_high', text: 'speed_mid_high' },
  high2: { val: 8, icon: 'aircon_fan_high', text: 'speed_ultra_high' },
  cycle: { val: 9, icon: 'aircon_fan_auto', text: 'speed_cycle' },
  ultraQuiet: { val: 10, icon: 'aircon_fan_low', text: 'speed_ultra_quiet' },
  autoHigh: { val: 11, icon: 'aircon_fan_high', text: 'speed_auto_high' },
  autoLow: { val: 12, icon: 'aircon_fan_low', text: 'speed_auto_low' },
});

export const dehumiModeConfig = named({
  arefaction: { val: 0, icon: 'aircon_mode_hum', text: 'mode_hum', ...cyan },
  wind: { val: 1, icon: 'aircon_mode_wind', text: 'ventilate', ...teal },
});

/** What a value is called, by a whole table or by the part of it that a device has. */
export function getConfigDec(
  value: number | string | undefined,
  table: Record<string, Choice> | readonly Choice[] | undefined,
  t: (key: TextKey) => string,
) {
  if (!table) return '';
  return t(Object.values(table).find(({ val }) => val === parseFloat(String(value)))?.text ?? 'unknown');
}
