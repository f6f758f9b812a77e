// When schedules fire and effective periods apply. A "day" is its midnight on the zone's clock, written as if it were UTC.
import { zoneTimestamp } from '#/core/format/zone';
import type { SceneAssignDate, SceneTimeItem } from '#/service/ai.types';
import { DAY, midnightOf, ownZone } from '../cloud/calendar';
import { endsOf, weekdayOf } from '../device/timers';
import { stateOf } from '../state';
import type { Scene } from '../world';

/** A scene's times are those of the phone that saved it. */
export const clockOf = stateOf((_scene: Scene) => ({ zone: ownZone() }));

const lunar = new Intl.DateTimeFormat('en-u-ca-chinese', { timeZone: 'UTC', month: 'numeric', day: 'numeric' });

function lunarMonthDay(day: number) {
  const parts = lunar.formatToParts(day);
  return ['month', 'day'].map((type) => String(parseInt(parts.find((part) => part.type === type)?.value ?? '')).padStart(2, '0')).join('-');
}

const isoOf = (day: number) => new Date(day).toISOString().slice(0, 10);

/** An annual range may run over New Year. */
function isAnnualDate({ timeStart, timeEnd, lunarTag }: SceneAssignDate, day: number) {
  const start = timeStart.slice(5);
  const end = (timeEnd || timeStart).slice(5);
  const today = lunarTag === 1 ? lunarMonthDay(day) : isoOf(day).slice(5);
  return start <= end ? start <= today && today <= end : start <= today || today <= end;
}

function appliesOn({ repeatType, repeatDays = '', assignDates = [] }: SceneTimeItem, day: number) {
  const dates = assignDates.filter(({ timeStart }) => timeStart);
  if (repeatType === 1) return true;
  if (repeatType === 2) return repeatDays.split(',').includes(weekdayOf(day));
  if (repeatType === 3) return repeatDays.split(',').includes(String(new Date(day).getUTCDate()));
  if (repeatType === 4) return dates.some((date) => isAnnualDate(date, day));
  return dates.some(({ timeStart, timeEnd }) => timeStart <= isoOf(day) && isoOf(day) <= (timeEnd || timeStart));
}

/** The entry's windows that begin today or yesterday, as timestamps. One that doesn't end after its start ends on the next day. */
function windowsAround(entry: SceneTimeItem, zone: string, moment: number) {
  const [start = 0, end = start] = endsOf(entry);
  const today = midnightOf(zone, moment);
  return [today - DAY, today]
    .filter((day) => appliesOn(entry, day))
    .map((day) => ({ start: zoneTimestamp(zone, day + start), end: zoneTimestamp(zone, day + (end > start ? end : end + DAY)) }));
}

const switchedOn = (timeList: SceneTimeItem[] = [], valType: number) =>
  timeList.filter((entry) => entry.valType === valType && entry.timeStatus !== 0);

/** Whether a schedule falls after `from` and until `to`, which are at most a day apart. */
export const isDue = (timeList: SceneTimeItem[] | undefined, zone: string, from: number, to: number) =>
  switchedOn(timeList, 0).some((entry) => windowsAround(entry, zone, to).some(({ start }) => from < start && start <= to));

/** Without effective periods a scene is always in force; with some, within any of them. */
export function isInForce(timeList: SceneTimeItem[] | undefined, zone: string, moment: number) {
  const periods = switchedOn(timeList, 1);
  return (
    periods.length === 0 ||
    periods.some((entry) => windowsAround(entry, zone, moment).some(({ start, end }) => start <= moment && moment < end))
  );
}
