// White lights that can be dimmed, some of them deeply or finely.
import { checkParseFloat, checkParseInt } from '#/core/format/check';
import type { FunKey } from '#/service/funKey';
import { checkHasFun, checkHasFuns, getDeviceFunMaxVal, getDeviceFunMinVal, getDeviceFunScaleVal } from '../funs';
import { isLit, levelKey, restoreLevel, turn } from '../light';
import { AMBER, applyTemp, held, inPercent, isOn, setLevel, warmthOf, type Bar, type Lamp, type LampRules } from './lamp';

/** How many decimals its brightness has. With any, the bar can run from 0 to 1. */
export const decimalsOf = ({ device }: Lamp) =>
  checkHasFun(device, 'bright') ? Math.min(2, getDeviceFunScaleVal(device, 'bright', 0)) : 0;

/** The function that the bar sets now, with its range and its stored level. */
function gaugeOf(lamp: Lamp): { funNo: FunKey; level: number; range: Bar['range']; say: (level: number) => string } {
  const { device, values, view } = lamp;
  const key = levelKey(device);
  if (view.deep) {
    const range = { min: 0, max: getDeviceFunMaxVal(device, 'power_level'), step: 1 };
    return { funNo: 'power_level', level: checkParseInt(values.power_level), range, say: String };
  }
  const level = checkParseFloat(values[key]);
  const decimals = decimalsOf(lamp);
  if (view.fine && decimals > 0)
    return { funNo: key, level, range: { min: 0, max: 1, step: 1 / 10 ** decimals }, say: (percent) => `${percent}%` };
  const range = { min: getDeviceFunMinVal(device, key), max: getDeviceFunMaxVal(device, key, 100), step: 1 };
  return { funNo: key, level, range, say: key === 'dimgear' ? String : inPercent(range, decimals) };
}

/** The power button first shows the level that is expected: the most, if the lamp remembers none. */
function power({ device, values }: Lamp, { above, shown }: { above?: number; shown: boolean }) {
  const level = restoreLevel(device, values, above) || getDeviceFunMaxVal(device, levelKey(device), 100);
  return turn(device, values, !isLit(device, values), { level, shown });
}

function rangeFor({ values }: Lamp, mayTurnFine: boolean) {
  const bright = checkParseFloat(values.bright);
  if (bright > 1) return { fine: false };
  return mayTurnFine && bright > 0 && bright < 1 ? { fine: true } : {};
}

export const dimmable: LampRules = {
  lit: ({ device, values }) => isLit(device, values),
  follow: (lamp, before) => rangeFor(lamp, before.bright === undefined),
  power: (lamp) => power(lamp, { shown: true }),
  shows(lamp) {
    const { device, values, view } = lamp;
    const key = levelKey(device);
    const { funNo, level, range, say } = gaugeOf(lamp);
    const reports = checkParseFloat(values[key]) !== 0 || checkParseInt(values.power_level) !== 0;
    const expected = view.switchedOn ? range.max : 0;
    const whileOn = reports ? level : expected;
    const bar = {
      value: isOn(lamp) ? whileOn : 0,
      range,
      say,
      color: AMBER,
      disabled: !checkHasFuns(device, [key, 'power_level']),
      release: (next: number) => setLevel(lamp, funNo, next, next > 0),
    };
    return { bar };
  },
};

/** With a colour temperature. */
export const tunable: LampRules = {
  lit: ({ device, values }) => isLit(device, values),
  follow: (lamp, before) => (lamp.values.bright === before.bright ? {} : rangeFor(lamp, true)),
  power: (lamp) => power(lamp, { above: 0, shown: lamp.device.wirelessTag !== 1 }),
  tempPreset(lamp, preset) {
    const writes = applyTemp(lamp, preset);
    if (writes.some(({ funNo }) => funNo === 'bright') || isOn(lamp)) return writes;
    const { device, values } = lamp;
    return [...writes, ...(checkHasFun(device, 'switch') ? [held('switch', true)] : turn(device, values, true))];
  },
  shows(lamp) {
    const { funNo, level, range, say } = gaugeOf(lamp);
    const release = (next: number) => setLevel(lamp, funNo, next, next > 0);
    return { bar: { value: isOn(lamp) ? level : 0, range, say, ...warmthOf(lamp), disabled: !checkHasFun(lamp.device, funNo), release } };
  },
};
