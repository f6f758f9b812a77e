import { expect, test } from 'vitest';
import { scheduleText } from './texts';

test.each([
  [{ timeType: '0', timeLimit: '28800000' }, '08:00'],
  [{ timeLimit: '3600', repeatDays: '4,0,2,9' }, '01:00 | Monday Wednesday Friday'],
  [{ timeType: '1', timeLimit: '-1800' }, '日出 前30分钟'],
  [{ timeType: '12', timeLimit: '-1800000|60000' }, '日出 前30分钟-日落 后1分钟'],
  [{ timeType: '00', startTime: '8:00', endTime: '9:00', repeatDays: '-1', assignDates: ['May'] }, '8:00-9:00 | May'],
])('the time entry %j reads "%s"', (entry, text) => {
  expect(scheduleText((key) => key, entry)).toBe(text);
});
