import { expect, test } from 'vitest';
import { outputAt, outputsByFunction, outputsOfReport } from './matrix';

const area = { x: 40, y: 100, width: 400, height: 200 };

test.each([
  ['the first cell', { x: 41, y: 101 }, 0],
  ['the last cell', { x: 430, y: 290 }, 3],
  ['far right of the first row', { x: 900, y: 120 }, 1],
  ['left of the outputs', { x: 10, y: 120 }, undefined],
  ['above them', { x: 100, y: 90 }, undefined],
  ['below them', { x: 100, y: 301 }, undefined],
])('a finger over %s', (_, finger, position) => expect(outputAt(finger, area, 2, 4)).toBe(position));

test('the cell after the last output is no target', () => expect(outputAt({ x: 430, y: 290 }, area, 2, 3)).toBeUndefined());

test('outputs have a value and a function, and a switch only while something is routed to them', () => {
  const device = { funList: ['output1', 'output2', 'switch_output1', 'switch_output2'].map((funNo) => ({ funNo })) };
  expect(outputsByFunction(device, { output1: '3', output2: '', output3: '1', switch_output1: 'true' })).toEqual([
    { no: '1', input: '3', on: true, canSwitch: true },
    { no: '2', input: '', on: false, canSwitch: false },
  ]);
});

test('an output without a route stays in its place', () => {
  expect(outputsOfReport({ 1: 'true', 2: 'false' }, { 2: 4 }).map(({ input, on }) => [input, on])).toEqual([
    ['', true],
    ['4', false],
  ]);
});
