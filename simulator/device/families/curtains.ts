import { curtain } from '../curtain';
import type { DeviceFamily } from '../family';

export const curtains: DeviceFamily = {
  name: 'Curtains',
  behaviour: curtain,
  kinds: {
    defaulthorcurtain: { funs: 'status position' },
    anglehorcurtain: { funs: 'status position angle' },
    noposhorcurtain: { funs: 'status' },
    defaultvercurtain: { funs: 'status position' },
    anglevercurtain: { funs: 'status position angle' },
    noposvercurtain: { funs: 'status' },
    daynightcurtain: {},
    sr_curtain: {},
    double_curtain: { funs: 'status' },
    elecscreen: { funs: 'status' },
  },
};
