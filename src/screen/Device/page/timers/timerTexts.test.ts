import { expect, test } from 'vitest';
import { textNow as t } from '#/locales/text';
import { newTimer } from '#/screen/Pick/time/timer';
import { CategoryEnum } from '#/service/kinds';
import { repeatText, timeText, turnsOn } from './timerTexts';

const timer = newTimer('1', true);

test.each([
  [{ timeLimit: '27000000|28800000' }, '07:30', 'Once'],
  [{ timeType: '2', repeatType: 1, repeatDays: '-1' }, 'Sunset: Immediately', 'Every day'],
  [{ valType: 1, timeType: '01', timeLimit: '28800000|-600000' }, '08:00~Sunrise: 10 min earlier', 'Once'],
  [{ repeatType: 2, repeatDays: '6,0,4,9' }, '00:00', 'Sun,Mon,Fri'],
])('%j reads %s, %s', (fields, time, repeat) => {
  expect([timeText(t, { ...timer, ...fields }), repeatText(t, { ...timer, ...fields })]).toEqual([time, repeat]);
});

test('what opens does so with "1" alone', () => {
  const on = (categoryId: string) => ['1', '2', 'true', 'false'].map((funVal) => turnsOn(categoryId, { ...timer, funVal }));
  expect(on(CategoryEnum.curtain)).toEqual([true, false, false, false]);
  expect(on('')).toEqual([true, false, true, false]);
  expect(turnsOn('', { ...timer, funNo: 'status', funVal: '2' })).toBe(false);
});
