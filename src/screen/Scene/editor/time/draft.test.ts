import { expect, test } from 'vitest';
import { draftOf, endsTooEarly, entryOf, lacksDays, withDays, withRule } from './draft';

test('an untouched entry goes back as it came', () => {
  const entry = {
    uuid: '4',
    valType: 1,
    timeLimit: '79200000|-600000',
    timeType: '01',
    repeatType: 2,
    repeatDays: '6,0,2',
    timeStatus: 1,
    unknown: 1,
  };
  expect(entryOf(entry, draftOf(entry))).toEqual({ ...entry, startTimeType: true, endTimeType: false, assignDates: [] });
});

test('a new schedule is weekly; another rule starts empty and the same one keeps its days', () => {
  const fresh = draftOf({ valType: 0 });
  expect(entryOf({ valType: 0 }, fresh)).toMatchObject({ timeLimit: '0', timeType: '0', repeatType: 2, repeatDays: '0,1,2,3,4,5,6' });
  const monthly = withDays(withDays(withRule(fresh, 3), [1]), [1, 15]);
  expect(withRule(monthly, 3).days).toEqual([15, 1]);
  expect([1, 2, 4, 5, 6].map((rule) => lacksDays(withRule(monthly, rule)))).toEqual([false, false, true, true, true]);
  expect(lacksDays(withDays(monthly, []))).toBe(true);
});

test.each([
  [6, '2027-01-05', '2026-12-20', true],
  [6, '2026-12-20', '2026-12-20', false],
  [6, '2026-12-20', '', false],
  [4, '12-20', '01-05', false],
])('rule %i from %s to "%s" ends too early: %s', (repeatType, timeStart, timeEnd, expected) => {
  expect(endsTooEarly(draftOf({ repeatType, assignDates: [{ timeStart, timeEnd, timeName: '' }] }))).toBe(expected);
});
