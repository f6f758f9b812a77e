import type { DeviceFamily } from '../family';
import { json } from '../usual';

export const bathAndBed: DeviceFamily = {
  name: 'Bath and bed',
  kinds: {
    kl_clc: {},
    kl_cl: {},
    kohler_shower: {},
    kohler_bathtub: {},
    kohler_mirror: {},
    kohler_heater: {},
    sofa_divano: {},
    sim_bed: { values: { alarm_clock: json([7, 8, 9].map((hour) => ({ hour, minute: 0, wday: 0, clock_type: 0 }))) } },
  },
};
