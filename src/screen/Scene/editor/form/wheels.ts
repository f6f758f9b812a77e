import { wheelOf } from '#/common/overlay/pickerData';
import { pickPositions } from '#/common/overlay/pickPositions';
import { joinWords } from '#/core/format/words';
import { textNow, type TextKey } from '#/locales/text';
import type { Translate } from '#/screen/Pick/time/texts';

/** These wheels take effect as they turn, and cancelling keeps the last position. A value between two rows opens on the lower one. */
function turnWheel(title: TextKey, values: number[], label: (value: number) => string, current: number, set: (value: number) => void) {
  const start = values.filter((value) => value <= current).length - 1;
  void pickPositions(textNow(title), [start], values.map(label), ([row = 0]) => set(values[row] ?? current));
}

export function intervalText(t: Translate, intervalTime: number) {
  const all = Math.max(0, Math.floor(intervalTime / 1000) || 0);
  const minutes = Math.floor(all / 60);
  const seconds = all % 60;
  const shown = [minutes ? [minutes, t('min_desc')] : [], seconds || !minutes ? [seconds, t('second')] : []];
  return joinWords(...shown.flat());
}

export const cyclesText = (t: Translate, count: number) => t('times_count', { count });

export const checkTypeText = (t: Translate, statusCheckType: number) =>
  ({ 1: t('any_satisfaction'), 2: t('all_satisfied') })[statusCheckType] ?? '';

type Select = (current: number, set: (value: number) => void) => void;

const holdTimes = wheelOf(7, (row) => row * 10_000);
const intervals = [...wheelOf(60, (row) => row * 1000), ...wheelOf(9, (row) => (row + 1) * 60_000)];
const loopCounts = [-1, ...wheelOf(20, (row) => row + 1)];

export const selectHoldTime: Select = (current, set) =>
  turnWheel('select_time', holdTimes, (ms) => joinWords(ms / 1000, textNow('second')), current, set);

export const selectIntervalTime: Select = (current, set) =>
  turnWheel('combined_select_interval_time', intervals, (ms) => intervalText(textNow, ms), current, set);

export const selectLoopCount: Select = (current, set) =>
  turnWheel(
    'combined_select_number_of_cycles',
    loopCounts,
    (count) => (count < 0 ? textNow('scene_unlimited_times') : cyclesText(textNow, count)),
    current || 1,
    set,
  );

export const selectStatusCheckType: Select = (current, set) =>
  turnWheel('select_condition', [1, 2], (type) => checkTypeText(textNow, type), current, set);
