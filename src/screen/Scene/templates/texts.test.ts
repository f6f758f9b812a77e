import { expect, test } from 'vitest';
import { textNow } from '#/locales/text';
import { scheduleText } from './texts';

test.each([
  [{ timeType: '0', timeLimit: '28800000' }, '08:00'],
  [{ timeLimit: '3600', repeatDays: '4,0,2,9' }, '01:00 | Mon Wed Fri'],
  [{ timeType: '1', timeLimit: '-1800' }, 'Sunrise: 30 min earlier'],
  [{ timeType: '12', timeLimit: '-1800000|60000' }, 'Sunrise: 30 min earlier-Sunset: 1 min later'],
  [{ timeType: '00', startTime: '8:00', endTime: '9:00', repeatDays: '-1', assignDates: ['May'] }, '8:00-9:00 | May'],
])('the time entry %j reads "%s"', (entry, text) => {
  expect(scheduleText(textNow, entry)).toBe(text);
});
