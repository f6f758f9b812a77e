import { curtain } from '../curtain';
import type { DeviceFamily } from '../family';

export const windows: DeviceFamily = {
  name: 'Windows',
  behaviour: curtain,
  kinds: {
    yhj_win: {},
    win_in_case: {},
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
