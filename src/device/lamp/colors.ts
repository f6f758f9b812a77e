// Lights with a colour, set as one `rgb` or as hue, saturation and brightness. Their bars show every step of a drag.
import { checkParseInt, checkRGBVal } from '#/core/format/check';
import { hex2int, hsv2Hex, int2hex } from '#/core/format/color';
import type { FunVal } from '#/core/home/control';
import type { FunKey } from '#/service/funKey';
import { checkHasFun, checkHasFuns, getDeviceFunMaxVal, getDeviceFunMinVal, getMaxHue, getMinHue } from '../funs';
import { channelOf, hsvOf, isChannelOn, isDiodesOnly, isLit, MAX_DIODE_LEVEL, toggleChannel, turn } from '../light';
import { applyTemp, held, inPercent, isOn, setLevel, shownAs, warmthOf, type Lamp, type LampRules } from './lamp';

type Gauge = { funNo: FunKey; level: number; color: string; max?: number; min?: number; toValue?: (level: number) => FunVal };

function barOf(lamp: Lamp, { funNo, level, color, min = 0, max = 100, toValue = Math.trunc }: Gauge) {
  const range = { min, max, step: 1 };
  return {
    value: isOn(lamp) ? level : 0,
    range,
    color,
    say: inPercent(range),
    kelvin: lamp.view.page === 'white' ? warmthOf(lamp).kelvin : undefined,
    disabled: !checkHasFun(lamp.device, funNo),
    move: (next: number) => [shownAs(funNo, toValue(next))],
    release: (next: number) => setLevel(lamp, funNo, toValue(next), next > 0),
  };
}

function gaugeOf(lamp: Lamp): Gauge {
  const { device, values, view } = lamp;
  if (view.diodes) {
    const min = getDeviceFunMinVal(device, 'rgb_w');
    const max = getDeviceFunMaxVal(device, 'rgb_w', MAX_DIODE_LEVEL);
    return { funNo: 'rgb_w', level: checkParseInt(values.rgb_w), color: '#FFFFFF', min, max };
  }
  if (view.page === 'white') return { funNo: 'bright', level: checkParseInt(values.bright), color: warmthOf(lamp).color };
  const last = hsvOf(values.lastcolor);
  const tone = checkHasFun(device, 'lastcolor') && last.v > 0 ? last : hsvOf(view.seenColor);
  return { funNo: 'rgb', level: hsvOf(values.rgb).v, color: checkRGBVal(values.rgb), toValue: (v) => hsv2Hex({ ...tone, v }) };
}

/**
 * The last colour that the light had while it was on. A dimmed colour has fewer digits for its hue, so it doesn't replace the brighter one
 * that it was made from.
 */
function lastLitColor({ values, view }: Lamp) {
  const { v } = hsvOf(values.rgb);
  const onlyDimmed = view.seenColor !== undefined && hsv2Hex({ ...hsvOf(view.seenColor), v }) === values.rgb?.toUpperCase();
  return v > 0 && !onlyDimmed ? values.rgb : view.seenColor;
}

const switchesByChannel = ({ device, view }: Lamp) => checkHasFun(device, 'temp') && !view.diodes;

export const rgb: LampRules = {
  lit(lamp) {
    const { device, values, view } = lamp;
    if (view.diodes) return isLit(device, values);
    return isChannelOn(device, values, view.page);
  },
  follow(lamp, before) {
    const { device, values } = lamp;
    // A lamp without white light may have other modes, such as its effects.
    const turns = checkHasFun(device, 'lightmode') && checkHasFuns(device, ['temp', 'bright']) && values.lightmode !== before.lightmode;
    const opens = Object.keys(before).length === 0;
    return {
      seenColor: lastLitColor(lamp),
      ...(turns && { page: channelOf(values) }),
      // The panel opens on what shines.
      ...(opens && isDiodesOnly(device, values) && { diodes: true }),
    };
  },
  power(lamp) {
    const { device, values, view } = lamp;
    if (switchesByChannel(lamp)) return toggleChannel(device, values, view.page, view.seenColor);
    return view.diodes
      ? [{ funNo: 'switch', value: !isOn(lamp) }]
      : turn(device, values, !isLit(device, values), { seenColor: view.seenColor });
  },
  tempPreset: applyTemp,
  colorPreset(lamp, { hue, sat, light }) {
    // The white diodes count to 254, a colour's value to 100.
    const level = Math.min(100, gaugeOf(lamp).level);
    return [held('rgb', hsv2Hex(hue, sat, level > 0 ? level : light))];
  },
  shows(lamp) {
    const gauge = gaugeOf(lamp);
    const bar = barOf(lamp, gauge);
    if (!switchesByChannel(lamp)) return { bar };
    // A channel that is dimmed to 0 stores no `switch` false, as with the power button: see `toggleChannel`.
    return { bar: { ...bar, release: (next) => bar.release(next).filter(({ funNo }) => next > 0 || funNo === gauge.funNo) } };
  },
};

/** An angle as the value of `hue`: its place in that function's own range, in hexadecimal. */
export function hueCode(device: Lamp['device'], degrees: number) {
  const min = getMinHue(device);
  const max = getMaxHue(device);
  return `#${int2hex(min + ((max - min) * degrees) / 360, 6)}`;
}

/** The inverse of `hueCode`. */
export function hueDegrees(device: Lamp['device'], code: string | undefined) {
  const min = getMinHue(device);
  const max = getMaxHue(device);
  return code && max > min ? (360 * (hex2int(code.replace('#', '')) - min)) / (max - min) : 0;
}

export const hueOf = ({ device, values }: Pick<Lamp, 'device' | 'values'>) =>
  checkHasFun(device, 'hue2') ? checkParseInt(values.hue2) : hueDegrees(device, values.hue);

export const hsv: LampRules = {
  lit: ({ device, values }) => isLit(device, values),
  power: ({ device, values }) => turn(device, values, !isLit(device, values)),
  tempPreset: applyTemp,
  colorPreset: ({ device }, { hue, sat }) => [
    checkHasFun(device, 'hue2') ? held('hue2', Math.trunc(hue)) : held('hue', hueCode(device, hue)),
    held('sat', sat),
  ],
  shows(lamp) {
    const level = checkParseInt(lamp.values.bright);
    const color = lamp.view.tint === 'white' ? warmthOf(lamp).color : hsv2Hex(hueOf(lamp), checkParseInt(lamp.values.sat), level);
    return { bar: barOf(lamp, { funNo: 'bright', level, color }) };
  },
};
