import { wheelOf } from '#/common/overlay/pickerData';
import { joinWords } from '#/core/format/words';
import type { Translate } from '#/screen/Pick/time/texts';

const SECOND = 1000;
const MINUTE = 60_000;
const HOUR = 3_600_000;
/** The first wheel has 60 rows of minutes and then the hours from 1. */
const HOURS = 11;

/** Minutes or hours; under them seconds or minutes; and tenths of a second for delays below ten seconds. */
export function delayWheels(t: Translate) {
  const none = ['-'];
  const tenths = wheelOf(10, (row) => joinWords(row / 10, t('second')));
  const seconds = (withTenths: boolean) =>
    wheelOf(60, (row) => ({ [joinWords(row, t('second'))]: withTenths && row < 10 ? tenths : none }));
  const wholeSeconds = seconds(false);
  const minutes = wheelOf(60, (row) => ({ [joinWords(row, t('min'))]: none }));
  return [
    ...wheelOf(60, (row) => ({ [joinWords(row, t('min'))]: row === 0 ? seconds(true) : wholeSeconds })),
    ...wheelOf(HOURS, (row) => ({ [joinWords(row + 1, t('hour_desc'))]: minutes })),
  ];
}

export function delayRows(delayTime: number) {
  const ms = Math.max(0, Math.round(delayTime / 100) * 100);
  if (ms >= HOUR) return [59 + Math.min(HOURS, Math.floor(ms / HOUR)), Math.floor(ms / MINUTE) % 60, 0];
  return [Math.floor(ms / MINUTE), Math.floor(ms / SECOND) % 60, ms < 10 * SECOND ? (ms % SECOND) / 100 : 0];
}

export const delayAt = ([first = 0, second = 0, tenths = 0]: number[]) =>
  first < 60 ? first * MINUTE + second * SECOND + tenths * 100 : (first - 59) * HOUR + second * MINUTE;
