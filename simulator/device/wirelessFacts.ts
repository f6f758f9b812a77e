// What the service knows of a wireless device beside its record.
import { stateOf } from '../state';
import { now, type Device, type Home, type World } from '../world';
import { Instance } from './wirelessGroups';

export const NEWEST = '1.5.0';

/** Its firmware. A gateway that installs one doesn't answer while it restarts. */
export const firmwareOf = stateOf((_device: Device) => ({ verName: '1.4.2', restartFrom: 0, restartUntil: 0 }));

export const isRestarting = (world: World, device: Device) => {
  const { restartFrom, restartUntil } = firmwareOf(device);
  return now(world) >= restartFrom && now(world) < restartUntil;
};

export const isGateway = ({ wirelessCategoryId }: Device) => wirelessCategoryId === 'gateway';

export const gatewaysOf = (home: Home) => home.devices.filter(isGateway);

/** The gateway above this one, if any. */
export const mainOf = stateOf((_gateway: Device) => ({ id: undefined as string | undefined }));

/** The gateway that has the device. */
export const holderOf = (home: Home, { parentId }: Device) => gatewaysOf(home).find(({ deviceId }) => deviceId === parentId);

/** What can be handed to a gateway: devices of their own, no groups and no parts. */
export const canSync = (home: Home, device: Device) =>
  device.wirelessTag === 1 &&
  Number(device.instanceType) === Instance.real &&
  !isGateway(device) &&
  (!device.parentId || !!holderOf(home, device));
