import { backAudio } from './backAudio';
import { usual, type Dialect } from './dialect';

export const simpleHosts: Record<string, Dialect> = {
  sonos: {
    ...usual,
    songFun: 'musicinfo',
    song: ({ title, singer, album, duration, cover }) => ({ title, creator: singer, album, duration, cover }),
    position: ['timeposition', 1000],
  },
  sbk: { ...usual, select: ({ songId, listId }) => ({ songId, sheetId: listId ?? 3 }) },
  wise: { ...usual, songFun: 'currentmusic', position: ['position', 1000], modes: { random: '3', single: '2' } },
  hope: { ...usual, seekPerSecond: 1000, select: ({ songId }) => ({ songId }) },
  miyue: { ...usual, position: ['position', 1000] },
  backaudio: backAudio,
};
