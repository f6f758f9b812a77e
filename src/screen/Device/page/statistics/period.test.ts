import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { chosenOf, columnsAt } from '#/common/overlay/pickerData';
import { zoneClock } from '#/core/format/zone';
import { periodAround, periodLabel, periodWheels, type Period } from './period';

describe.each(['UTC', 'America/Los_Angeles', 'Europe/Berlin', 'Asia/Kolkata', 'Pacific/Kiritimati'])('in %s', (zone) => {
  beforeEach(() => void vi.stubEnv('TZ', zone));
  afterEach(() => void vi.unstubAllEnvs());
  const clock = (moment: number) => new Date(zoneClock(zone, moment)).toISOString().slice(0, 19);
  const told = (period: Period) => [clock(period.start), clock(period.end), periodLabel(period)];

  test.each([
    ['week', '2026-03-01T00:10', '2026-02-22', '2026-03-01', '02-22~03-01'],
    ['week', '2026-03-10T23:50', '2026-03-03', '2026-03-10', '03-03~03-10'],
    ['week', '2026-10-25T12:00', '2026-10-18', '2026-10-25', '10-18~10-25'],
    ['week', '2027-01-02T12:00', '2026-12-26', '2027-01-02', '12-26~01-02'],
    ['month', '2028-02-01T00:00', '2028-02-01', '2028-02-29', '28-02'],
    ['month', '2026-12-31T23:59', '2026-12-01', '2026-12-31', '26-12'],
    ['year', '2026-01-01T00:00', '2026-01-01', '2026-12-31', '2026'],
  ] as const)('the %s of %s', (kind, now, first, last, label) => {
    expect(told(periodAround(kind, new Date(now)))).toEqual([`${first}T00:00:00`, `${last}T23:59:59`, label]);
  });

  test.each([
    ['week', 'en', ['Feb', '29'], [2, 0], '02-22~03-01'],
    ['week', 'zh', ['2月', '29日'], [11, 30], '12-24~12-31'],
    ['month', 'de', ['2028', 'Feb'], [28, 11], '27-12'],
    ['year', 'zh', ['2028年'], [0], '1999'],
  ] as const)('the wheels of a %s in %s stand at today and are read by position', (kind, language, standing, turnedTo, label) => {
    const today = new Date('2028-02-29T23:30');
    const { data, positions, read } = periodWheels(periodAround(kind, today), today, language);
    const selected = positions.map((position) => ({ position }));
    expect(chosenOf(columnsAt(data, selected))).toEqual(standing);
    expect(periodLabel(read([...turnedTo]))).toBe(label);
  });

  test('in January the weeks of December are those of last year', () => {
    const today = new Date('2027-01-02T00:10');
    const { read } = periodWheels(periodAround('week', today), today, 'en');
    const ends = [
      [11, 27],
      [0, 1],
    ].map((turnedTo) => clock(read(turnedTo).end).slice(0, 10));
    expect(ends).toEqual(['2026-12-28', '2027-01-02']);
  });
});
