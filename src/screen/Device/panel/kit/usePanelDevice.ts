import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { applyWrites, type Write } from '#/core/home/control';
import { useDeviceFunValMap } from '#/core/home/values';
import { checkHasFun, getCurFunValName } from '#/device/funs';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { usePageDevice } from '../../page/context';

/** A device with its current values, and what panels ask of them. For pages outside the device's own. */
export function useLiveDevice<Device extends DeviceRecord>(device: Device) {
  const values = useDeviceFunValMap(device.uuid);
  const has = (funNo: FunKey) => checkHasFun(device, funNo);
  return {
    device,
    values,
    on: checkTrueOrFalse(values.switch),
    has,
    /** The name of a function's value, or of `usual` while it has none. Empty when there is no name. */
    nameOf: (funNo: FunKey, usual = '') => getCurFunValName(device, funNo, values[funNo] || usual),
    /** A whole-number reading after its label, or false when the device lacks the function. */
    reading: (funNo: FunKey, label: string, unit: string) => has(funNo) && `${label} ${checkParseInt(values[funNo])}${unit}`,
    write: (writes: readonly Write[]) => applyWrites(device.uuid, writes),
  };
}

/** The same of the page's device. */
export const usePanelDevice = () => useLiveDevice(usePageDevice());
