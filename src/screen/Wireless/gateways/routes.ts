import type { NoParams, Rows, Undeclared } from '#/navigation/row';

type Params = {
  AddGatewayScreen: NoParams;
  NetworkManagement: NoParams;
  ConfigThreadNetwork: { sn?: string };
  AddWifiDeviceScreen: Undeclared;
  HostChoose: Undeclared;
  FindDsmBlueScreen: Undeclared;
  WifiConnectScreen: { sn?: string };
  AddBLEDeviceScreen: Undeclared;
  DsmScanScreen: Undeclared;
  WirelessQelGatewaySelectWifi: Undeclared;
};

export const routes: Rows<Params> = {
  AddGatewayScreen: {},
  NetworkManagement: {},
  ConfigThreadNetwork: {},
  AddWifiDeviceScreen: {},
  HostChoose: {},
  FindDsmBlueScreen: {},
  WifiConnectScreen: {},
  AddBLEDeviceScreen: {},
  DsmScanScreen: { title: ['fixed', '扫一扫'] },
  WirelessQelGatewaySelectWifi: {},
};
