import { form, get } from './row';

export const fwVerUpgrade = {
  startOTA: form('/fwVerUpgrade/startOTA', 'deviceId targetVer url', { changes: 'settings' }),
  getCanUpgradeDeviceList: get('/fwVerUpgrade/getCanUpgradeDeviceList', 'id'),
};
