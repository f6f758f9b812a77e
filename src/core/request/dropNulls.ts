/** A list of numbers, such as a day's readings. There a null is a gap, and the position of each number matters. */
const isSeries = (list: readonly unknown[]) =>
  list.some((item) => typeof item === 'number') && list.every((item) => item === null || typeof item === 'number');

/** Removes null fields and null rows at every depth, so that optional fields are either present or `undefined`. A null `value` stays null. */
export function dropNulls(value: unknown, onNullRow: () => void): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) {
    if (isSeries(value)) return value;
    if (value.includes(null)) onNullRow();
    return value.filter((row) => row !== null).map((row) => dropNulls(row, onNullRow));
  }
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, field]) => field !== null)
      .map(([name, field]) => [name, dropNulls(field, onNullRow)]),
  );
}
