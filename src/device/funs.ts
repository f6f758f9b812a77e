import { checkParseFloat, checkParseInt, checkValMapEmpty } from '#/core/format/check';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord, FunEntry } from '#/service/records';
import { kindOf } from './kinds';

/** Every look-up takes a missing record, and one without functions. */
type Device = Pick<DeviceRecord, 'funList' | 'mapFunValShowNames'> | null | undefined;

export const getDeviceFunConfig = (device: Device, key: FunKey) => device?.funList?.find(({ funNo }) => funNo === key);

export const checkHasFun = (device: Device, key: FunKey) => getDeviceFunConfig(device, key) !== undefined;
/** At least one of them. */
export const checkHasFuns = (device: Device, keys: readonly FunKey[]) => keys.some((key) => checkHasFun(device, key));
export const checkFunCanRead = (device: Device, key: FunKey) => !!getDeviceFunConfig(device, key)?.canRead;
export const checkFunCanWrite = (device: Device, key: FunKey) => !!getDeviceFunConfig(device, key)?.canControl;
export const checkHasFunValidVal = (device: Device, key: FunKey, value: string | number | boolean) =>
  getDeviceFunConfig(device, key)?.validVals?.some((valid) => valid === String(value)) ?? false;

/** The caller's default stands in for a missing entry or figure. A record without any functions gives the usual one. */
const figure =
  (field: 'minVal' | 'maxVal' | 'step' | 'scale', usual: number, read = checkParseFloat) =>
  (device: Device, key: FunKey, fallback = usual) =>
    device?.funList ? read(getDeviceFunConfig(device, key)?.[field], fallback) : usual;

export const getDeviceFunMinVal = figure('minVal', 0);
export const getDeviceFunMaxVal = figure('maxVal', 0);
export const getDeviceFunStepVal = figure('step', 1);
export const getDeviceFunScaleVal = figure('scale', 1, checkParseInt);

export const getDeviceFunUnit = (device: Device, key: FunKey, fallback = '') =>
  device?.funList ? getDeviceFunConfig(device, key)?.unit || fallback : '';

/** The device's own unit, else the usual one of its kind. */
export function unitOf(device: Partial<DeviceRecord>, funNo: FunKey) {
  const { funs = [], units = [] } = kindOf(device.pageType).statistics ?? {};
  return getDeviceFunUnit(device, funNo) || (units[funs.indexOf(funNo)] ?? '');
}

export const getFunValType = (device: Device, key: FunKey) => getDeviceFunConfig(device, key)?.valType;

export const getDeviceFunValidValsMap = (device: Device): Record<string, string[]> =>
  Object.fromEntries(device?.funList?.flatMap(({ funNo, validVals }) => (validVals ? [[funNo, validVals]] : [])) ?? []);

/** The valid values that have a name, in the order of the names. */
export function getDeviceFunValidValsArray(device: Device, key: FunKey) {
  const valid = getDeviceFunConfig(device, key)?.validVals ?? [];
  return Object.entries(device?.mapFunValShowNames?.[key] ?? {}).flatMap(([value, name]) => (valid.includes(value) ? { name, value } : []));
}

export const getCurFunValName = (device: Device, key: FunKey, value: string | number) => device?.mapFunValShowNames?.[key]?.[value] ?? '';

/** More values than any picker can offer. A device that reports a senseless range must not freeze the app. */
const MAX_STEPS = 100_000;

const decimalsOf = (value: number) => value.toFixed(10).replace(/0+$/, '').split('.')[1]?.length ?? 0;

function stepsOf({ minVal, maxVal, step }: FunEntry) {
  const min = parseFloat(String(minVal ?? 0));
  const max = parseFloat(String(maxVal ?? 0));
  const stride = Math.abs(parseFloat(String(step))) || 1;
  const decimals = Math.max(decimalsOf(stride), decimalsOf(min));
  // 0.3 / 0.1 is a hair less than 3.
  const length = Math.min(Math.floor((max - min) / stride + 1e-9) + 1, MAX_STEPS);
  return Array.from({ length }, (_, index) => Number((min + index * stride).toFixed(decimals)) || 0);
}

/** What a picker shows, to the value that it means. */
export function getFunNameToValMap(fun: FunEntry): Record<string, string | number> {
  if (!checkValMapEmpty(fun.funVals)) return Object.fromEntries(Object.entries(fun.funVals ?? {}).map(([value, name]) => [name, value]));
  if (String(fun.valType) !== '4' || fun.funNo === 'hue') return {};
  return Object.fromEntries(stepsOf(fun).map((value) => [`${value}${fun.unit ?? ''}`, value]));
}

function hueLimit(device: Device, field: 'minVal' | 'maxVal', fallback: number) {
  const limit = parseInt(String(getDeviceFunConfig(device, 'hue')?.[field] ?? ''), 16);
  return Number.isNaN(limit) ? fallback : limit;
}

export const getMinHue = (device: Device) => hueLimit(device, 'minVal', 0);
export const getMaxHue = (device: Device) => hueLimit(device, 'maxVal', 0xffffff);

const nameByCode = (keys: TextKey[]) => (code: string | number | null | undefined, t: (key: TextKey) => string) => {
  const key = keys.find((_, index) => String(index) === String(code));
  return key ? t(key) : '';
};

export const getCompareName = nameByCode(['equal', 'greater', 'less']);
export const getLastCompareName = nameByCode(['last', 'last_above', 'last_below']);
