import { isOn, membersOf } from '../device/behaviour';
import type { LanDevice } from '.';

/** It goes on naming its last title when it has been switched off: only its status tells. */
export const player: LanDevice = {
  port: 9529,
  paths: {
    '/VideoPlay/getPlayStatus'({ values }) {
      const { title } = membersOf(values.playinfo);
      return title && isOn(values.switch) ? { status: 200, video: { title } } : { status: 804 };
    },
  },
};
