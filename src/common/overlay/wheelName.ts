import type { textNow } from '#/locales/text';
import type { Column } from './pickerData';

const units = [
  ['hours', ['hour', 'hour_desc']],
  ['minutes', ['min', 'min_desc']],
  ['seconds', ['second', 'sec_desc']],
] as const;

const unitOf = (entry: unknown) => String(entry).replace(/^\d+\s*/, '');

/** What a screen reader calls one of a picker's wheels: by the unit that all its rows have, or else by the title and the wheel's number. */
export function wheelName(title: string, columns: readonly Column[], wheel: number, t: typeof textNow) {
  const entries = columns[wheel]?.entries ?? [];
  const unit = unitOf(entries[0]);
  const known = entries.every((entry) => unitOf(entry) === unit) && units.find(([, keys]) => keys.some((key) => t(key) === unit));
  if (known) return t(known[0]);
  return columns.length > 1 ? `${title} ${wheel + 1}` : title;
}
