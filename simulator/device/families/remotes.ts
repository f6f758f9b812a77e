import { media } from '../media';
import type { DeviceFamily } from '../family';

export const remotes: DeviceFamily = {
  name: 'Remotes',
  behaviour: media,
  kinds: {
    gyremote: {},
    wd_remote: {},
    bolian_tv: {},
    bolian_music: {},
    bolian_poweramp: {},
    bolian_box: {},
    bolian_ai: {},
    bolian_dvd: {},
    bolian_projector: {},
    bolian_robot_vacuum: {},
    bolian_humidifier: {},
    bolian_air_purifier: {},
    bolian_heater: {},
    bolian_fan: {},
    bolian_rack: {},
    bolian_curtain: {},
  },
};
