// All that screens ask of Bluetooth: `import * as BLEUtil from '#/core/bluetooth/BLEUtil'`.
export { identifyDevice } from './attributes';
export { configSingleDevice, type CommissionStep } from './commission';
export { checkBLEConnected, linkTo, disConnect, type BleOutcome } from './link';
export { removeVQPrefix } from './names';
export { checkBLEOpen, checkDeviceScanned, getAllDevicesRssi, getResetResult, isSeenByScan, openBLE, startScan, stopScan } from './radio';
export { configDSMBleKey, configDSMWifi, configWifi, getPassCode, resetDevice } from './setUp';
export { upgradeDevice } from './upgrade';
