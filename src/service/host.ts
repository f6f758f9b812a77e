import { form, get } from './row';

export const host = {
  getAllHostId: get('/host/getAllHostId'),
  checkHostCanAdd: form('/host/checkHostCanAdd', 'deviceId'),
  addHostToHome: form('/host/addHostToHome', 'deviceId passcode'),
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
