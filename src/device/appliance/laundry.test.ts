import { expect, test } from 'vitest';
import { textNow as t } from '#/locales/text';
import { chosenOf, laundryChoices, laundryState } from './laundry';
import type { LaundryFun } from './laundryTables';

const [dai, drum, dryer] = ['kavra_washdai', 'kavra_washdrum', 'kavra_dryer'].map((pageType) => ({ pageType }));

test.each([
  [dai, { work_state: '1', switch: 'true' }, false, false],
  [dai, { work_state: '2', switch: 'true' }, true, true],
  [drum, { work_state: '3', switch: '1' }, true, false],
  [drum, { work_state: '3', switch: 'false' }, false, false],
  [dryer, { work_state: '1', switch: 'true' }, true, true],
  [dryer, { work_state: '2', switch: 'true' }, true, false],
])('%o with %o is started: %s, runs: %s', (device, values, started, running) => {
  expect(laundryState(device!, values)).toMatchObject({ started, running });
});

test.each<[typeof dai, LaundryFun, Record<string, string>, string[]]>([
  [dai, 'spin_time_enum', { program: '0' }, ['3: 6 min', '4: 7 min', '0: 8 min', '1: 9 min', '2: 10 min']],
  [dai, 'spin_time_enum', { program: '1' }, []],
  [dai, 'temp_set_enum', { program: '2' }, []],
  [dai, 'wash_time_enum', { program: '0', temp_set_enum: '95' }, ['0: 75 min', '1: 80 min', '2: 85 min', '3: 90 min', '4: 95 min']],
  [dai, 'wash_time_enum', { program: '1' }, ['4: 1 min', '0: 2 min', '1: 4 min', '2: 6 min', '3: 7 min']],
  [dai, 'wash_time_enum', { program: '1', temp_set_enum: '60' }, []],
  [drum, 'water_level', { program: '7' }, ['auto: Auto', 'low: Level 1', 'mid: Level 2', 'high: Level 3', '4: Level 4']],
  [drum, 'rev', { program: '1' }, ['0: No spin', '600: 600 rpm', '800: 800 rpm']],
])('%o offers for %s with %o', (device, funNo, values, expected) => {
  expect(laundryChoices(device!, values, funNo, t).map(({ value, label, shown = label }) => `${value}: ${shown}`)).toEqual(expected);
});

test('a value is found as the number that it spells, and no value finds none', () => {
  const choices = laundryChoices(drum!, { program: '0' }, 'spin_time_enum', t);
  expect(chosenOf(choices, '3.0')?.label).toBe('8 min');
  expect(chosenOf(choices, '')).toBeUndefined();
  expect(laundryState(drum!, { program: '7', countdown_left: 'soon' })).toMatchObject({ programme: undefined, minutesLeft: 0 });
});
