import { timeHandle } from '#/core/format/time';
import { joinWords } from '#/core/format/words';
import type { textNow } from '#/locales/text';

export type Entry = string | number;

/** Each record has one key: an entry, and behind it the wheels that follow while it is chosen. */
type Cascade = readonly (Entry | { readonly [entry: string]: Cascade })[];

/** One wheel, several side by side, or a cascade. */
export type PickerData = Cascade | readonly (readonly Entry[])[];

export type Column = { entries: readonly Entry[]; position: number };

const isParallel = (data: PickerData): data is readonly (readonly Entry[])[] => Array.isArray(data[0]);

/** The wheels with their entries, each at the position that `positionIn` gives. A position that doesn't exist becomes the first. */
export function columnsOf(data: PickerData, positionIn: (entries: readonly Entry[], column: number) => number): Column[] {
  function stand(entries: readonly Entry[], column: number) {
    const position = positionIn(entries, column);
    return { entries, position: position in entries ? position : 0 };
  }
  function unfold(level: Cascade, column: number): Column[] {
    const wheel = stand(
      level.map((item) => (typeof item === 'object' ? (Object.keys(item)[0] ?? '') : item)),
      column,
    );
    const chosen = level[wheel.position];
    return typeof chosen === 'object' ? [wheel, ...unfold(Object.values(chosen)[0] ?? [], column + 1)] : [wheel];
  }
  return isParallel(data) ? data.map(stand) : unfold(data, 0);
}

/** Where a wheel starts: at an entry, or at a position where entries repeat. */
export type Selected = Entry | { position: number } | undefined;

/** Callers mix 5 and "5". */
export const columnsAt = (data: PickerData, selected: readonly Selected[]) =>
  columnsOf(data, (entries, column) => {
    const wanted = selected[column];
    return wanted && typeof wanted === 'object' ? wanted.position : entries.findIndex((entry) => String(entry) === String(wanted));
  });

/** One wheel has turned. In a cascade those after it start again. */
export const turned = (data: PickerData, columns: readonly Column[], wheel: number, position: number) =>
  columnsOf(data, (_, column) => {
    if (column === wheel) return position;
    return column < wheel || isParallel(data) ? columns[column]!.position : 0;
  });

export const chosenOf = (columns: readonly Column[]) => columns.map(({ entries, position }) => entries[position] ?? '');

export const positionsOf = (columns: readonly Column[]) => columns.map(({ position }) => position);

/** Changes when the wheel gets other rows because one before it has turned. */
export const wheelKey = (data: PickerData, columns: readonly Column[], wheel: number) =>
  isParallel(data) ? wheel : `${wheel}:${positionsOf(columns).slice(0, wheel).join()}`;

/** The entries of each wheel. When linked, every wheel but the first has one list for each row of the first. */
export type WheelData = readonly (readonly Entry[] | readonly (readonly Entry[])[])[];

/** A row beyond the end is the last. */
export function linkedColumns(data: WheelData, rows: readonly number[], linked: boolean): Column[] {
  const within = (wheel: number, count: number) => Math.max(0, Math.min(count - 1, rows[wheel] ?? 0));
  const first = within(0, data[0]?.length ?? 0);
  return data.map((lists, wheel) => {
    const list = linked && wheel > 0 ? lists[first] : lists;
    const entries: Entry[] = Array.isArray(list) ? list : [];
    return { entries, position: within(wheel, entries.length) };
  });
}

/** The rows of a wheel, by their numbers. */
export const wheelOf = <Row>(length: number, row: (index: number) => Row) => Array.from({ length }, (_, index) => row(index));

/** The hours and the minutes of a day. */
export const clockWheels = (t: typeof textNow) => [
  wheelOf(24, (hour) => joinWords(timeHandle(hour), t('hour'))),
  wheelOf(60, (minute) => joinWords(timeHandle(minute), t('min'))),
];
