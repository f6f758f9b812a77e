// White lights that can be dimmed, some of them deeply or finely.
import { checkParseFloat, checkParseInt } from '#/core/format/check';
import type { FunKey } from '#/service/funKey';
import { checkHasFun, checkHasFuns, getDeviceFunMaxVal, getDeviceFunMinVal, getDeviceFunScaleVal } from '../funs';
import { isLit, levelKey, restoreLevel } from '../light';
import {
  AMBER,
  applyTemp,
  flipSwitch,
  held,
  inPercent,
  isSwitchedOn,
  setLevel,
  shownAs,
  warmthOf,
  type Bar,
  type Lamp,
  type LampRules,
} from './lamp';

/** How many decimals its brightness has. With any, the bar can run from 0 to 1. */
export const decimalsOf = ({ device }: Lamp) =>
  checkHasFun(device, 'bright') ? Math.min(2, getDeviceFunScaleVal(device, 'bright', 0)) : 0;

/** The function that the bar sets now, with its range and its stored level. */
function gaugeOf(
  lamp: Lamp,
  key: 'bright' | 'dimgear',
): { funNo: FunKey; level: number; range: Bar['range']; say: (level: number) => string } {
  const { device, values, view } = lamp;
  if (view.deep) {
    const range = { min: 0, max: getDeviceFunMaxVal(device, 'power_level'), step: 1 };
    return { funNo: 'power_level', level: checkParseInt(values.power_level), range, say: String };
  }
  const decimals = decimalsOf(lamp);
  const whole = { min: getDeviceFunMinVal(device, key), max: getDeviceFunMaxVal(device, key), step: 1 };
  const range = view.fine && decimals > 0 ? { min: 0, max: 1, step: 1 / 10 ** decimals } : whole;
  const say = range !== whole ? (level: number) => `${level}%` : key === 'dimgear' ? String : inPercent(range, decimals);
  return { funNo: key, level: checkParseFloat(values[key]), range, say };
}

/** A lamp without `switch` is on while it has a level. */
const isOn = (lamp: Lamp, key: 'bright' | 'dimgear') =>
  checkHasFun(lamp.device, 'switch') ? isSwitchedOn(lamp) : checkParseFloat(lamp.values[key]) > 0;

/**
 * What the power button writes. `level` is the one at which the lamp will come back; with `expected` it is shown before the lamp reports
 * it.
 */
function power(lamp: Lamp, key: 'bright' | 'dimgear', level: number, expected: boolean) {
  const on = isOn(lamp, key);
  const dims = checkHasFun(lamp.device, key);
  if (dims && !checkHasFun(lamp.device, 'switch')) return [held(key, on ? 0 : level)];
  return [...(dims && expected && !on ? [shownAs(key, level)] : []), ...flipSwitch(lamp)];
}

function rangeFor({ values }: Lamp, mayTurnFine: boolean) {
  const bright = checkParseFloat(values.bright);
  if (bright > 1) return { fine: false };
  return mayTurnFine && bright > 0 && bright < 1 ? { fine: true } : {};
}

export const dimmable: LampRules = {
  lit: (lamp) => (checkHasFun(lamp.device, 'switch') ? isLit(lamp.device, lamp.values) : isOn(lamp, levelKey(lamp.device))),
  follow: (lamp, before) => rangeFor(lamp, before.bright === undefined),
  power(lamp) {
    const { device, values } = lamp;
    const key = levelKey(device);
    const restoring = { key, above: getDeviceFunMinVal(device, key), gears: true, otherwise: getDeviceFunMaxVal(device, key) } as const;
    return power(lamp, key, restoreLevel(device, values, restoring), true);
  },
  shows(lamp) {
    const { device, values, view } = lamp;
    const key = levelKey(device);
    const { funNo, level, range, say } = gaugeOf(lamp, key);
    const reports = checkParseFloat(values[key]) !== 0 || checkParseInt(values.power_level) !== 0;
    const whileOn = reports ? level : view.switchedOn ? range.max : 0;
    const bar = {
      value: isOn(lamp, key) ? whileOn : range.min,
      range,
      say,
      color: AMBER,
      disabled: !checkHasFuns(device, [key, 'power_level']),
      release: (next: number) => setLevel(funNo, next, next > range.min),
    };
    return { bar };
  },
};

/** With a colour temperature. */
export const tunable: LampRules = {
  lit: ({ device, values }) => isLit(device, values),
  follow: (lamp, before) => (lamp.values.bright === before.bright ? {} : rangeFor(lamp, true)),
  power(lamp) {
    const { device, values } = lamp;
    const level = restoreLevel(device, values, { otherwise: getDeviceFunMaxVal(device, 'bright') });
    return power(lamp, 'bright', level, device.wirelessTag !== 1);
  },
  tempPreset(lamp, preset) {
    const writes = applyTemp(lamp, preset);
    const lightsUp = writes.some(({ funNo }) => funNo === 'bright') || isSwitchedOn(lamp) || !checkHasFun(lamp.device, 'switch');
    return lightsUp ? writes : [...writes, held('switch', true)];
  },
  shows(lamp) {
    const { funNo, level, range, say } = gaugeOf(lamp, 'bright');
    const release = (next: number) => setLevel(funNo, next, next > 0);
    return { bar: { value: isOn(lamp, 'bright') ? level : 0, range, say, ...warmthOf(lamp), release } };
  },
};
