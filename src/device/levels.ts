// How good or bad a sensor's reading is.
import { checkParseFloat, isNumber } from '#/core/format/check';
import type { FunValMap } from '#/core/home/values';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { getDeviceFunUnit, unitOf } from './funs';

export type Level = { name: TextKey; /** It begins above this. */ from: number; dark: string; light: string };

type Scale = { funNo: FunKey; unit: string; levels: Level[] };

const tones = {
  blue: { dark: '#2794FF', light: '#2794FF' },
  cyan: { dark: '#12B2EE', light: '#00DCFF' },
  green: { dark: '#4AB9A1', light: '#58DABE' },
  yellow: { dark: '#FFAA00', light: '#DBB90B' },
  orange: { dark: '#ED6D00', light: '#FF9933' },
  pink: { dark: '#EE0D67', light: '#EE0D67' },
  purple: { dark: '#A006EE', light: '#A006EE' },
  red: { dark: '#E50000', light: '#E50000' },
  hot: { dark: '#E50000', light: '#FF9933' },
};

const scale = (funNo: FunKey, unit: string, ...rows: [TextKey, number, keyof typeof tones][]): Scale => ({
  funNo,
  unit,
  levels: rows.map(([name, from, tone]) => ({ name, from, ...tones[tone] })),
});

// prettier-ignore
const temperature = scale('temp', '℃', ['寒冷', 0, 'blue'], ['凉爽', 10, 'cyan'], ['偏凉', 15, 'cyan'], ['舒适', 20, 'green'], ['温暖', 25, 'orange'], ['炎热', 30, 'hot']);

// prettier-ignore
const scales = new Map(Object.entries({
  atmopsensor: scale('pressure', 'hpa', ['低压', 950, 'blue'], ['偏低', 980, 'cyan'], ['正常', 1000, 'green'], ['偏高', 1020, 'orange'], ['高压', 1040, 'red']),
  pm25sensor: scale('pm25', 'μg/m³', ['优', 0, 'green'], ['良', 35, 'yellow'], ['轻度污染', 75, 'orange'], ['中度污染', 115, 'pink'], ['重度污染', 150, 'purple'], ['严重污染', 250, 'red']),
  tvocsensor: scale('tvoc', 'mg/m³', ['优', 0, 'green'], ['良', 0.6, 'yellow'], ['轻度污染', 1, 'orange'], ['中度污染', 1.5, 'pink'], ['重度污染', 2, 'purple'], ['严重污染', 3, 'red']),
  co2sensor: scale('co2', 'ppm', ['良好', 0, 'green'], ['轻度污染', 1000, 'orange'], ['中度污染', 2000, 'pink'], ['重度污染', 3000, 'purple'], ['严重污染', 4000, 'red']),
  humsensor: scale('hum', '%', ['干燥', 0, 'orange'], ['稍干', 30, 'yellow'], ['舒适', 50, 'green'], ['潮湿', 70, 'cyan'], ['湿润', 85, 'blue']),
  tempsensor: temperature,
  t_h_sensor: temperature,
}));

const isEmpty = (value: string) => ['', '[]', '{}', 'false'].includes(value.trim());

/** Nothing for a kind without a scale. A reading in another unit than the scale's has no level. */
export function readingOf(device: Partial<DeviceRecord>, values: FunValMap): { text?: string; level?: Level } | undefined {
  const found = scales.get(device.pageType ?? '');
  if (!found) return undefined;
  const value = values[found.funNo] ?? '';
  if (isEmpty(value)) return {};
  const number = checkParseFloat(value);
  const unit = getDeviceFunUnit(device, found.funNo);
  const level = found.levels.filter(({ from }) => number > from).at(-1) ?? found.levels[0];
  return { text: `${number} ${unitOf(device, found.funNo)}`, level: unit === found.unit && isNumber(value) ? level : undefined };
}
