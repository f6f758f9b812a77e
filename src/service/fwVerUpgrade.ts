import { form, get } from './row';

export const fwVerUpgrade = {
  startOTA: form('/fwVerUpgrade/startOTA', 'deviceId targetVer url'),
  getCanUpgradeDeviceList: get('/fwVerUpgrade/getCanUpgradeDeviceList', 'id'),
};
