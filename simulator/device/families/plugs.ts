import { power, readingsAt } from '../power';
import type { DeviceFamily } from '../family';

const threePhases = `switch energy leakage temp ${Object.keys(readingsAt(0)).join(' ')}`;

export const plugs: DeviceFamily = {
  name: 'Plugs and meters',
  behaviour: power,
  kinds: {
    defaultplug: { funs: 'plug_status power energy' },
    commonplug: { funs: 'switch power energy', showroom: { values: { switch: 'true', power: '86' } } },
    elecairswitch: { funs: 'switch power energy voltage electric leakage temp' },
    szwater: { values: { water: '128.6' } },
  },
  variants: [['Three-phase breaker', 'elecairswitch', { funs: threePhases, values: { switch: 'true', ...readingsAt(86) } }]],
};
