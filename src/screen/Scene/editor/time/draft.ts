import { readDays, readEnds, writeEnds, type TimeEnd } from '#/screen/Pick/time/codec';
import type { SceneAssignDate, SceneTimeItem } from '#/service/ai.types';
import { RepeatType, TimeType } from '../form/enums';

/** What the time screen edits of an entry. `days` has the one chosen last first. */
export type TimeDraft = { start: TimeEnd; end: TimeEnd; repeatType: number; days: number[]; dates: SceneAssignDate[] };

const usualDays = (repeatType: number) => (repeatType === RepeatType.Weekly ? [0, 1, 2, 3, 4, 5, 6] : []);

export function draftOf(item: Partial<SceneTimeItem>): TimeDraft {
  const [start, end] = readEnds(item);
  const repeatType = item.repeatType || RepeatType.Weekly;
  const days = readDays(item.repeatDays);
  return { start, end, repeatType, days: days.length > 0 ? days : usualDays(repeatType), dates: item.assignDates ?? [] };
}

/** Another rule starts afresh. Choosing the current one again keeps its days and dates. */
export const withRule = (draft: TimeDraft, repeatType: number): TimeDraft =>
  repeatType === draft.repeatType ? draft : { ...draft, repeatType, days: usualDays(repeatType), dates: [] };

export const withDays = (draft: TimeDraft, chosen: readonly number[]): TimeDraft => ({
  ...draft,
  days: [...chosen.filter((day) => !draft.days.includes(day)), ...draft.days.filter((day) => chosen.includes(day))],
});

/** An entry without any day or date would be saved and then never apply. */
export function lacksDays({ repeatType, days, dates }: TimeDraft) {
  if (repeatType === RepeatType.Weekly || repeatType === RepeatType.Monthly) return days.length === 0;
  return repeatType >= RepeatType.Annually && !dates.some(({ timeStart }) => timeStart);
}

/** A range that ends before it starts would never apply. Annual ones may last over New Year. */
export const endsTooEarly = ({ repeatType, dates }: TimeDraft) =>
  repeatType === RepeatType.Ranges && dates.some(({ timeStart, timeEnd }) => timeEnd && timeEnd < timeStart);

/** The entry as it is stored. Editing switches it on, as with an alarm clock. */
export function entryOf(item: Partial<SceneTimeItem>, { start, end, repeatType, days, dates }: TimeDraft): SceneTimeItem {
  const valType = item.valType ?? TimeType.Schedule;
  return {
    uuid: '',
    ...item,
    ...writeEnds(valType === TimeType.Period ? [start, end] : [start]),
    valType,
    startTimeType: start.kind === 'clock',
    endTimeType: end.kind === 'clock',
    repeatType,
    repeatDays: days.join(','),
    assignDates: dates,
    timeStatus: item.timeStatus || 1,
  };
}
