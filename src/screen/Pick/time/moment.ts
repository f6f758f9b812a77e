/** Year, month, day, hour, minute and second, in local time. */
export function numbersOf(time: number) {
  const date = new Date(time);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds()];
}

const counting = (first: number, length: number) => Array.from({ length }, (_, index) => first + index);

/** Four years and the `stored` one, so that a look at an older time doesn't move it; then what `numbersOf` gives after the year. */
export const wheelsFrom = (year: number, stored = year) => [
  [...new Set([stored, ...counting(year, 4)])].sort((a, b) => a - b),
  counting(1, 12),
  counting(1, 31),
  counting(0, 24),
  counting(0, 60),
  counting(0, 60),
];
