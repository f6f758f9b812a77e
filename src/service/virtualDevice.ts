import type { DeviceRecord } from './records';
import { get, is, json } from './row';
import type { Candidate } from './shapes';

/** `typeTag` 1 marks a group of devices. */
export type VirtualDeviceType = { typeId: string; typeName: string; canAdd?: boolean; typeTag?: number };

/** A function of a virtual device, and the function of a real device that stands for it. */
export type VirtualFunMapEntry = {
  fun: string;
  funName?: string;
  /** It may stay without a device. */
  optionalTag?: boolean;
  mapDeviceId?: string;
  mapDeviceName?: string;
  mapDeviceDesc?: string;
  mapDeviceIconIndex?: string;
  mapFunNo?: string;
  mapFunNoName?: string;
  mapInnerFunNo?: string;
};

type Named = { typeId?: string; deviceId?: string; deviceName?: string; structId?: string; structName?: string };

/** The forms go back as they came, with what the user has changed. */
export type VirtualFunMapDeviceForm = Named & { funs?: VirtualFunMapEntry[] };
export type VirtualGroupDeviceForm = Named & { childDevices?: Candidate[] };

type Candidates = { list?: Candidate[] };

export const virtualDevice = {
  getVirtualDeviceTypeList: get('/virtualDevice/getVirtualDeviceTypeList', '', {
    answer: is<{ list?: VirtualDeviceType[] }>,
  }),
  getVirtualDeviceList: get('/virtualDevice/getVirtualDeviceList', 'typeId', { answer: is<DeviceRecord[]> }),
  getVirtualGroupDeviceForm: get('/virtualDevice/getVirtualGroupDeviceForm', 'typeId deviceId', {
    answer: is<VirtualGroupDeviceForm>,
  }),
  addOrUpdateVirtualGroupDevice: json('/virtualDevice/addOrUpdateVirtualGroupDevice', '', {
    body: is<VirtualGroupDeviceForm>,
    changes: 'devices',
  }),
  getVirtualFunMapDeviceForm: get('/virtualDevice/getVirtualFunMapDeviceForm', 'typeId deviceId', {
    answer: is<VirtualFunMapDeviceForm>,
  }),
  addOrUpdateVirtualFunMapDevice: json('/virtualDevice/addOrUpdateVirtualFunMapDevice', '', {
    body: is<VirtualFunMapDeviceForm>,
    changes: 'devices',
  }),
  getVirtualGroupDeviceSelectList: get('/virtualDevice/getVirtualGroupDeviceSelectList', 'typeId', { answer: is<Candidates> }),
  getVirtualFunMapDeviceSelectList: get('/virtualDevice/getVirtualFunMapDeviceSelectList', 'typeId fun', {
    answer: is<Candidates>,
  }),
  getVirtualFunMapByFun: get('/virtualDevice/getVirtualFunMapByFun', 'deviceId fun', { answer: is<Record<string, string>> }),
};
