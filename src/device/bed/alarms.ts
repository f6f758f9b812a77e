// The alarms of a smart bed: three, which it keeps in one function as JSON.
import { checkParseJson } from '#/core/format/check';
import type { TextKey } from '#/locales/text';

export const ALARM_COUNT = 3;
export const DEFAULT_CLOCK_TYPE = 16;

/**
 * `wday` begins with the mark "repeats". Then it goes back from Saturday to Monday, and ends with Sunday: the bits of one byte.
 * `clock_type` is what the bed does; 0 means that the alarm is not in use.
 */
export type Alarm = { hour: number; minute: number; wday: number[]; clock_type: number };

export const EMPTY_WDAY: readonly number[] = [0, 0, 0, 0, 0, 0, 0, 0];
export const EVERYDAY_WDAY: readonly number[] = [1, 1, 1, 1, 1, 1, 1, 1];

/** What the bed can do at a time. */
export const alarmActions: readonly (readonly [clockType: number, name: TextKey])[] = [
  [1, 'sim_bed_head_massage'],
  [2, 'sim_bed_foot_massage'],
  [3, 'sim_bed_head_foot_massage'],
  [DEFAULT_CLOCK_TYPE, 'sim_bed_raise_to_zero_gravity'],
  [32, 'sim_bed_leisure'],
  [48, 'sim_bed_movie'],
  [64, 'sim_bed_anti_snore'],
  [80, 'sim_bed_music'],
  [128, 'sim_bed_head_foot_slow_start_zero_g'],
  [144, 'sim_bed_head_slow_start_15_then_foot_massage_level_2'],
];

export const alarmActionName = ({ clock_type }: Alarm): TextKey =>
  alarmActions.find(([clockType]) => clockType === clock_type)?.[1] ?? 'sim_bed_no_action';

/** Where a day stands in `wday`. Days count from Monday, 0, as everywhere in the app. */
const placeOf = (day: number) => (day === 6 ? 7 : 6 - day);
const weekDays = [0, 1, 2, 3, 4, 5, 6];

/** The days that are set, from Monday. */
export const daysOf = ({ wday }: Alarm) => weekDays.filter((day) => wday[placeOf(day)] === 1);

const wdayOf = (repeats: boolean, days: readonly number[]) => {
  const wday = [...EMPTY_WDAY];
  if (repeats) wday[0] = 1;
  for (const day of days) wday[placeOf(day)] = 1;
  return wday;
};

const dayOf = (date: Date) => (date.getDay() + 6) % 7;

/** Repeats on these days. Without any, an alarm would never ring, so today takes their place. */
export const repeatedOn = (days: readonly number[], now = new Date()) => wdayOf(true, days.length > 0 ? days : [dayOf(now)]);

/** Rings once, when that time comes next. */
export function getOnceWday(hour: number, minute: number, now = new Date()) {
  const next = new Date(now);
  next.setHours(hour, minute, 0, 0);
  if (next <= now) next.setDate(next.getDate() + 1);
  return wdayOf(false, [dayOf(next)]);
}

export type RepeatType = 'once' | 'everyday' | 'custom';

export function getRepeatType({ wday }: Alarm): RepeatType {
  if (wday[0] !== 1) return 'once';
  return wday.every(Boolean) ? 'everyday' : 'custom';
}

const whole = (value: unknown, most: number) => Math.min(most, Math.max(0, Math.floor(Number(value)) || 0));

/** A bed may also tell the days as seven marks from Monday, or as the byte itself. */
function readDays(wday: unknown): number[] {
  if (Array.isArray(wday)) {
    const marks = wday.map((mark) => (Number(mark) ? 1 : 0));
    if (marks.length >= 8) return marks.slice(0, 8);
    const days = weekDays.filter((day) => marks[day]);
    return wdayOf(days.length > 0, days);
  }
  const byte = typeof wday === 'number' || (typeof wday === 'string' && wday) ? Number(wday) : 0;
  return EMPTY_WDAY.map((_, place) => (byte >> (7 - place)) & 1);
}

export function normalizeAlarm(alarm: unknown): Alarm {
  const { hour, minute, wday, clock_type } = Object(alarm) as Partial<Record<keyof Alarm, unknown>>;
  return { hour: whole(hour, 23), minute: whole(minute, 59), wday: readDays(wday), clock_type: whole(clock_type, 255) };
}

function listedIn(value: unknown): unknown[] {
  if (Array.isArray(value)) return value;
  const record = Object(value) as Record<string, unknown>;
  const list = [record.alarm_clock, record.alarms, record.list].find(Array.isArray);
  if (list) return list as unknown[];
  return 'hour' in record ? [record] : ['0', '1', '2'].flatMap((place) => (place in record ? [record[place]] : []));
}

/** Always three alarms, whatever the bed has stored. */
export function parseAlarmClock(value: string): Alarm[] {
  const listed = listedIn(checkParseJson(value, []));
  return Array.from({ length: ALARM_COUNT }, (_, slot) => normalizeAlarm(listed[slot]));
}

/**
 * What the bed stores once one of the alarms was saved. If that one rings once, it gets the day when its time comes next. The others keep
 * theirs: with a new day, an alarm that has rung would ring again.
 */
export function storedAlarms(alarms: readonly Alarm[], slot: number, saved: Alarm, now = new Date()) {
  const alarm = normalizeAlarm(saved);
  if (alarm.clock_type !== 0 && getRepeatType(alarm) === 'once') alarm.wday = getOnceWday(alarm.hour, alarm.minute, now);
  return JSON.stringify(alarms.map((each, index) => (index === slot ? alarm : each)));
}
