import { joinWords } from '#/core/format/words';
import { minutesOf, readDays, readEnds, type TimeEnd } from '#/screen/Pick/time/codec';
import { endText, weekdayNameKeys, type Translate } from '#/screen/Pick/time/texts';
import type { SceneAssignDate, SceneTimeItem } from '#/service/ai.types';
import { RepeatType, TimeType } from '../form/enums';

export const timeTitle = (valType: number = TimeType.Schedule) => (valType === TimeType.Schedule ? 'timed_schedule' : 'effective_time');

/** "07:30", or "Sunset - 06:30" for a period. */
export function timesText(t: Translate, entry: SceneTimeItem) {
  const textOf = (end: TimeEnd) => (end.kind !== 'clock' && minutesOf(end) === 0 ? t(end.kind) : endText(t, end));
  return readEnds(entry)
    .slice(0, entry.valType === TimeType.Period ? 2 : 1)
    .map(textOf)
    .join(' - ');
}

/** A date with the name of its calendar. */
export const calendarDate = (t: Translate, date: string, lunarTag: number | undefined) =>
  t('combined_value1_value2', { value1: joinWords(t(lunarTag === 1 ? 'scene_longli' : 'scene_yangli'), ''), value2: date });

function dateText(t: Translate, { timeStart, timeEnd, timeName = '', lunarTag }: SceneAssignDate) {
  const value1 = calendarDate(t, timeStart, lunarTag);
  return timeEnd
    ? t('combined_value1_value2_value3_range_spaced', { value1, value2: calendarDate(t, timeEnd, lunarTag), value3: timeName })
    : t('combined_value1_value2_spaced', { value1, value2: timeName });
}

export const monthDaysText = (t: Translate, days: readonly number[]) => days.map((count) => t('num', { count })).join(' ');

export function repeatText(t: Translate, { repeatType = RepeatType.Daily, repeatDays, assignDates = [] }: SceneTimeItem) {
  const days = readDays(repeatDays).sort((a, b) => a - b);
  if (repeatType === RepeatType.Weekly) return weekdayNameKeys.flatMap((key, day) => (days.includes(day) ? [t(key)] : [])).join(' ');
  if (repeatType === RepeatType.Monthly) return monthDaysText(t, days);
  if (repeatType >= RepeatType.Annually && repeatType <= RepeatType.Ranges)
    return assignDates
      .filter(({ timeStart }) => timeStart)
      .map((date) => dateText(t, date).trim())
      .join('  ');
  return t('everyday');
}
