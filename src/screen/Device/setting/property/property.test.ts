import { expect, test } from 'vitest';
import { getNumberConfig, quickValues } from '#/common/input/numberModel';
import type { DeviceProperty } from '#/service/device';
import { mergeResults, runBatch, toggledAll } from './batch';
import { copyableProperties, editorLines } from './layout';
import { choicesOf, detectionMetres, helpOf, numberText, optionName, steppedRange } from './property';

/** "key", "key=value", or "-key" for a hidden one. */
const listed = (words: string): DeviceProperty[] =>
  words.split(' ').map((word) => {
    const [key = '', value] = word.replace(/^-/, '').split('=');
    return { key, value, showTag: word.startsWith('-') ? 0 : undefined };
  });

test.each([
  ['own c_cal l_max_level l_min_level', 'combined_bright_setting l_min_level l_max_level c_cal own'],
  ['l_min_level -l_max_level -own angle_direction', ''],
  ['l_start_up_mode=1.0 l_start_up_level l_t_start_up_mode=0 l_start_up_temp', 'l_start_up_mode l_t_start_up_mode l_start_up_temp'],
  ['p_ind_led_en=false p_ind_blink_no p_move_detect_delay', 'p_ind_led_en'],
  ['p_ind_led_en=1 p_ind_blink_no -p_bg_led_color p_move_detect_delay', 'p_ind_led_en p_ind_blink_no p_move_detect_delay'],
])('the editor shows "%s" as "%s"', (properties, rows) => {
  const lines = editorLines(listed(properties));
  expect(lines.map((line) => (typeof line === 'string' ? line : line.property.key)).join(' ')).toBe(rows);
});

test('dedicated keys are offered for copying first, and hidden ones not at all', () => {
  const keys = copyableProperties(listed('b c_cal -l_min_level a l_max_level')).map(({ key }) => key);
  expect(keys).toEqual(['l_max_level', 'c_cal', 'b', 'a']);
});

test('a read-only option is named but not offered, and damaged descriptions give nothing', () => {
  const valueRange = JSON.stringify([{ id: 2, name: 'Two', readOnly: true }, { id: 3, name: 'Three' }, null]);
  const property = { key: 'a', value: '2', valueRange, detailDesc: [{ name: 'Only a name' }, { name: 'Why', desc: 'Because' }] };
  expect([optionName(property), choicesOf(property), helpOf(property)]).toEqual([
    'Two',
    [{ value: '3', label: 'Three' }],
    [{ title: 'Why', explain: 'Because' }],
  ]);
  const damaged = { key: 'a', value: 'x', valueRange: '[{', detailDesc: '{}' };
  expect([optionName(damaged), choicesOf(damaged), helpOf(damaged), numberText(damaged)]).toEqual(['', [], [], '0']);
});

test('a detection area is told in metres', () => {
  expect([0, 1, 16, 17, 29, 52, 53, 88, 89, 100].map(detectionMetres)).toEqual([0, 0.5, 0.5, 1, 1.5, 2, 2.5, 3.5, 4, 4]);
});

test.each([
  [{ min: 0, max: 100, step: 5 }, [0, 25, 50, 75, 100]],
  [{ min: 0, max: 10, step: 3 }, [0, 3, 6, 9]],
  [{ min: '1', max: '2', step: 0 }, [1, 2]],
])('the quick values of %j lie on its steps', (valueRange, values) => {
  const { min, reachable, step } = steppedRange({ key: 'a', valueRange });
  expect(quickValues(getNumberConfig(min, reachable, step))).toEqual(values);
});

test('a run writes one key at a time and goes on after a failure; a retry replaces only its own result', async () => {
  const events: string[] = [];
  const results = await runBatch([{ uuid: 'A' }, { uuid: 'B' }], listed('x y'), async (id, { key }) => {
    events.push(id + key);
    await Promise.resolve();
    events.push('done');
    return id + key !== 'Ax';
  });
  expect(events.join(' ')).toBe('Ax done Ay done Bx done By done');
  expect(results.map(({ failedPropKeys }) => failedPropKeys)).toEqual([['x'], []]);
  const retried = { item: { uuid: 'A' }, failedPropKeys: [] };
  expect(mergeResults(results, [retried], ['B', 'C', 'A'])).toEqual([results[1], retried]);
});

test('"select all" leaves the devices that are out of sight alone', () => {
  expect([toggledAll(['z', 'b'], ['a', 'b']), toggledAll(['z', 'a'], ['a']), toggledAll(['z'], [])]).toEqual([
    ['z', 'b', 'a'],
    ['z'],
    ['z'],
  ]);
});
