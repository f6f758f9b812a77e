import { checkTrueOrFalse } from '#/core/format/check';
import { CategoryEnum } from '#/device/categories';
import { readDays, readEnds } from '#/screen/Pick/time/codec';
import { endText, weekdayNameKeys, type Translate } from '#/screen/Pick/time/texts';
import { repeatKeys, WEEKLY } from '#/screen/Pick/time/timer';
import type { DeviceTimer } from '#/service/device';

export function getFunName(t: Translate, categoryId: string | undefined, { funNo, funVal }: DeviceTimer) {
  const on = categoryId === CategoryEnum.curtain || funNo === 'status' ? funVal === '1' : checkTrueOrFalse(funVal);
  return t(on ? 'time_on' : 'time_off');
}

export const timeText = (t: Translate, timer: DeviceTimer) =>
  readEnds(timer)
    .slice(0, timer.valType === 1 ? 2 : 1)
    .map((end) => endText(t, end))
    .join('~');

export function repeatText(t: Translate, { repeatType = 0, repeatDays }: DeviceTimer) {
  const keys = repeatType === WEEKLY ? readDays(repeatDays).map((day) => weekdayNameKeys[day]) : [repeatKeys[repeatType]];
  return keys.flatMap((key) => (key ? t(key) : [])).join(',');
}
