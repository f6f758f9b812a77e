import { zoneClock, zoneTimestamp } from '#/core/format/zone';
import { toFunKey } from '#/service/funKey';
import type { Statistics } from '#/service/stat';
import { DAY, HOUR, zoneOf } from '../cloud/calendar';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { deviceOf } from '../cloud/things';
import { funOf } from '../device/behaviour';
import { countedAt, isMeasured, isMeter, readingAt, REMEMBERED } from '../history/readings';
import { now } from '../world';

/** The start of the hour, day or month in which a clock lies. */
type Span = (clock: number) => number;
const hour: Span = (clock) => clock - (clock % HOUR);
const day: Span = (clock) => clock - (clock % DAY);
const month: Span = (clock) => new Date(day(clock)).setUTCDate(1);

type Asked = { deviceId: string; funNo: string; startTime: string; endTime: string };

const answer =
  (span: Span, figure: 'highest' | 'counted') =>
  ({ deviceId, funNo: asked, startTime, endTime }: Asked, context: Context): Statistics => {
    const device = deviceOf(context.home, deviceId);
    const zone = zoneOf(context);
    const moment = now(context.world);
    const from = Math.max(Number(startTime), moment - REMEMBERED);
    const to = Math.min(Number(endTime), moment);
    const funNo = toFunKey(asked);
    // A demo device's `history` says that it has none, or has only ever read zero.
    const { history } = device.properties;
    const hasFigure = figure === 'counted' ? isMeter(funNo) : isMeasured(funNo);
    if (history === 'none' || !(from <= to) || !funOf(device, funNo) || !hasFigure) return { list: [] };

    const current = zoneClock(zone, moment);
    const last = zoneClock(zone, to);
    const spans = new Map<number, number>();
    for (let clock = hour(zoneClock(zone, from)); clock <= last; clock += HOUR) {
      const soFar = spans.get(span(clock));
      const value =
        figure === 'counted'
          ? (soFar ?? 0) + countedAt(device, funNo, clock)
          : Math.max(soFar ?? -Infinity, readingAt(device, funNo, Math.min(clock + HOUR, current), current));
      spans.set(span(clock), history === 'zero' ? 0 : value);
    }
    const field = figure === 'counted' ? 'val' : 'maxVal';
    return { list: [...spans].map(([clock, value]) => ({ time: zoneTimestamp(zone, clock), [field]: Number(value.toFixed(2)) })) };
  };

export const stat: Handlers<'stat'> = {
  getDeviceFunMMStatHourLog: answer(hour, 'highest'),
  getDeviceFunMMStatDayLog: answer(day, 'highest'),
  getDeviceFunMMStatMonthLog: answer(month, 'highest'),
  getDeviceFunDiffStatHourLog: answer(hour, 'counted'),
  getDeviceFunDiffStatDayLog: answer(day, 'counted'),
  getDeviceFunDiffStatMonthLog: answer(month, 'counted'),
};
