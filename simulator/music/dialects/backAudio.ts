import type { Song } from '../catalogue';
import { pageOf, usual, type Dialect } from './dialect';

export const backMedia = ({ id, title, singer, album, duration, cover, playable }: Song) => ({
  songId: id,
  songName: title,
  singer: [{ name: singer }],
  albumName: album,
  duration,
  picUrl: cover,
  privilege: playable ? 0 : 3,
});

export const backAudio: Dialect = {
  ...usual,
  songFun: 'currentmusic',
  song: (song) => ({ media: backMedia(song) }),
  modes: { random: '3', single: '4' },
};

export const backAudioHosts: Record<string, Dialect> = {
  backaudio_new: {
    ...backAudio,
    select: ({ media, playMedia, beginMedia }) => ({ songId: Reflect.get(Object(beginMedia ?? playMedia ?? media), 'songId') }),
    answers: {
      Current: ({ pageNum, pageSize }, { songs }) => ({
        total: songs.length,
        mediaList: pageOf(songs, (Number(pageNum) - 1) * Number(pageSize), pageSize).map(backMedia),
      }),
    },
  },
};
