// Plugs, on their tile and on their page.
import { checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, getFunValType } from './funs';

type Device = Partial<DeviceRecord>;

export const plugKey = (device: Device) => (checkHasFun(device, 'switch') ? 'switch' : 'plug_status');

export const isPlugOn = (device: Device, values: FunValMap) => checkTrueOrFalse(values[plugKey(device)]);

/** A `plug_status` takes "1" and "0", unless it is described as a flag. */
export function togglePlug(device: Device, values: FunValMap): Write[] {
  const funNo = plugKey(device);
  const next = !isPlugOn(device, values);
  const isFlag = funNo === 'switch' || String(getFunValType(device, funNo)) === '1';
  return [{ funNo, value: isFlag ? next : Number(next), hold: true }];
}
