import type { NoParams, Rows } from '#/navigation/row';
import type { ScanEntry } from '../shared/scanList';
import type { Scanned } from '../shared/TypeInstead';

/** `deviceId` is the serial number. */
export type JoinedDevice = { id: string; name?: string; deviceId: string; rssi?: number; iconType?: string };

type Params = {
  ScanCodeScreen: NoParams;
  FindDeviceScreen: NoParams;
  /** Without `structId` the user is asked for each device's name and room. */
  AddWirelessDeviceScreen: { deviceSelectList?: readonly ScanEntry[]; netId?: string; structId?: string };
  AddWirelessDeviceResult: { devices?: JoinedDevice[] };
  ScanBLEDeviceScreen: NoParams;
};

type Answers = { /** A serial number. */ ScanCodeScreen: string; ScanBLEDeviceScreen: Scanned };

export const routes: Rows<Params, Answers> = {
  ScanCodeScreen: { screen: () => import('./ScanCodeScreen'), vertical: true, noLink: true },
  FindDeviceScreen: { forAdmins: true, screen: () => import('./discovery/FindDeviceScreen') },
  AddWirelessDeviceScreen: { screen: () => import('./batch/AddWirelessDeviceScreen'), noLink: true },
  AddWirelessDeviceResult: { screen: () => import('./AddWirelessDeviceResult') },
  ScanBLEDeviceScreen: { screen: () => import('./ScanBLEDeviceScreen'), noLink: true },
};
