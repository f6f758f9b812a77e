// The list of a home's wireless devices, and its groups.
import { addDevice } from '../changes';
import type { Handlers } from '../cloud/handler';
import { deviceRecord, mayEdit } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { managedHome, nameOf, roomOf } from '../cloud/things';
import { makeDevices } from '../device/make';
import { groupKinds, Instance, isGroup } from '../device/wirelessGroups';

export const wirelessDevices: Handlers<'wireless'> = {
  getWirelessDevices(_, context) {
    const { home } = context;
    const own = home.devices.filter(({ wirelessTag, parentId }) => wirelessTag === 1 && !parentId);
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
};
