// The service's side of bringing a gateway into a home, and the Wi-Fi devices that a gateway finds.
import { advertisedName, airDevice, type AirDevice } from '../bluetooth/inReach';
import { PASS_CODE } from '../bluetooth/firmware';
import { boxedGateway, moduleOf } from '../bluetooth/gateways';
import { addDevice, deviceChanged, setOnline } from '../changes';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome } from '../cloud/things';
import { Command } from '../device/commands';
import { makeDevices } from '../device/make';
import { gatewaysOf } from '../device/wirelessFacts';
import { hasQuirk } from '../quirks';
import { stateOf } from '../state';
import { deviceIn, newId, type Home } from '../world';
import { leaveHomes, networksOf } from './pairing';

const START_UP_MS = 4000;
const LATE_START_UP_MS = 60_000;
/** Found only after this time, so that the app has to ask twice. */
const SEARCH_MS = 6000;
const NOT_FOUND = -1;

const boxed = ({ world }: Context, serial: string) =>
  boxedGateway(world, serial) ?? refuse('No gateway has this barcode.', '未找到该条码的网关');

export const gateways: Handlers<'host'> & Handlers<'wireless'> & Handlers<'dsm'> = {
  getAllHostId: (_, { home }) => gatewaysOf(home).map(({ deviceId }) => deviceId),

  checkHostCanAdd: ({ deviceId }, context) => boxed(context, deviceId).isWired ?? false,

  getHostWirelessConfigInfoBySn({ id }, { world }) {
    const module = moduleOf(world, id);
    return { moduleSn: module && advertisedName(module), needReverseSSID: boxedGateway(world, id)?.needReverseSSID ?? false };
  },

  checkHostConfigOnline: ({ id }, { world }) => moduleOf(world, id)?.wifi !== undefined,

  addHostToHome({ deviceId, passcode }, context) {
    const home = managedHome(context);
    const { name, isWired } = boxed(context, deviceId);
    if (context.world.homes.some((each) => deviceIn(each, deviceId))) refuse('This gateway has already been added.', '网关已添加');
    if (passcode !== PASS_CODE && !(isWired && passcode === '')) refuse('The pass code is wrong.', '网关验证失败');
    const [gateway] = makeDevices(context.world, 'qel_gw', name, {
      wirelessTag: 1,
      lastTag: 0,
      instanceType: 1,
      wirelessCategoryId: 'gateway',
      gatewayRole: 1,
      gwConnectStatus: true,
      online: false,
      roomId: '',
    });
    Object.assign(gateway, { deviceId, serial: deviceId });
    addDevice(context, home, gateway);
    context.after(hasQuirk(context, 'lateGateway') ? LATE_START_UP_MS : START_UP_MS, () => setOnline(context, home, gateway, true));
  },

  modifyNetName({ netId, netName }, context) {
    networkIn(managedHome(context), netId).name = netName;
  },

  delNet({ netId }, context) {
    const home = managedHome(context);
    const network = networkIn(home, netId);
    if (home.devices.some(({ wirelessNetId }) => wirelessNetId === netId))
      refuse('This network still has devices.', '该网络下还有设备，无法删除');
    networksOf(home).splice(networksOf(home).indexOf(network), 1);
  },

  joinNetwork({ deviceId, netId }, context) {
    const home = managedHome(context);
    const gateway = deviceOf(home, deviceId);
    const network = networkIn(home, netId);
    for (const each of networksOf(home)) if (each.hostId === deviceId) each.hostId = undefined;
    network.hostId = deviceId;
    gateway.wirelessNetId = netId;
    deviceChanged(context, home, gateway);
  },

  /** It finds a device that has been told the Wi-Fi, and never one that is silent. */
  searchDevicesBySn({ sn, parentId, searchStatus }, context) {
    const home = managedHome(context);
    const device = airDevice(context.world, sn);
    const running = searchesOf(home);
    if (!flag(searchStatus)) return void running.delete(sn);
    deviceOf(home, parentId);
    const id = newId(context.world);
    running.set(sn, id);
    context.activity.commands.set(id, Command.waiting);
    if (device?.wifi && device.manner !== 'silent')
      context.after(SEARCH_MS, () => {
        if (running.get(sn) !== id) return;
        joinOverWifi(context, home, device, parentId);
        context.activity.commands.set(id, Command.done);
      });
    else if (!device) context.activity.commands.set(id, NOT_FOUND);
    return { id };
  },

  syncDsmDeviceToGateway({ deviceId, devSn }, context) {
    deviceOf(managedHome(context), deviceId);
    if (airDevice(context.world, devSn)?.role !== 'lock') refuse('No lock module has this serial number.', '未找到该门锁模块');
  },
};

/** By serial number, the command that looks for it. */
const searchesOf = stateOf((_home: Home) => new Map<string, string>());

const networkIn = (home: Home, netId: string) =>
  networksOf(home).find((each) => each.netId === netId) ?? refuse('This network does not exist.', '网络不存在');

function joinOverWifi(context: Context, home: Home, device: AirDevice, parentId: string) {
  leaveHomes(context, device.serial);
  device.homeId = home.homeId;
  const wireless = { wirelessTag: 1, lastTag: 1, instanceType: 1, wirelessCategoryId: device.category };
  const [made] = makeDevices(context.world, device.kind, device.name, { ...wireless, roomId: '', online: true });
  Object.assign(made, { serial: device.serial, properties: { ...made.properties, gateway: parentId } });
  addDevice(context, home, made);
}
