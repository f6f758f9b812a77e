import { numbersOf } from '#/screen/Pick/time/moment';
import type { ShareInfo } from '#/service/auth';

const DAY = 24 * 3600_000;

/** The times are timestamps in milliseconds. */
export type Period = { startTime: number; endTime: number; forever: boolean };

/** What a form lacks is one day from `openedAt`. */
export const periodOf = ({ startTime, endTime, forever }: ShareInfo, openedAt: number): Period => ({
  startTime: startTime || openedAt,
  endTime: endTime || openedAt + DAY,
  forever: !!forever,
});

/** The service gets whole minutes. */
export const savedPeriod = ({ startTime, endTime, forever }: Period): Period => ({
  startTime: new Date(startTime).setSeconds(0, 0),
  endTime: new Date(endTime).setSeconds(0, 0),
  forever,
});

/** A day beyond the month's end is its last day. */
export function timeOf([year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0]: readonly number[]) {
  const lastDay = new Date(year, month, 0).getDate();
  return new Date(year, month - 1, Math.min(day, lastDay), hour, minute, second).getTime();
}

/** "2026-3-5 9:07" */
export function timeText(time: number) {
  const [year, month, day, hour, minute] = numbersOf(time);
  return `${year}-${month}-${day} ${hour}:${String(minute).padStart(2, '0')}`;
}
