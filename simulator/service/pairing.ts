// The service's side of bringing a wireless device into a home.
import { randomBytes } from 'node:crypto';
import { airDevice, threadAddress, type AirDevice } from '../bluetooth/inReach';
import { addDevice, deviceChanged, removeDevice } from '../changes';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { managedHome, nameOf, roomOf } from '../cloud/things';
import { makeDevices } from '../device/make';
import { stateOf } from '../state';
import type { Home } from '../world';

export type Network = { netId: string; name: string; hostId?: string; networkKey: string; panId: string; channel: string };

const MAX_NETWORKS = 4;

const newNetwork = (name: string): Network => ({
  netId: randomBytes(4).toString('hex'),
  name,
  networkKey: randomBytes(16).toString('hex'),
  panId: randomBytes(2).toString('hex'),
  channel: '0f',
});

/** A home starts with the Thread network of its gateway, if it has one, and a spare one. */
export const networksOf = stateOf((home: Home): Network[] => {
  const gateway = home.devices.find(({ wirelessCategoryId, wirelessNetId }) => wirelessNetId && wirelessCategoryId === 'gateway');
  if (!gateway?.wirelessNetId) return [];
  return [{ ...newNetwork('Main network'), netId: gateway.wirelessNetId, hostId: gateway.deviceId }, newNetwork('Spare network')];
});

/** What the service has handed out and heard while a device joins. */
const joiningOf = stateOf((_device: AirDevice): { network?: Network; nodeId?: string; ip?: string } => ({}));

const known = ({ world }: Context, serial: string) => airDevice(world, serial) ?? refuse('This device does not exist.', '设备不存在');

const recordIn = (home: Home, serial: string) => home.devices.find((device) => device.serial === serial);

/** A device that joins a home leaves the one that it was in, which may be the same. */
export function leaveHomes(context: Context, serial: string) {
  for (const home of context.world.homes) {
    const record = recordIn(home, serial);
    if (record) removeDevice(context, home, record);
  }
}

export const pairing: Handlers<'wireless'> = {
  getSNBleInfo({ id }, { world, home }) {
    const device = airDevice(world, id);
    if (!device) return undefined;
    const { role } = device;
    const isTaken = device.nodeId !== undefined && device.homeId !== undefined;
    return {
      uuid: device.serial,
      name: recordIn(home, id)?.name ?? device.name,
      iconIndex: device.icon,
      wirelessCategoryId: device.category,
      deviceType: role ?? 'thread',
      isWifiConfig: device.isWifi ?? false,
      canAccess: !role && !isTaken,
      needReset: isTaken && device.homeId === home.homeId,
      needPassCode: isTaken && device.homeId !== home.homeId,
    };
  },

  getFilterCategories: (_, { say }) => [
    { uuid: 'light', name: say('Lights', '灯光') },
    { uuid: 'switch', name: say('Switches', '开关') },
    { uuid: 'curtain', name: say('Curtains', '窗帘') },
    { uuid: 'sensor', name: say('Sensors', '传感器') },
  ],

  getNetList: (_, { home }) => ({
    list: networksOf(home).map(({ netId, name, hostId, networkKey }) => ({
      netId,
      networkKey,
      name,
      hostId,
      hostName: home.devices.find(({ deviceId }) => deviceId === hostId)?.name,
    })),
    canAdd: networksOf(home).length < MAX_NETWORKS,
  }),

  createNetInfo({ netName }, context) {
    const networks = networksOf(managedHome(context));
    if (networks.length >= MAX_NETWORKS) refuse('This home cannot have more networks.', '网络数量已达上限');
    networks.push(newNetwork(nameOf(netName)));
  },

  netAccess({ id, netId }, context) {
    const home = managedHome(context);
    const network = networksOf(home).find((each) => each.netId === netId) ?? refuse('This network does not exist.', '网络不存在');
    const nodeId = (home.devices.length + 2).toString(16).padStart(4, '0');
    Object.assign(joiningOf(known(context, id)), { network, nodeId, ip: undefined });
    return { netId, nodeId, networkKey: network.networkKey, panId: network.panId, channel: network.channel };
  },

  updateThreadIp({ id, ip }, context) {
    managedHome(context);
    joiningOf(known(context, id)).ip = ip;
  },

  reportNetAccessResult({ id, result }, context) {
    const home = managedHome(context);
    const device = known(context, id);
    if (!flag(result)) return;
    const { network, nodeId, ip } = joiningOf(device);
    const credentials = network && network.networkKey + network.panId + network.channel;
    if (!network || device.credentials !== credentials || device.nodeId !== nodeId || ip !== threadAddress(device))
      refuse('The device cannot be reached in this network.', '无法在该网络中找到设备');

    leaveHomes(context, id);
    device.homeId = home.homeId;
    const wireless = { wirelessTag: 1, lastTag: 1, instanceType: 1, wirelessNetId: network.netId, wirelessCategoryId: device.category };
    const made = makeDevices(context.world, device.kind, device.name, { ...wireless, roomId: '' });
    made[0].serial = id;
    for (const each of made) addDevice(context, home, each);
  },

  assignStruct({ id, structId, deviceName }, context) {
    const home = managedHome(context);
    const record = recordIn(home, id) ?? refuse('This device does not exist.', '设备不存在');
    Object.assign(record, { roomId: structId && roomOf(home, structId).structId, name: deviceName || record.name });
    deviceChanged(context, home, record);
  },

  fixDeviceBySn({ id }, context) {
    known(context, id).identified++;
  },

  checkCanReset({ id }, context) {
    managedHome(context);
    return airDevice(context.world, id) !== undefined;
  },
};
