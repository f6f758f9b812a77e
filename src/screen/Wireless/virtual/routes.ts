import type { NoParams, Rows, Undeclared } from '#/navigation/row';

/** Without `deviceId` the form adds a device. */
type VirtualFormParams = { deviceId?: string; title?: string; save?: () => void };

type Params = {
  VirtualDeviceList: Undeclared;
  GroupDeviceManageScreen: NoParams;
  AddDeviceScreen: VirtualFormParams & { typeId: string };
  AddGroupDeviceScreen: VirtualFormParams & { typeId: string };
  GroupDeviceAddScreen: VirtualFormParams & { type: 'security' | 'virtualSensor' | 'dooraccessg' };
  SecurityCondtionSelectScreen: Undeclared;
  VirtualSensorCondtionSelectScreen: Undeclared;
};

export const routes: Rows<Params> = {
  VirtualDeviceList: {},
  GroupDeviceManageScreen: { title: ['fixed', 'virtual_group_device'] },
  AddDeviceScreen: { title: ['nonEmpty', 'combined_add_virtual_group_device'] },
  AddGroupDeviceScreen: { title: ['nonEmpty', 'combined_add_virtual_group_device'] },
  GroupDeviceAddScreen: { title: ['nonEmpty', 'add_device'] },
  SecurityCondtionSelectScreen: { title: ['selection', 'select_device', 'select_condition'], right: [{ text: 'ok1' }] },
  VirtualSensorCondtionSelectScreen: { title: ['selection', 'select_device', 'select_condition'], right: [{ text: 'ok1' }] },
};
