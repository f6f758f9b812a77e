import type { Song } from '../catalogue';
import { pageOf, usual, type Dialect } from './dialect';

const smatekSong = ({ id, title, singer, album, duration, cover, playable }: Song) => ({
  songId: id,
  songMId: `m${id}`,
  songName: title,
  singerName: singer,
  albumName: album,
  songPlayTime: duration,
  albumPic: cover,
  playable: Number(playable),
  unplayableMsg: playable ? '' : 'This song is for members only.',
});

const smatek: Dialect = {
  ...usual,
  song: smatekSong,
  select: ({ songId, id }) => ({ songId, sheetId: id }),
  answers: { getPlayList: ({ page, pageSize }, { songs }) => pageOf(songs, Number(page) * Number(pageSize), pageSize).map(smatekSong) },
};

export const smatekHosts: Record<string, Dialect> = { pad_86: smatek, zxf_music: smatek };
