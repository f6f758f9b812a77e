import { airDevice, resetAirDevice } from '../bluetooth/inReach';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { managedHome } from '../cloud/things';
import { obeys } from '../device/commands';
import { serialOf } from './deviceSettings';

export const wirelessReset: Handlers<'wireless'> = {
  resetDevice({ id }, context) {
    const device =
      managedHome(context).devices.find((each) => serialOf(each) === id) ?? refuse('This device does not exist.', '设备不存在');
    if (!obeys(device)) refuse('The device did not answer the reset.', '设备重置失败');
    const onAir = airDevice(context.world, id);
    if (onAir) resetAirDevice(context.world, onAir);
  },
};
