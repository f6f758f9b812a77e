import type { DeviceFamily } from '../family';
import { json } from '../usual';

export const gateways: DeviceFamily = {
  name: 'Gateways',
  kinds: {
    hyper_host: {},
    hvac_gw: {},
    bed_gw: {},
    qel_gw: {},
  },
  variants: [
    ['Lock with a module', 'dsmlock', { appDeviceTypeId: '6201654187957', properties: { pair_params: json({ uuid: 'showroom-2' }) } }],
  ],
};
