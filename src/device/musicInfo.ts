// What a music host plays. Each family names the fields of its song differently.
import { checkParseInt, checkParseJson } from '#/core/format/check';
import type { FunValMap } from '#/core/home/values';
import { list, record, text, textOrNumber } from '#/core/request/readers';
import type { TextKey } from '#/locales/text';
import { checkHasFun } from './funs';
import { sourceOf } from './music';
import { musicKind, type MusicHost, type MusicKind } from './musicKinds';

export type MusicInfo = {
  id: string;
  title: string;
  singer: string;
  /** The cover's address, or empty. */
  imgItem: string;
  /** In seconds. 0 when the host reports no length. */
  duration: number;
  url?: string;
  /** 1 for a favourite. */
  hot?: number;
  /** The song's ids as the host sent them, for the host: a number must not go back as text. The second is that of the music service. */
  songId?: string | number;
  mId?: string | number;
};

/** A song, sheet or station as a host sends it. */
export type Song = Record<string, unknown>;

/** The first of these fields that is not empty. */
export const firstText = (song: Song, ...fields: string[]) => fields.map((field) => text(song[field])).find(Boolean) ?? '';

/** Some hosts send a picture's address in Base64. */
export function decodePicture(address: string) {
  try {
    const plain = atob(address);
    return /^http/i.test(plain) ? plain : address;
  } catch {
    return address;
  }
}

export const getImgUrl = (song: Song) =>
  decodePicture(firstText(song, 'picURL', 'picUrl', 'picurl', 'pic_url', 'pic', 'imgUrl', 'radioImg'));

export const getSinger = (singers: unknown) => (list(record({ name: text }, 'name'))(singers) ?? []).map(({ name }) => name).join(',');

export const withAlbum = (artist: string, album: string, between = '-') => (album ? `${artist}${between}${album}` : artist);

const Source = { local: 0, cloud: 5 };

type SongReader = (values: FunValMap, texts: { noSong: string; unknown: string }) => MusicInfo;

/** The record, and the part of it that describes the song. */
function songIn(values: FunValMap) {
  const song = checkParseJson(values.playinfo || values.currentmusic || values.musicinfo);
  const media = checkParseJson(song.media, song);
  const duration =
    checkParseInt(song.duration) ||
    Math.trunc(checkParseInt(song.totalTime) / 1000) ||
    checkParseInt(values.totaltime) ||
    checkParseInt(media.duration);
  return { song, media, duration };
}

const TITLES = ['songTitle', 'musicName', 'title', 'songName', 'sectionName', 'song', 'name'];
const SINGERS = ['singer', 'artistName', 'creator', 'anchorName', 'categoryName', 'artist'];

const readers: Record<MusicKind['song'], SongReader> = {
  usual(values, { noSong }) {
    const { song, media, duration } = songIn(values);
    return {
      id: firstText(media, 'songId', 'id'),
      title: firstText(song, ...TITLES) || firstText(media, ...TITLES) || noSong,
      singer: getSinger(media.singer) || firstText(song, ...SINGERS) || firstText(media, ...SINGERS) || noSong,
      imgItem: firstText(media, 'coverImage', 'cover') || (media === song ? firstText(song, 'pic', 'picUrl') : getImgUrl(media)),
      duration,
    };
  },

  backAudioNew(values, { noSong, unknown }) {
    const { song, media, duration } = songIn(values);
    return {
      id: firstText(media, 'songId'),
      songId: textOrNumber(media.songId),
      // An input has a name, but no song.
      title: firstText(media, 'songName', 'freq') || (media === song ? firstText(song, 'name') || noSong : unknown),
      singer: getSinger(media.singer) || unknown,
      imgItem: getImgUrl(media),
      duration: checkParseInt(media.duration) || duration,
    };
  },

  smatek(values, { noSong, unknown }) {
    const song = checkParseJson(values.playinfo || values.musicinfo || values.currentmusic);
    return {
      id: firstText(song, 'songId'),
      songId: textOrNumber(song.songId),
      title: firstText(song, 'songName') || noSong,
      singer: withAlbum(firstText(song, 'singerName'), firstText(song, 'albumName')) || unknown,
      imgItem: firstText(song, 'albumPic500x500', 'albumPic'),
      duration: checkParseInt(song.songPlayTime),
      hot: checkParseInt(song.hot),
      mId: textOrNumber(song.songMId),
    };
  },

  yodar(values, { noSong, unknown }) {
    const song = checkParseJson(values.playinfo);
    const source = sourceOf(values);
    const singer = source === Source.cloud ? withAlbum(firstText(song, 'artist'), firstText(song, 'album')) || unknown : unknown;
    return {
      id: firstText(song, 'id'),
      title: firstText(song, 'name') || noSong,
      singer: source === Source.local ? (text(song.album) ?? unknown) : singer,
      imgItem: firstText(song, 'picUrl'),
      duration: checkParseInt(song.duration),
      url: firstText(song, 'url'),
    };
  },
};

/** A Sonos player's own address as the cloud passes it on. */
const PLAYER_ITSELF = 'http://0.0.0.0:1400';

/** `onPlayer` gives the address of a picture on the player, while that is reachable. */
export function musicInfo(device: MusicHost, values: FunValMap, t: (key: TextKey) => string, onPlayer?: (path: string) => string) {
  const { song, lengthInMs } = musicKind(device);
  const read = readers[song](values, { noSong: t('none_song'), unknown: t('unknown') });
  const info = lengthInMs ? { ...read, duration: Math.trunc(read.duration / 1000) } : read;
  return info.imgItem.startsWith(PLAYER_ITSELF) ? { ...info, imgItem: onPlayer?.(info.imgItem.slice(PLAYER_ITSELF.length)) ?? '' } : info;
}

/** Changes when another song plays. The cover is left out, because its address depends on the network. */
export const songKey = ({ id, title, singer, duration }: MusicInfo) => JSON.stringify([id, title, singer, duration]);

/** The position that the host has reported, in whole seconds. */
export function reportedSeconds(device: MusicHost, values: FunValMap, duration: number) {
  if (checkHasFun(device, 'timeposition')) return Math.trunc(checkParseInt(values.timeposition) / 1000);
  const position = checkHasFun(device, 'position') ? checkParseInt(values.position) : 0;
  const { positionUnit } = musicKind(device);
  const inMs = positionUnit === 'ms' || (positionUnit === 'guess' && position > Math.max(1000, duration));
  return inMs ? Math.trunc(position / 1000) : position;
}
