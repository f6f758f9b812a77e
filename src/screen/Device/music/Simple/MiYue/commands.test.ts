import { expect, test } from 'vitest';
import { addToNext, playMusic, type MiyuePlace } from './commands';

const byPlace = { pageType: 'miyue', funList: [{ funNo: 'selectsong' }] };
const byId = { pageType: 'miyue', funList: [{ funNo: 'musicselect' }] };

test.each<[MiyuePlace, string, string]>([
  [{ list: 'songs', index: 2 }, '{"action":"collectedMusic","musicIndex":2}', '12'],
  [{ list: 'sheet', index: 0, parent: 's1' }, '{"action":"action.play.songlist","musicIndex":0,"id":"s1"}', '12'],
  [{ list: 'radio', index: 1 }, '{"action":"collectedRadios","subscriptid":1}', '12'],
  [{ list: 'chart', index: 4 }, '{"action":"action.play.boards","id":"12"}', '12'],
  [{ list: 'folder', index: 3, parent: 'Live' }, '{"action":"classifiedLocalmusicc","musicIndex":3,"name":"Live"}', '12'],
  [{ list: 'queue', index: 0 }, '{"action":"action.request.switchMusic","musicIndex":0}', '0'],
])('an entry of %j is played by its place, or by its id', (place, command, id) => {
  expect(playMusic(byPlace, '12', place)).toEqual([{ funNo: 'selectsong', value: command }]);
  expect(playMusic(byId, '12', place)).toEqual([{ funNo: 'musicselect', value: id }]);
});

test('a song is put after the one that plays', () => {
  const value = (device: typeof byId, place: MiyuePlace) => addToNext(device, '12', place)[0]?.value;
  expect(value(byPlace, { list: 'songs', index: 4 })).toBe('{"flag":1,"action":"collectedMusic","musicIndex":4}');
  expect(value(byPlace, { list: 'folder', index: 4, parent: 'Live' })).toBe(
    '{"flag":1,"action":"classifiedLocalmusicc","musicIndex":4,"name":"Live"}',
  );
  expect(value(byId, { list: 'songs', index: 4 })).toBe('{"flag":1,"id":"12"}');
});
