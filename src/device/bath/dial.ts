import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { getDeviceFunConfig } from '../funs';

/** A value that a dial can be turned to, and what stands on the dial for it. */
export type Stop = { value: string; name: string };

/** The valid values of a function, each with its own name. A value without a name has an empty place on the dial. */
export const stopsOf = (device: Partial<DeviceRecord>, funNo: FunKey): Stop[] =>
  (getDeviceFunConfig(device, funNo)?.validVals ?? []).map((valid) => {
    const value = String(valid);
    return { value, name: device.mapFunValShowNames?.[funNo]?.[value] ?? '' };
  });

/** How far a finger travels from one value to the next, in points. */
const TRAVEL = 40;

/**
 * The position that a finger has reached from `position` after `travelled` points to the right, which turns a dial back.
 * A device may report a value that is not on the dial. Its position is -1, and a dial turns only forwards from there.
 */
export function turnedTo(position: number, travelled: number, count: number) {
  'worklet';
  if (Math.abs(travelled) <= TRAVEL) return position;
  const steps = Math.floor(Math.abs(travelled) / TRAVEL);
  if (travelled < 0) return Math.min(position + steps, count - 1);
  return position < 0 ? position : Math.max(position - steps, 0);
}
