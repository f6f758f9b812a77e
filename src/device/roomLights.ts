// What the lights of a room are sent when they are set all at once.
import { hsv2Hex } from '#/core/format/color';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, checkHasFuns, getDeviceFunMaxVal, getDeviceFunMinVal } from './funs';
import { hueCode } from './lamp/colors';
import { hsvOf, levelKey, turn } from './light';

/** `light` is the value of HSV. */
export type RoomColor = { id: string; name: string; hue: number; sat: number; light: number };

const colorRows: [name: TextKey, hue: number, sat: number, light: number][] = [
  ['light_blue', 195, 24.8, 90.2],
  ['sky_blue', 180, 5.9, 100],
  ['dark_green', 120, 100, 39.2],
  ['light_green', 150, 98.8, 100],
  ['yellow', 60, 100, 100],
  ['dark_blue', 240, 100, 50.2],
  ['dark_purple', 275, 100, 51],
  ['fluorescent_green', 119, 100, 100],
  ['green', 121, 100, 50.2],
  ['orange', 39, 100, 100],
  ['red', 0, 100, 100],
  ['blue', 240, 100, 100],
];

/** Stored choices refer to the ids, so new rows go at the end. */
export const roomColors = (t: (key: TextKey) => string) =>
  colorRows.map(([name, hue, sat, light], index): RoomColor => ({ id: String(index + 1), name: t(name), hue, sat, light }));

export const takesLevel = (light: DeviceRecord) => checkHasFun(light, levelKey(light));
export const takesTemperature = (light: DeviceRecord) =>
  ['templight', 'hsvlight'].includes(light.pageType ?? '') && checkHasFun(light, 'temp');
export const takesColor = (light: DeviceRecord) =>
  light.pageType === 'colorlight' ? checkHasFun(light, 'rgb') : light.pageType === 'hsvlight' && checkHasFuns(light, ['hue2', 'hue']);

/** `bright` in percent. */
export type RoomLighting = { on: boolean } | { bright: number } | { kelvin: number } | { color: RoomColor };

const held = (funNo: FunKey, value: Write['value']): Write => ({ funNo, value, hold: true });

/** Empty for a light that can't do what is wished. */
export function roomLightWrites(light: DeviceRecord, values: FunValMap, wish: RoomLighting): Write[] {
  if ('on' in wish) return checkHasFun(light, 'switch') ? [held('switch', wish.on)] : turn(light, values, wish.on);
  if ('bright' in wish) {
    if (!takesLevel(light)) return [];
    const key = levelKey(light);
    const level = Math.round((wish.bright * getDeviceFunMaxVal(light, key, 100)) / 100);
    return [held(key, Math.max(level, getDeviceFunMinVal(light, key)))];
  }
  if ('kelvin' in wish) return takesTemperature(light) ? [held('temp', wish.kelvin)] : [];
  if (!takesColor(light)) return [];
  const { hue, sat } = wish.color;
  if (light.pageType === 'colorlight') return [held('rgb', hsv2Hex(hue, sat, hsvOf(values.rgb).v || wish.color.light))];
  return [checkHasFun(light, 'hue2') ? held('hue2', Math.trunc(hue)) : held('hue', hueCode(light, hue)), held('sat', sat)];
}
