import { expect, test } from 'vitest';
import { monthWeeks } from './weeks';

test.each([
  [2026, 1, 28],
  [2028, 1, 29],
  [2026, 7, 31],
])('a calendar of %i, month %i, has its %i days once, each under its weekday', (year, month, days) => {
  const weeks = monthWeeks(year, month, 1);
  expect(weeks.flat().filter(Boolean)).toEqual(Array.from({ length: days }, (_, index) => index + 1));
  expect(weeks[1]!.map((day) => new Date(year, month, day!).getDay())).toEqual([1, 2, 3, 4, 5, 6, 0]);
});
