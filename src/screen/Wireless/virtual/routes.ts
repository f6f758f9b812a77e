import type { NoParams, Rows } from '#/navigation/row';

/** Without `deviceId` the form adds a device. */
type VirtualFormParams = { deviceId?: string; title?: string };

type Params = {
  GroupDeviceManageScreen: NoParams;
  /** `typeTag` 1 marks a group of devices. */
  VirtualDeviceList: { typeId: string; title?: string; canAdd?: boolean; typeTag?: unknown };
  AddDeviceScreen: VirtualFormParams & { typeId: string };
  AddGroupDeviceScreen: VirtualFormParams & { typeId: string };
  GroupDeviceAddScreen: VirtualFormParams & { type: 'security' | 'virtualSensor' | 'dooraccessg' };
};

export const routes: Rows<Params> = {
  GroupDeviceManageScreen: { title: ['fixed', 'virtual_group_device'], screen: () => import('./GroupDeviceManageScreen') },
  VirtualDeviceList: { screen: () => import('./VirtualDeviceList') },
  AddDeviceScreen: { title: ['nonEmpty', 'combined_add_virtual_group_device'], forAdmins: true, screen: () => import('./AddDeviceScreen') },
  AddGroupDeviceScreen: {
    title: ['nonEmpty', 'combined_add_virtual_group_device'],
    forAdmins: true,
    screen: () => import('./AddGroupDeviceScreen'),
  },
  GroupDeviceAddScreen: {
    title: ['nonEmpty', 'add_device'],
    right: [{ text: 'save', when: 'type' }],
    forAdmins: true,
    screen: () => import('./GroupDeviceAddScreen'),
  },
};
