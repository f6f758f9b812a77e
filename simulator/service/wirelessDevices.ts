// The list of a home's wireless devices, and its groups.
import { addDevice } from '../changes';
import type { Handlers } from '../cloud/handler';
import { deviceRecord, mayEdit } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, nameOf, roomOf } from '../cloud/things';
import { makeDevices } from '../device/make';
import { canSync, holderOf } from '../device/wirelessFacts';
import { groupKinds, Instance, isGroup, membersIn } from '../device/wirelessGroups';
import type { Device, Home } from '../world';

/** A group takes devices that do what it does. */
const suits = (home: Home, device: Device, group: Device) =>
  canSync(home, device) && device.wirelessNetId === group.wirelessNetId && device.categoryId === group.categoryId;

export const wirelessDevices: Handlers<'wireless'> = {
  getWirelessDevices(_, context) {
    const { home } = context;
    const own = home.devices.filter((device) => device.wirelessTag === 1 && (!device.parentId || holderOf(home, device)));
    const may = mayEdit(context);
    return {
      deviceList: own.filter((device) => !isGroup(device)).map((device) => deviceRecord(home, device)),
      groupList: own.filter(isGroup).map((device) => deviceRecord(home, device)),
      canAddDevice: may,
      canAddGroup: may,
      canAddHost: may,
      canManageNet: may,
    };
  },

  getGroupType4Add: (_, { say }) => ({
    list: Object.entries(groupKinds).map(([value, { name }]) => ({ label: say(...name), value })),
  }),

  addGroupDevice({ netId, appDeviceTypeId, structId, deviceName }, context) {
    const home = managedHome(context);
    const { pageType, category } = groupKinds[appDeviceTypeId] ?? refuse('This kind of group does not exist.', '设备组分类不存在');
    const [group] = makeDevices(context.world, pageType, nameOf(deviceName), {
      appDeviceTypeId,
      roomId: structId && roomOf(home, structId).structId,
      instanceType: Instance.group,
      wirelessTag: 1,
      lastTag: 1,
      wirelessNetId: netId,
      wirelessCategoryId: category,
    });
    addDevice(context, home, group);
    return { uuid: group.deviceId, cDevId: group.cDevId };
  },

  getChildDevices4Group: ({ deviceId }, { home }) => ({
    deviceList: membersIn(home, deviceOf(home, deviceId)).map((each) => deviceRecord(home, each)),
  }),
  getChildDevices4Select({ deviceId }, { home }) {
    const group = deviceOf(home, deviceId);
    return { list: home.devices.filter((each) => suits(home, each, group)).map((each) => deviceRecord(home, each)) };
  },
  getGroupDevices({ deviceId }, { home }) {
    const device = deviceOf(home, deviceId);
    return {
      deviceList: home.devices.filter((group) => membersIn(home, group).includes(device)).map((group) => deviceRecord(home, group)),
    };
  },
  getGroupDevices4Select({ deviceId }, { home }) {
    const device = deviceOf(home, deviceId);
    return { list: home.devices.filter((group) => isGroup(group) && suits(home, device, group)).map((group) => deviceRecord(home, group)) };
  },
};
