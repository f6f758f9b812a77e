import { curtain } from '../curtain';
import type { DeviceFamily } from '../family';
import { withPulses } from '../pulse';

export const windows: DeviceFamily = {
  name: 'Windows',
  behaviour: withPulses(curtain),
  kinds: {
    yhj_win: {},
    win_in_case: { showroom: { funs: 'status' } },
    win_out_case: {},
    win_inner_fall: {},
    win_out_hung: {},
    win_hor: {},
    win_ver: {},
    win_slide: {},
    upper_roller_shade: {},
    window_screen: {},
  },
};
