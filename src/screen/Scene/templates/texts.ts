import { timeHandle } from '#/core/format/time';
import { delayText, offsetText, weekdayNameKeys, type Translate } from '#/screen/Pick/time/texts';
import type { SceneTemplateTimeItem } from '#/service/ai.types';
import type { FloorRecord } from '#/service/records';
import type { Entry } from './form';

const comparisons = ['equal', 'greater', 'less'] as const;

export function valueText(t: Translate, entry: Entry, isAction: boolean) {
  if ((entry.deviceId || entry.uuid) && !entry.funNo && !entry.funVal) return '';
  const name = entry.funNoName || t('unknown');
  const value = entry.funValName || entry.funVal || '';
  const comparison = entry.compareType !== undefined && comparisons[entry.compareType];
  const words = [name, !isAction && comparison && t(comparison), value].filter(Boolean).join(' ');
  return isAction ? `${delayText(t, Math.floor((entry.delayTime ?? 0) / 1000) * 1000)} | ${words}` : words;
}

const SECONDS_A_DAY = 86_400;
const LONGEST_OFFSET_SECONDS = 1800;

/** Templates give times in seconds or in milliseconds. What is too large for seconds is milliseconds. */
function pointText(t: Translate, digit: string, limit: string) {
  if (!limit) return '';
  const kind = Number(digit) || 0;
  const value = Number(limit) || 0;
  const mostSeconds = kind === 0 ? SECONDS_A_DAY : LONGEST_OFFSET_SECONDS;
  const minutes = Math.floor(value / (Math.abs(value) > mostSeconds ? 60_000 : 60));
  if (kind === 0) return `${timeHandle(Math.floor(minutes / 60))}:${timeHandle(minutes % 60)}`;
  const sun = kind === 1 ? t('日出') : kind === 2 ? t('日落') : '';
  if (minutes === 0) return sun || t('execute_immediately');
  const offset = offsetText(t, minutes);
  return sun ? t('sun_event_offset', { event: sun, offset }) : offset;
}

function timeText(t: Translate, { timeType, timeLimit = '', timeName, startTime, endTime, valName }: SceneTemplateTimeItem) {
  const limits = timeLimit.split('|');
  const digits = String(timeType || '0').slice(0, 2);
  const points = digits.split('').map((digit, end) => pointText(t, digit, limits[end] || limits[0] || ''));
  return points.filter(Boolean).join('-') || timeName || (startTime && endTime ? `${startTime}-${endTime}` : startTime) || valName;
}

function repeatText(t: Translate, { repeatDays = '', timeDesc, repeatName, dateName, assignDates = [] }: SceneTemplateTimeItem) {
  const days = repeatDays.split(',');
  const weekdays = weekdayNameKeys.flatMap((key, day) => (days.includes(String(day)) ? [t(key)] : []));
  const dates = assignDates.map((date) =>
    typeof date === 'string' ? date : date.timeName || [date.timeStart, date.timeEnd].filter(Boolean).join('-'),
  );
  return weekdays.join(' ') || timeDesc || repeatName || dateName || dates.join(' ');
}

export const scheduleText = (t: Translate, entry: SceneTemplateTimeItem) =>
  [timeText(t, entry), repeatText(t, entry)].filter(Boolean).join(' | ');

export function roomLabel(floors: readonly FloorRecord[], structId: string) {
  for (const floor of floors) {
    if (floor.uuid === structId) return floor.name;
    const room = floor.rooms.find(({ uuid }) => uuid === structId);
    if (room) return floors.length === 1 ? room.name : `${floor.name} - ${room.name}`;
  }
  return '';
}
