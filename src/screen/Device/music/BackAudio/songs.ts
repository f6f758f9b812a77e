import { checkParseInt, checkParseJson } from '#/core/format/check';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { isForbidden } from '#/device/musicSelect';
import { backAudio, type BackList, type BackSongType } from '../library/families/backAudio';
import type { SongsFrom } from '../library/family';
import { songsIn } from '../songRow';

export const PAGE_SIZE = 20;

type Answer = {
  /** The field of the answer that holds the songs. */
  songs: string;
  /** The field with the number of all songs, for a list in pages. */
  total?: string;
  /** Also lists the songs that the account may not play. */
  all?: true;
};

/** A page of songs, as a rule without those that the account may not play. */
export async function readSongs(
  deviceId: string,
  read: ReadHost,
  request: object,
  { songs, total, all: takesAll }: Answer,
  from: SongsFrom<BackList>,
  page: number,
) {
  const answer = checkParseJson(await read(request));
  const all = songsIn(answer[songs]);
  return {
    items: all.filter((song) => takesAll || !isForbidden(song)).map((song) => backAudio.songRow(deviceId, song, from)),
    more: all.length > 0 && !!total && checkParseInt(answer[total]) > page * PAGE_SIZE,
  };
}

type Kind = keyof typeof BackSongType;

const lists = {
  sheet: { type: 'DissSong', songs: 'list', total: 'songNum' },
  newSongs: { type: 'NewSong', songs: 'songList' },
  topList: { type: 'TopListSong', songs: 'list', total: 'total_song_num' },
  singer: { type: 'SingerSong', songs: 'list', total: 'total' },
  station: { type: 'RadioSong', songs: 'songs' },
  own: { type: 'favoriteSong', songs: 'mediaList', total: 'total' },
} satisfies Record<Kind, Answer & { type: string }>;

function requestFor(kind: Kind, id: string | number | undefined, pageNum: number) {
  const { type } = lists[kind];
  const pages = { pageNum, pageSize: PAGE_SIZE };
  if (kind === 'newSongs') return { type };
  if (kind === 'station') return { type, Id: id };
  if (kind === 'own') return { type, mediaSrc: 'cloudMusic', ...pages, folderId: id };
  return { type, Id: id, ...(kind === 'singer' && { order: 'quality' }), ...pages };
}

/** A page of a sheet, chart, singer, station or list of the user's own. */
export const readListSongs = (deviceId: string, read: ReadHost, kind: Kind, id: string | number | undefined, page: number, all?: true) =>
  readSongs(deviceId, read, requestFor(kind, id, page), { ...lists[kind], all }, { kind, id }, page);

export const findSongs = (deviceId: string, read: ReadHost, key: string, pageNum: number) =>
  readSongs(
    deviceId,
    read,
    { type: 'SearchSong', pageNum, pageSize: PAGE_SIZE, key },
    { songs: 'list', total: 'total' },
    { kind: 'search' },
    pageNum,
  );
