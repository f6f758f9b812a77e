// The commands that make a host play a song or a list. Their members stand in the order in which hosts expect them.
import { checkParseInt } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { Song } from './musicInfo';

export const select = (command: object, hold?: true): Write[] => [{ funNo: 'musicselect', value: JSON.stringify(command), hold }];

const CLOUD = 5;
const LINE_INPUTS = [2, 4];

// Yodar

const folderOf = (url: string) => url.slice(0, url.lastIndexOf('/') + 1);
const LIKED = '/.like/';

/** A song of the host's storage, or with `liked` one of its favourites. */
export const songCommand = (url: string, source: number, liked = false) => ({ url, albumUrl: liked ? LIKED : folderOf(url), source });

export function playSong(url: string, source: number) {
  if (LINE_INPUTS.includes(source)) return select({ id: -1, source });
  return url ? select(songCommand(url, source)) : [];
}

export const playSongId = (id: unknown, albumId: unknown, source: string | number = CLOUD) =>
  id || id === 0 ? select({ id, albumId, source }) : [];

export const playLocalFavSong = (url: string) => (url ? select(songCommand(url, CLOUD, true)) : []);

// Smatek

export const isSmatekPlayable = (song: Song) => checkParseInt(song.playable) === 1;

/** Without `from` the song goes alone. */
export function playSmatekSong({ songId, songMId }: Song, index: number, from?: { type: number; id: string | number }) {
  return select({ songId, songMId, index, ...(from && { type: from.type === 20 || from.type === 21 ? 1 : from.type, id: from.id }) });
}

// BackAudio

/** The signed-in account may not play it. */
export const isForbidden = (song: Song) => checkParseInt(song.privilege) === 3;

export type BackNewList = { list?: readonly Song[]; local?: boolean; songList?: boolean };

/** Too large for a function's value: it is sent with `sendLargeCommand`. "cloudSongList" and "CloudSongList" are different commands. */
export function backNewPlayCommand(song: Song, { list = [], local, songList }: BackNewList = {}) {
  const songs = list.slice(0, 300);
  if (local) return { type: 'Local', media: song };
  if (songList) return { type: 'cloudSongList', media: songs, beginMedia: song };
  return songs.length > 0 ? { type: 'CloudSongList', playMedia: song, mediaList: songs } : { type: 'CloudSong', media: song };
}
