// A light has six presets of white light and six of colour. A slot is never added or removed, only overwritten.
import { checkParseInt, checkParseJson, within } from '#/core/format/check';
import type { TextKey } from '#/locales/text';
import type { HomeConfig } from '#/service/home';
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, getDeviceFunMaxVal, getDeviceFunMinVal } from './funs';

/** One slot as it is stored. `btnName` is a plain text: once stored, it stays in its language. */
export type LightPreset = {
  type: 'temp' | 'rgb';
  temp: number;
  /** Counts only with `hasBright`. */
  bright: number;
  hasBright: boolean;
  btnName: string;
  hue: number;
  sat: number;
  light: number;
};

export type ColorPreset = Pick<LightPreset, 'type' | 'hue' | 'sat' | 'light'>;

/** What was read from a store: anything may be missing or damaged. */
type Stored = Partial<Record<keyof LightPreset, unknown>>;

export type Span = { min: number; max: number };
export type PresetRanges = { temp: Span; bright: Span };

const usualWhites = [
  [3000, 70, 'light_preset_cozy'],
  [3700, 100, 'light_preset_reception'],
  [4700, 80, 'light_preset_natural'],
  [5000, 40, 'leisure_time'],
  [5500, 60, 'read'],
  [6500, 90, 'light_preset_refreshing'],
] as const;

export const SLOTS = usualWhites.map((_, slot) => slot);

/** What a slot holds until somebody changes it. */
export function defaultPreset(slot: number, t: (key: TextKey) => string): LightPreset {
  const [temp, bright, name] = usualWhites[slot] ?? usualWhites[0];
  return { type: 'temp', temp, bright, hasBright: false, btnName: t(name), hue: 0, sat: 0, light: 0 };
}

/** Without a light, the ranges of the home's own presets. */
export function presetRanges(device?: Partial<DeviceRecord>): PresetRanges {
  const span = (key: 'temp' | 'bright', min: number, max: number) =>
    checkHasFun(device, key) ? { min: getDeviceFunMinVal(device, key, min), max: getDeviceFunMaxVal(device, key, max) } : { min, max };
  return { temp: span('temp', 2700, 6500), bright: span('bright', 0, 100) };
}

/** Whole hundreds of kelvin that cover a range. Limited to it afterwards, they reach both its ends exactly. */
export const inHundreds = ({ min, max }: Span) => ({ min: Math.floor(min / 100) * 100, max: Math.ceil(max / 100) * 100, step: 100 });

/** Repairs and never rejects. Whatever is shown, applied or stored has come through here. */
export function normalisePreset(stored: Stored | null | undefined, fallback: LightPreset, ranges: PresetRanges): LightPreset {
  const whole = (field: 'temp' | 'bright' | 'hue' | 'sat' | 'light') => checkParseInt(stored?.[field], fallback[field]);
  const temp = within(whole('temp'), ranges.temp);
  return {
    type: 'temp',
    temp,
    bright: within(whole('bright'), ranges.bright),
    hasBright: !!stored?.hasBright,
    btnName: (typeof stored?.btnName === 'string' && stored.btnName) || fallback.btnName || `${temp}K`,
    hue: whole('hue'),
    sat: whole('sat'),
    light: whole('light'),
  };
}

/** Older versions kept one preset a slot, of either kind. It counts while the slot has none of its own. */
export function storedPreset(type: LightPreset['type'], own: Stored, older: Stored): Stored {
  if (own.type) return own;
  return older.type === type ? older : {};
}

/** The usual six lie evenly round the colour circle. */
export const colorPreset = (stored: Stored, slot: number): ColorPreset => ({
  type: stored.type === 'temp' ? 'temp' : 'rgb',
  hue: within(checkParseInt(stored.hue, slot * 60), { min: 0, max: 360 }),
  sat: within(checkParseInt(stored.sat, 100), { min: 0, max: 100 }),
  light: within(checkParseInt(stored.light, 100), { min: 0, max: 100 }),
});

const hueNames = ['red', 'yellow', 'green', 'cyan', 'blue', 'purple'] as const;

/** The nearest colour that has a name. */
export const colorName = ({ hue, sat }: ColorPreset): TextKey => (sat < 15 ? 'white_light' : hueNames[Math.round(hue / 60) % 6]!);

/** The `type` of the home's configuration record that holds its presets. */
export const HOME_PRESETS = 1;

/** The home's own presets by slot. Empty when it has none, or their text is damaged. */
export function homePresets(configs: readonly HomeConfig[] | null | undefined): (Stored | null)[] {
  const list = checkParseJson<unknown>(configs?.find(({ type }) => type === HOME_PRESETS)?.deviceConfig);
  return Array.isArray(list) ? list : [];
}

/** Whether presets of white light can be copied to it. */
export const takesPresets = (device: DeviceRecord) =>
  device.categoryId === CategoryEnum.light &&
  ['colorlight_bw', 'colorlight', 'hsvlight', 'templight'].includes(device.pageType ?? '') &&
  checkHasFun(device, 'temp');
