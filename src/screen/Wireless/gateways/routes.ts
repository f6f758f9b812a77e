import type { NoParams, Rows } from '#/navigation/row';
import type { SnBleInfo } from '#/service/wireless';
import type { Scanned } from '../shared/TypeInstead';

/** A Wi-Fi device as the discovery found it. `bleName` is its advertised name. */
type WifiDevice = { sn?: string; bleName?: string; deviceName?: string; iconType?: string; rssi?: number; deviceDetail?: SnBleInfo };

type Params = {
  AddGatewayScreen: NoParams;
  NetworkManagement: NoParams;
  /** `sn` is the new gateway. */
  ConfigThreadNetwork: { sn?: string };
  HostChoose: WifiDevice;
  AddWifiDeviceScreen: WifiDevice & { hostId?: string };
  /** "add" while a device is being added. A save leads back, or to `okNavigateTo`. */
  AddBLEDeviceScreen: { sn?: string; fromPage?: string; deviceName?: string; okNavigateTo?: string };
  /** "ble" exchanges keys with a lock's module, "wifi" tells it the Wi-Fi. */
  FindDsmBlueScreen: { configType?: 'ble' | 'wifi' };
  /** `sn` is the module's advertised name. */
  WifiConnectScreen: { sn?: string };
  /** With `hasExtra` the code can be typed instead. */
  DsmScanScreen: { hasExtra?: boolean };
  /** `codeValue` is the gateway's id. */
  WirelessQelGatewaySelectWifi: { codeValue?: string };
};

type Answers = { DsmScanScreen: Scanned };

export const routes: Rows<Params, Answers> = {
  AddGatewayScreen: { forAdmins: true, screen: () => import('./adding/AddGatewayScreen') },
  NetworkManagement: { forAdmins: true, screen: () => import('./networks/NetworkManagement') },
  ConfigThreadNetwork: { noLink: true, forAdmins: true, screen: () => import('./networks/ConfigThreadNetwork') },
  HostChoose: { noLink: true, forAdmins: true, screen: () => import('./wifiDevice/HostChoose') },
  AddWifiDeviceScreen: { noLink: true, forAdmins: true, screen: () => import('./wifiDevice/AddWifiDeviceScreen') },
  AddBLEDeviceScreen: { forAdmins: true, screen: () => import('./wifiDevice/AddBLEDeviceScreen') },
  FindDsmBlueScreen: { forAdmins: true, screen: () => import('./lockModule/FindDsmBlueScreen') },
  WifiConnectScreen: { noLink: true, forAdmins: true, screen: () => import('./lockModule/WifiConnectScreen') },
  DsmScanScreen: { screen: () => import('./lockModule/DsmScanScreen'), noLink: true },
  WirelessQelGatewaySelectWifi: { noLink: true, forAdmins: true, screen: () => import('./ChangeGatewayWifiScreen') },
};
