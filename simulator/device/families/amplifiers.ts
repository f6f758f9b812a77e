import { media } from '../media';
import type { DeviceFamily } from '../family';
import { sequencer } from '../power';
import { withPulses } from '../pulse';
import { choicesOf, json } from '../usual';

const twelve = Array.from({ length: 12 }, (_, index) => index + 1);
const channelswitch = json(Object.fromEntries(twelve.map((channel) => [channel, channel <= 3])));

export const amplifiers: DeviceFamily = {
  name: 'Amplifiers and sequencers',
  behaviour: withPulses(media),
  facts: {
    source: { choices: choicesOf('Player', 'HDMI', 'HDMI', 'Turntable') },
    effect: { choices: choicesOf('Direct', 'Film', 'Music', 'Night') },
    volsource: { choices: choicesOf('Automatic', 'Optical', 'Analogue') },
    outputmode: { choices: choicesOf('Stereo', '5.1', '7.1') },
    videooutputmode: { choices: choicesOf('Television', 'Projector', 'Both') },
    preseteffect: { choices: choicesOf('Hall', 'Club', 'Studio') },
    fileselect: { min: 1, max: 5 },
  },
  kinds: {
    commonpoweramp: {
      funs: 'switch vol mute source effect',
      facts: {
        source: { choices: choicesOf('HDMI 1', 'HDMI 2', 'Optical', 'Bluetooth') },
      },
    },
    defaultpoweramp: { showroom: { values: { switch: 'true' } } },
    ksppoweramp: {},
    pdw: { showroom: { funs: 'regionSwitch source volplus volsub mute reset' } },
    ymhpoweramp: {},
    commonseqpower: {},
    seqpower: { behaviour: sequencer, values: { channelswitch: json({ 1: true, 2: true, 3: false, 4: false }) } },
  },
  variants: [
    ['Twelve outlets', 'commonseqpower', { funs: ['standby', ...twelve.map((channel) => `chan${channel}`)].join(' ') }],
    ['Twelve outlets in one value', 'seqpower', { values: { channelswitch }, properties: { cname1: 'Mixer', cname2: 'Subwoofer' } }],
  ],
};
