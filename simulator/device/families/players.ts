import { player } from '../../lan/player';
import { media } from '../media';
import type { DeviceFamily } from '../family';

export const players: DeviceFamily = {
  name: 'Video players',
  behaviour: media,
  values: { AppList: '[]', swithsublist: '[]' },
  kinds: {
    wdplayer: {},
    oppoplayer: {},
    aimei_player: {},
    common_player: {},
    defaultplayer: {},
    ygplayer: {},
    syplayer: {},
    zdplayer: { lan: player, showroom: { properties: { ip: '192.168.1.44' } } },
    teli_player: {},
  },
};
