import { checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import type { GateLockPageInfo } from '#/service/gatelock';
import type { DeviceRecord } from '#/service/records';
import { checkFunCanWrite, checkHasFun } from './funs';

type Lock = Pick<DeviceRecord, 'funList' | 'properties'>;

/** Some locks report a flag, others JSON with a `state`. */
export const lockIsOpen = (status: unknown) => checkTrueOrFalse(status) || checkTrueOrFalse(checkParseJson(status).state);

export const lockIsPaired = (device: Lock) => !!checkParseJson(device.properties?.pair_params).uuid;

/** Whether the app opens the lock by its own functions, without the service: when it is paired over Bluetooth. */
export const opensDirectly = (device: Lock, info: GateLockPageInfo | undefined) =>
  (!info || info.showType === 'dsm') && checkHasFun(device, 'lock_state') && lockIsPaired(device);

/** Whether the lock has a button in lists. While `info` is unknown, a lock that may open directly has one, and a tap on it loads `info`. */
export const lockIsOperable = (device: Lock, info: GateLockPageInfo | undefined) =>
  checkFunCanWrite(device, 'status') || opensDirectly(device, info);

export type LockStep = { does: 'refuse' | 'direct' | 'open' | 'close'; needsPassword: boolean };

/** What its button does now. */
export function lockStep(device: Lock, info: GateLockPageInfo, open: boolean): LockStep {
  if (!info.hasAuthOpen) return { does: 'refuse', needsPassword: false };
  if (opensDirectly(device, info)) return { does: 'direct', needsPassword: false };
  return { does: open && info.canClose ? 'close' : 'open', needsPassword: (info.openType ?? 0) > 0 };
}

/** What the lock's page offers. Nothing that `info` has to allow is offered while that is unknown. */
export function lockPage(device: Lock, info: GateLockPageInfo | undefined, open: boolean) {
  const isDsm = info?.showType === 'dsm';
  const direct = isDsm && opensDirectly(device, info);
  const writable = checkFunCanWrite(device, 'status');
  const mayLock = !direct && !!info?.canClose;
  const supported = direct || writable;
  const link = direct ? 'connected' : 'not_connected';
  function button() {
    if (!info?.hasAuthOpen || !(writable || isDsm)) return undefined;
    if (isDsm && !direct) return 'unsupported';
    return open && mayLock ? 'close' : 'open';
  }
  return {
    isDsm,
    /** Whether the app can open this lock at all. If not, sliding the page's handle only shows a message that says so. */
    supported,
    slides: supported && (!open || mayLock),
    /** The state of a paired lock's link to the phone. */
    link: isDsm && checkHasFun(device, 'lock_state') ? link : undefined,
    button: button(),
    temporary: isDsm ? 'dsm' : info?.showType === 'djlock' ? 'djlock' : undefined,
  } as const;
}

export const PASSWORD_LENGTH = 6;

/** What the keypad can enter, or nothing, which clears the password. */
export const isDoorPassword = (text: string) => text === '' || (text.length === PASSWORD_LENGTH && /^\d+$/.test(text));
