import type { DeviceRecord } from './records';
import { form, get, is, json } from './row';

/** What the service knows of a serial number. */
export type SnBleInfo = {
  /** The serial number. */
  uuid?: string;
  name?: string;
  iconIndex?: string;
  /** It may join a network of this home. */
  canAccess?: boolean;
  /** It is in a network already. */
  needReset?: boolean;
  /** It belongs to another home. */
  needPassCode?: boolean;
  /** It is set up over Wi-Fi through a gateway, not over Thread. */
  isWifiConfig?: boolean;
  wirelessCategoryId?: string;
  deviceType?: string;
};

/** What one device needs to join one network, as hexadecimal texts. */
export type NetAccessInfo = { networkKey: string; panId: string; channel: string; nodeId: string; netId?: string };

/** A Thread network. `hostId` is the gateway that holds it. */
export type WirelessNet = { netId: string; name?: string; hostId?: string; hostName?: string };

/** All wireless devices and groups of the home. Without a flag the user may not. */
export type WirelessDevices = {
  deviceList?: DeviceRecord[];
  groupList?: DeviceRecord[];
  canAddDevice?: boolean;
  canAddGroup?: boolean;
  canAddHost?: boolean;
  canManageNet?: boolean;
};

/** The state of a search that the service runs for the caller: ask `getAsyncCmdLogResult` for it. */
type Started = { id?: string };

/** How to reach a gateway over Bluetooth. A few expect the Wi-Fi name and password with their characters reversed. */
export type GatewayRadio = { moduleSn?: string; needReverseSSID?: boolean };

export const wireless = {
  getWirelessDevices: get('/wireless/getWirelessDevices', '', {
    answer: is<WirelessDevices | undefined>,
    updates: 'device.wireless',
  }),
  wirelessGetChildDevices: get('/wireless/getChildDevices', 'deviceId', {
    answer: is<{ deviceList?: DeviceRecord[] }>,
    updates: 'device.children',
  }),
  getSNBleInfo: get('/wireless/getSNBleInfo', 'id', { answer: is<SnBleInfo | undefined> }),
  getHomeNetInfo: get('/wireless/getHomeNetInfo'),
  getSearchPageInfo: get('/wireless/getSearchPageInfo'),
  netAccess: form('/wireless/netAccess', 'id netId', { answer: is<NetAccessInfo | undefined> }),
  updateThreadIp: form('/wireless/updateThreadIp', 'id ip'),
  reportNetAccessResult: form('/wireless/reportNetAccessResult', 'id result'),
  assignStruct: form('/wireless/assignStruct', 'id structId deviceName'),
  fixDeviceBySn: form('/wireless/fixDeviceBySn', 'id'),
  checkCanReset: get('/wireless/checkCanReset', 'id', { answer: is<boolean | undefined> }),
  resetDevice: form('/wireless/resetDevice', 'id passcode='),
  searchChildDevice: form('/wireless/searchDevices', 'parentDeviceId deviceTypeId searchStatus'),
  searchDevicesBySn: form('/wireless/searchDevicesBySn', 'sn parentId searchStatus', { answer: is<Started | undefined> }),
  getNetList: get('/wireless/getNetList', '', { answer: is<{ list?: WirelessNet[]; canAdd?: boolean }> }),
  createNetInfo: form('/wireless/createNetInfo', 'netName'),
  modifyNetName: form('/wireless/modifyNetName', 'netId netName'),
  delNet: form('/wireless/delNet', 'netId'),
  joinNetwork: form('/wireless/joinNetwork', 'deviceId netId'),
  getFilterCategories: get('/wireless/getFilterCategorys', '', { answer: is<{ uuid: string; name: string }[] | undefined> }),
  getGroupType4Add: get('/wireless/getGroupType4Add', 'netId', {
    answer: is<{ list?: { label: string; value: string }[] } | undefined>,
  }),
  addGroupDevice: form('/wireless/addGroupDevice', 'netId appDeviceTypeId structId deviceName', {
    answer: is<Pick<DeviceRecord, 'uuid' | 'cDevId'> | undefined>,
  }),
  getChildDevices4Group: get('/wireless/getChildDevices4Group', 'deviceId'),
  getChildDevices4Select: get('/wireless/getChildDevices4Select', 'deviceId'),
  getGroupDevices: get('/wireless/getGroupDevices', 'deviceId'),
  getGroupDevices4Select: get('/wireless/getGroupDevices4Select', 'deviceId'),
  syncDeviceToGateWay: form('/wireless/syncDeviceToGateWay', 'deviceId'),
  getLastNewVerInfo: get('/wireless/getLastNewVerInfo', 'deviceId'),
  reportUpdateResult: form('/wireless/reportUpdateResult', 'deviceId verName result'),
  getHostWirelessConfigInfoBySn: get('/wireless/getHostWirelessConfigInfoBySn', 'id', { answer: is<GatewayRadio | undefined> }),
  checkHostConfigOnline: get('/wireless/checkHostConfigOnline', 'id', { answer: is<boolean | undefined> }),
  getWirelessCombineDeviceAddForm: get('/wireless/getWirelessCombineDeviceAddForm', 'parentDeviceId'),
  addWirelessCombineDevice: json('/wireless/addWirelessCombineDevice', '', { body: is<unknown> }),
  getWirelessCombineChildDevices: get('/wireless/getWirelessCombineChildDevices', 'deviceId'),
  getWirelessCombineChildSelectDevices: get('/wireless/getWirelessCombineChildSelectDevices', 'deviceId'),
  getHostBleNameBySn: get('/wireless/getHostBleNameBySn', 'id'),
  getTestVerList: get('/wireless/getTestVerList', 'id'),
  syncDevicesToGateWay: form('/wireless/syncDevicesToSpecifyGateWay', 'deviceIds, gatewayId forceAdd'),
};
