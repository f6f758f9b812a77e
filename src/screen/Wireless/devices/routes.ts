import type { NoParams, Rows, Undeclared } from '#/navigation/row';

type Params = {
  WirelessDeviceListScreen: NoParams;
  DeviceAddressScreen: NoParams;
  WirelessUpdateScreen: Undeclared;
  HostUpdateScreen: Undeclared;
  /** `roomId` is where the candidates are looked for first. */
  WirelessGroupSelectScreen: { deviceId: string; cDevId?: string | number; roomId?: string };
  WirelessGroupManagerScreen: { deviceId: string; cDevId?: string };
  WirelessGroupDeviceScreen: { deviceId: string; deviceName?: string };
  WirelessGroupDetailScreen: { deviceId: string; deviceName?: string; searchMode?: boolean; searchCommandId?: string };
  WirelessQelGetewayScreen: { deviceId: string; deviceName?: string };
  WirelessQelGatewayNetList: Undeclared;
  WirelessQelGatewayList: Undeclared;
  WirelessQelGatewaySyncList: { deviceId: string };
  WirelessQelGatewayWaitSyncList: Undeclared;
  WirelessDeviceAddCombinationScreen: Undeclared;
  WirelessCombinedChildDeviceBindScreen: { deviceId: string };
};

export const routes: Rows<Params> = {
  WirelessDeviceListScreen: { screen: () => import('./list/WirelessDeviceListScreen') },
  DeviceAddressScreen: {},
  WirelessUpdateScreen: { noLink: true },
  HostUpdateScreen: { noLink: true },
  WirelessGroupSelectScreen: {},
  WirelessGroupManagerScreen: {},
  WirelessGroupDeviceScreen: {},
  WirelessGroupDetailScreen: {},
  WirelessQelGetewayScreen: {},
  WirelessQelGatewayNetList: {},
  WirelessQelGatewayList: {},
  WirelessQelGatewaySyncList: {},
  WirelessQelGatewayWaitSyncList: {},
  WirelessDeviceAddCombinationScreen: {},
  WirelessCombinedChildDeviceBindScreen: {},
};
