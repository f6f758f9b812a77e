import { form, get, is } from './row';

export const host = {
  getAllHostId: get('/host/getAllHostId', '', { answer: is<string[] | undefined> }),
  /** Whether a gateway that is wired to the home network joins without Bluetooth. */
  checkHostCanAdd: form('/host/checkHostCanAdd', 'deviceId', { answer: is<boolean | undefined> }),
  addHostToHome: form('/host/addHostToHome', 'deviceId passcode='),
  getHostDetailInfo: get('/host/getHostDetailInfo', 'hostId'),
  addSubGateway: form('/host/addSubGateway', 'deviceId subDeviceId'),
  removeSubGateway: form('/host/removeSubGateway', 'deviceId subDeviceId'),
  getChildHostList: get('/host/getChildHostList', 'deviceId'),
  getSyncDeviceList: get('/host/getSyncDeviceList', 'hostId sync'),
  getHostCurVer: get('/host/getHostCurVer', 'hostId'),
  getHostLastNewVerInfo: get('/host/getHostLastNewVerInfo', 'deviceId'),
  upgradeHost: form('/host/upgradeHost', 'hostId updateVer'),
  getHostNetInfo: get('/host/getHostNetInfo', 'deviceId'),
};
