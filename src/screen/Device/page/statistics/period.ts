// Periods are whole days of the phone's calendar, so that a change of the clocks moves nothing.
import { getDateStr, getMonthDateTimeStamp, getMonthStr } from '#/core/format/time';

export const periodKinds = ['week', 'month', 'year'] as const;
export type PeriodKind = (typeof periodKinds)[number];

/** `end` is its last millisecond. */
export type Period = { kind: PeriodKind; start: number; end: number };

/** The month or year in which a day lies, or the week that ends with it: from the same weekday a week before. */
export function periodAround(kind: PeriodKind, date: Date): Period {
  const year = date.getFullYear();
  const month = date.getMonth();
  const day = date.getDate();
  const between = (first: Date, next: Date) => ({ kind, start: first.getTime(), end: next.getTime() - 1 });
  if (kind === 'week') return between(new Date(year, month, day - 7), new Date(year, month, day + 1));
  if (kind === 'month') return between(new Date(year, month), new Date(year, month + 1));
  return between(new Date(year, 0), new Date(year + 1, 0));
}

export function periodLabel({ kind, start, end }: Period) {
  const year = String(new Date(start).getFullYear());
  if (kind === 'week') return `${getMonthDateTimeStamp(start)}~${getMonthDateTimeStamp(end)}`;
  return kind === 'month' ? `${year.slice(-2)}-${getMonthStr(start)}` : year;
}

/** What stands under a point of the chart. */
export const pointLabel = { week: getMonthDateTimeStamp, month: getDateStr, year: getMonthStr };

const YEARS = 30;

/** The wheels that choose a period: their rows, where they stand, and what their positions mean. */
export function periodWheels({ kind, end }: Period, today: Date, language: string) {
  const thisYear = today.getFullYear();
  const firstYear = thisYear - YEARS + 1;
  const last = new Date(end);
  const rows = (length: number, part: Intl.DateTimeFormatOptions, dateAt: (row: number) => Date) => {
    const format = new Intl.DateTimeFormat(language, { calendar: 'gregory', ...part });
    return Array.from({ length }, (_, row) => format.format(dateAt(row)));
  };
  const years = rows(YEARS, { year: 'numeric' }, (row) => new Date(firstYear + row, 6));
  const months = rows(12, { month: 'short' }, (row) => new Date(thisYear, row, 15));
  const days = rows(31, { day: 'numeric' }, (row) => new Date(thisYear, 0, row + 1));

  if (kind === 'week') {
    return {
      data: months.map((name, month) => ({ [name]: days.slice(0, new Date(thisYear, month + 1, 0).getDate()) })),
      positions: [last.getMonth(), last.getDate() - 1],
      // A day that is still to come is meant as last year's: in January, the weeks of December.
      read: ([month = 0, day = 0]: number[]) => {
        const year = new Date(thisYear, month, day + 1) > today ? thisYear - 1 : thisYear;
        return periodAround(kind, new Date(year, month, day + 1));
      },
    };
  }
  return {
    data: kind === 'month' ? [years, months] : [years],
    positions: [last.getFullYear() - firstYear, last.getMonth()],
    read: ([year = 0, month = 0]: number[]) => periodAround(kind, new Date(firstYear + year, month)),
  };
}
