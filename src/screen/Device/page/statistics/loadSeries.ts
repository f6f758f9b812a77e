import { checkParseFloat } from '#/core/format/check';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { FunKey } from '#/service/funKey';
import { pointLabel, type Period } from './period';

/** Lines show each day's or month's highest reading, bars what a meter has counted in it. */
const operations = {
  line: { days: 'getDeviceFunMMStatDayLog', months: 'getDeviceFunMMStatMonthLog' },
  bar: { days: 'getDeviceFunDiffStatDayLog', months: 'getDeviceFunDiffStatMonthLog' },
} as const;

export async function loadSeries(deviceId: string, funNo: FunKey, chart: 'line' | 'bar', { kind, start, end }: Period) {
  const ask = ServiceApi[operations[chart][kind === 'year' ? 'months' : 'days']];
  const list = (await ask({ deviceId, funNo, startTime: start, endTime: end })).list;
  return [list.map(({ time }) => pointLabel[kind](time)), list.map(({ maxVal, val }) => checkParseFloat(maxVal ?? val))] as const;
}
