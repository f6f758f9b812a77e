// A "clock" is what a zone's clocks show, written as if it were UTC. Its days all have 24 hours.
import { zoneClock } from '#/core/format/zone';
import type { Context } from './context';
import { text } from './handler';

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

export const ownZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** The time zone of the caller's phone, or else of this machine. */
export function zoneOf({ request }: Context) {
  try {
    return new Intl.DateTimeFormat('en', { timeZone: text(request.headers['x-timezone']) }).resolvedOptions().timeZone;
  } catch {
    return ownZone();
  }
}

/** The clock at the start of a moment's day. */
export const midnightOf = (zone: string, moment: number) => Math.floor(zoneClock(zone, moment) / DAY) * DAY;

/** The rows of a log, grouped by their `logDate` as the service sends them. */
export const logDays = <Row extends { logDate: string }>({ say }: Context, rows: Row[]) =>
  [...new Set(rows.map(({ logDate }) => logDate))].map((logDate) => ({
    logDate,
    logWeekDay: new Date(logDate).toLocaleDateString(say('en', 'zh'), { weekday: 'short', timeZone: 'UTC' }),
    listSub: rows.filter((row) => row.logDate === logDate),
  }));
