import { afterEach, expect, test } from 'vitest';
import { setIsNewPatch } from '#/core/lan/intercom/firmware';
import { deviceEntries, retyped, sceneEntries, withRooms } from './intercomAdding';

afterEach(() => setIsNewPatch({}));

const rooms = [{ id: '1', name: 'Lounge', isDefault: 1 }];

test('each missing room is made once, and none without a name', () => {
  const all = withRooms(rooms, ['Attic', 'Lounge', '', undefined, 'Attic', 'Cellar']);
  expect(all.map(({ id, name }) => `${id} ${name}`)).toEqual(['1 Lounge', '2 Attic', '3 Cellar']);
});

test('a day-and-night curtain has two entries that the service knows as one', () => {
  const curtain = { uuid: 'c1', name: 'Bay', desc: 'Lounge', categoryId: '12', pageType: 'daynightcurtain' };
  const lamp = { uuid: 'l1', name: 'Lamp', desc: 'Attic', categoryId: '10', pageType: 'defaultlight' };
  const added = deviceEntries([curtain, lamp], [{ deviceId: '00001' }, { deviceId: '00003' }], rooms, String);
  expect(added.map(({ akuvoxKey, mapKey }) => [akuvoxKey, mapKey])).toEqual([
    ['00004|00005', 'c1'],
    ['00006', 'l1'],
  ]);
  expect(added.flatMap(({ entries }) => entries.map(({ name, location, type }) => [name, location, type]))).toEqual([
    ['Bay day_curtain', '1', 'curtain'],
    ['Bay night_curtain', '1', 'curtain'],
    ['Lamp', '', 'light'],
  ]);
});

test('only new firmware sorts scenes into rooms', () => {
  const scene = { uuid: 's1', name: 'Film', desc: 'Lounge' };
  expect(sceneEntries([scene], [], rooms)[0]?.entry).toMatchObject({ id: '00001', room_id: ['1'] });
  setIsNewPatch({ Product: { FirmwareVersion: '61.105.20.43' } });
  expect(sceneEntries([scene], [], rooms)[0]?.entry).not.toHaveProperty('room_id');
});

test('an entry becomes what its device is, and a lamp without one', () => {
  const entry = { deviceId: '00001', name: 'Cooler', type: 'air_condition', subType: 'hv_air_condition', min_preset_temperature: '16' };
  expect(retyped(entry, undefined, String)).toEqual({ deviceId: '00001', name: 'Cooler', type: 'light', subType: '' });
  expect(retyped(entry, { uuid: 'a1', categoryId: '10', pageType: 'templight' }, String)).toMatchObject({ type: 'light' });
});
