import { expect, test } from 'vitest';
import { byCategory, byRoom, type Section } from './sections';

const told = (sections: Section[]) => sections.map(({ key, devices }) => `${key}: ${devices.map(({ uuid }) => uuid).join('')}`);

const devices = [
  { uuid: 'a', categoryId: '', roomId: 'hall' },
  { uuid: 'b', categoryId: '12', roomId: 'study' },
  { uuid: 'c', categoryId: '10', roomId: 'hall' },
  { uuid: 'd', categoryId: '6', roomId: 'elsewhere' },
  { uuid: 'e', categoryId: '10', roomId: 'study', hideStatus: true },
  { uuid: 'f', categoryId: '10', roomId: 'kitchen' },
];

test.each([
  [undefined, ['6: d', '10: cf', '12: b', 'other: a']],
  [
    ['5', '12', '10'],
    ['12: b', '10: cf', '6: d', 'other: a'],
  ],
])('categories follow the order %j, then their numbers', (order, shown) => {
  const sections = byCategory(devices, order);
  expect(told(sections.shown)).toEqual(shown);
  expect(told(sections.hidden)).toEqual(['10: e']);
});

test("a floor lists only its own rooms that hold devices, the user's order first", () => {
  const rooms = ['hall', 'bath', 'kitchen', 'study'].map((uuid) => ({ uuid, name: uuid }));
  const { shown, hidden } = byRoom(devices, rooms, ['elsewhere', 'study']);
  expect(told(shown)).toEqual(['study: b', 'hall: ac', 'kitchen: f']);
  expect(told(hidden)).toEqual(['study: e']);
});
