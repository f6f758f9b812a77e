import { wheelOf } from '#/common/overlay/pickerData';
import { timeHandle } from '#/core/format/time';

const YEARS = 11;
const LEAP_YEAR = 2024;

type Words = { year: string; month: string; day: string; calendars: [solar: string, lunar: string] };

const monthsOf = (year: number, words: Words) =>
  wheelOf(12, (month) => ({
    [`${month + 1}${words.month}`]: wheelOf(new Date(year, month + 1, 0).getDate(), (day) => `${day + 1}${words.day}`),
  }));

const monthDay = (month = 0, day = 0) => `${timeHandle(month + 1)}-${timeHandle(day + 1)}`;

/** The month's and the day's row of a date that ends in MM-DD, or else of today. */
function monthDayRows(date: string | undefined, today: Date) {
  const [, month, day] = /(\d\d)-(\d\d)$/.exec(date ?? '') ?? [];
  return month ? [Number(month) - 1, Number(day) - 1] : [today.getMonth(), today.getDate() - 1];
}

/** Calendar, month and day. February has 29 days. */
export const annualWheels = (words: Words, date: string | undefined, lunarTag: number | undefined, today = new Date()) => ({
  data: words.calendars.map((calendar) => ({ [calendar]: monthsOf(LEAP_YEAR, words) })),
  start: [lunarTag === 1 ? 1 : 0, ...monthDayRows(date, today)],
  resultAt: ([calendar = 0, month, day]: number[]) => ({ date: monthDay(month, day), fields: { lunarTag: calendar } }),
});

/** Year, month and day, for this year and ten more. A stored date that lies outside keeps its year on the wheel. */
export function dateWheels(words: Words, date: string | undefined, today = new Date()) {
  const year = parseInt(date ?? '') || today.getFullYear();
  const years = [...new Set([year, ...wheelOf(YEARS, (row) => today.getFullYear() + row)])].sort((a, b) => a - b);
  return {
    data: years.map((year) => ({ [`${year}${words.year}`]: monthsOf(year, words) })),
    start: [years.indexOf(year), ...monthDayRows(date, today)],
    resultAt: ([year = 0, month, day]: number[]) => ({ date: `${years[year]}-${monthDay(month, day)}`, fields: {} }),
  };
}
