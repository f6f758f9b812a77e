import { media } from '../media';
import type { DeviceFamily } from '../family';
import { choicesOf, json } from '../usual';

export const amplifiers: DeviceFamily = {
  name: 'Amplifiers and sequencers',
  behaviour: media,
  kinds: {
    commonpoweramp: {
      funs: 'switch vol mute source effect',
      facts: {
        effect: { choices: choicesOf('Direct', 'Film', 'Music', 'Night') },
        source: { choices: choicesOf('HDMI 1', 'HDMI 2', 'Optical', 'Bluetooth') },
      },
    },
    defaultpoweramp: {},
    ksppoweramp: {},
    pdw: {},
    ymhpoweramp: {},
    commonseqpower: {},
    seqpower: { values: { channelswitch: json({ 1: true, 2: true, 3: false, 4: false }) } },
  },
};
