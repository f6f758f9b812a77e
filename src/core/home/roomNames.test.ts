import { expect, test } from 'vitest';
import { withFloor } from './roomNames';

const floors = [
  {
    uuid: 'f1',
    name: 'Downstairs',
    rooms: [
      { uuid: 'r1', name: 'Bathroom' },
      { uuid: 'r2', name: 'Kitchen' },
    ],
  },
  { uuid: 'f2', name: 'Upstairs', rooms: [{ uuid: 'r3', name: 'Bathroom' }] },
];

test.each([
  ['Bathroom', 'r3', 'Upstairs - Bathroom'],
  ['Kitchen', 'r2', 'Kitchen'],
  ['2 devices', 'r1', '2 devices'],
  ['Bathroom', 'of another home', 'Bathroom'],
  [undefined, 'r1', undefined],
])('beside a thing in a room stands its floor only where the name repeats: %s in %s', (name, roomId, shown) => {
  expect(withFloor(floors, name, roomId)).toBe(shown);
});
