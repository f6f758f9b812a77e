import type { Examples } from './example';

export const wise: Examples<'wise'> = {
  getLocalMusicList: { list: [{ id: '1', name: 'Morning Rain' }], total: 1 },
};
