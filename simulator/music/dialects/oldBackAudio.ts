// The older BackAudio host: a music service's catalogue, spoken programmes, news, stations and the lists of its users.
import type { PlayList } from '../shelf';
import { addList, listOf, removeList, withSongs } from '../shelf';
import { sheets, singers, songs, stations, type Song } from '../catalogue';
import { byId, named, sheetSongs, songsNamed } from '../library';
import { backAudio, backMedia } from './backAudio';
import { pageFrom1, songsIn, type Dialect, type Fields } from './dialect';

/** What it plays that is no song: where it comes from, and how its records name it. */
const spoken = (from: 'cloudNews' | 'cloudStoryTelling', first: number, count: number, name: (index: number) => string): Song[] =>
  Array.from({ length: count }, (_, index) => ({
    id: first + index,
    title: name(index),
    singer: 'Studio Nine',
    album: from,
    duration: 300,
    cover: '',
    playable: true,
  }));

const news = spoken(
  'cloudNews',
  5000,
  45,
  (index) => `${['Harbour', 'Market', 'Weather', 'Museum', 'Railway'][index % 5]} report ${index + 1}`,
);
const episodes = spoken('cloudStoryTelling', 6000, 45, (index) => `Chapter ${index + 1}`);
const everything = [...songs, ...news, ...episodes];

function record(song: Song) {
  if (song.album === 'cloudNews')
    return { id: song.id, title: song.title, categoryName: 'News', mediaSrc: song.album, duration: song.duration };
  if (song.album === 'cloudStoryTelling')
    return { id: song.id, sectionName: song.title, anchorName: song.singer, mediaSrc: song.album, duration: song.duration };
  return { ...backMedia(song), id: song.id };
}

const songOf = (media: unknown) => {
  const { songId, id } = Object(media) as Fields;
  return byId(everything, songId ?? id);
};

const songsOf = (media: unknown) => songsIn(media, songOf);

const numbered = (prefix: string, count: number, name: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => ({ id: `${prefix}${index + 1}`, name: name(index), picurl: sheets[index]!.cover }));

const singerList = numbered('singer', 120, (index) =>
  index < singers.length ? singers[index]! : `${sheets[index]!.name.replace('Mix', 'Trio')}`,
);
const albums = numbered('album', 45, (index) => sheets[index]!.name.replace('Mix', 'Nights'));

/** Songs of something that an id names. */
const some = (id: unknown, count = 12) => {
  const start = (Number(/\d+/.exec(String(id))?.[0]) * 17) % 900;
  return songs.slice(start, start + count);
};

function songsOfSinger(id: unknown) {
  const name = singerList.find((each) => each.id === id)?.name;
  const own = songs.filter(({ singer }) => singer === name);
  return own.length > 0 ? own : some(id, 45);
}

const listed = (all: readonly Song[], { pageNum = 1, pageSize = all.length }: Fields) => ({
  total: all.length,
  list: pageFrom1(all, pageNum, pageSize).map(record),
});

const paged = <T>(all: readonly T[], { pageNum, pageSize }: Fields) => ({ total: all.length, list: pageFrom1(all, pageNum, pageSize) });

const groups = (names: string[]) => names.map((name, group) => ({ name, ids: [1, 2, 3, 4, 5].map((each) => group * 5 + each) }));

const withPages = (pageNum: unknown, pages: number) => ({ hasNextPage: Number(pageNum) < pages });

export const oldBackAudio: Dialect = {
  ...backAudio,
  song: (song) => ({ media: record(song) }),
  lengthFun: 'totaltime',
  inputs: {
    5: { media: { mediaSrc: 'localFm' } },
    6: { media: { mediaSrc: 'localFm' } },
    7: { media: { mediaSrc: 'localAux' } },
    8: { media: { mediaSrc: 'localAux' } },
  },

  select({ type, media, beginMedia, listId, mid }, { shelf, songs: queue }) {
    if (type === 'cloudRadio') return { songs: some(mid, 30) };
    if (type === 'favorite' && !media) return { songs: listOf(shelf, listId)?.songs };
    if (type === 'cloudSongList') return { songs: songsOf(media), songId: songOf(beginMedia)?.id };
    const song = songOf(media);
    if (!song) return undefined;
    const list = type === 'favorite' ? listOf(shelf, listId)?.songs : queue;
    return { songs: list?.includes(song) ? list : [song], songId: song.id };
  },

  operate({ type, media, listId, listName }, { shelf, songs: queue }) {
    const list = listOf(shelf, listId);
    const song = songOf(media);
    if (type === 'addFavoriteList') addList(shelf, listName);
    if (type === 'renameFavoriteList' && list) list.name = String(listName);
    if (type === 'delFavoriteList') removeList(shelf, listId);
    if (type === 'addFavoriteMedia' && list && song) list.songs = withSongs(list.songs, [song]);
    if (type === 'delFavoriteMedia' && list) list.songs = list.songs.filter((each) => each !== song);
    return type === 'delCurrentSingle' ? queue.filter((each) => each !== song) : undefined;
  },

  answers: {
    top: () => ({
      TopListCate: [sheets.slice(20, 24), sheets.slice(24, 28)].map((group) => ({
        List: group.map(({ id, name, cover, songs: own }) => ({
          id,
          date: '2026-12-20',
          name: name.replace('Mix', 'Chart'),
          picurl: cover,
          songList: own.slice(0, 3).map(({ title, singer }) => ({ song: title, singer })),
        })),
      })),
    }),
    topSong: ({ topId }) => ({ songList: sheetSongs(topId).map(record) }),
    cate: () => ({
      categories: groups(['Mood', 'Place']).map(({ name, ids }) => ({
        title: name,
        items: ids.map((id) => ({ tag_id: id, title: sheets[id + 30]!.name.replace(' Mix', ''), picurl: sheets[id]!.cover })),
      })),
    }),
    cateSong: (request) => listed(some(request.cateId, 45), request),
    dissCate: () => ({
      categories: groups(['Style', 'Season']).map(({ name, ids }) => ({
        categoryGroupName: name,
        items: ids.map((id) => ({ categoryId: id, categoryName: sheets[id + 50]!.name.replace(' Mix', '') })),
      })),
    }),
    diss: (request) => {
      const { total, list } = paged(sheets.slice(3, 48), request);
      return { sum: total, list: list.map(({ id, name, cover }) => ({ dissId: id, dissName: name, picurl: cover })) };
    },
    dissSong: ({ dissId }) => ({ disstId: dissId, songList: sheetSongs(dissId).map(record) }),
    singer: (request) => {
      const { total, list } = paged(singerList, request);
      return { total, list: list.map(({ id, name, picurl }) => ({ Fsinger_mid: id, Fsinger_name: name, picurl })) };
    },
    singerSong: (request) => listed(songsOfSinger(request.singerId), request),
    album: (request) => {
      const { total, list } = paged(albums, request);
      return { total, list: list.map(({ id, name, picurl }) => ({ albumMID: id, name, picurl })) };
    },
    albumSong: ({ albumId }) => ({ albumMid: albumId, songs: some(albumId).map(record) }),
    newSong: ({ area }) => ({ songList: some(String(area).length * 100 + String(area).charCodeAt(0)).map(record) }),
    favorite: (_request, _queue, { playLists }) => ({
      playList: playLists.map(({ id, name }: PlayList) => ({ playListId: Number(id), playListName: name })),
    }),
    favoriteSong: ({ folderId }, _queue, shelf) => ({ mediaList: (listOf(shelf, folderId)?.songs ?? []).map(record) }),
    /** The search page adds songs as the pages of newer hosts do. Without a list they go into the first one. */
    musiclistop({ command }, _queue, shelf) {
      const { type, listId, mediaList } = Object(command) as Fields;
      const list = listOf(shelf, listId) ?? shelf.playLists[0];
      if (type !== 'addFavoriteMedia' || !list) return { resultCode: 1 };
      list.songs = withSongs(list.songs, songsOf(mediaList));
      return { resultCode: 0 };
    },
    newsCate: () => ({ categoryList: ['Town', 'Culture', 'Sport'].map((categoryName, index) => ({ id: index + 1, categoryName })) }),
    news: ({ pageNum, pageSize }) => ({ total: news.length, newsList: pageFrom1(news, pageNum, pageSize).map(record) }),
    storyCate: () => ({
      categoryList: groups(['Stories', 'Talks']).map(({ name, ids }) => ({
        categoryName: name,
        subCategoryList: ids.map((id) => ({ id, categoryName: sheets[id + 70]!.name.replace(' Mix', '') })),
      })),
    }),
    story: ({ pageNum, pageSize }) => ({
      data: {
        ...withPages(pageNum, 2),
        list: pageFrom1(sheets.slice(0, 40), pageNum, pageSize).map(({ id, name, cover }) => ({
          id,
          anchorId: id,
          mediaName: name.replace('Mix', 'Tales'),
          picUrl: cover,
        })),
      },
    }),
    storyEp: ({ pageNum, pageSize }) => ({
      mediaPlayList: pageFrom1(episodes, pageNum, pageSize).map(record),
      total: episodes.length,
      data: withPages(pageNum, 3),
    }),
    radio: () => ({
      groupList: ['Near', 'Far'].map((categoryName, group) => ({
        categoryName,
        radioList: stations.map(({ id, name }) => ({
          radioId: group * 10 + id,
          radioName: group ? `${name} Two` : name,
          radioImg: sheets[id]!.cover,
        })),
      })),
    }),
    local: () => ({}),
    current: ({ pageNum, pageSize }, queue) => ({
      total: queue.songs.length,
      mediaSrc: queue.songs[0]?.album.startsWith('cloud') ? queue.songs[0].album : 'cloudMusic',
      mediaList: pageFrom1(queue.songs, pageNum, pageSize).map(record),
    }),
    /** Suggestions, or with a page the songs themselves. */
    searchPre({ keyword, pageNum = 1, pageSize = 5 }) {
      const top = <T>(all: T[]) => ({ itemList: all.slice(0, 5) });
      return {
        ...listed(songsNamed(keyword), { pageNum, pageSize }),
        singer: top(named(singerList, keyword).map(({ id, name }) => ({ mid: id, name, singer: name }))),
        album: top(named(albums, keyword).map(({ id, name }) => ({ mid: id, name, singer: singers[0] }))),
        song: top(songsNamed(keyword).map(({ title, singer }) => ({ name: title, singer }))),
      };
    },
  },
};
