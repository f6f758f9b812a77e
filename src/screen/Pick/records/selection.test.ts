import { expect, test } from 'vitest';
import { narrowed, noFilter } from '../rooms/filter';
import { reasonOf, tagsOf } from './failure';
import type { PickRow } from './options';
import { afterSelectAll, afterTap, allTicked, countedIds, mergeRows, startSelection } from './selection';

const lamp = { uuid: 'lamp', name: 'Floor lamp', roomId: 'living', categoryId: '10' };
const blind = { uuid: 'blind', name: 'Blind', structId: 'living', categoryId: '12', selected: true };
const spot = { uuid: 'spot', name: 'Spot lamp', roomId: 'hall', categoryId: '10', selected: true, disabled: true };
const nameless = { uuid: 'nameless' };
const rows: PickRow[] = [lamp, blind, spot, nameless];
const set = (...ids: string[]) => new Set(ids);

test('the start is what was given, then what is marked; a disabled row never counts, an unknown id does', () => {
  const rules = { selectedValue: ['gone', 'spot', 'blind', 'lamp'] };
  expect([...countedIds(startSelection(rows, rules), rows, rules)]).toEqual(['gone', 'blind', 'lamp']);
  expect([...startSelection(rows, {})]).toEqual(['blind']);
});

test.each([
  [['b'], 'a', false, ['b', 'a']],
  [['a', 'b'], 'a', false, ['b']],
  [['b'], 'a', true, ['a']],
  [['a'], 'a', true, []],
])('%j with a tap on %s (single: %s) becomes %j', (before, id, singleSelect, after) => {
  expect([...afterTap(set(...before), id, { singleSelect })]).toEqual(after);
});

test('select-all ticks or unticks the shown rows that can be ticked, and leaves hidden ones', () => {
  expect([...afterSelectAll(set('blind'), [lamp, spot])]).toEqual(['blind', 'lamp']);
  expect([...afterSelectAll(set('blind', 'lamp'), [lamp, spot])]).toEqual(['blind']);
  expect([...afterSelectAll(set('blind'), [spot])]).toEqual(['blind']);
  expect(allTicked(set('blind'), [spot])).toBe(false);
});

test('neither a tap nor select-all takes the locked row away', () => {
  const rules = { lockDeviceId: 'lamp', singleSelect: true };
  const all = set('lamp', 'blind', 'nameless');
  expect([...countedIds(afterSelectAll(all, rows), rows, rules)]).toEqual(['lamp']);
  expect(afterTap(all, 'lamp', rules)).toEqual(all);
});

test('a narrowed answer keeps the rows that it lacks, in their order', () => {
  const renamed = { ...blind, name: 'Shade' };
  expect(mergeRows<PickRow>([lamp, blind], [nameless, renamed])).toEqual([lamp, renamed, nameless]);
});

test.each([
  [{}, '', rows],
  [{ roomIds: ['living'] }, '', [lamp, blind]],
  [{ roomIds: ['living'], categoryIds: ['10'] }, '', [lamp]],
  [{}, 'lamp', [lamp, spot]],
  [{}, 'Lamp ', [lamp, spot]],
  [{}, 'lamps', []],
])('filter %j and search "%s"', (filter, search, shown) => {
  expect(narrowed(rows, { ...noFilter, ...filter }, search)).toEqual(shown);
});

test.each([
  ['No room', 'No room'],
  [new Error('Too many'), 'Too many'],
  [{ code: '500', msg: 'Not allowed' }, 'Not allowed'],
  [{ code: '404' }, 'failed'],
  [undefined, 'failed'],
  [{ message: 'Told already', suppressToast: true }, ''],
])('the reason of %j', (error, reason) => expect(reasonOf(error, 'failed')).toBe(reason));

test('a failed save tags the rows that failed and clears the others that were sent', () => {
  const tags = tagsOf({ homeKitSubmittedItemIds: ['a', 'b'], homeKitFailedItemTags: { a: 'Same name', c: 'Not sent' } });
  expect(Object.entries(tags).map(([id, { tagText }]) => [id, tagText])).toEqual([
    ['a', 'Same name'],
    ['b', undefined],
  ]);
});
