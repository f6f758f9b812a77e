import type { DeviceFamily } from '../family';

export const gateways: DeviceFamily = {
  name: 'Gateways',
  kinds: {
    hyper_host: {},
    hvac_gw: {},
    bed_gw: {},
    qel_gw: {},
  },
};
