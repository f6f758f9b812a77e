import { expect, test } from 'vitest';
import { stopsOf, turnedTo } from './dial';

test.each([
  ['the finger must travel further than one value', 1, 40, 1],
  ['to the right is back', 3, 130, 0],
  ['it stops at the first', 1, 120, 0],
  ['to the left is on', 0, -120, 3],
  ['it stops at the last', 3, -130, 4],
  ['an unknown value comes before the first', -1, -41, 0],
  ['and has none before it', -1, 41, -1],
])('a dial of five values: %s', (_, from, travelled, to) => expect(turnedTo(from, travelled, 5)).toBe(to));

test('each value stands under its own name, also where the device names more than it takes', () => {
  const device = {
    funList: [{ funNo: 'hip_pressure', validVals: ['1', '3', '4'] }],
    mapFunValShowNames: { hip_pressure: { 1: 'Soft', 2: 'Gentle', 3: 'Medium' } },
  };
  expect(stopsOf(device, 'hip_pressure').map(({ name }) => name)).toEqual(['Soft', 'Medium', '']);
});
