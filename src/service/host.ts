import type { DeviceRecord } from './records';
import { form, get, is } from './row';

/** Another gateway, which this one may take under it. `selected` is 1 once it has. */
export type SubGateway = { hostId?: string; hostName?: string; roomName?: string; selected?: number };

type Addresses = { localIp?: string; exterIp?: string; mac?: string };

export type HostDetailInfo = {
  hostId?: string;
  hostName?: string;
  /** 1 online. */
  onlineStatus?: number;
  /** 1 the main one, 2 one under it. */
  gatewayRole?: number;
  gwConnectStatus?: boolean | null;
  parentHostInfo?: SubGateway;
  childHostInfo?: SubGateway[];
  threadDetail?: {
    wirelessNetInfo?: { netName?: string; /** A secret. */ networkKey?: string };
    threadIP?: string;
    syncDeviceCount?: number;
    unSyncDeviceCount?: number;
  };
  wiredNetworkInfo?: Addresses;
  wirelessNetworkInfo?: Addresses & { wifiInfo?: string };
};

type Version = { verName?: string };

export const host = {
  getAllHostId: get('/host/getAllHostId', '', { answer: is<string[]> }),
  /** Whether a gateway that is wired to the home network joins without Bluetooth. */
  checkHostCanAdd: form('/host/checkHostCanAdd', 'deviceId', { readOnly: true, answer: is<boolean> }),
  addHostToHome: form('/host/addHostToHome', 'deviceId passcode=', { changes: ['devices', 'networks'] }),
  getHostDetailInfo: get('/host/getHostDetailInfo', 'hostId', { answer: is<HostDetailInfo | undefined> }),
  addSubGateway: form('/host/addSubGateway', 'deviceId subDeviceId', { changes: 'networks' }),
  removeSubGateway: form('/host/removeSubGateway', 'deviceId subDeviceId', { changes: 'networks' }),
  getChildHostList: get('/host/getChildHostList', 'deviceId'),
  getSyncDeviceList: get('/host/getSyncDeviceList', 'hostId sync', { answer: is<{ list?: DeviceRecord[] }> }),
  /** A gateway that restarts doesn't answer, so its caller alone decides what a failure means. */
  getHostCurVer: get('/host/getHostCurVer', 'hostId', { result: 'silent', answer: is<Version> }),
  getHostLastNewVerInfo: get('/host/getHostLastNewVerInfo', 'deviceId', { answer: is<Version> }),
  upgradeHost: form('/host/upgradeHost', 'hostId updateVer'),
  getHostNetInfo: get('/host/getHostNetInfo', 'deviceId'),
};
