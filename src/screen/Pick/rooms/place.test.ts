import { expect, test } from 'vitest';
import { placeOf, startIds } from './place';

const floors = [
  { uuid: 'g', name: 'Ground', rooms: [{ uuid: 'h', name: 'Hall' }] },
  { uuid: 'u', name: 'Upstairs', rooms: [{ uuid: 'b', name: 'Bedroom' }] },
];

test.each([
  [undefined, 'Ground', 'Hall'],
  [{ selectedLayer: 'u', selectedRoom: 'b' }, 'Upstairs', 'Bedroom'],
  [{ selectedLayer: 'u', selectedRoom: '' }, 'Upstairs', undefined],
  [{ selectedLayer: '', selectedRoom: 'b' }, 'Upstairs', 'Bedroom'],
  [{ selectedLayer: 'g', selectedRoom: 'b' }, 'Ground', undefined],
  [{ selectedLayer: 'deleted', selectedRoom: 'b' }, 'Ground', undefined],
  [{ selectedRoom: 'deleted' }, 'Ground', undefined],
])('%j opens on %s, %s', (given, floor, room) => {
  const { selectedLayer, selectedRoom } = placeOf(floors, startIds(floors, given));
  expect([selectedLayer?.name, selectedRoom?.name]).toEqual([floor, room]);
});

test('a home without floors has no place', () => expect(placeOf([], startIds([]))).toEqual({}));
