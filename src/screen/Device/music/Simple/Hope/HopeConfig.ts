// What a Hope host is asked and told. Members stand in the order in which it expects them; pages count from 1.
import { checkParseJson } from '#/core/format/check';
import { idIn } from '#/device/musicLibrary';
import { firstText, type Song } from '#/device/musicInfo';
import { app } from '#/core/app';
import { songsIn } from '../../songRow';

type Id = string | number;

export const HopeConfig = {
  getSearchList: (keywords: string, pageNum: number, pageSize: number) => ({ keywords, type: 'cloud_search', pageNum, pageSize }),
  getCollectList: (pageNum: number, pageSize: number) => ({ type: 'favorite', pageNum, pageSize }),
  getLocalMusic: (pageNum: number, pageSize: number) => ({ type: 'local', pageNum, pageSize }),
  getRecentPlay: (pageNum: number, pageSize: number) => ({ type: 'recent', pageNum, pageSize }),
  getMyPlayList: () => ({ type: 'lists' }),
  getHopePlayList: (sheetName: Sheet, pageNum: number, pageSize: number) => ({ type: 'GET_SHEET_LIST', sheetName, pageNum, pageSize }),
  getPlayList: (pageNum: number, pageSize: number) => ({ type: 'current', pageNum, pageSize }),
  getPlayListDetail: (listId: Id) => ({ type: 'custom', listId }),
  getHopePlayListDetail: (id: Id, pageNum: number, pageSize: number) => ({ type: 'PLAYLIST_GET_SONG', pageNum, pageSize, id }),
  getRankLists: (id: 'top' | 'radio') => ({ type: 'GET_RANK_LIST', id }),
  getRankSongs: (listType: ListType, id: Id, pageNum: number, pageSize: number) => ({
    type: listType === 'radio' ? 'GET_RADIO_SONG' : 'GET_TOP_SONG',
    pageNum,
    pageSize,
    id,
  }),

  addMusicToCurrent: (ids: readonly Id[]) => ({ type: 'addSongsTocurrent', ids }),
  addMusicToPlaylist: (listId: Id, songIds: readonly Id[]) => ({ type: 'addSongs', listId, songIds }),
  deleteMusic: (songIds: readonly Id[], listId: Id) => ({ type: 'rmSongs', listId, songIds }),
  createPlayList: (listName: string) => ({ type: 'newList', listName }),
  deletePlayList: (listId: Id) => ({ type: 'delList', listId }),

  playMusic: (songId: Id) => ({ type: 'curSong', songId }),
};

/** The two sheets of the music service's account: its favourite play lists and its own ones. */
export type Sheet = 'collect' | 'build';

export type ListType = 'radio' | 'rank';

/** A song or a list. The host gets its id back as it came. */
export type MusicListItem = { id: Id; name: string; artist: string };

const items = (records: readonly Song[], read: (record: Song) => { id?: Id; name: string; artist?: string }) =>
  records.flatMap((record): MusicListItem[] => {
    const { id, name, artist = '' } = read(record);
    return id === undefined || id === '' ? [] : [{ id, name, artist }];
  });

export const formatSongList = (answer: string) =>
  items(songsIn(checkParseJson(answer).songs), (song) => ({
    id: idIn(song, 'thirdId'),
    name: firstText(song, 'title'),
    artist: firstText(song, 'artist'),
  }));

export const formatPlayList = (answer: string) =>
  items(songsIn(checkParseJson(answer).lists), (list) => ({ id: idIn(list, 'id'), name: firstText(list, 'name') }));

/** The play lists of a sheet stand under "songs". */
export const formatNewPlayList = (answer: string) =>
  items(songsIn(checkParseJson(answer).songs), (list) => ({ id: idIn(list, 'playlist_id'), name: firstText(list, 'playlist_name') }));

/** What the music service answered, as the host passes it on: in `params.data`, as a text or not, or as it is. */
function payloadOf(answer: string): unknown {
  const whole = checkParseJson(answer);
  const data: unknown = checkParseJson(whole.params).data;
  return data ? checkParseJson(data) : whole;
}

/** How many entries a page came with. One without an id isn't listed, but counts here, or the list would seem to end with that page. */
export const entriesIn = (answer: string) => Object.values(Object(payloadOf(answer))).find(Array.isArray)?.length ?? 0;

export function formatQQSongList(answer: string) {
  const payload = Object(payloadOf(answer)) as Song;
  const songs = payload.songs ?? payload.list ?? payload.songList ?? payload.mediaList;
  return items(songsIn(songs), (song) => ({
    id: firstText(song, 'songId', 'thirdId', 'id', 'sourceId'),
    name: firstText(song, 'songName', 'title', 'name') || app.text('未知歌曲'),
    artist: firstText(song, 'artist', 'singerName'),
  }));
}

/** Charts and radio lists come as one record, from name to id. */
export function formatQQNameIdMap(answer: string) {
  const payload = payloadOf(answer);
  return payload instanceof Object && !Array.isArray(payload)
    ? items(
        Object.entries(payload).map(([name, id]) => ({ name, id })),
        ({ name, id }) => ({ id: firstText({ id }, 'id'), name: String(name) }),
      )
    : [];
}
