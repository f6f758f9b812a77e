// What fresh-air units and humidifiers report, and how a humidifier's setting moves.
import type { Range } from '#/common/slider/range';
import { checkParseFloat, checkParseInt, checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import type { FunValMap } from '#/core/home/values';
import { funEntries, type FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import type { Translate } from './climateOptions';
import { checkHasFun } from './funs';

type Device = Partial<DeviceRecord>;

/** From 0, excellent, to 3, heavy pollution. */
export function pm25Level(value: string | undefined) {
  const pm25 = checkParseInt(value);
  return pm25 >= 150 ? 3 : pm25 >= 75 ? 2 : pm25 >= 35 ? 1 : 0;
}

/** The readings that a unit has, the most important first. */
export function readoutsOf(device: Device, values: FunValMap, t: Translate) {
  const all = [
    ['inpm25', 'PM2.5', 'µg/m³'],
    ['intemp', t('combined_indoor_temperature'), '℃'],
    ['outtemp', t('combined_outdoor_temperature'), '℃'],
    ['inhum', t('combined_indoor_humidity'), '%'],
    ['outhum', t('combined_outdoor_humidity'), '%'],
    ['intvoc', t('indoor_voc'), 'ppm'],
    ['co2', 'CO2', 'ppm'],
    ['air_mesh', t('rosebox_status'), '%'],
  ] as const;
  return all
    .filter(([funNo]) => checkHasFun(device, funNo))
    .map(([funNo, label, unit]) => ({ funNo, label, text: `${checkParseInt(values[funNo])}${unit}` }));
}

/** Which filters are due for a change, as one line. It is empty when none is. */
export function filterChangeLine(values: FunValMap, t: Translate) {
  const names = {
    cx_filter_warn: t('early_effect'),
    xf_filter_warn: t('combined_fresh_air_integration'),
    hf_filter_warn: t('return_air'),
    sf_filter_warn: t('combined_air_supply_integration'),
    pm25_filter_warn: 'PM2.5',
    zx_filter_warn: ' ',
  };
  // Some translations bring a separator of their own.
  const due = funEntries(names).flatMap(([funNo, name]) => (checkTrueOrFalse(values[funNo]) ? name.replace(/[、,，]\s*$/, '') : []));
  return due.length > 0 ? t('combined_filter_change_value1', { value1: due.join('、') }) : '';
}

/** The filter screens that a unit lists, each with its state in per cent. */
export function filterScreens(values: FunValMap) {
  const shares = checkParseJson(values.air_mesh2);
  const listed = checkParseJson<unknown>(values.air_mesh_tip, null);
  const numbers = listed && typeof listed === 'object' ? Object.keys(listed) : ['1', '2', '3', '4'];
  return numbers.map((number) => ({ number, percent: checkParseFloat(shares[number]) }));
}

/** From a filter's JSON: the days that are left, and their share of its life. */
export function filterLife(value: string | undefined) {
  const { remain, alarm } = checkParseJson(value);
  const days = checkParseFloat(remain);
  const life = checkParseFloat(alarm);
  return { days, percent: life ? Math.round((100 * days) / life) : 0 };
}

const ON_THE_PANEL: readonly string[] = ['mode', 'windspeed', 'switch'] satisfies FunKey[];

/** The functions that a unit offers beside power, mode and fan speed. */
export const furtherAirFuns = (device: Device) =>
  device.funList?.filter(
    ({ funNo, valType, canControl }) => canControl && !ON_THE_PANEL.includes(funNo) && ['1', '2', '4'].includes(String(valType)),
  ) ?? [];

/** A humidifier that is set to this never stops. It stands for everything above the highest humidity. */
export const CONTINUOUS = 100;
const HIGHEST_HUMIDITY = 60;

export const humiditySetting = (percent: number) => (percent > HIGHEST_HUMIDITY ? CONTINUOUS : percent);

/** Where minus or plus takes a humidifier, or nothing beyond its range. */
export function nextHumidity(percent: number, direction: 1 | -1, { min, max, step }: Range) {
  // Without a value, plus would never reach the range.
  const next = direction > 0 ? humiditySetting(Math.max(min, percent + step)) : Math.min(HIGHEST_HUMIDITY, percent - step);
  return next < min || next > max || next === percent ? undefined : next;
}
