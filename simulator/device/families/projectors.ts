import { media } from '../media';
import type { DeviceFamily } from '../family';
import { withPulses } from '../pulse';
import { choicesOf } from '../usual';

export const projectors: DeviceFamily = {
  name: 'Projectors',
  behaviour: withPulses(media),
  facts: {
    source: { choices: choicesOf('HDMI 1', 'HDMI 2', 'VGA') },
    switch3D: { choices: choicesOf('2D', '3D') },
    pmode: { choices: choicesOf('Table', 'Ceiling', 'Rear') },
    showratio: { choices: choicesOf('16:9', '4:3', '21:9') },
    picmode: { choices: choicesOf('Cinema', 'Bright', 'Game') },
    keyclick: { choices: choicesOf('Menu', 'Back', 'OK') },
    longpress: { choices: choicesOf('Menu', 'Back', 'OK') },
  },
  values: { bright: '60', ratio: '50' },
  kinds: {
    commonprojector: { showroom: { values: { switch: 'true' } } },
    defaultprojector: {},
    gfprojector: {},
    gfd30: {},
    sonyprojector: {},
    jvcprojector: {},
    jvcprojector1: {},
    jvcprojector2: {},
    tvprojector: {},
    // The class of an input, and its number.
    pjlinkprojector: {
      facts: { source: { choices: { 11: 'VGA', 31: 'HDMI 1', 32: 'HDMI 2' } } },
      showroom: { values: { switch: 'true' } },
    },
  },
};
