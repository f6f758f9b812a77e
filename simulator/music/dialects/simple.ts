import type { Song } from '../catalogue';
import { usual, type Dialect } from './dialect';
import { hopeHosts } from './hope';
import { miyueHosts } from './miyue';
import { oldBackAudio } from './oldBackAudio';

export const simpleHosts: Record<string, Dialect> = {
  sonos: {
    ...usual,
    songFun: 'musicinfo',
    song: ({ title, singer, album, duration, cover }) => ({ title, creator: singer, album, duration, cover }),
    position: ['timeposition', 1000],
  },
  sbk: { ...usual, select: ({ songId, listId }) => ({ songId, sheetId: listId ?? 3 }) },
  wise: {
    ...usual,
    songFun: 'currentmusic',
    song: ({ title, singer, duration }: Song) => ({ song: title, singer, duration: duration * 1000 }),
    position: ['position', 1000],
    modes: { random: '3', single: '2' },
    select: (_command, _now, text) => ({ sheetId: 3, songId: text }),
  },
  defaultmusic: {
    ...usual,
    song: ({ title, singer, album, duration, cover }) => ({ name: title, artist: singer, album, duration, picUrl: cover }),
  },
  ...hopeHosts,
  ...miyueHosts,
  backaudio: oldBackAudio,
};
