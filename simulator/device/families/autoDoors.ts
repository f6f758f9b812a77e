import { autoDoor } from '../curtain';
import type { DeviceFamily } from '../family';

export const autoDoors: DeviceFamily = {
  name: 'Automatic doors',
  behaviour: autoDoor,
  kinds: {
    common_auto_door: {},
    auto_door_out: {},
    auto_door_inner: {},
    auto_door_ver: {},
    auto_door_hor: {},
  },
};
