import { expect, test, vi } from 'vitest';
import { lengthOf, shownParts, tagOf } from './shared/partFacts';
import { condOf, filterGroups } from './shared/conditions';
import { downloadState } from './movies/film';
import { MovieInfoApi } from './shared/movieInfo';
import { fetchedText, positionText, sizeText, speedText } from './shared/library/amounts';

test('the filters of the movie service', () => {
  const conditions = [
    { type: 3, value: 'Asia', name: 'Asia' },
    { type: 7, value: '1', name: 'HDR' },
    { type: 3, value: 'Europe', name: 'Europe' },
  ];
  expect(filterGroups(conditions).map(({ type, all, choices }) => [type, all, choices.length])).toEqual([
    [3, 'all_regions', 2],
    [7, undefined, 1],
  ]);
  expect(condOf({ 3: 'Asia', 1: 'Drama', 2: '', 10: '0' })).toBe('1|Drama,3|Asia');
});

test.each([
  [0, undefined, 'download_now', 'addEwatchDown'],
  [2, undefined, 'watch_now', 'watch'],
  [1, 0, 'continue_download', 'resumeDown'],
  [1, 2, 'downloading', 'pauseDown'],
  [1, 3, 'download_completed', 'watch'],
  [1, -1, 'download_failed', undefined],
  [1, undefined, 'downloading', undefined],
  [undefined, undefined, undefined, undefined],
])('a film at %s whose download is at %s', (fileStatus, state, label, does) => {
  expect(downloadState({ id: 1, fileStatus }, state === undefined ? undefined : { state })).toEqual(
    label ? { label, ...(does && { does }) } : {},
  );
});

test('amounts are cut off, and a time of no hours has none', () => {
  const size = 4_831_838_208;
  const t = (key: string) => key;
  expect([sizeText(size), fetchedText({ id: 1, fileSize: size, progress: 456 }), speedText(8214)]).toEqual([
    '4.5GB',
    '2.05GB/4.5GB',
    '8.02MB/s',
  ]);
  expect([3725, 65, 0].map((seconds) => positionText(seconds, t))).toEqual([
    '01 hour 02 min 05 second',
    '01 min 05 second',
    '00 min 00 second',
  ]);
});

test('the parts of a clip', () => {
  const part = (partId: string, isIntact: number, status = 1, vipMark = 0) => ({ clipId: '1', partId, isIntact, status, vipMark });
  const shown = shownParts([part('a', 1), part('b', 3), part('c', 2), part('d', 1, 0), part('e', 1, 1, 1)]);
  expect(shown.map((each) => `${each.partId} ${tagOf(each).label}`)).toEqual(['a 正片', 'b 预告', 'e VIP']);
  expect([7500, 65, undefined].map((duration) => lengthOf({ ...part('a', 1), duration }))).toEqual(['125:00', '01:05', undefined]);
});

test('a list that the movie service leaves out is empty, and one that it could not give has failed', async () => {
  const answers = [Response.json({ message: 'success', dataList: null }), Response.json({ dataList: [] }, { status: 502 })];
  vi.stubGlobal('fetch', async () => answers.shift());
  const ask = () => MovieInfoApi.favMovieList({ sn: 'A1' }, { silent: true });
  expect(await ask()).toEqual({ items: [], total: 0 });
  await expect(ask()).rejects.toThrow('favMovieList got no answer');
});
