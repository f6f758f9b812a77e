import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';
import type { FunValues } from '#/service/records';

type SweeperOption = { value: string; text: TextKey; icon: GlyphName };

export const fsrModeConfig: readonly SweeperOption[] = [
  { value: 'arc', text: 'fsr_arc', icon: 'kavra_fsr_arc' },
  { value: 'edge', text: 'fsr_edge', icon: 'kavra_fsr_edge' },
  { value: 'area', text: 'fsr_area', icon: 'kavra_fsr_area' },
];

export const fsrFanLevelConfig: readonly SweeperOption[] = [
  { value: 'low', text: 'quiet', icon: 'kavra_fsr_fan_low' },
  { value: 'normal', text: 'standard', icon: 'kavra_fsr_fan_normal' },
  { value: 'high', text: 'strong', icon: 'kavra_fsr_fan_high' },
];

export const fsrWaterLevelConfig: readonly SweeperOption[] = [
  { value: 'low', text: 'speed_low', icon: 'kavra_fsr_water_low' },
  { value: 'normal', text: 'standard', icon: 'kavra_fsr_water_normal' },
  { value: 'high', text: 'speed_high', icon: 'kavra_fsr_water_high' },
];

const cleaning: Partial<Record<string, TextKey>> = { arc: 'bow_cleaning', edge: 'along_cleaning' };
const resting: Partial<Record<string, TextKey>> = { charge: 'recharging', charging_on_dock: 'charging' };

export function sweeperState({ status = '', mode = '' }: FunValues) {
  const working = status === 'work';
  const returning = status === 'charge';
  return {
    working,
    /** On its way to the dock. It can only be called back. */
    returning,
    docked: status === 'charging_on_dock',
    text: working ? (cleaning[mode] ?? 'area_cleaning') : (resting[status] ?? 'standby'),
    /** What the two buttons send. */
    startKey: working ? 'stop' : 'work',
    chargeKey: returning ? 'stop' : 'charge',
  };
}
