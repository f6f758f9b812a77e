import type { DeviceFamily } from '../family';

export const lightControllers: DeviceFamily = {
  name: 'Light controllers',
  kinds: {
    light_control: {},
    light_control_lt: {},
  },
};
