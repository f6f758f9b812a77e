import { intercom } from '../../lan/intercom';
import type { DeviceFamily } from '../family';

const wireless = { wirelessTag: 1, lastTag: 0 };
const turn = { access: 'r', form: 'int' } as const;

export const keyFuns = { click: { access: 'r', form: 'choice', choices: { 1: 'Pressed' } } } as const;
export const knobFuns = { ...keyFuns, rotate: turn, rotate_status: turn, pressrotate: turn };

export const wallPanels: DeviceFamily = {
  name: 'Wall panels',
  kinds: {
    panel_1_1: {},
    panel_2_1: {},
    panel_3_1: {},
    panel_4_1: {},
    panel_4_1_4: {},
    panel_4_2: {},
    panel_4_3: {},
    panel_4_4: {},
    panel_5_1: {},
    panel_6_1: {},
    panel_6_2: {},
    panel_8_1: {},
    panel_8_2: {},
    panel_aircon: {},
    panel_floorheat: {},
    panel_freshair: {},
    panel_curtain: {},
    panel_rotate: { ownFuns: knobFuns },
    panel_akuvox_rotate: { lan: intercom, showroom: { properties: { ip: '192.168.1.62', login_name: 'admin', login_pwd: 'intercom' } } },
    panel_knob_4: { showroom: wireless, values: { energy: '82' } },
    panel_hvac: {},
  },
  variants: [
    ['Four keys, second series', 'panel_4_1', { pageType: 'panel_4_1_2' }],
    ['Seven keys', 'panel_hvac', { pageType: 'panel_7_1' }],
    ['Wireless panel', 'panel_4_3', wireless],
    [
      'Intercom panel, old firmware',
      'panel_akuvox_rotate',
      { properties: { ip: '192.168.1.61', login_name: 'admin', login_pwd: 'intercom', firmware: '61.105.20.43' } },
    ],
  ],
};
