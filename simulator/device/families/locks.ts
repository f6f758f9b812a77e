import { lock } from '../lock';
import type { DeviceFamily } from '../family';
import { security } from '../security';
import { json } from '../usual';

export const locks: DeviceFamily = {
  name: 'Locks and alarm',
  behaviour: lock,
  kinds: {
    defaultlock: { funs: 'status power', values: { power: '78' } },
    dsmlock: { values: { power: '78' }, showroom: { properties: { pair_params: json({ uuid: 'showroom-1' }) } } },
    djlock: {},
    defaultsecurity: {
      behaviour: security,
      values: { status: json({ status: 0, type: 2 }), alarm: json({ level: 0, deviceId: '' }), time: json({ defence: 0, alarm: 0 }) },
    },
  },
};
