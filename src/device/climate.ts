// What air conditioners, floor heating and fresh-air units mean.
import type { Range } from '#/common/slider/range';
import { checkParseFloat, checkParseInt, checkTrueOrFalse, within } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, getCurFunValName, getDeviceFunConfig } from './funs';

type Device = Partial<DeviceRecord>;

/** The function that sets its temperature. */
const thermostatOf = ({ pageType }: Device) => (pageType === 'jfairconm' ? 'comfort_temp' : 'settemp');

/** An outdoor unit and a heating that is only switched have no temperature to set. */
export const hasThermostat = (device: Device) => device.pageType !== 'outaircon' && checkHasFun(device, thermostatOf(device));

/** Whether its tile has a switch. That of some kinds chooses among three states, which a tile doesn't show. */
export const hasPlainSwitch = (device: Device) =>
  checkHasFun(device, 'switch') && device.pageType !== 'jfairconm' && device.pageType !== 'jfaircons';

/** `on` is what its switch shows; `active` whether it works and takes orders. */
export function climateState(device: Device, values: FunValMap) {
  const valType = String(getDeviceFunConfig(device, 'switch')?.valType ?? 0);
  const switched = checkTrueOrFalse(values.switch);
  const locked = checkTrueOrFalse(values.lockingstate);
  // Some units number their states, 0 for off. "false" is what our own tap stores until they answer.
  const on = valType === '0' || valType === '1' ? switched : Number(values.switch) !== 0 && values.switch !== 'false';
  return { on, locked, active: switched && !locked };
}

/** A function's range. `usual` stands in for what the device doesn't say. */
export function rangeOf(device: Device, funNo: FunKey, usual: Range): Range {
  const { minVal, maxVal, step } = getDeviceFunConfig(device, funNo) ?? {};
  return { min: checkParseFloat(minVal, usual.min), max: checkParseFloat(maxVal, usual.max), step: checkParseFloat(step) || usual.step };
}

export const decimalsOf = (device: Device, funNo: FunKey) =>
  Math.max(0, Math.min(6, checkParseInt(getDeviceFunConfig(device, funNo)?.scale)));

/**
 * How minus and plus move a function. `scaled`: by its step where it has decimals to show it, else by 1 from the whole number.
 * `plain`: always by its step. `whole`: by its step from the whole number. `unit`: by 1 from the whole number.
 */
export type StepRule = 'scaled' | 'plain' | 'whole' | 'unit';

/** The value one step away, or nothing beyond the range. A value outside the range starts from the nearer end, a missing one from the minimum. */
export function nextValue(device: Device, funNo: FunKey, value: string | undefined, direction: 1 | -1, rule: StepRule, range: Range) {
  const decimals = decimalsOf(device, funNo);
  const fine = rule === 'plain' || (rule === 'scaled' && decimals > 0 && !!getDeviceFunConfig(device, funNo)?.step);
  const now = within(fine ? checkParseFloat(value, range.min) : checkParseInt(value, range.min), range);
  const step = fine || rule === 'whole' ? range.step : 1;
  const next = Number((now + direction * step).toFixed(decimals || 6));
  return next < range.min || next > range.max ? undefined : next;
}

/** The limits of a set temperature. Equal ones would leave a dial no room. */
export function temperatureRange(device: Device, funNo: FunKey = 'settemp') {
  const range = rangeOf(device, funNo, { min: 16, max: 30, step: 1 });
  return range.min === range.max ? { ...range, max: range.min + 1 } : range;
}

/** The temperature that it is set to, without a unit. */
export function shownTemperature(device: Device, values: FunValMap) {
  const funNo = thermostatOf(device);
  const { min } = temperatureRange(device, funNo);
  const decimals = decimalsOf(device, funNo);
  return decimals ? checkParseFloat(values[funNo], min).toFixed(decimals) : String(checkParseInt(values[funNo], min));
}

/** One step warmer or cooler. Nothing where that would leave its limits. */
export function stepTemperature(device: Device, values: FunValMap, direction: 1 | -1): Write[] {
  const funNo = thermostatOf(device);
  const value = nextValue(device, funNo, values[funNo], direction, 'scaled', temperatureRange(device, funNo));
  return value === undefined ? [] : [{ funNo, value, hold: true }];
}

export function windSpeedName(device: Device, values: FunValMap) {
  const named = (['windspeed', 'in_wind_speed'] as const).find((key) => key in values);
  return named ? getCurFunValName(device, named, values[named] ?? '') : (values.in_wind_speed2 ?? '');
}
