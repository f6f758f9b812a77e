import type { Topic } from '#/service/row';
import type { TextKey } from '#/locales/text';
import {
  formatNewPlayList,
  formatPlayList,
  formatQQNameIdMap,
  formatQQSongList,
  formatSongList,
  HopeConfig,
  type ListType,
  type MusicListItem,
  type Sheet,
} from './HopeConfig';

export const PAGE_SIZE = 20;

/** A list of a Hope host: how a page of it is requested and read. */
export type HopeList = {
  request: (page: number) => object;
  read: (answer: string) => readonly MusicListItem[];
  /** Its answer holds all of it. */
  whole?: true;
  empty: TextKey;
  shows?: Topic;
};

const songs = { read: formatSongList, empty: 'combined_no_yet_song' } as const;
const playLists = { whole: true, empty: 'combined_no_yet_playlist', shows: 'playLists' } as const;

export const hopeLists = {
  local: { ...songs, request: (page) => HopeConfig.getLocalMusic(page, PAGE_SIZE) },
  favourites: { ...songs, request: (page) => HopeConfig.getCollectList(page, PAGE_SIZE) },
  recent: { ...songs, request: (page) => HopeConfig.getRecentPlay(page, PAGE_SIZE) },
  playLists: { ...playLists, request: HopeConfig.getMyPlayList, read: formatPlayList },
  charts: { request: () => HopeConfig.getRankLists('top'), read: formatQQNameIdMap, whole: true, empty: '暂无榜单' },
  radios: { request: () => HopeConfig.getRankLists('radio'), read: formatQQNameIdMap, whole: true, empty: '暂无电台' },
} satisfies Record<string, HopeList>;

export const searchList = (keywords: string): HopeList => ({
  ...songs,
  request: (page) => HopeConfig.getSearchList(keywords, page, PAGE_SIZE),
});

export const sheetList = (sheetName: Sheet): HopeList => ({
  ...playLists,
  request: (page) => HopeConfig.getHopePlayList(sheetName, page, PAGE_SIZE),
  read: formatNewPlayList,
});

/** The songs of a play list: one of the user's own, or one of a sheet. */
export const playListSongs = (id: string | number, ofSheet: boolean): HopeList => ({
  read: formatSongList,
  empty: 'no_songs_in_playlist',
  ...(ofSheet
    ? { request: (page) => HopeConfig.getHopePlayListDetail(id, page, PAGE_SIZE) }
    : { whole: true, shows: 'songs', request: () => HopeConfig.getPlayListDetail(id) }),
});

export const rankSongs = (listType: ListType, id: string | number): HopeList => ({
  request: (page) => HopeConfig.getRankSongs(listType, id, page, PAGE_SIZE),
  read: formatQQSongList,
  empty: '暂无歌曲',
});
