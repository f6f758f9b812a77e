// What the editor of a light's quick preset sends and stores.
import { checkParseInt } from '#/core/format/check';
import { hsv2Hex } from '#/core/format/color';
import type { Write } from '#/core/home/control';
import { checkHasFun } from '#/device/funs';
import { hueCode } from '#/device/lamp/colors';
import { held } from '#/device/lamp/lamp';
import { presetRanges, type LightPreset } from '#/device/lightPreset';
import type { DeviceRecord } from '#/service/records';

export type Draft = Partial<LightPreset>;

const pickers = new Map<string | undefined, 'white' | 'rgb' | 'hsv'>([
  ['templight', 'white'],
  ['colorlight', 'rgb'],
  ['colorlight_bw', 'rgb'],
  ['hsvlight', 'hsv'],
]);

/** How a light's presets are edited. Undefined for a kind that has none. */
export const pickerOf = ({ pageType }: Partial<DeviceRecord>) => pickers.get(pageType);

/** What makes the light show a colour that the wheel was released on. */
export function colorWrites(device: DeviceRecord, { hue = 0, sat = 0, light = 100 }: Draft): Write[] {
  if (pickerOf(device) !== 'hsv') return [{ funNo: 'rgb', value: hsv2Hex(hue, sat, light), hold: true }];
  const angle = checkHasFun(device, 'hue2') ? held('hue2', Math.trunc(hue)) : held('hue', hueCode(device, hue));
  return [angle, held('sat', Math.trunc(sat))];
}

/** A tunable light's preset as it is stored. What it lacks comes from the light, whose brightness is now `liveBright`. */
export function whitePreset(device: DeviceRecord, draft: Draft, liveBright: string): Draft {
  const ranges = presetRanges(device);
  const temp = checkParseInt(draft.temp, ranges.temp.min);
  return {
    ...draft,
    type: 'temp',
    temp,
    bright: draft.bright ?? checkParseInt(liveBright, ranges.bright.max),
    btnName: draft.btnName || `${temp}K`,
  };
}
