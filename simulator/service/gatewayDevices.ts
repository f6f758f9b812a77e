// What a gateway shows of itself, the gateways under it, and the devices that it has.
import { deviceChanged } from '../changes';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { deviceRecord, mayEdit } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome } from '../cloud/things';
import { obeys } from '../device/commands';
import { canSync, firmwareOf, gatewaysOf, holderOf, isGateway, mainOf, NEWEST } from '../device/wirelessFacts';
import { Instance } from '../device/wirelessGroups';
import { deviceIn, type Device, type Home } from '../world';
import { networksOf } from './pairing';

const SYNC_STEP_MS = 1000;

const gatewayIn = (home: Home, id: string) => {
  const device = deviceOf(home, id);
  return isGateway(device) ? device : refuse('This device is no gateway.', '该设备不是网关');
};

const networkOf = (home: Home, { wirelessNetId }: Device) => networksOf(home).find(({ netId }) => netId === wirelessNetId);

function handOver(context: Context, home: Home, device: Device, gateway: Device, afterMs: number) {
  if (!obeys(device)) return;
  context.after(afterMs, () => {
    device.parentId = gateway.deviceId;
    deviceChanged(context, home, device);
  });
}

const addressesOf = (last: number) => ({ localIp: `192.168.1.${last}`, exterIp: '203.0.113.7', mac: `3C:A9:F4:00:00:${last}` });

export const gatewayDevices: Handlers<'host'> & Handlers<'wireless'> = {
  getHostDetailInfo({ hostId }, { home }) {
    const gateway = gatewayIn(home, hostId);
    const main = deviceIn(home, mainOf(gateway).id ?? '');
    const others = gatewaysOf(home).filter((each) => each !== gateway && each.gatewayRole === 2);
    const network = networkOf(home, gateway);
    const devices = home.devices.filter((device) => canSync(home, device));
    const held = devices.filter((device) => holderOf(home, device) === gateway);
    return {
      hostId,
      hostName: gateway.name,
      onlineStatus: Number(gateway.online),
      gatewayRole: gateway.gatewayRole,
      gwConnectStatus: gateway.gwConnectStatus,
      parentHostInfo: main && { hostId: main.deviceId, hostName: main.name },
      childHostInfo:
        gateway.gatewayRole === 1
          ? others.map((each) => ({
              hostId: each.deviceId,
              hostName: each.name,
              roomName: deviceRecord(home, each).roomName,
              selected: Number(mainOf(each).id === hostId),
            }))
          : [],
      threadDetail: {
        wirelessNetInfo: network && { netName: network.name, networkKey: network.networkKey },
        threadIP: 'fd00::1a2b:3c4d',
        syncDeviceCount: held.length,
        unSyncDeviceCount: devices.length - held.length,
      },
      wiredNetworkInfo: addressesOf(20),
      wirelessNetworkInfo: { wifiInfo: 'Velquarin Home', ...addressesOf(21) },
    };
  },

  addSubGateway({ deviceId, subDeviceId }, context) {
    const home = managedHome(context);
    mainOf(gatewayIn(home, subDeviceId)).id = gatewayIn(home, deviceId).deviceId;
  },

  removeSubGateway({ deviceId, subDeviceId }, context) {
    const sub = mainOf(gatewayIn(managedHome(context), subDeviceId));
    if (sub.id !== deviceId) refuse('These gateways are not bound.', '网关未绑定');
    sub.id = undefined;
  },

  getSyncDeviceList({ hostId, sync }, { home }) {
    const gateway = gatewayIn(home, hostId);
    const isWanted = (device: Device) => canSync(home, device) && (holderOf(home, device) === gateway) === flag(sync);
    return { list: home.devices.filter(isWanted).map((device) => deviceRecord(home, device)) };
  },

  /** One device after the other. One that doesn't obey is never handed over. */
  syncDevicesToGateWay({ deviceIds, gatewayId }, context) {
    const home = managedHome(context);
    const gateway = gatewayIn(home, gatewayId);
    for (const [index, id] of deviceIds.entries()) handOver(context, home, deviceOf(home, id), gateway, (index + 1) * SYNC_STEP_MS);
  },

  syncDeviceToGateWay({ deviceId }, context) {
    const home = managedHome(context);
    const gateway = gatewaysOf(home)[0] ?? refuse('This home has no gateway.', '该家庭没有网关');
    handOver(context, home, deviceOf(home, deviceId), gateway, SYNC_STEP_MS);
  },
};

/** What the settings of a wireless device show beside those of any other. */
export function wirelessConfig(context: Context, device: Device) {
  if (device.wirelessTag !== 1) return {};
  const { home } = context;
  const may = mayEdit(context);
  const verName = firmwareOf(device).verName;
  const holder = holderOf(home, device);
  const isReal = Number(device.instanceType) === Instance.real;
  return {
    verName,
    hasNewVer: isReal && verName !== NEWEST,
    netName: networkOf(home, device)?.name,
    gatewaySn: holder?.deviceId,
    gatewaySyncStatus: Number(!!holder),
    canReset: may && isReal && !isGateway(device),
    canEnableBle: may && isReal && !isGateway(device),
  };
}
