import { expect, test } from 'vitest';
import { roomWheels } from './roomPicker';

const floors = [
  { uuid: 'attic', name: 'Attic', rooms: [] },
  { uuid: 'ground', name: 'Ground', rooms: [{ uuid: 'hall', name: 'Hall' }] },
  { uuid: 'upper', name: 'Upper', rooms: ['left', 'right'].map((uuid) => ({ uuid, name: 'Bedroom' })) },
];

test.each([
  ['left', 'left', 'Upper - Bedroom'],
  ['right', 'right', 'Upper - Bedroom'],
  ['upper', 'left', 'Upper - Bedroom'],
  ['attic', 'hall', 'Ground - Hall'],
])('opened at %s, the wheels select %s', (selected, structId, structName) => {
  const { start, resultOf } = roomWheels(floors, selected);
  expect(resultOf(start)).toEqual({ structId, structName });
});
