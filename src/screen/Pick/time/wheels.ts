import { clockWheels, wheelOf } from '#/common/overlay/pickerData';
import { MINUTE, minutesOf, type TimeEnd } from './codec';
import { offsetText, type Translate } from './texts';

/** How many minutes the wheel reaches to either side of the sun's event. */
const REACH = 30;

/** The two wheels that change an end: their rows, where they open, and what their positions mean. */
export function wheelsOf(t: Translate, end: TimeEnd) {
  const minutes = minutesOf(end);
  if (end.kind === 'clock') {
    return {
      columns: clockWheels(t),
      start: [Math.floor(minutes / 60), minutes % 60],
      endAt: ([hour = 0, minute = 0]: number[]): TimeEnd => ({ kind: 'clock', ms: (hour * 60 + minute) * MINUTE }),
    };
  }
  return {
    columns: [[t('sunrise'), t('sunset')], wheelOf(2 * REACH + 1, (row) => offsetText(t, row - REACH))],
    start: [end.kind === 'sunrise' ? 0 : 1, REACH + Math.max(-REACH, Math.min(minutes, REACH))],
    endAt: ([event, row = REACH]: number[]): TimeEnd => ({ kind: event ? 'sunset' : 'sunrise', ms: (row - REACH) * MINUTE }),
  };
}
