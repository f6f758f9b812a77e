import { wheelOf } from '#/common/overlay/pickerData';
import { pickPositions } from '#/common/overlay/pickPositions';
import { timeHandle } from '#/core/format/time';
import { textNow, type TextKey } from '#/locales/text';
import { dateOf, partsOf } from './values';

/** The position of the chosen text, or undefined. */
export async function pickText(title: TextKey, texts: readonly TextKey[], start: number) {
  const labels = texts.map((key) => textNow(key));
  return (await pickPositions(textNow(title), [Math.max(0, start)], labels))?.[0];
}

const FIRST_YEAR = 1981;

export async function pickDate(start = new Date()) {
  const firsts = [FIRST_YEAR, 1, 1, 0, 0, 0];
  const lasts = [new Date().getFullYear() + 10, 12, 31, 23, 59, 59];
  const first = (wheel: number) => firsts[wheel] ?? 0;
  const wheels = lasts.map((last, wheel) => wheelOf(last - first(wheel) + 1, (row) => timeHandle(first(wheel) + row)));
  const startRows = partsOf(start).map((part, wheel) => part - first(wheel));
  const rows = await pickPositions(textNow('time'), startRows, wheels);
  return rows && dateOf(rows.map((row, wheel) => row + first(wheel)));
}
