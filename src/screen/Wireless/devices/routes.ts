import type { NoParams, Rows } from '#/navigation/row';
import type { FirmwareInfo } from '#/service/wireless';

type Named = { deviceId: string; deviceName?: string };

type Params = {
  WirelessDeviceListScreen: NoParams;
  DeviceAddressScreen: NoParams;
  /** `sn` is the serial number, `oldVer` the firmware that runs now. */
  WirelessUpdateScreen: { deviceId: string; versionInfo?: FirmwareInfo; sn?: string; oldVer?: string };
  HostUpdateScreen: { deviceId: string; upgradeVer?: string };
  /** `cDevId` is the local id of the group or device. "group" lists groups to join. */
  WirelessGroupSelectScreen: { deviceId: string; cDevId?: string | number; type?: string };
  WirelessGroupManagerScreen: { deviceId: string; cDevId?: string | number };
  WirelessGroupDeviceScreen: Named;
  WirelessGroupDetailScreen: Named & { searchMode?: boolean; searchCommandId?: string };
  WirelessQelGetewayScreen: Named;
  WirelessQelGatewayNetList: Named;
  WirelessQelGatewayList: { deviceId: string };
  WirelessQelGatewaySyncList: { deviceId: string };
  /** `again` offers the devices that the gateway has already. */
  WirelessQelGatewayWaitSyncList: { deviceId: string; again?: boolean };
  WirelessDeviceAddCombinationScreen: { deviceId: string };
  WirelessCombinedChildDeviceBindScreen: { deviceId: string };
};

/** Whether a device was added. */
type Answers = { WirelessDeviceAddCombinationScreen: true };

export const routes: Rows<Params, Answers> = {
  WirelessDeviceListScreen: { screen: () => import('./list/WirelessDeviceListScreen') },
  DeviceAddressScreen: { screen: () => import('./LocatePanelScreen'), title: ['fixed', 'positioning'] },
  WirelessUpdateScreen: { forAdmins: true, screen: () => import('./firmware/DeviceUpdateScreen'), noLink: true },
  HostUpdateScreen: { forAdmins: true, screen: () => import('./firmware/GatewayUpdateScreen'), noLink: true },
  WirelessGroupSelectScreen: { screen: () => import('./group/GroupMembersScreen') },
  WirelessGroupManagerScreen: { screen: () => import('./group/GroupsOfDeviceScreen') },
  WirelessGroupDeviceScreen: { screen: () => import('./group/GroupDeviceScreen') },
  WirelessGroupDetailScreen: { screen: () => import('./group/GroupDetailScreen') },
  WirelessQelGetewayScreen: { screen: () => import('./gateway/GatewayScreen') },
  WirelessQelGatewayNetList: { screen: () => import('./gateway/JoinNetworkScreen') },
  WirelessQelGatewayList: { screen: () => import('./gateway/SubGatewaysScreen') },
  WirelessQelGatewaySyncList: { screen: () => import('./gateway/SyncedDevicesScreen') },
  WirelessQelGatewayWaitSyncList: { forAdmins: true, screen: () => import('./gateway/SyncScreen') },
  WirelessDeviceAddCombinationScreen: { noLink: false, forAdmins: true, screen: () => import('./group/AddCombinedDeviceScreen') },
  WirelessCombinedChildDeviceBindScreen: { screen: () => import('./group/CombinedSlotsScreen') },
};
