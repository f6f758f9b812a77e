/** A list of numbers, such as a day's readings. There a null is a gap, and the position of each number matters. */
const isSeries = (list: readonly unknown[]) =>
  list.some((item) => typeof item === 'number') && list.every((item) => item === null || typeof item === 'number');

/**
 * Makes null fields `undefined` and drops null rows, at every depth. Such a field counts as absent, and as it is still there,
 * it clears the old one where the record is spread over another.
 */
export function clearNulls(value: unknown, onNullRow: () => void): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) {
    if (isSeries(value)) return value;
    if (value.includes(null)) onNullRow();
    return value.filter((row) => row !== null).map((row) => clearNulls(row, onNullRow));
  }
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, field === null ? undefined : clearNulls(field, onNullRow)]),
  );
}
