import { funOf, isOn, numberOf, written, type Behaviour, type State, type Step, type Write } from './behaviour';

const COLOR_MODE = '3';
const WHITE_MODE = '1';
const BLACK = '#000000';

/** Only a light that keeps its last level reports 0 while it is off. */
function switched(device: State, on: boolean, level: 'bright' | 'dimgear'): Step {
  const { values } = device;
  const last = values[`last${level}`];
  if (values.lightmode === COLOR_MODE) return { values: { rgb: on ? (values.lastcolor ?? '#FFFFFF') : BLACK } };
  if (!on) return { values: last === undefined ? {} : { [level]: '0' } };
  return { values: { [level]: String(numberOf(values[level]) || numberOf(last) || numberOf(funOf(device, level)?.maxVal)) } };
}

/** A light without a switch is on while it has a level. */
const levelAsSwitch = (device: State) => (funOf(device, 'switch') ? undefined : funOf(device, 'bright'));

export const isLightOn = (device: State) => (levelAsSwitch(device) ? numberOf(device.values.bright) > 0 : isOn(device.values.switch));

/** What turns a device on or off, be it a light or not. */
export function turning(device: State, on: boolean): Write {
  const level = levelAsSwitch(device);
  return level ? { funNo: 'bright', funVal: on ? String(level.maxVal ?? 100) : '0' } : { funNo: 'switch', funVal: String(on) };
}

const dark = { switch: 'false', bright: '0', rgb: BLACK };

/** The hues of an ambient light's colours 1 to 5. */
const HUES = ['40', '106', '212', '267', '300'];

/** An ambient light shows one of its colours, a free hue or an effect. */
function ambient({ funNo, funVal }: Write): Step {
  const hue2 = HUES[numberOf(funVal) - 1];
  if (funNo === 'color') return { values: hue2 ? { hue2, effect: '0' } : {} };
  if (funNo === 'hue2') return { values: { color: '0', effect: '0' } };
  return { values: funNo === 'effect' && funVal !== '0' ? { color: '0' } : {} };
}

export const light: Behaviour = (device, write): Step => {
  if (!write) return { values: {} };
  const { funNo, funVal } = write;
  const gangs = device.funs.map((fun) => fun.funNo).filter((key) => /^switch\d$/.test(key));
  const level = funOf(device, 'dimgear') && !funOf(device, 'bright') ? 'dimgear' : 'bright';

  if (gangs.includes(funNo)) return { values: { switch: String(gangs.some((key) => isOn(written(device, write)[key]))) } };
  if (funNo === 'switch' && gangs.length > 0) return { values: Object.fromEntries(gangs.map((key) => [key, String(isOn(funVal))])) };
  if (funNo === 'switch') return switched(device, isOn(funVal), level);
  if (device.pageType === 'zy_light_control') return ambient(write);
  if (funNo === 'rgb_w') return { values: numberOf(funVal) > 0 ? { switch: 'true' } : dark };
  if (funNo === 'power_level') {
    const on = numberOf(funVal) > 0;
    return { values: { switch: String(on), ...switched(device, on, level).values } };
  }
  if (funNo === 'temp') {
    const leavesColor = device.values.lightmode === COLOR_MODE && isOn(device.values.switch);
    return { values: { lightmode: WHITE_MODE, ...(leavesColor && { bright: device.values.lastbright ?? '100', rgb: BLACK }) } };
  }
  if (funNo === level) {
    if (numberOf(funVal) <= 0) return { values: { switch: 'false', rgb: BLACK } };
    return { values: { switch: 'true', [`last${level}`]: funVal, lightmode: WHITE_MODE, rgb: BLACK } };
  }
  if (funNo === 'rgb') {
    if (/^#?0+$/.test(funVal)) return { values: dark };
    return { values: { switch: 'true', lastcolor: funVal, lightmode: COLOR_MODE, bright: '0' } };
  }
  return { values: {} };
};
