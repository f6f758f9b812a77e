import { getHourMin } from '#/core/format/time';
import { spaceNumbers } from '#/core/format/words';
import type { textNow } from '#/locales/text';
import { MINUTE, minutesOf, type TimeEnd } from './codec';

export type Translate = typeof textNow;

/** By the weekday's number. */
export const weekdayKeys = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const;

/** Unlike those in the circles, these stand by themselves: "周一", not "一". */
export const weekdayNameKeys = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

export const offsetText = (t: Translate, minutes: number) =>
  minutes === 0
    ? t('immediately')
    : t(minutes < 0 ? 'combined_forward_value1_min_spaced' : 'combined_backward_value1_min_spaced', { value1: Math.abs(minutes) });

/** "07:30", or "Sunset: 15 min earlier". */
export function endText(t: Translate, end: TimeEnd) {
  const minutes = minutesOf(end);
  if (end.kind === 'clock') return getHourMin(minutes * 60);
  return t('sun_event_offset', { event: t(end.kind), offset: offsetText(t, minutes) });
}

/** How long an action waits, in its two largest units. */
export const delayText = (t: Translate, delayTime: number | string | undefined) =>
  spaceNumbers(tightDelayText(t, Math.trunc(Number(delayTime)) || 0));

function tightDelayText(t: Translate, ms: number) {
  const hours = Math.floor(ms / (60 * MINUTE));
  const minutes = Math.floor(ms / MINUTE) % 60;
  const seconds = (ms % MINUTE) / 1000;
  if (ms <= 0) return t('execute_immediately');
  if (hours > 0)
    return t(minutes ? 'combined_value1_hour_value2_minafter' : 'combined_value1_hourafter', { value1: hours, value2: minutes });
  if (minutes > 0)
    return t(seconds ? 'combined_value1_min_value2_secafter' : 'combined_value1_minafter', { value1: minutes, value2: seconds });
  return t('combined_value1_secafter', { value1: seconds });
}
