import type { Handlers } from '../cloud/handler';
import { candidate } from '../cloud/records';
import { deviceOf } from '../cloud/things';
import { amplifierOf } from '../films/amplifier';

/** The amplifier that a player is bound to. */
export const playerSettings: Handlers<'player'> = {
  getPlayerConfigDTO({ deviceId }, { home }) {
    const amplifier = amplifierOf(home, deviceOf(home, deviceId));
    return { canBindAmp: true, ampDeviceName: amplifier?.name, ampHomeDeviceId: amplifier?.deviceId };
  },
  getAmpBindDeviceList: (_, { home }) => ({
    list: home.devices.filter(({ pageType }) => pageType.endsWith('poweramp')).map((device) => candidate(home, device)),
  }),
};
