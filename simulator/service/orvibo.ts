import type { Handlers } from '../cloud/handler';
import { deviceOf, managedHome } from '../cloud/things';
import { stateOf } from '../state';
import type { Device } from '../world';

const named = (names: readonly string[]) => names.map((funName, index) => ({ funName, funNo: 'custom', funVal: String(index + 1) }));

/** What the user has taught the device in its maker's app. The home learns of the newest functions when it asks that maker. */
const atFirst = named(['Fan on', 'Fan off']);
const now = named(['Fan on', 'Fan off', 'Fan light']);
const known = stateOf((_device: Device) => ({ funs: atFirst }));

export const orvibo: Handlers<'orvibo'> = {
  getSelfDefineFuns: ({ deviceId }, { home }) => known(deviceOf(home, deviceId)),
  initDeviceFun({ deviceId }, context) {
    known(deviceOf(managedHome(context), deviceId)).funs = now;
  },
};
