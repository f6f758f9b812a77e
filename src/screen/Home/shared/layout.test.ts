import { expect, test } from 'vitest';
import type { MainPageUnit } from '#/service/main';
import { placeUnits, sizeOf } from './layout';

const units: Record<string, object> = {
  D: { type: 1, unit: { pageType: 'never heard of' } },
  W: { type: 1, unit: { pageType: 'defaultaircon' } },
  S: { type: 2 },
  R: { type: 3 },
  '?': { type: 9 },
};

test.each([
  ['', 2, '', 0],
  ['DSSD', 2, '20,0 377,0 377,150 20,300', 600],
  ['SDS', 2, '20,0 377,0 20,300', 450],
  ['SSSS', 2, '20,0 377,0 20,150 377,150', 300],
  ['DSSS', 2, '20,0 377,0 377,150 20,300', 450],
  ['DSD', 2, '20,0 377,0 20,300', 600],
  ['WDD', 2, '20,0 20,240 377,240', 540],
  ['DW', 2, '20,0 20,300', 540],
  ['?R?D', 2, '20,0 377,0', 300],
  ['DSSDDWW', 4, '20,0 377,0 377,150 734,0 1091,0 20,300 734,300', 540],
  ['WSSS', 4, '20,0 734,0 1091,0 20,240', 390],
])('%s in %i columns', (list, columns, places, height) => {
  const items = list.split('').map((letter) => units[letter] as MainPageUnit);
  const placed = placeUnits(items, sizeOf, columns);
  expect([placed.slots.map(({ left, top }) => `${left},${top}`).join(' '), placed.height]).toEqual([places, height]);
});
