// The library of an older BackAudio host: how each of its lists is asked for and read, and what an entry opens or plays.
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { firstText, getImgUrl, getSinger, type Song } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import { songsIn } from '../../songRow';

/** Where an entry leads: the parameters of the page `BackAudioBrowser`. */
export type Place = {
  type: ListName | SectionName;
  id?: string | number;
  title?: string;
  /** Of a top list. */
  date?: string | number;
  /** Of a programme, as JSON. */
  anchor?: string;
};

export type ListName =
  | 'album'
  | 'diss'
  | 'singer'
  | 'topSong'
  | 'cateSong'
  | 'dissSong'
  | 'singerSong'
  | 'albumSong'
  | 'newSong'
  | 'favoriteSong'
  | 'news'
  | 'story'
  | 'storyEp';

/** The parts of the library that its first page leads to. */
export type SectionName = 'cloudMusic' | 'localMusic' | 'newSongs' | 'favorites' | 'newsCate' | 'storyCate' | 'radio';

export type Entry = {
  id: string;
  title: string;
  subtitle?: string;
  /** Empty for the default picture. */
  cover?: string;
  opens?: Place;
  /** The host's own record, which a command gives back unchanged. */
  song: Song;
};

export type Group = { title: string; entries: readonly Entry[] };

type List = {
  /** Pages count from 1. */
  request: (place: Place, page: number) => object;
  read: (answer: Song) => readonly Entry[];
  /** In pages of so many. */
  pageSize?: number;
  /** What an entry plays, given the songs that the list shows. */
  play?: (song: Song, listed: readonly Song[], place: Place) => object;
  /** Entries stand as tiles. */
  tiles?: true;
  /** Pictures are round, as of songs and people. */
  round?: true;
};

const PAGE = 20;
/** The host expects some ids as texts, whatever it has sent. */
const asText = (id: unknown) => (typeof id === 'string' ? id : JSON.stringify(id));

const titleOf = (song: Song) => firstText(song, 'songName', 'sectionName', 'title');

function songEntry(song: Song): Entry {
  const singer = getSinger(song.singer) || firstText(song, 'anchorName', 'categoryName');
  const subtitle = [singer, firstText(song, 'albumName')].filter(Boolean).join(' - ');
  return { id: firstText(song, 'songMid', 'songId', 'id'), title: titleOf(song), subtitle, cover: getImgUrl(song), song };
}

const songList: Pick<List, 'read' | 'play' | 'round'> = {
  round: true,
  read: ({ list, songList: named, mediaList, songs }) => songsIn(list ?? named ?? mediaList ?? songs).map(songEntry),
  play: (beginMedia, media) => ({ type: 'cloudSongList', media, beginMedia }),
};

type Opens = (song: Song, id: string | number, title: string) => Place;

/** Entries that open another list, by the names of their fields. */
const folders = (records: unknown, idField: string, titleField: string, opens: Opens, withCover = true) =>
  songsIn(records).map((song): Entry => {
    const id = idIn(song, idField) ?? '';
    const title = firstText(song, titleField);
    return { id: String(id), title, cover: withCover ? getImgUrl(song) : undefined, opens: opens(song, id, title), song };
  });

const pageOf = (pageNum: number, pageSize = PAGE) => ({ pageNum, pageSize });

/** Programmes and episodes come in either of two forms. */
const either = (records: unknown, data: unknown) => songsIn(records ?? Object(data).list);

export const lists = {
  album: {
    pageSize: PAGE,
    request: (_place, page) => ({ type: 'album', ...pageOf(page) }),
    read: ({ list }) => folders(list, 'albumMID', 'name', (_song, id, title) => ({ type: 'albumSong', id, title })),
  },
  diss: {
    pageSize: PAGE,
    tiles: true,
    request: ({ id }, page) => ({ type: 'diss', cateId: asText(id), ...pageOf(page) }),
    read: ({ list }) => folders(list, 'dissId', 'dissName', (_song, id, title) => ({ type: 'dissSong', id, title })),
  },
  singer: {
    pageSize: 100,
    round: true,
    request: ({ id }, page) => ({ type: 'singer', cate: id, ...pageOf(page, 100) }),
    read: ({ list }) => folders(list, 'Fsinger_mid', 'Fsinger_name', (_song, id, title) => ({ type: 'singerSong', id, title })),
  },

  topSong: { ...songList, request: ({ id, date }) => ({ topId: id, topDate: date, type: 'topSong' }) },
  cateSong: { ...songList, pageSize: PAGE, request: ({ id }, page) => ({ type: 'cateSong', cateId: id, ...pageOf(page) }) },
  dissSong: { ...songList, request: ({ id }) => ({ type: 'dissSong', dissId: id }) },
  singerSong: { ...songList, pageSize: PAGE, request: ({ id }, page) => ({ type: 'singerSong', singerId: id, ...pageOf(page) }) },
  albumSong: { ...songList, request: ({ id }) => ({ type: 'albumSong', albumId: id }) },
  newSong: { ...songList, request: ({ id }) => ({ type: 'newSong', area: id }) },
  favoriteSong: {
    ...songList,
    request: ({ id }) => ({ type: 'favoriteSong', folderId: id }),
    play: (media, _listed, { id }) => ({ type: 'favorite', media, listId: asText(id) }),
  },

  news: {
    pageSize: PAGE,
    request: ({ id }, page) => ({ type: 'news', cateId: asText(id), ...pageOf(page) }),
    read: ({ newsList }) =>
      songsIn(newsList).map((song) => ({ id: firstText(song, 'id'), title: firstText(song, 'title', 'description'), song })),
    play: (media) => ({ type: 'cloudNews', media }),
  },
  story: {
    pageSize: PAGE,
    request: ({ id, title = '' }, page) => ({ type: 'story', cateId: asText(id), cateName: title, ...pageOf(page) }),
    read: ({ mediaList, data }) =>
      folders(either(mediaList, data), 'id', 'mediaName', ({ anchorId }, id, title) => ({
        type: 'storyEp',
        id,
        title,
        anchor: JSON.stringify(anchorId),
      })),
  },
  storyEp: {
    pageSize: PAGE,
    request: ({ id, anchor }, page) => ({ type: 'storyEp', storyId: asText(id), epId: anchor, ...pageOf(page) }),
    read: ({ mediaPlayList, data }) =>
      either(mediaPlayList, data).map((song) => ({ id: firstText(song, 'id'), title: firstText(song, 'sectionName'), song })),
    play: (media) => ({ type: 'cloudStory', media }),
  },
} satisfies Record<ListName, List>;

export const listOf = (name: string): List | undefined => (Object.hasOwn(lists, name) ? lists[name as ListName] : undefined);

/** Whether a list goes on. Some answers say so themselves; the others tell how many entries there are in all. */
export function hasMore({ data, total, sum }: Song, page: number, pageSize: number) {
  const { hasNextPage } = Object(data) as Song;
  return hasNextPage === true || page * pageSize < checkParseInt(total ?? sum);
}

type Groups = { request: object; read: (answer: Song) => readonly Group[]; play?: (song: Song) => object };

const grouped = (records: unknown, titleField: string, read: (group: Song) => readonly Entry[]) =>
  songsIn(records).map((group): Group => ({ title: firstText(group, titleField), entries: read(group) }));

/** What is answered at once, in groups. */
export const groups = {
  cate: {
    request: { type: 'cate' },
    read: ({ categories }) =>
      grouped(categories, 'title', ({ items }) =>
        folders(items, 'tag_id', 'title', (_song, id, title) => ({ type: 'cateSong', id, title })),
      ),
  },
  dissCate: {
    request: { type: 'dissCate' },
    read: ({ categories }) =>
      grouped(categories, 'categoryGroupName', ({ items }) =>
        folders(items, 'categoryId', 'categoryName', (_song, id, title) => ({ type: 'diss', id, title }), false),
      ),
  },
  newsCate: {
    request: { type: 'newsCate' },
    read: ({ categoryList }) => [
      { title: '', entries: folders(categoryList, 'id', 'categoryName', (_song, id, title) => ({ type: 'news', id, title }), false) },
    ],
  },
  storyCate: {
    request: { type: 'storyCate' },
    read: ({ categoryList }) =>
      grouped(categoryList, 'categoryName', ({ subCategoryList }) =>
        folders(subCategoryList, 'id', 'categoryName', (_song, id, title) => ({ type: 'story', id, title }), false),
      ),
  },
  radio: {
    request: { type: 'radio' },
    read: ({ groupList }) =>
      grouped(groupList, 'categoryName', ({ radioList }) =>
        songsIn(radioList).map((song) => ({
          id: firstText(song, 'radioId'),
          title: firstText(song, 'radioName'),
          cover: getImgUrl(song),
          song,
        })),
      ),
    play: (media) => ({ type: 'cloudRadio', mid: media.radioId, media }),
  },
} satisfies Record<string, Groups>;

export const groupsOf = (name: keyof typeof groups): Groups => groups[name];

/** The lists that the user has made on the host. */
export const readFavouriteLists = (answer: string) =>
  folders(checkParseJson(answer).playList, 'playListId', 'playListName', (_song, id, title) => ({ type: 'favoriteSong', id, title }));

/** A top list, with the first songs of it. */
export type TopList = Entry & { songs: readonly string[] };

export const readTopLists = (answer: string): readonly TopList[] =>
  songsIn(checkParseJson(answer).TopListCate)
    .flatMap(({ List }) => songsIn(List))
    .map((song) => {
      const id = idIn(song, 'id') ?? '';
      const title = firstText(song, 'name');
      return {
        id: String(id),
        title,
        cover: getImgUrl(song),
        opens: { type: 'topSong', id, title, date: idIn(song, 'date') },
        songs: songsIn(song.songList).map((each, index) => `${index + 1}. ${firstText(each, 'song')} - ${firstText(each, 'singer')}`),
        song,
      };
    });
