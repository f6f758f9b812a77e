import type { NoParams, Rows, Undeclared } from '#/navigation/row';

type Params = {
  ScanCodeScreen: { onScan?: (code: string) => void };
  FindDeviceScreen: NoParams;
  AddWirelessDeviceScreen: Undeclared;
  AddWirelessDeviceResult: Undeclared;
  ScanBLEDeviceScreen: Undeclared;
};

export const routes: Rows<Params> = {
  ScanCodeScreen: { vertical: true },
  FindDeviceScreen: {},
  AddWirelessDeviceScreen: { noLink: true },
  AddWirelessDeviceResult: {},
  ScanBLEDeviceScreen: {},
};
