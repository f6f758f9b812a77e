import { television, televisionBehaviour } from '../../lan/television';
import { media } from '../media';
import type { DeviceFamily } from '../family';
import { json } from '../usual';

export const televisions: DeviceFamily = {
  name: 'TVs and displays',
  behaviour: media,
  kinds: {
    sonytv: {
      behaviour: televisionBehaviour,
      lan: television,
      properties: { password: '0000' },
      showroom: { properties: { ip: '192.168.1.31' } },
    },
    sonytv_tcp: {},
    samsung_tv: {},
    hisense_tv: {},
    videomatrix: {
      values: {
        changeio: json({ 1: 1, 2: 1, 3: 2, 4: 3, 5: 4, 6: 1, 7: 2, 8: 8 }),
        switch: json({ 1: 'true', 2: 'true', 3: 'false', 4: 'false', 5: 'true', 6: 'false', 7: 'false', 8: 'false' }),
      },
    },
    common_vm: {},
    adplayer: {},
    hue_sync: {},
  },
};
