// How timers and scenes spell their times and weekdays on the wire.

export const MINUTE = 60_000;

/** The place in this list is the digit in `timeType`. */
const kinds = ['clock', 'sunrise', 'sunset'] as const;

/** A moment, or one end of a period: `ms` from midnight, or from the sun's event and negative before it. */
export type TimeEnd = { kind: (typeof kinds)[number]; ms: number };

export type WireTimes = { timeLimit: string; timeType: string };

/** Start and end. What is missing or unreadable is midnight. */
export function readEnds({ timeLimit, timeType }: Partial<WireTimes>): [start: TimeEnd, end: TimeEnd] {
  const times = String(timeLimit ?? '').split('|');
  const digits = String(timeType ?? '');
  const read = (index: number) => ({ kind: kinds[Number(digits[index])] ?? 'clock', ms: Number(times[index]) || 0 });
  return [read(0), read(1)];
}

export const writeEnds = (ends: readonly TimeEnd[]): WireTimes => ({
  timeLimit: ends.map(({ ms }) => ms).join('|'),
  timeType: ends.map(({ kind }) => kinds.indexOf(kind)).join(''),
});

export const minutesOf = ({ ms }: TimeEnd) => Math.trunc(ms / MINUTE);

/** Weekdays from 0 (Monday), or days of the month. "-1" means none. */
export const readDays = (repeatDays: string | undefined) =>
  String(repeatDays ?? '')
    .split(',')
    .filter((day) => /^\d+$/.test(day.trim()))
    .map(Number);

export const writeDays = (days: readonly number[]) => [...days].sort((a, b) => a - b).join(',');
