import { intercom } from '../../lan/intercom';
import type { DeviceFamily } from '../family';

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
    panel_rotate: {},
    panel_akuvox_rotate: { lan: intercom, showroom: { properties: { ip: '192.168.1.60', login_name: 'admin', login_pwd: 'intercom' } } },
    panel_knob_4: {},
    panel_hvac: {},
  },
};
