import { expect, test } from 'vitest';
import { textNow } from '#/locales/text';
import type { ShareInfo } from '#/service/auth';
import { isContact } from './contact';
import { districtAt, readCities, startOf } from './home/cities';
import { shownHomes } from './home/shownHomes';
import {
  categoriesSummary,
  hasAllRooms,
  hasAnyCategory,
  hasAnyRoom,
  roomsSummary,
  selectFloors,
  selectRoom,
  tickChangedFloors,
} from './shares/form';
import { periodOf, savedPeriod, timeOf, timeText } from './shares/period';

test.each([
  ['c', '', 'c a b'],
  ['', '', 'a b c'],
  ['c', 'Hut', 'c b'],
  ['a', 'hut ', 'b c'],
])('with the current home "%s", the search "%s" shows "%s"', (current, search, ids) => {
  const homes = Object.entries({ a: 'Villa', b: 'Beach Hut', c: 'Hut' }).map(([homeId, homeName]) => ({ homeId, homeName }));
  expect(
    shownHomes(homes, current, search)
      .map(({ homeId }) => homeId)
      .join(' '),
  ).toBe(ids);
});

test('a contact is a mobile number or an address, exactly as typed', () => {
  const typed = ['13800000001', 'a@b.c', '12800000001', '1380000000', ' 13800000001', '+8613800000001', 'a@b', 'a@@b.c'];
  expect(typed.filter(isContact)).toEqual(['13800000001', 'a@b.c']);
});

test('a city name that two provinces have leads to the district that was picked, and back', () => {
  const province = (label: string, value: number) => ({ label, children: [{ label: 'Taizhou', children: [{ label: 'Centre', value }] }] });
  const provinces = readCities([province('Jiangsu', 32), 'damaged', province('Zhejiang', 33), { label: 'Empty' }])!;
  const picked = districtAt(provinces, [0, 0, 0])!;
  expect(picked).toEqual({ cityId: '32', cityName: 'Taizhou·Centre' });
  expect(startOf(provinces, picked)).toEqual([{ position: 0 }, { position: 0 }, { position: 0 }]);
  expect(startOf(provinces, { cityName: picked.cityName })).toEqual(['Zhejiang', 'Taizhou', 'Centre']);
  expect(districtAt(provinces, [2])).toBeUndefined();
});

test('a floor is ticked exactly while all its rooms are, and one without rooms counts as a choice', () => {
  const form: ShareInfo = { lstLayer: [{ layerId: 'up', lstRoom: [{ roomId: 'bed' }, { roomId: 'bath' }] }, { layerId: 'attic' }] };
  const one = selectRoom(form, true, 'up', 'bed');
  const both = selectRoom(one, true, 'up', 'bath');
  const steps = [form, one, both, selectRoom(both, false, 'up', 'bed'), selectFloors(form, true, 'attic'), selectFloors(form, true)];
  expect(steps.map((each) => [roomsSummary(each, textNow), !!each.lstLayer![0]!.selected, hasAnyRoom(each), hasAllRooms(each)])).toEqual([
    ['0 rooms', false, false, false],
    ['1 room', false, true, false],
    ['All rooms', true, true, false],
    ['1 room', false, true, false],
    ['0 rooms', false, true, false],
    ['All rooms', true, true, true],
  ]);
});

test('a floor that is shared as a whole keeps its tick with a new room, unless the user changes that floor', () => {
  const floor = (layerId: string) => ({
    layerId,
    selected: true,
    lstRoom: [{ roomId: `${layerId}1`, selected: true }, { roomId: `${layerId}2` }],
  });
  const opened: ShareInfo = { lstLayer: [floor('up'), floor('down')] };
  const ticks = (edited: ShareInfo) => tickChangedFloors(edited, opened, edited).lstLayer!.map(({ selected }) => selected);
  expect(ticks({ ...opened, forever: true })).toEqual([true, true]);
  expect(ticks(selectRoom(opened, false, 'up', 'up1'))).toEqual([false, true]);
});

test('empty lists read "all" and still cannot be saved; missing ones count nothing', () => {
  const empty = { lstLayer: [], lstCategory: [] };
  expect([roomsSummary(empty, textNow), categoriesSummary(empty, textNow)]).toEqual(['All rooms', 'All categories']);
  expect([hasAnyRoom(empty), hasAnyCategory(empty)]).toEqual([false, false]);
  expect([roomsSummary({}, textNow), categoriesSummary({}, textNow)]).toEqual(['0 rooms', '0 categories']);
});

test('a picked day is fitted to its month, and seconds are not saved', () => {
  const picked = timeOf([2027, 2, 31, 9, 7, 45]);
  expect(timeText(picked)).toBe('2027-2-28 9:07');
  const startTime = timeOf([2027, 2, 28, 9, 7]);
  const endTime = timeOf([2027, 3, 1, 9, 7]);
  expect(savedPeriod(periodOf({ endTime: 0 }, picked))).toEqual({ startTime, endTime, forever: false });
});
