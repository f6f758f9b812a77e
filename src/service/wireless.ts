import type { DeviceRecord } from './records';
import { form, get, is, json } from './row';
import type { Candidate } from './shapes';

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
export type WirelessNet = { netId: string; name?: string; hostId?: string; hostName?: string; /** A secret. */ networkKey?: string };

/** All wireless devices and groups of the home. Without a flag the user may not. */
export type WirelessDevices = {
  deviceList?: DeviceRecord[];
  groupList?: DeviceRecord[];
  canAddDevice?: boolean;
  canAddGroup?: boolean;
  canAddHost?: boolean;
  canManageNet?: boolean;
};

/** What a wireless device carries. */
export type ChildDevices = {
  deviceList?: DeviceRecord[];
  /** The page's picture: its address, or the name of a built-in one. */
  imgUrl?: string;
  imgIndex?: string;
  /** Combined devices can be made of its endpoints. */
  showAddCombine?: boolean;
};

export type GroupMembers = { deviceList?: DeviceRecord[] };
export type GroupCandidates = { list?: DeviceRecord[] };

/** The newest firmware of a device. */
export type FirmwareInfo = { verName?: string; downUrl?: string; /** Its gateway can install it. */ canUpdateByHost?: boolean };

export type CombineProp = {
  keyName: string;
  value?: string;
  valueName?: string;
  canModify?: boolean;
  /** The choices: value to name. */
  mapSelect?: Record<string, string>;
};

export type CombineType = { name: string; endpointId: string | number; appDeviceTypeId: string; props?: CombineProp[] };

/** It goes back as it came, with what the user has changed. */
export type CombineDeviceAddForm = {
  name?: string;
  structId?: string;
  structName?: string;
  appDeviceTypes?: CombineType[];
  appDeviceTypeId?: string;
  appDeviceTypeName?: string;
  endpointId?: string | number;
  props?: CombineProp[];
};

/** A place of a combined device, and the device that fills it. */
export type CombineSlot = { keyName: string; deviceId?: string; deviceName?: string };

/** The state of a search that the service runs for the caller: ask `getAsyncCmdLogResult` for it. */
type Started = { id?: string };

/** How to reach a gateway over Bluetooth. A few expect the Wi-Fi name and password with their characters reversed. */
export type GatewayRadio = { moduleSn?: string; needReverseSSID?: boolean };

export const wireless = {
  getWirelessDevices: get('/wireless/getWirelessDevices', '', {
    answer: is<WirelessDevices>,
    updates: 'device.wireless',
  }),
  wirelessGetChildDevices: get('/wireless/getChildDevices', 'deviceId', {
    answer: is<ChildDevices>,
    updates: 'device.children',
  }),
  getSNBleInfo: get('/wireless/getSNBleInfo', 'id', { answer: is<SnBleInfo | undefined> }),
  getHomeNetInfo: get('/wireless/getHomeNetInfo'),
  getSearchPageInfo: get('/wireless/getSearchPageInfo'),
  netAccess: form('/wireless/netAccess', 'id netId', { answer: is<NetAccessInfo | undefined> }),
  updateThreadIp: form('/wireless/updateThreadIp', 'id ip'),
  reportNetAccessResult: form('/wireless/reportNetAccessResult', 'id result'),
  assignStruct: form('/wireless/assignStruct', 'id structId deviceName', { changes: 'devices' }),
  fixDeviceBySn: form('/wireless/fixDeviceBySn', 'id'),
  checkCanReset: get('/wireless/checkCanReset', 'id', { answer: is<boolean> }),
  resetDevice: form('/wireless/resetDevice', 'id passcode='),
  searchChildDevice: form('/wireless/searchDevices', 'parentDeviceId deviceTypeId searchStatus', { answer: is<Started | undefined> }),
  searchDevicesBySn: form('/wireless/searchDevicesBySn', 'sn parentId searchStatus', { answer: is<Started | undefined> }),
  getNetList: get('/wireless/getNetList', '', { answer: is<{ list?: WirelessNet[]; canAdd?: boolean }> }),
  createNetInfo: form('/wireless/createNetInfo', 'netName', { changes: 'networks' }),
  modifyNetName: form('/wireless/modifyNetName', 'netId netName', { changes: 'networks' }),
  delNet: form('/wireless/delNet', 'netId', { changes: 'networks' }),
  joinNetwork: form('/wireless/joinNetwork', 'deviceId netId', { changes: 'networks' }),
  getFilterCategories: get('/wireless/getFilterCategorys', '', { answer: is<{ uuid: string; name: string }[]> }),
  getGroupType4Add: get('/wireless/getGroupType4Add', 'netId', {
    answer: is<{ list?: { label: string; value: string }[] }>,
  }),
  addGroupDevice: form('/wireless/addGroupDevice', 'netId appDeviceTypeId structId deviceName', {
    changes: 'devices',
    answer: is<Pick<DeviceRecord, 'uuid' | 'cDevId'> | undefined>,
  }),
  getChildDevices4Group: get('/wireless/getChildDevices4Group', 'deviceId', { answer: is<GroupMembers> }),
  getChildDevices4Select: get('/wireless/getChildDevices4Select', 'deviceId', { answer: is<GroupCandidates> }),
  getGroupDevices: get('/wireless/getGroupDevices', 'deviceId', { answer: is<GroupMembers> }),
  getGroupDevices4Select: get('/wireless/getGroupDevices4Select', 'deviceId', { answer: is<GroupCandidates> }),
  syncDeviceToGateWay: form('/wireless/syncDeviceToGateWay', 'deviceId'),
  getLastNewVerInfo: get('/wireless/getLastNewVerInfo', 'deviceId', { answer: is<FirmwareInfo> }),
  reportUpdateResult: form('/wireless/reportUpdateResult', 'deviceId verName result'),
  getHostWirelessConfigInfoBySn: get('/wireless/getHostWirelessConfigInfoBySn', 'id', { answer: is<GatewayRadio> }),
  checkHostConfigOnline: get('/wireless/checkHostConfigOnline', 'id', { answer: is<boolean> }),
  getWirelessCombineDeviceAddForm: get('/wireless/getWirelessCombineDeviceAddForm', 'parentDeviceId', {
    answer: is<CombineDeviceAddForm>,
  }),
  addWirelessCombineDevice: json('/wireless/addWirelessCombineDevice', '', { body: is<CombineDeviceAddForm>, changes: 'devices' }),
  getWirelessCombineChildDevices: get('/wireless/getWirelessCombineChildDevices', 'deviceId', {
    answer: is<{ childDevices?: CombineSlot[] }>,
  }),
  getWirelessCombineChildSelectDevices: get('/wireless/getWirelessCombineChildSelectDevices', 'deviceId', {
    answer: is<(Candidate & { deviceName?: string })[]>,
  }),
  getHostBleNameBySn: get('/wireless/getHostBleNameBySn', 'id'),
  getTestVerList: get('/wireless/getTestVerList', 'id'),
  syncDevicesToGateWay: form('/wireless/syncDevicesToSpecifyGateWay', 'deviceIds, gatewayId forceAdd'),
};
