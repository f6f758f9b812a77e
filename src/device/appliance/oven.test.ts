/*
 * Checks how a mode becomes wheels, how chosen rows become a command, and how the values of a
 * running mode become rows again. `rowsAt` lets the tests name temperatures and minutes instead of
 * indexes. Where a command is compared as JSON text, the order of its keys counts too.
 */
import { expect, test } from 'vitest';
import { noExtras, ovenColumns, ovenModeOf, ovenRecord, ovenRows } from './oven';

const mode = (name: string) => ovenModeOf(name)!;

/** The rows of the wheels that show these values. */
const rowsAt = (name: string, ...values: (number | string)[]) => {
  const rows: number[] = [];
  // The wheels are rebuilt for each value because the minutes depend on the hour row pushed just
  // before.
  for (const [wheel, value] of values.entries()) rows.push(ovenColumns(mode(name), rows)[wheel]!.list.indexOf(value));
  return rows;
};

// After the rows come the first and last value of each wheel. 1 to 90 minutes give 1 to 59 under
// hour 0 and 0 to 30 under hour 1; a single value of 40 gives only hour 0 and minute 40.
test.each<[name: string, rows: number[], ...ends: [first: number | string, last: number | string][]]>([
  ['pure_steam_1', [0, 0], [60, 100], [0, 1], [1, 59]],
  ['pure_steam_1', [0, 1], [60, 100], [0, 1], [0, 30]],
  ['double_tube_1', [0, 2], [50, 230], [0, 2], [0, 0]],
  ['scale_clean', [], [0, 0], [40, 40]],
  ['pure_steam_5', [0, 12], [25, 45], [0, 12], [0, 0]],
  ['microwave_1', [], ['1', '10'], [0, 99], [5, 59]],
  ['unfreeze_1', [], [100, 2000]],
  ['pure_preheat', [], [100, 230]],
])('the wheels of %s at rows %o', (name, rows, ...ends) => {
  expect(ovenColumns(mode(name), rows).map(({ list }) => [list[0], list.at(-1)])).toEqual(ends);
});

// The steam level is sent as a number, but the microwave's power stays text.
test.each([
  [
    'double_tube_1',
    [180, 0, 30],
    { preheat: true, steam: '2' },
    '{"status":"start","mode":"double_tube_1","temperature":180,"work_hour":0,"work_minute":30,"pre_heat":"on","steam_quantity":2}',
  ],
  ['microwave_1', ['8', 2, 30], {}, '{"status":"start","mode":"microwave_1","fire_power":"8","work_minute":2,"work_second":30}'],
])('what starts %s at %o', (name, values, extras, expected) => {
  expect(JSON.stringify(ovenRecord(mode(name), rowsAt(name, ...values), { ...noExtras, ...extras }))).toBe(expected);
});

test('a change of the running mode has keys of its own, and never preheats', () => {
  const rows = rowsAt('hot_wind_tube_fan_1', 200, 1, 0);
  expect(JSON.stringify(ovenRecord(mode('hot_wind_tube_fan_1'), rows, { preheat: true, steam: '0', fire: '1' }, true))).toBe(
    '{"temp_set":200,"hour_set":1,"minute_set":0,"pre_heat":"off","fire_power_set":"1","steam_set":0}',
  );
});

test('a minute beyond the end of a shorter list is its last', () => {
  const rows = rowsAt('pure_steam_1', 100, 0, 59);
  // Moves the hour from 0 to 1 and leaves the minute at row 58, though the new list has only 31
  // rows.
  rows[1] = 1;
  expect(ovenRecord(mode('pure_steam_1'), rows, noExtras)).toMatchObject({ work_hour: 1, work_minute: 30 });
});

test('the wheels start at the running mode, and at their first row for a value that they lack', () => {
  const values = { temperature: '180', hour_set: '1', minute_set: '20' };
  expect(ovenRows(mode('double_tube_1'), values)).toEqual(rowsAt('double_tube_1', 180, 1, 20));
  // 7 lies below the lowest temperature of 50, and the hour and minute are missing.
  expect(ovenRows(mode('double_tube_1'), { temperature: '7' })).toEqual([0, 0, 0]);
});
