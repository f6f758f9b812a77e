import { expect, test } from 'vitest';
import { getNumberConfig, getSliderValue, getValueFromSlider, normalizeValue, type Numeric } from './numberModel';

test.each<[Numeric[], object]>([
  [[], { min: 0, max: 100, step: 1, precision: 0, sliderMax: 100 }],
  [['16', '30', '0.5'], { precision: 1, sliderMax: 28 }],
  [[0.1, 0.3, 0.1], { precision: 1, sliderMax: 2 }],
  [[0, 1, 1.5e-7], { precision: 8 }],
  [[0, 100, 1, '2.9'], { precision: 2 }],
  [[5, 2, -1, -3], { min: 5, max: 5, step: 1, precision: 0, sliderMax: 0 }],
  [[' ', 'many', null, 'x'], { min: 0, max: 100, step: 1, precision: 0 }],
])('the range %j is %j', (range, config) => expect(getNumberConfig(...range)).toMatchObject(config));

test.each<[Numeric, Numeric[], number]>([
  ['23.26', [16, 30, 0.5], 23.5],
  ['', [16, 30, 0.5], 16],
  [31, [16, 30, 0.5], 30],
  [-5, [0, 10, 3], 0],
  [7, [0, 10, 3], 6],
  [12, [0, 10, 3], 10],
  [12.345, [0, 100, 1, 2], 12],
  [0.1 + 0.2, [0.1, 0.5, 0.1], 0.3],
  [0, [-0.9, 0.9, 0.3], 0],
])('%j in %j is %d', (value, range, kept) => expect(normalizeValue(value, getNumberConfig(...range))).toBe(kept));

test('the last slider position is the maximum, even off the grid', () => {
  const config = getNumberConfig(0, 10, 3);
  const values = [0, 1, 2, 3, 4].map((position) => getValueFromSlider(position, config));
  expect(values).toEqual([0, 3, 6, 9, 10]);
  expect(values.map((value) => getSliderValue(value, config))).toEqual([0, 1, 2, 3, 4]);
});
