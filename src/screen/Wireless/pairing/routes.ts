import type { NoParams, Rows } from '#/navigation/row';
import type { ScanEntry } from '../shared/scanList';

/** `deviceId` is the serial number. */
export type JoinedDevice = { id: string; name?: string; deviceId: string; rssi?: number; iconType?: string };

type Params = {
  ScanCodeScreen: { onScan?: (code: string) => void };
  FindDeviceScreen: NoParams;
  /** Without `structId` the user is asked for each device's name and room. */
  AddWirelessDeviceScreen: { deviceSelectList?: readonly ScanEntry[]; netId?: string; structId?: string };
  AddWirelessDeviceResult: { devices?: JoinedDevice[] };
  /** Both are called after the scanner has closed. `getScanDevice` gets an advertised name. */
  ScanBLEDeviceScreen: { openScanModal?: () => void; getScanDevice?: (name: string) => void };
};

export const routes: Rows<Params> = {
  ScanCodeScreen: { screen: () => import('./ScanCodeScreen'), vertical: true },
  FindDeviceScreen: { screen: () => import('./discovery/FindDeviceScreen') },
  AddWirelessDeviceScreen: { screen: () => import('./batch/AddWirelessDeviceScreen'), noLink: true },
  AddWirelessDeviceResult: { screen: () => import('./AddWirelessDeviceResult') },
  ScanBLEDeviceScreen: { screen: () => import('./ScanBLEDeviceScreen') },
};
