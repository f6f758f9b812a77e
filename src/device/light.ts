// What a light's values mean, alike for its tile and its panel.
import { checkParseFloat, checkParseInt, checkRGBVal, checkTrueOrFalse, within } from '#/core/format/check';
import { hex2Hsv, hsv2Hex } from '#/core/format/color';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, getDeviceFunMaxVal, getDeviceFunMinVal } from './funs';

type Light = Pick<DeviceRecord, 'pageType' | 'funList'>;

/** For switching a lamp on. */
type TurnOptions = {
  /** The level that it comes back with. */
  level?: number;
  /** Shows that level before the lamp reports it. */
  shown?: boolean;
  /** The colour for a lamp that remembers none. */
  seenColor?: string;
};

export const isColorLight = ({ pageType }: Light) => ['colorlight', 'colorlight_bw'].includes(pageType ?? '');

/** A colour light shines with either of two channels, and `lightmode` tells which. */
export type Channel = 'color' | 'white';

export const channelOf = (values: FunValMap): Channel => (checkParseInt(values.lightmode) === 3 ? 'color' : 'white');

/** What is no colour counts as black. */
export const hsvOf = (text: string | undefined) => hex2Hsv(checkRGBVal(text));

export const isChannelLit = (values: FunValMap, channel: Channel) =>
  (channel === 'color' ? hsvOf(values.rgb).v : checkParseFloat(values.bright)) > 0;

/** A lamp without `switch` is on while it has a level. */
export const isSwitchedOn = (light: Light, values: FunValMap) =>
  checkHasFun(light, 'switch')
    ? checkTrueOrFalse(values.switch)
    : isChannelLit(values, 'white') || isChannelLit(values, 'color') || checkParseFloat(values.dimgear) > 0;

const glowsBy = (light: Light, values: FunValMap, funNo: 'rgb_w' | 'power_level') =>
  checkHasFun(light, funNo) && checkParseInt(values[funNo]) > 0 && checkHasFun(light, 'switch') && checkTrueOrFalse(values.switch);

/**
 * Some lamps also give light by another function than their channels: white diodes of their own, or a level of deep dimming. Only the switch
 * puts that out.
 */
export const glows = (light: Light, values: FunValMap) => glowsBy(light, values, 'rgb_w') || glowsBy(light, values, 'power_level');

/** Whether it gives light: a lamp that is switched on at brightness 0 does not. */
export function isLit(light: Light, values: FunValMap) {
  if (!isSwitchedOn(light, values)) return false;
  if (glows(light, values)) return true;
  const bright = isChannelLit(values, 'white');
  if (!checkHasFun(light, 'bright')) return !isColorLight(light) || !/^#?000000$/.test(values.rgb ?? '');
  return bright || (isColorLight(light) && isChannelLit(values, 'color'));
}

/** The function that dims it. */
export const levelKey = (light: Light) => (checkHasFun(light, 'dimgear') && !checkHasFun(light, 'bright') ? 'dimgear' : 'bright');

/** The level that a lamp comes back with: the one that it remembers if that is higher than `above`, else its present one. 0 if it tells neither. */
export function restoreLevel(light: Light, values: FunValMap, above = getDeviceFunMinVal(light, levelKey(light))) {
  const remembered = (limit: number) =>
    (['lastbright', 'lastdimgear'] as const)
      .map((funNo) => (checkHasFun(light, funNo) ? checkParseFloat(values[funNo]) : 0))
      .find((level) => level > limit);
  return remembered(above) ?? (checkParseFloat(values[levelKey(light)]) || (remembered(0) ?? 0));
}

/** `seenColor` comes back at full value when the lamp remembers no colour, or only black. */
function switchChannel(light: Light, values: FunValMap, channel: Channel, on: boolean, seenColor: string | undefined): Write {
  if (channel === 'white') {
    const last = checkHasFun(light, 'lastbright') ? checkParseFloat(values.lastbright) : 0;
    const lit = last > 0 ? last : 100;
    return { funNo: 'bright', value: on ? lit : 0, hold: true };
  }
  const remembers = checkHasFun(light, 'lastcolor') && hsvOf(values.lastcolor).v > 0;
  const lit = remembers ? checkRGBVal(values.lastcolor) : hsv2Hex({ ...hsvOf(seenColor), v: 100 });
  return { funNo: 'rgb', value: on ? lit : '#000000', hold: true };
}

/** A channel keeps its level when the lamp is switched off from elsewhere, so the level alone doesn't tell. */
export const isChannelOn = (light: Light, values: FunValMap, channel: Channel) =>
  isChannelLit(values, channel) && isSwitchedOn(light, values);

/** A colour light that tells no `lightmode` shines with the channel that has a level. */
function shiningChannel(light: Light, values: FunValMap) {
  if (checkHasFun(light, 'lightmode')) return channelOf(values);
  return isChannelLit(values, 'white') ? 'white' : 'color';
}

/**
 * What switches a lamp. One without `switch` is set by its level, and so is one that was dimmed to nothing while switched on: another `switch`
 * true wouldn't light it.
 */
export function turn(
  light: Light,
  values: FunValMap,
  on: boolean,
  { level = restoreLevel(light, values), shown, seenColor }: TurnOptions = {},
): Write[] {
  const funNo = levelKey(light);
  const dims = checkHasFun(light, funNo);
  const colors = isColorLight(light) && checkHasFun(light, 'rgb');
  const hasSwitch = checkHasFun(light, 'switch');
  const lit = isLit(light, values);
  // Some controllers of lights have none of them.
  if (!hasSwitch && (on === lit || !(dims || colors))) return [];
  const byLevel = !hasSwitch || (on && !lit && checkTrueOrFalse(values.switch));
  if (byLevel && colors) return [switchChannel(light, values, shiningChannel(light, values), on, seenColor)];
  if (byLevel && dims) return [{ funNo, value: on ? level || getDeviceFunMaxVal(light, funNo, 100) : 0, hold: true }];
  const seen: Write[] = on && shown && dims && level > 0 ? [{ funNo, value: level, hold: true, storeOnly: true }] : [];
  return [...seen, { funNo: 'switch', value: on }];
}

/** What the power button of a colour light writes. It goes through a channel, and the lamp sets `switch` itself. */
export function toggleChannel(light: Light, values: FunValMap, channel: Channel, seenColor: string | undefined): Write[] {
  // No `switch` false is stored: a lamp that later reports only a level would stay dark on the screen.
  if (isChannelOn(light, values, channel)) return [switchChannel(light, values, channel, false, seenColor)];
  // Switched off from elsewhere with its channel still up, only the switch can light it.
  if (isChannelLit(values, channel)) return [{ funNo: 'switch', value: true }];
  const switchedOn: Write[] = checkHasFun(light, 'switch') ? [{ funNo: 'switch', value: true, storeOnly: true }] : [];
  return [switchChannel(light, values, channel, true, seenColor), ...switchedOn];
}

/** Whether a colour light shines by its white diodes alone. */
export const isDiodesOnly = (light: Light, values: FunValMap) =>
  glowsBy(light, values, 'rgb_w') && !isChannelLit(values, shiningChannel(light, values));

/** The highest level of the white diodes, unless the lamp says otherwise. */
export const MAX_DIODE_LEVEL = 254;

/** The function whose level a tile tells. */
function toldLevel(light: Light, values: FunValMap) {
  if (isDiodesOnly(light, values)) return 'rgb_w';
  if (light.pageType !== 'colorlight') return levelKey(light);
  return channelOf(values) === 'color' ? 'rgb' : 'bright';
}

function percentOf(light: Light, values: FunValMap, key: ReturnType<typeof toldLevel>) {
  if (!isSwitchedOn(light, values)) return 0;
  if (key === 'rgb') return hsvOf(values.rgb).v;
  const level = checkParseFloat(values[key]);
  // Below 1 a fine dimmer's value is a percentage already.
  if (level <= 0 || (key === 'bright' && level < 1)) return Math.max(level, 0);
  const most = getDeviceFunMaxVal(light, key, key === 'rgb_w' ? MAX_DIODE_LEVEL : 100) || 100;
  return within(Math.round((100 * level) / most), { min: 1, max: 100 });
}

/** How bright a tile says it is. `amount` is a percentage, or the gear; `share` runs from 0 to 1. Nothing for a light that can't be dimmed. */
export function brightnessOf(light: Light, values: FunValMap) {
  const key = toldLevel(light, values);
  if (!checkHasFun(light, key)) return undefined;
  const inGears = key === 'dimgear';
  const percent = percentOf(light, values, key);
  return { inGears, amount: inGears ? checkParseFloat(values.dimgear) : percent, share: percent / 100 };
}
