// What the pages of sensors and meters show.
import { checkParseFloat, checkParseInt } from '#/core/format/check';
import { getHourMinTimeStamp } from '#/core/format/time';
import type { FunValMap } from '#/core/home/values';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import type { Statistics } from '#/service/stat';
import { getDeviceFunConfig, getDeviceFunUnit } from './funs';

type Sensor = Pick<DeviceRecord, 'funList' | 'pageType'>;

/** The sensors of a single quantity. The unit stands in where the function has none. */
const statisticsSensorConfig: Partial<Record<string, { funNo: FunKey; unit: string }>> = {
  luxsensor: { funNo: 'lux', unit: 'lux' },
  atmopsensor: { funNo: 'pressure', unit: 'hpa' },
  pm25sensor: { funNo: 'pm25', unit: 'ug/m³' },
  tvocsensor: { funNo: 'tvoc', unit: 'ppm' },
  co2sensor: { funNo: 'co2', unit: 'ug/m³' },
  wind_sensor: { funNo: 'wind_speed', unit: 'm/s' },
};

export function measurementOf(device: Sensor, values: FunValMap) {
  const config = statisticsSensorConfig[device.pageType ?? ''];
  if (!config) return undefined;
  const { funNo } = config;
  const unit = getDeviceFunUnit(device, funNo) || config.unit;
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
