import { expect, test } from 'vitest';
import { hasMore, lists, listOf, readFavouriteLists } from './requests';

const json = JSON.stringify;

test.each([
  ['the total is not reached', { total: 45 }, 2, true],
  ['the total is reached', { total: 40 }, 2, false],
  ['sheets count in "sum"', { sum: 41 }, 2, true],
  ['the host says that it goes on', { data: { hasNextPage: true } }, 9, true],
  ['nothing is said', {}, 1, false],
])('whether a list goes on: %s', (_case, answer, page, more) => {
  expect(hasMore(answer, page, 20)).toBe(more);
});

test('a favourite list and a programme give their ids back as the host expects them', () => {
  const [favourites] = readFavouriteLists('{"playList":[{"playListId":7,"playListName":"Party"}]}');
  expect(json(lists.favoriteSong.request(favourites!.opens!))).toBe('{"type":"favoriteSong","folderId":7}');
  const [tale] = lists.story.read({ data: { list: [{ id: 3, anchorId: '12', mediaName: 'Tales' }] } });
  expect(json(lists.storyEp.request(tale!.opens!, 2))).toBe('{"type":"storyEp","storyId":"3","epId":"\\"12\\"","pageNum":2,"pageSize":20}');
});

test('a song plays within all that its list shows, and a favourite within its list', () => {
  const first = { songId: 1 };
  const second = { songId: 2 };
  expect(json(lists.cateSong.play?.(second, [first, second], { type: 'cateSong' }))).toBe(
    '{"type":"cloudSongList","media":[{"songId":1},{"songId":2}],"beginMedia":{"songId":2}}',
  );
  expect(json(lists.favoriteSong.play(second, [], { type: 'favoriteSong', id: 7 }))).toBe(
    '{"type":"favorite","media":{"songId":2},"listId":"7"}',
  );
});

test('a list that a link made up is none', () => expect(listOf('toString')).toBeUndefined());
