import { power } from '../power';
import type { DeviceFamily } from '../family';

export const plugs: DeviceFamily = {
  name: 'Plugs and meters',
  behaviour: power,
  kinds: {
    defaultplug: { funs: 'plug_status power energy' },
    commonplug: { funs: 'switch power energy' },
    elecairswitch: { funs: 'switch power energy voltage electric leakage temp' },
    szwater: { values: { water: '128.6' } },
  },
};
