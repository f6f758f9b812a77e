import { expect, test } from 'vitest';
import { chosenOf, laundryChoices, laundryState } from './laundry';
import type { LaundryFun } from './laundryTables';

const t = (key: string, values?: Record<string, string | number>) => [key, ...Object.values(values ?? {})].join(' ');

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
  [dai, 'spin_time_enum', { program: '0' }, ['3: 6 min_desc', '4: 7 min_desc', '0: 8 min_desc', '1: 9 min_desc', '2: 10 min_desc']],
  [dai, 'spin_time_enum', { program: '1' }, []],
  [dai, 'temp_set_enum', { program: '2' }, []],
  [
    dai,
    'wash_time_enum',
    { program: '0', temp_set_enum: '95' },
    ['0: 75 min_desc', '1: 80 min_desc', '2: 85 min_desc', '3: 90 min_desc', '4: 95 min_desc'],
  ],
  [dai, 'wash_time_enum', { program: '1' }, ['4: 1 min_desc', '0: 2 min_desc', '1: 4 min_desc', '2: 6 min_desc', '3: 7 min_desc']],
  [dai, 'wash_time_enum', { program: '1', temp_set_enum: '60' }, []],
  [
    drum,
    'water_level',
    { program: '7' },
    ['auto: mode_auto', 'low: gear_value 1', 'mid: gear_value 2', 'high: gear_value 3', '4: gear_value 4'],
  ],
  [drum, 'rev', { program: '1' }, ['0: kavra_no_spin', '600: 600 rpm', '800: 800 rpm']],
])('%o offers for %s with %o', (device, funNo, values, expected) => {
  expect(laundryChoices(device!, values, funNo, t).map(({ value, label, shown = label }) => `${value}: ${shown}`)).toEqual(expected);
});

test('a value is found as the number that it spells, and no value finds none', () => {
  const choices = laundryChoices(drum!, { program: '0' }, 'spin_time_enum', t);
  expect(chosenOf(choices, '3.0')?.label).toBe('8 min_desc');
  expect(chosenOf(choices, '')).toBeUndefined();
  expect(laundryState(drum!, { program: '7', countdown_left: 'soon' })).toMatchObject({ programme: undefined, minutesLeft: 0 });
});
