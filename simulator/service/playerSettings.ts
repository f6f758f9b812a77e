import type { Handlers } from '../cloud/handler';
import { candidate } from '../cloud/records';
import { deviceOf, managedHome } from '../cloud/things';
import { stateOf } from '../state';
import { deviceIn, type Device } from '../world';

const soundsThrough = stateOf((_player: Device) => ({ amplifier: '' }));

/** The amplifier that a player is bound to. */
export const playerSettings: Handlers<'player'> = {
  getPlayerConfigDTO({ deviceId }, { home }) {
    const amplifier = deviceIn(home, soundsThrough(deviceOf(home, deviceId)).amplifier);
    return { canBindAmp: true, ampDeviceName: amplifier?.name, ampHomeDeviceId: amplifier?.deviceId };
  },
  getAmpBindDeviceList: (_, { home }) => ({
    list: home.devices.filter(({ pageType }) => pageType.endsWith('poweramp')).map((device) => candidate(home, device)),
  }),
  bindAmpDevice({ deviceId, ampDeviceId }, context) {
    const home = managedHome(context);
    soundsThrough(deviceOf(home, deviceId)).amplifier = ampDeviceId ? deviceOf(home, ampDeviceId).deviceId : '';
  },
};
