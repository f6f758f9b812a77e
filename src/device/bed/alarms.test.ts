import { expect, test } from 'vitest';
import { daysOf, getOnceWday, getRepeatType, normalizeAlarm, parseAlarmClock, storedAlarms } from './alarms';

const saturdayAtEight = new Date(2026, 11, 26, 8, 0);
const sunday = [0, 0, 0, 0, 0, 0, 0, 1];

test('an alarm that rings once gets the day when its time comes next', () => {
  expect(getOnceWday(7, 0, saturdayAtEight)).toEqual(sunday);
  expect(getOnceWday(8, 0, saturdayAtEight)).toEqual(sunday);
  expect(getOnceWday(8, 1, saturdayAtEight)).toEqual([0, 1, 0, 0, 0, 0, 0, 0]);
});

test.each([
  ['eight marks', [1, 0, 1, 1, 1, 1, 1, 0, 1], [0, 1, 2, 3, 4], 'custom'],
  ['seven marks from Monday', [1, 0, 0, 0, 0, 0, 1], [0, 6], 'custom'],
  ['a byte', 128 + 64 + 1, [5, 6], 'custom'],
  ['a byte as text', '255', [0, 1, 2, 3, 4, 5, 6], 'everyday'],
  ['a byte that does not repeat', 2, [0], 'once'],
  ['nothing', undefined, [], 'once'],
])('days are read from %s', (_, wday, days, repeats) => {
  const alarm = normalizeAlarm({ wday });
  expect([daysOf(alarm), getRepeatType(alarm)]).toEqual([days, repeats]);
});

test.each([
  '[{"hour":7,"minute":"30","clock_type":16}]',
  '{"alarm_clock":[{"hour":7,"minute":30,"clock_type":16}]}',
  '{"hour":7.9,"minute":30,"clock_type":16}',
  '{"0":{"hour":7,"minute":30,"clock_type":16}}',
])('three alarms are read from %s', (value) => {
  const alarms = parseAlarmClock(value);
  expect(alarms).toHaveLength(3);
  expect(alarms[0]).toMatchObject({ hour: 7, minute: 30, clock_type: 16 });
  expect(alarms[2]).toMatchObject({ hour: 0, clock_type: 0 });
});

test('a value that is no JSON reads as no alarms, and figures stay within a day', () => {
  expect(parseAlarmClock('not set').map(({ clock_type }) => clock_type)).toEqual([0, 0, 0]);
  expect(parseAlarmClock('[{"hour":99,"minute":-3,"clock_type":999}]')[0]).toMatchObject({ hour: 23, minute: 0, clock_type: 255 });
});

test('all three alarms are stored, compact and with their fields in order', () => {
  const unused = '{"hour":0,"minute":0,"wday":[0,0,0,0,0,0,0,0],"clock_type":0}';
  expect(storedAlarms(parseAlarmClock(''), 0, normalizeAlarm({ hour: 7, clock_type: 16 }), saturdayAtEight)).toBe(
    `[{"hour":7,"minute":0,"wday":[0,0,0,0,0,0,0,1],"clock_type":16},${unused},${unused}]`,
  );
});

test.each([
  ['has rung', [0, 1, 0, 0, 0, 0, 0, 0]],
  ['has rung, and the bed has cleared its day', [0, 0, 0, 0, 0, 0, 0, 0]],
  ['has rung, and the bed tells its day as a byte', 64],
])('an alarm that %s gets a new day only when it is saved itself', (_, wday) => {
  const alarms = parseAlarmClock(JSON.stringify([{ hour: 7, minute: 0, wday, clock_type: 16 }]));
  const daysAfterSaving = (slot: number) =>
    parseAlarmClock(storedAlarms(alarms, slot, { ...alarms[slot]!, clock_type: 48 }, saturdayAtEight)).map(daysOf);
  expect(daysAfterSaving(1)).toEqual([daysOf(normalizeAlarm({ wday })), [6], []]);
  expect(daysAfterSaving(0)).toEqual([[6], [], []]);
});
