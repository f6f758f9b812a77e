import { light } from '../light';
import type { DeviceFamily } from '../family';
import { wirelessDimmer } from '../properties';
import { choicesOf, effects } from '../usual';

export const lights: DeviceFamily = {
  name: 'Lights',
  behaviour: light,
  facts: { dimgear: { min: 0, max: 5 }, power_level: { min: 0, max: 5 }, color_cycle: { choices: choicesOf('Off', 'Slow', 'Fast') } },
  values: { dimgear: '0', lastbright: '80', lastdimgear: '3', lightmode: '1', rgb: '#000000', lastcolor: '#FF8A3D', hue2: '28', sat: '60' },
  kinds: {
    defaultlight: { funs: 'switch', facts: { work_mode: { choices: choicesOf('', 'Glow', 'Flow', 'Flash', 'Pulse', 'Rainbow') } } },
    ajustlight: { funs: 'switch bright lastbright' },
    templight: { funs: 'switch bright lastbright temp', facts: { work_mode: { choices: choicesOf('', 'Reading', 'Party', 'Sleep') } } },
    colorlight: { funs: 'switch bright lastbright temp rgb lastcolor lightmode' },
    colorlight_bw: { funs: 'switch bright lastbright temp rgb lastcolor lightmode' },
    hsvlight: { funs: 'switch bright hue2 sat temp', values: { bright: '70' } },
    zy_light_control: { facts: { effect: { choices: effects } } },
    multi_light: { funs: 'switch switch1 switch2 switch3' },
  },
  variants: [
    ['Wireless dimmer 1', 'ajustlight', wirelessDimmer()],
    ['Wireless dimmer 2', 'ajustlight', wirelessDimmer()],
    ['Wireless dimmer, slow', 'ajustlight', wirelessDimmer({ manner: 'slow' })],
    ['Wireless dimmer, refusing a key', 'ajustlight', wirelessDimmer({ refusedKey: 'l_max_level' })],
    ['Tunable light, wide', 'templight', { facts: { temp: { min: 2000, max: 7000 } } }],
    ['Tunable light, narrow', 'templight', { facts: { temp: { min: 3000, max: 5000 } } }],
  ],
};
