import { checkTrueOrFalse } from '#/core/format/check';
import { readDays, readEnds } from '#/screen/Pick/time/codec';
import { endText, weekdayNameKeys, type Translate } from '#/screen/Pick/time/texts';
import { repeatKeys, WEEKLY } from '#/screen/Pick/time/timer';
import type { DeviceTimer } from '#/service/device';
import { CategoryEnum } from '#/service/kinds';

/** Whether a timer switches its device on, or opens it. */
export const turnsOn = (categoryId: string | undefined, { funNo, funVal }: DeviceTimer) =>
  categoryId === CategoryEnum.curtain || funNo === 'status' ? funVal === '1' : checkTrueOrFalse(funVal);

export const timeText = (t: Translate, timer: DeviceTimer) =>
  readEnds(timer)
    .slice(0, timer.valType === 1 ? 2 : 1)
    .map((end) => endText(t, end))
    .join('~');

export function repeatText(t: Translate, { repeatType = 0, repeatDays }: DeviceTimer) {
  const keys = repeatType === WEEKLY ? readDays(repeatDays).map((day) => weekdayNameKeys[day]) : [repeatKeys[repeatType]];
  return keys.flatMap((key) => (key ? t(key) : [])).join(',');
}
