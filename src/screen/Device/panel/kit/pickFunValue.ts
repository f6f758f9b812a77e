import { applyWrites } from '#/core/home/control';
import { getCurFunVal } from '#/core/home/values';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { turnWheel } from '../../setting/kit/askRow';

/** Offers a function's named values on a wheel, and sends the chosen one. Nothing happens when the device names none. */
export async function pickFunValue(device: Partial<DeviceRecord>, funNo: FunKey, title: string, { hold = false } = {}) {
  const names = Object.entries(device.mapFunValShowNames?.[funNo] ?? {});
  if (!device.uuid || names.length === 0) return;
  const options = names.map(([value, label]) => ({ value, label }));
  const value = await turnWheel(title, options, getCurFunVal(device.uuid, funNo));
  if (value !== undefined) applyWrites(device.uuid, [{ funNo, value, hold }]);
}
