import type { Examples } from './example';

export const sonos: Examples<'sonos'> = {
  getConfigDTO: {},
  getSelectGroupPlayerList: { lst: [{ uuid: '851', name: 'Kitchen speaker', selected: false }] },
};
