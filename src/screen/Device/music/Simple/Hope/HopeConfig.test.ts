import { expect, test } from 'vitest';
import { entriesIn, formatQQNameIdMap, formatQQSongList, formatSongList, HopeConfig } from './HopeConfig';

const json = JSON.stringify;

test('requests and changes have their members in the order that the host expects', () => {
  expect(json(HopeConfig.deleteMusic([3, 'a'], 7))).toBe('{"type":"rmSongs","listId":7,"songIds":[3,"a"]}');
  expect(json(HopeConfig.getHopePlayListDetail(9, 3, 20))).toBe('{"type":"PLAYLIST_GET_SONG","pageNum":3,"pageSize":20,"id":9}');
  expect(json(HopeConfig.getSearchList('sun', 1, 20))).toBe('{"keywords":"sun","type":"cloud_search","pageNum":1,"pageSize":20}');
});

test('a song keeps its id as the host sent it', () => {
  expect(formatSongList(json({ songs: [{ thirdId: 5, title: 'A', artist: 'B' }, { title: 'no id' }] }))).toEqual([
    { id: 5, name: 'A', artist: 'B' },
  ]);
  for (const answer of ['', 'ERROR', '{"total":0}', '{"songs":{}}']) expect(formatSongList(answer)).toEqual([]);
});

test('an entry that cannot be played does not end a list early', () => {
  const songs = [{ thirdId: 5, title: 'A' }, { title: 'no id' }];
  for (const answer of [{ total: 2, songs }, { params: { data: json({ list: songs }) } }]) expect(entriesIn(json(answer))).toBe(2);
  for (const answer of ['', 'ERROR', '{"total":0}']) expect(entriesIn(answer)).toBe(0);
});

test.each([
  [{ params: { data: json({ list: [{ title: 'A', id: 5 }] }) } }, [{ id: '5', name: 'A', artist: '' }]],
  [{ params: { data: { mediaList: [{ songId: 's', songName: 'A', singerName: 'B' }] } } }, [{ id: 's', name: 'A', artist: 'B' }]],
  [{ songs: [{ title: 'no id' }, { sourceId: 6, name: 'C', artist: 'D' }] }, [{ id: '6', name: 'C', artist: 'D' }]],
  [{ params: { data: 'not JSON' } }, []],
])("the music service's songs are found in %j", (answer, songs) => {
  expect(formatQQSongList(json(answer))).toEqual(songs);
});

test.each([
  [{ params: { data: json({ Hits: 4, Old: '', New: 'n' }) } }, ['Hits 4', 'New n']],
  [[1, 2], []],
  ['', []],
])('charts are read from the record %j', (answer, lists) => {
  expect(formatQQNameIdMap(json(answer)).map(({ name, id }) => `${name} ${id}`)).toEqual(lists);
});
