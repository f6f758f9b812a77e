import { expect, test } from 'vitest';
import { getDeviceFunMaxVal, getDeviceFunValidValsArray, getFunNameToValMap, getMaxHue } from './funs';

const range = (minVal: string, maxVal: string, step?: string) =>
  getFunNameToValMap({ funNo: 'temp', valType: '4', minVal, maxVal, step, unit: '°' });

test.each([
  ['16.6', '17', '0.1', [16.6, 16.7, 16.8, 16.9, 17]],
  ['0', '0.3', '0.1', [0, 0.1, 0.2, 0.3]],
  ['-0.5', '2', '0', [-0.5, 0.5, 1.5]],
  ['1', '3', '-1', [1, 2, 3]],
  ['3', '1', '1', []],
  ['', 'x', undefined, []],
])('from %s to %s in steps of %s', (min, max, step, values) => {
  expect(Object.entries(range(min, max, step))).toEqual(values.map((value) => [`${value}°`, value]));
});

test('a senselessly long range is cut off', () => expect(range('0', '1e15', '0.001')).toHaveProperty(['0.001°'], 0.001));

test('named values win over a range, and follow the order of their names', () => {
  expect(getFunNameToValMap({ funNo: 'mode', valType: '4', minVal: 0, maxVal: 9, funVals: { 1: 'Low' } })).toEqual({ Low: '1' });
  const device = { funList: [{ funNo: 'mode', validVals: ['auto', '0'] }], mapFunValShowNames: { mode: { 2: 'B', 0: 'A', auto: 'C' } } };
  expect(getDeviceFunValidValsArray(device, 'mode').map(({ name }) => name)).toEqual(['A', 'C']);
});

test('limits of what is missing', () => {
  expect([{}, { funList: [] }].map((device) => getDeviceFunMaxVal(device, 'temp', 100))).toEqual([0, 100]);
  expect([{}, { funList: [{ funNo: 'hue', maxVal: 'FF' }] }].map(getMaxHue)).toEqual([0xffffff, 255]);
});
