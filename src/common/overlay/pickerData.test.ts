import { expect, test } from 'vitest';
import { chosenOf, columnsAt, linkedColumns, positionsOf, turned, type Entry, type PickerData } from './pickerData';

const clock = [
  ['06', '07'],
  [0, 15, 30],
];
const places: PickerData = [{ Ground: [{ Hall: ['Lamp'] }, { Kitchen: ['Oven', 'Hood'] }] }, { Garden: ['Pump', 'Gate'] }];

test.each<[PickerData, Entry[], Entry[]]>([
  [[5, 10, 15], ['10'], [10]],
  [['a', 'b'], ['gone'], ['a']],
  [clock, ['07', '30'], ['07', 30]],
  [places, ['Ground', 'Kitchen', 'Hood'], ['Ground', 'Kitchen', 'Hood']],
  [places, [], ['Ground', 'Hall', 'Lamp']],
])('%j opened at %j shows %j', (data, selected, shown) => expect(chosenOf(columnsAt(data, selected))).toEqual(shown));

test('a turn starts the later wheels of a cascade again, and leaves parallel ones alone', () => {
  const hood = columnsAt(places, ['Ground', 'Kitchen', 'Hood']);
  expect(chosenOf(turned(places, hood, 0, 1))).toEqual(['Garden', 'Pump']);
  expect(chosenOf(turned(places, hood, 2, 0))).toEqual(['Ground', 'Kitchen', 'Oven']);
  expect(chosenOf(turned(clock, columnsAt(clock, ['07', 30]), 0, 0))).toEqual(['06', 30]);
});

test('linked wheels take their rows from the first, and never stand beyond their end', () => {
  const data = [
    ['Bake', 'Steam', 'Rest'],
    [[180, 200, 220], [100]],
  ];
  expect(chosenOf(linkedColumns(data, [0, 2], true))).toEqual(['Bake', 220]);
  expect(positionsOf(linkedColumns(data, [1, 2], true))).toEqual([1, 0]);
  expect(linkedColumns(data, [9], true)[1]).toEqual({ entries: [], position: 0 });
});
