import { curtain } from '../curtain';
import type { DeviceFamily, Part } from '../family';
import { withPulses } from '../pulse';
import { choicesOf } from '../usual';

const percent = { position_show_mode: '1' };
const sideways = { ...percent, c_show_open_type: '0' };
const loop = { anime_show_mode: '0' };
const readable = { status: { access: 'rw' } } as const;

const half = (name: string): Part => ({ name, kind: 'defaulthorcurtain', variant: { openId: 'hor1' } });
const side = (name: string): Part => ({ name, kind: 'defaultvercurtain', variant: { facts: readable }, property: `${name}_cid` });

export const curtains: DeviceFamily = {
  name: 'Curtains',
  behaviour: withPulses(curtain),
  facts: {
    angle: { max: 180 },
    rotate_status: { choices: choicesOf('Stop', 'Turn left', 'Turn right') },
    jog: { choices: { 1: 'Nudge open', 2: 'Nudge shut' } },
  },
  funNames: { up_jog: 'Step up', down_jog: 'Step down' },
  kinds: {
    defaulthorcurtain: { funs: 'status position', properties: sideways, showroom: { values: { position: '60' } } },
    anglehorcurtain: {
      funs: 'status position angle',
      properties: { ...sideways, angle_direction: '0' },
      showroom: { values: { position: '80', angle: '50' } },
    },
    noposhorcurtain: { funs: 'status', properties: loop },
    defaultvercurtain: { funs: 'status position', properties: percent, showroom: { values: { position: '45' } } },
    anglevercurtain: {
      funs: 'status position angle',
      properties: percent,
      showroom: { openId: 'ver1', values: { position: '60', angle: '40' } },
    },
    noposvercurtain: { funs: 'status', properties: loop },
    daynightcurtain: { showroom: { values: { day_position: '70', night_position: '35' } } },
    sr_curtain: { parts: [side('left'), side('right')], passesWritesOn: true },
    double_curtain: { funs: 'status', parts: [half('left'), half('right')] },
    elecscreen: { funs: 'status', facts: readable },
  },
  // prettier-ignore
  variants: [
    ['Curtain from 10', 'defaulthorcurtain', { facts: { position: { min: 10 } }, values: { position: '55' }, properties: { c_show_open_type: '2' } }],
    ['Blind with steps', 'anglevercurtain', { openId: 'ver1', funs: 'status position angle_percent rotate_status jog up_jog down_jog' }],
    ['Curtain with a loop', 'noposhorcurtain', { facts: readable, properties: { anime_show_mode: '1' } }],
  ],
};
