// What the pages of sensors and meters show.
import { checkParseFloat, checkParseInt } from '#/core/format/check';
import { getHourMinTimeStamp } from '#/core/format/time';
import type { FunValMap } from '#/core/home/values';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import type { Statistics } from '#/service/stat';
import { getDeviceFunConfig, unitOf } from './funs';
import { kindOf } from './kinds';

type Sensor = Pick<DeviceRecord, 'funList' | 'pageType'>;

/** What a sensor of a single quantity shows. */
export function measurementOf(device: Sensor, values: FunValMap) {
  const funNo = kindOf(device.pageType).statistics?.funs[0];
  if (!funNo) return undefined;
  const unit = unitOf(device, funNo);
  return { funNo, unit, text: `${checkParseFloat(values[funNo])} ${unit}`, lit: checkParseInt(values[funNo]) !== 0 };
}

/** A chart's labels and values. */
export function hourlyMaxima(statistics: Statistics | undefined) {
  const list = statistics?.list ?? [];
  return [list.map(({ time }) => getHourMinTimeStamp(time)), list.map(({ maxVal }) => maxVal ?? 0)] as const;
}

/** A function under its own name and unit, with its live value or else the record's. */
export function listedReading(device: Sensor, values: FunValMap, funNo: FunKey) {
  const fun = getDeviceFunConfig(device, funNo);
  const value = values[funNo] || String(fun?.funVal ?? '');
  return { text: fun && value ? value + (fun.unit ?? '') : '-', caption: fun?.funNoName ?? '' };
}
