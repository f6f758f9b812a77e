// A home's accounts at outside clouds, and how their devices become devices of the home. They start unlinked; a test links one with `link`.
import type { PageType } from '#/device/kinds';
import type { CloudDevice } from '#/service/cloud';
import { addDevice, deviceChanged } from '../../changes';
import { refuse } from '../../cloud/refuse';
import { makeDevices } from '../../device/make';
import type { Simulation } from '../../simulation';
import { stateOf } from '../../state';
import { deviceIn, roomsOf, type Home } from '../../world';
import { catalogue, devicesAt, REGISTERED, type OutsideDevice } from './catalogue';

export type CloudAccount = { name: string; linked: boolean; devices: OutsideDevice[] };

const accountsOf = stateOf(
  (_home: Home) =>
    new Map(
      [...catalogue].map(([prefix, { name, registered }]): [string, CloudAccount] => [
        prefix,
        { name, linked: false, devices: devicesAt(registered) },
      ]),
    ),
);

export const accountAt = (home: Home, prefix: string) =>
  accountsOf(home).get(prefix) ?? refuse('This platform does not exist.', '平台不存在');

export const allAccounts = (home: Home) => [...accountsOf(home).values()];

/** Undefined while it is not registered, and again once the home's device was deleted. */
export const inHome = (home: Home, { homeDeviceId = '' }: { homeDeviceId?: string }) => deviceIn(home, homeDeviceId);

export const innerIdOf = (home: Home, device: OutsideDevice) => (inHome(home, device) ? `i${device.homeDeviceId}` : undefined);

export function placeOf(home: Home, roomId: string | undefined) {
  const floor = home.floors.find(({ rooms }) => rooms.some(({ structId }) => structId === roomId));
  const room = floor?.rooms.find(({ structId }) => structId === roomId);
  return floor && room && `${floor.structName} - ${room.structName}`;
}

/** Adds the device to the home, or renames and moves it if it is there. */
export function register(
  simulation: Simulation,
  home: Home,
  outside: { kind: PageType; homeDeviceId?: string },
  name: string,
  roomId: string,
) {
  if (!name.trim()) refuse('Please give the device a name.', '请输入设备名称');
  if (!placeOf(home, roomId)) refuse('Please choose a room.', '请选择房间');
  const known = inHome(home, outside);
  if (known) return deviceChanged(simulation, home, Object.assign(known, { name, roomId }));
  const made = makeDevices(simulation.world, outside.kind, name, { roomId, supportLocal: false });
  outside.homeDeviceId = made[0].deviceId;
  for (const device of made) addDevice(simulation, home, device);
}

/** The first link also brings the device that the account had registered earlier. */
export function link(simulation: Simulation, home: Home, prefix: string) {
  const account = accountAt(home, prefix);
  account.linked = true;
  const earlier = account.devices.find(({ uuid, homeDeviceId }) => uuid === REGISTERED && !homeDeviceId);
  const [room] = roomsOf(home);
  if (earlier && room) register(simulation, home, earlier, earlier.name, room.structId);
}

/** The devices under a hub, or without one those at the top, as the service lists them. None while the account isn't linked. */
export function listed(home: Home, prefix: string, parent?: string): CloudDevice[] {
  const { linked, devices } = accountAt(home, prefix);
  return devices
    .filter((device) => linked && device.parent === parent)
    .map((device) => {
      const own = inHome(home, device);
      return {
        uuid: device.uuid,
        name: own?.name ?? device.name,
        online: device.online,
        canSplit: !!device.isHub,
        deviceId: innerIdOf(home, device),
        homeDeviceId: own?.deviceId,
        pageType: own?.pageType,
        structName: placeOf(home, own?.roomId),
      };
    });
}
