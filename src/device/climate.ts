// What air conditioners, floor heating and fresh-air units mean.
import { checkParseFloat, checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { DeviceRecord } from '#/service/records';
import { getCurFunValName, getDeviceFunConfig } from './funs';

type Device = Partial<DeviceRecord>;

/** `on` is what its switch shows; `active` whether it works and takes orders. */
export function climateState(device: Device, values: FunValMap) {
  const valType = String(getDeviceFunConfig(device, 'switch')?.valType ?? 0);
  const switched = checkTrueOrFalse(values.switch);
  const locked = checkTrueOrFalse(values.lockingstate);
  // Some units number their states, 0 for off. "false" is what our own tap stores until they answer.
  const on = valType === '0' || valType === '1' ? switched : Number(values.switch) !== 0 && values.switch !== 'false';
  return { on, locked, active: switched && !locked };
}

function thermostatOf(device: Device) {
  const funNo = device.pageType?.toLowerCase() === 'jfairconm' ? 'comfort_temp' : 'settemp';
  const { minVal, maxVal, scale, step } = getDeviceFunConfig(device, funNo) ?? {};
  const decimals = Math.max(0, Math.min(6, checkParseInt(scale)));
  // Fractions need both a step and decimals to show them.
  const fineStep = decimals && step ? checkParseFloat(step, 0.5) : 0;
  return { funNo, least: checkParseFloat(minVal, 16), most: checkParseFloat(maxVal, 30), decimals, fineStep };
}

/** The temperature that it is set to, without a unit. */
export function shownTemperature(device: Device, values: FunValMap) {
  const { funNo, least, decimals } = thermostatOf(device);
  return decimals ? checkParseFloat(values[funNo], least).toFixed(decimals) : String(checkParseInt(values[funNo], least));
}

/** One step warmer or cooler. Nothing where that would leave its limits. */
export function stepTemperature(device: Device, values: FunValMap, direction: 1 | -1): Write[] {
  const { funNo, least, most, decimals, fineStep } = thermostatOf(device);
  const now = (fineStep ? checkParseFloat : checkParseInt)(values[funNo], least);
  const next = now + direction * (fineStep || 1);
  const value = decimals ? Number(next.toFixed(decimals)) : next;
  return value < least || value > most ? [] : [{ funNo, value, hold: true }];
}

export function windSpeedName(device: Device, values: FunValMap) {
  const named = ['windspeed', 'in_wind_speed'].find((key) => key in values);
  return named ? getCurFunValName(device, named, values[named] ?? '') : (values.in_wind_speed2 ?? '');
}
