import type { Examples } from './example';

export const sonos: Examples<'sonos'> = {
  getSonosFavList: { list: [{ id: '1', name: 'Morning radio', oriId: 'FV:2/1' }], total: 1 },
  getSonosPlayList: { list: [{ id: '2', name: 'Dinner', oriId: 'SQ:1' }], total: 1 },
  getNeedUpdateFavList: ['FV:2/1'],
  getNeedUpdatePlayList: ['SQ:1'],
  getSonosCurrentTimePosition: '42',
  getConfigDTO: {},
  getSelectGroupPlayerList: { lst: [{ uuid: '851', name: 'Kitchen speaker', selected: false }] },
};
