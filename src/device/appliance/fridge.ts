import { checkTrueOrFalse } from '#/core/format/check';
import type { Range } from '#/common/slider/range';
import type { Write } from '#/core/home/control';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord, FunValues } from '#/service/records';
import { getDeviceFunConfig } from '../funs';

/** A compartment with a temperature of its own, and the switch that stands in its sheet. */
export type Compartment = { funNo: FunKey; title: TextKey; quick?: { funNo: FunKey; label: TextKey } };

const rapidCool = { funNo: 'cool', label: 'rapid_cool' } as const;
const rapidFreeze = { funNo: 'freeze', label: 'rapid_frozen' } as const;

/** A fridge shows those of them that it has. */
export const kavraCompartments: readonly Compartment[] = [
  { funNo: 'cool_temp_set_f', title: 'cold_storage', quick: { funNo: 'switch_chiller', label: 'chiller' } },
  { funNo: 'cold_temp_set', title: 'freezer' },
];

export const homeConnectCompartments: readonly Compartment[] = [
  { funNo: 'cool_temp_set_f', title: '魔术变温空间', quick: rapidCool },
  { funNo: 'cool_temp_set', title: 'cold_storage', quick: rapidCool },
  { funNo: 'cold_temp_set', title: 'freezer', quick: rapidFreeze },
];

export const premiumCompartments: readonly Compartment[] = [
  { funNo: 'temp_storage', title: 'cold_storage' },
  { funNo: 'temp_freeze', title: 'freezer' },
];

export const quickFunctions = [rapidCool, rapidFreeze];

const freezers = new Set(['cold_temp_set', 'temp_freeze']);

/** For a fridge that doesn't tell its range. */
export const usualRange = (funNo: FunKey): Range => (freezers.has(funNo) ? { min: -24, max: -16, step: 1 } : { min: 2, max: 8, step: 1 });

/** Whether the device itself says how cold a compartment can be. */
export function reportsRange(device: DeviceRecord, funNo: FunKey) {
  const { minVal, maxVal } = getDeviceFunConfig(device, funNo) ?? {};
  return [minVal, maxVal].every((limit) => limit !== undefined && limit !== '' && Number.isFinite(Number(limit)));
}

/** Ice making and its speed are set by one value. The functions that report them show the change at once. */
export const iceWrites = (quick: string, power: boolean): Write[] => [
  { funNo: 'multi_ice', value: JSON.stringify({ quick_ice_making: checkTrueOrFalse(quick), ice_power: power }), hold: true },
  { funNo: 'quick_ice_making', value: quick, storeOnly: true },
  { funNo: 'ice_power', value: power, storeOnly: true },
];

export const iceState = ({ ice_power, quick_ice_making }: FunValues) => ({
  on: checkTrueOrFalse(ice_power),
  quick: quick_ice_making ?? '',
});
