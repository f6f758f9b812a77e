// What a device's record says about its functions. The function key comes first, unlike in the app's own `device/funs.ts`.
import { checkParseFloat, checkTrueOrFalse } from '#/core/format/check';
import * as funs from '#/device/funs';
import { toFunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';

export type Device = Partial<DeviceRecord> | null | undefined;

export const getDeviceFunConfig = (funNo: string | number, device: Device) =>
  funNo === '' ? undefined : funs.getDeviceFunConfig(device, toFunKey(String(funNo)));

export const checkHasFun = (funNo: string, device: Device) => funs.checkHasFun(device, toFunKey(funNo));
export const checkFunCanWrite = (funNo: string, device: Device) => funs.checkFunCanWrite(device, toFunKey(funNo));

/** Those of the keys that the device has. */
export const checkHasFuns = (funNos: readonly string[] | undefined, device: Device) =>
  funNos?.filter((funNo) => checkHasFun(funNo, device)) ?? [];

const limit =
  (field: 'minVal' | 'maxVal') =>
  (funNo: string, device: Device, fallback: number | null = 0) =>
    checkParseFloat(getDeviceFunConfig(funNo, device)?.[field], fallback ?? 0);

export const getDeviceFunMinVal = limit('minVal');
export const getDeviceFunMaxVal = limit('maxVal');

export const getFunNoName = (funNo: string, device: Device, fallback = '') => getDeviceFunConfig(funNo, device)?.funNoName || fallback;

export const getFunNoFunValShowNames = (funNo: string, device: Device) => device?.mapFunValShowNames?.[funNo] ?? {};

export const getFunValName = (funNo: string, device: Device, value: string | number | undefined, fallback: string | null = '') =>
  value == null || !device?.mapFunValShowNames ? fallback : funs.getCurFunValName(device, toFunKey(funNo), value) || (fallback ?? '');

export const getFunNoValidVals = (funNo: string, device: Device, fallback: string[] = []) =>
  getDeviceFunConfig(funNo, device)?.validVals ?? fallback;

export const getPickerData = (funNo: string, device: Device) =>
  getFunNoValidVals(funNo, device).map((value) => ({ label: getFunValName(funNo, device, value) || value, value }));

/** For a function that is no on/off flag, every value but "0" counts as on. */
export const formatBoolVal = (device: Device, value: unknown, funNo = 'switch') =>
  String(getDeviceFunConfig(funNo, device)?.valType) === '1' ? checkTrueOrFalse(value) : value !== '0';

/** Whether a function can be used now: the switch always, any other while the device is on. */
export const getSwitchVal = (device: Device, values: Record<string, unknown> | undefined, funNo: string) =>
  funNo === 'switch' || !checkHasFun('switch', device) || formatBoolVal(device, values?.switch);
