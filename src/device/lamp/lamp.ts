// The types in which each kind of light says what its panel shows and what a gesture writes, and what most kinds share.
import { checkParseInt, within } from '#/core/format/check';
import { tempToRgb } from '#/core/format/color';
import type { FunVal, Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun } from '../funs';
import { isSwitchedOn, type Channel } from '../light';
import type { LightPreset } from '../lightPreset';

/** The state of an open panel. Nothing of it is sent or stored. */
export type View = {
  /** Which presets show, and on a colour light which channel the bar dims. */
  page: Channel;
  /** The kind of preset that was tapped last. */
  tint: Channel;
  /** The bar sets `power_level`. */
  deep: boolean;
  /** The bar runs from 0 to 1. */
  fine: boolean;
  /** The bar sets the separate white diodes. */
  diodes: boolean;
  /** The panel's power button has switched the light on. */
  switchedOn: boolean;
  /** The last `rgb` that gave light. */
  seenColor?: string;
  hue: number;
};

export const firstView: View = { page: 'color', tint: 'color', deep: false, fine: false, diodes: false, switchedOn: false, hue: 0 };

export type Lamp = { device: Partial<DeviceRecord>; values: FunValMap; view: View };

export type Bar = {
  value: number;
  range: { min: number; max: number; step: number };
  color: string;
  /** A level in words. */
  say: (level: number) => string;
  kelvin?: number;
  disabled?: boolean;
  /** Without it nothing is written while the finger moves. */
  move?: (level: number) => Write[];
  release: (level: number) => Write[];
};

type TempPreset = Pick<LightPreset, 'temp' | 'bright' | 'hasBright'>;

export type LampRules = {
  /** Whether the power button shows the light as on. */
  lit: (lamp: Lamp) => boolean;
  power: (lamp: Lamp) => Write[];
  /** What new values change in the view. `before` is empty when the panel opens. */
  follow?: (lamp: Lamp, before: FunValMap) => Partial<View>;
  tempPreset?: (lamp: Lamp, preset: TempPreset) => Write[];
  colorPreset?: (lamp: Lamp, preset: Pick<LightPreset, 'hue' | 'sat' | 'light'>) => Write[];
  /** A light that can be dimmed has a bar. Any other has a plain block, with a colour while it is on. */
  shows: (lamp: Lamp) => { bar: Bar } | { block: string | undefined };
};

export const AMBER = '#FFA632';

export const held = (funNo: FunKey, value: FunVal): Write => ({ funNo, value, hold: true });
export const shownAs = (funNo: FunKey, value: FunVal): Write => ({ ...held(funNo, value), storeOnly: true });

export const isOn = ({ device, values }: Lamp) => isSwitchedOn(device, values);

/** A lamp switches itself with its level. That is shown at once, and never sent. */
export const setLevel = ({ device }: Lamp, funNo: FunKey, value: FunVal, on: boolean): Write[] => [
  held(funNo, value),
  ...(checkHasFun(device, 'switch') ? [{ funNo: 'switch', value: on, storeOnly: true } as const] : []),
];

/** What a tap or a key's step writes. Nothing on a bar that stays empty: a dark lamp would forget the level that it comes back with. */
export const tapped = ({ value, range, release }: Bar, level: number) => (Math.max(value, level) > range.min ? release(level) : []);

export const applyTemp = ({ device }: Lamp, { temp, bright, hasBright }: TempPreset) => [
  held('temp', temp),
  ...(hasBright && checkHasFun(device, 'bright') ? [held('bright', bright)] : []),
];

/** The colour temperature, and the colour of its light. */
export function warmthOf({ device, values }: Lamp) {
  const kelvin = (checkHasFun(device, 'temp') && checkParseInt(values.temp)) || undefined;
  return { kelvin, color: kelvin ? tempToRgb(kelvin, true) : AMBER };
}

/** Below 1 a level is a percentage already, with as many decimals as the lamp knows. At its least level a lamp isn't dark, so only 0 is 0 %. */
export const inPercent =
  ({ max }: { max: number }, decimals = 0) =>
  (level: number) => {
    const rounded = Number(level.toFixed(decimals));
    return `${rounded < 1 ? Math.max(0, rounded) : within(Math.round((100 * level) / (max || 1)), { min: 1, max: 100 })}%`;
  };
