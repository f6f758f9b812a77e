// What a row says about a song of the hosts that play from a music service's library.
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { textOrNumber } from '#/core/request/readers';
import { firstText, getSinger, type Song } from './musicInfo';
import { isSmatekPlayable } from './musicSelect';

const line = (...parts: string[]) => parts.filter(Boolean).join(' · ');

/** An id as the host sent it, for hosts that get it back. */
export const idIn = (record: Song, ...fields: string[]) =>
  fields.map((field) => textOrNumber(record[field])).find((id) => id !== undefined);

export const backSong = (song: Song) => ({
  id: firstText(song, 'songId'),
  title: firstText(song, 'songName'),
  subtitle: line(getSinger(song.singer), firstText(song, 'albumName')),
});

export const smatekSong = (song: Song) => ({
  id: firstText(song, 'songId'),
  title: firstText(song, 'songName'),
  subtitle: line(firstText(song, 'singerName'), firstText(song, 'albumName')),
  dimmed: !isSmatekPlayable(song),
});

export const yodarSong = (song: Song) => ({
  id: firstText(song, 'id'),
  title: firstText(song, 'name'),
  subtitle: line(firstText(song, 'artist'), firstText(song, 'album')),
});

const SHEET_FOLDERS = /^\/\.?cloud\/songList(Self|Square|Fav)\/$/;

/** Whether a folder of a Yodar host holds sheets, not songs. */
export const holdsSheets = (folder: Song) => SHEET_FOLDERS.test(firstText(folder, 'url'));

/** The first sheets of a Yodar host's recommendations get pictures of the app, by number. */
export const withOwnPictures = (folders: readonly Song[]) =>
  folders.map((folder, index) => (index < 5 ? { ...folder, picUrl: index + 1, picFlag: true } : folder));

/** The picture of the app that a number stands for. Numbers can travel in a link. */
export const ownPicture = (picUrl: unknown, picFlag: unknown) => {
  const number = checkParseInt(picUrl);
  return checkTrueOrFalse(picFlag) && number >= 1 && number <= 5 ? (`music/recommmand${number as 1 | 2 | 3 | 4 | 5}` as const) : undefined;
};
