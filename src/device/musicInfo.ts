// What a music host plays. Each family names the fields of its song differently.
import { checkParseInt, checkParseJson } from '#/core/format/check';
import type { FunValMap } from '#/core/home/values';
import { list, record, text } from '#/core/request/readers';
import type { TextKey } from '#/locales/text';
import { musicFamily, type MusicHost } from './music';

/** `imgItem` is the cover's address, or empty. */
export type MusicInfo = { title: string; singer: string; imgItem: string };

type Song = Record<string, unknown>;

const first = (song: Song, ...fields: string[]) => fields.map((field) => text(song[field])).find(Boolean) ?? '';

/** Some hosts send a picture's address in Base64. */
function decoded(address: string) {
  try {
    const plain = atob(address);
    return /^http/i.test(plain) ? plain : address;
  } catch {
    return address;
  }
}

export const getImgUrl = (song: Song) => decoded(first(song, 'picURL', 'picUrl', 'picurl', 'pic_url', 'pic', 'imgUrl', 'radioImg'));

export const getSinger = (singers: unknown) => (list(record({ name: text }, 'name'))(singers) ?? []).map(({ name }) => name).join(',');

const joined = (artist: string, album: string) => (album ? `${artist}-${album}` : artist);

/** A Sonos player's own address as the cloud passes it on. It leads nowhere. */
const NOWHERE = 'http://0.0.0.0:1400';

const Source = { local: 0, cloud: 5 };

export function musicInfo(device: MusicHost, values: FunValMap, t: (key: TextKey) => string): MusicInfo {
  const family = musicFamily(device);
  const [noSong, unknown] = [t('none_song'), t('unknown')];

  if (family === 'yodar') {
    const song = checkParseJson(values.playinfo);
    const source = checkParseInt(values.source, -1);
    const singer = source === Source.cloud ? joined(first(song, 'artist'), first(song, 'album')) || unknown : unknown;
    return {
      title: first(song, 'name') || noSong,
      singer: source === Source.local ? (text(song.album) ?? unknown) : singer,
      imgItem: first(song, 'picUrl'),
    };
  }

  if (family === 'smatek') {
    const song = checkParseJson(values.playinfo || values.musicinfo || values.currentmusic);
    return {
      title: first(song, 'songName') || noSong,
      singer: joined(first(song, 'singerName'), first(song, 'albumName')) || unknown,
      imgItem: first(song, 'albumPic500x500', 'albumPic'),
    };
  }

  const song = checkParseJson(values.playinfo || values.currentmusic || values.musicinfo);
  const media = checkParseJson(song.media, song);
  if (family === 'backAudioNew')
    return { title: first(media, 'songName', 'freq') || unknown, singer: getSinger(media.singer) || unknown, imgItem: getImgUrl(media) };

  const cover = first(media, 'coverImage', 'cover') || (media === song ? first(song, 'pic') : getImgUrl(media));
  return {
    title: first(song, 'songTitle', 'musicName', 'title', 'songName', 'sectionName', 'song') || noSong,
    singer: getSinger(media.singer) || first(song, 'singer', 'artistName', 'creator', 'anchorName', 'categoryName') || noSong,
    imgItem: cover.startsWith(NOWHERE) ? '' : cover,
  };
}
