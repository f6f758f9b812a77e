import { checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import type { GateLockPageInfo } from '#/service/gatelock';
import type { DeviceRecord } from '#/service/records';
import { checkFunCanWrite, checkHasFun } from './funs';

type Lock = Pick<DeviceRecord, 'funList' | 'properties'>;

/** Some locks report a flag, others JSON with a `state`. */
export const lockIsOpen = (status: unknown) => checkTrueOrFalse(status) || checkTrueOrFalse(checkParseJson(status).state);

export const lockIsPaired = (device: Lock) => !!checkParseJson(device.properties?.pair_params).uuid;

/** Paired over Bluetooth, it is opened by its own functions and the service has no part in it. */
const opensDirectly = (device: Lock, info: GateLockPageInfo | undefined) =>
  (!info || info.showType === 'dsm') && checkHasFun(device, 'lock_state') && lockIsPaired(device);

/** Whether it has a button. While `info` is unknown, one that may open directly has: the tap asks again. */
export const lockIsOperable = (device: Lock, info: GateLockPageInfo | undefined) =>
  checkFunCanWrite(device, 'status') || opensDirectly(device, info);

export type LockStep = { does: 'refuse' | 'direct' | 'open' | 'close'; needsPassword: boolean };

/** What its button does now. */
export function lockStep(device: Lock, info: GateLockPageInfo, open: boolean): LockStep {
  if (!info.hasAuthOpen) return { does: 'refuse', needsPassword: false };
  if (opensDirectly(device, info)) return { does: 'direct', needsPassword: false };
  return { does: open && info.canClose ? 'close' : 'open', needsPassword: Number(info.openType) > 0 };
}
