import { lamp, type Examples } from './example';

export const host: Examples<'host'> = {
  getAllHostId: ['HTG0001'],
  checkHostCanAdd: true,
  getHostDetailInfo: { hostId: 'HTG0001', hostName: 'Gateway', onlineStatus: 1, gatewayRole: 1 },
  getChildHostList: [{ sn: 'HTG0002', hostName: 'Upstairs gateway' }],
  getSyncDeviceList: { list: [lamp] },
  getHostCurVer: { verName: '2.4.0' },
  getHostLastNewVerInfo: { verName: '2.4.0' },
};
