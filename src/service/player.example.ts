import type { Examples } from './example';

export const player: Examples<'player'> = {
  getPosters: { list: [{ posterId: '1', title: 'The Long Coast' }], total: 1 },
  getPlayerFileDetailDTO: { id: '1', title: 'The Long Coast', fullPath: '/films/coast.mkv', rating: '7.8', genre: 'Nature', runTime: 94 },
  getWDPosters: { list: [{ posterId: '1', title: 'The Long Coast' }], total: 1 },
};
