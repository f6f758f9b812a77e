import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { addListener } from '#/core/events/bus';
import { checkTrueOrFalse, isRecent, sleep } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useDevice } from '#/core/home/useDevice';
import { getCurFunVal, getDeviceFunValMap, useDeviceFunValMap, type FunValMap } from '#/core/home/values';
import { useLoad, useOnEvents } from '#/core/loading/useLoad';
import { waitFor } from '#/core/loading/waitFor';
import { asUncertain, type Reply } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { checkHasFun } from '#/device/funs';
import { lockIsOpen, lockIsOperable, lockStep } from '#/device/lock';
import { textNow } from '#/locales/text';
import type { GateLockPageInfo } from '#/service/gatelock';
import type { DeviceRecord } from '#/service/records';
import { useDisabledOperation } from './context';
import { useUntil } from './useUntil';

/** Shows a way to enter the password, and stays until `attempt` says that one was right. */
export type AskPassword = (attempt: (password: string) => Promise<boolean>) => unknown;

/** After so long the user has given up, and a door that opened then would stand open. */
const TAP_LIFETIME = 5000;
/** How long a paired lock has to say that it is open. */
const OPENING_TIMEOUT = 10_000;
/** How long a lock has to report what it did when the service's answer is lost. */
const REPORT_TIMEOUT = 3000;

/** Resolves to whether the lock has opened, or to undefined if the user knows why it has not. Nothing is stored, so whatever says "open" afterwards comes from the lock. */
async function unlockDirectly(deviceId: string) {
  const isOpen = () => lockIsOpen(getCurFunVal(deviceId, 'status'));
  const isReleased = () => checkTrueOrFalse(getCurFunVal(deviceId, 'lock_state'));
  // A value that is left from an earlier opening proves nothing, unless the lock pushes it again.
  const wasReleased = isReleased();
  // The command was refused or could not be sent, and the user knows.
  const refused = new AbortController();
  const refusals = addListener('control_refused', () => refused.abort());
  const opened = await waitFor({
    on: `device_report_${deviceId}`,
    async send() {
      const writes = (['lock_state', 'status'] as const).map((funNo) => ({ funNo, value: true, sendOnly: true }));
      if (!(await applyWrites(deviceId, writes).sent)) refused.abort();
    },
    signal: refused.signal,
    until: (pushed) => isOpen() || checkTrueOrFalse(pushed.lock_state) || undefined,
    timeout: OPENING_TIMEOUT,
  });
  refusals.remove();
  if (refused.signal.aborted) return undefined;
  // After a gap in the channel, the values come with a reload and not as a push.
  return opened ?? (isOpen() || (isReleased() && !wasReleased));
}

const reportOf = ({ status, lock_state }: FunValMap) => `${status}\n${lock_state}`;

/** Undefined when the request fails. */
const askInfo = (deviceId: string) => ServiceApi.getGateLockExPageInfo({ deviceId }).catch(() => undefined);

/** A door lock's state, and what its button does. A `silent` one doesn't tell when the lock's information fails to load: the tap asks again. */
export function useLock(device: DeviceRecord, askPassword: AskPassword, { silent = true } = {}) {
  const deviceId = device.uuid;
  const onlyShown = useDisabledOperation();
  const { properties } = useDevice(deviceId, !onlyShown && checkHasFun(device, 'lock_state'));
  const lock = { ...device, properties };
  const values = useDeviceFunValMap(deviceId);
  const [confirmed, confirm] = useUntil<boolean | undefined>(reportOf(values));
  // A lock that stayed shut reports the `status` that is already stored, and that too outranks the service's yes.
  const onReport = useEffectEvent((pushed: Record<string, unknown>) => {
    if (confirmed !== undefined && 'status' in pushed) confirm(undefined);
  });
  useEffect(() => addListener(`device_report_${deviceId}`, (pushed) => onReport(pushed)).remove, [deviceId]);
  /**
   * While the phone was cut off, the lock may have reported the same values as before. So after such a gap the service's yes counts only
   * until the home's values have been loaded again.
   */
  const mayHaveReported = useRef(false);
  useOnEvents(['pushes_missed'], () => void (mayHaveReported.current = true));
  const onValues = useEffectEvent((onlyOf?: string) => {
    // Some locks report no `status`. Without the service's yes, an open door would be drawn locked.
    const reportsStatus = getCurFunVal(deviceId, 'status') !== '';
    if (!onlyOf && mayHaveReported.current && confirmed !== undefined && reportsStatus) confirm(undefined);
  });
  useEffect(() => addListener('device_fun_vals_refresh', (values) => onValues(values.deviceId)).remove, []);
  const open = confirmed ?? lockIsOpen(values.status);
  const loaded = useLoad((options) => ServiceApi.getGateLockExPageInfo({ deviceId }, { silent: silent || options.silent }), [deviceId], {
    shows: 'locks',
  });
  const [askedAtTap, setInfo] = useState<GateLockPageInfo>();
  const info = loaded.data ?? askedAtTap;
  const [busy, setBusy] = useState(false);
  const oneAtATime = useOneAtATime();

  const lastReport = () => reportOf(getDeviceFunValMap(deviceId));

  function succeed(opened: boolean, at = lastReport()) {
    mayHaveReported.current = false;
    confirm(opened, at);
    toast(textNow(opened ? 'unlock_success' : 'lock_sucess_closed'), 'center');
    return true;
  }

  async function act(delay: number) {
    const askedAt = Date.now();
    if (delay) await sleep(delay);
    const known = info ?? (await askInfo(deviceId));
    if (!known) return;
    setInfo(known);
    if (!isRecent(askedAt, TAP_LIFETIME)) return toast(textNow('control_failed_check_network'), 'center');
    // Decided by the door as the user saw it: one that falls shut while the password is typed must not turn "lock" into "unlock".
    const { does, needsPassword } = lockStep(lock, known, open);
    if (does === 'refuse') return toast(textNow('no_unlock_permission'), 'center');
    if (does === 'direct') {
      const hasOpened = await unlockDirectly(deviceId);
      if (hasOpened) return succeed(true);
      return hasOpened === false ? toast(textNow('operation_failed'), 'center') : undefined;
    }
    const opens = does === 'open';
    const request = opens ? ServiceApi.openGateLockByPassword : ServiceApi.closeGateLockByPassword;
    const attempt = (password: string) => {
      // What the lock reports meanwhile is newer than the service's yes.
      const before = lastReport();
      const isOpen = () => lockIsOpen(getCurFunVal(deviceId, 'status'));
      const wasOpen = isOpen();
      const hasObeyed = () => (wasOpen !== opens && isOpen() === opens) || undefined;
      // Without an answer, the lock itself may tell. Nobody should have to open a door twice.
      const ifLost = async (reply: Reply): Promise<Reply> => {
        if (reply.unsent) return reply;
        const obeyed = hasObeyed() ?? (await waitFor({ on: `device_report_${deviceId}`, until: hasObeyed, timeout: REPORT_TIMEOUT }));
        return obeyed ? { code: '200' } : asUncertain(reply);
      };
      return request({ deviceId, password }, { ifLost }).then(
        () => succeed(opens, before),
        () => false,
      );
    };
    return needsPassword ? askPassword(attempt) : attempt('');
  }

  /** Does what the button does, once an animation of `delay` milliseconds has ended. */
  const actAfter = (delay: number) =>
    oneAtATime(() => {
      setBusy(true);
      return act(delay).finally(() => setBusy(false));
    });

  return {
    lock,
    open,
    info,
    operable: lockIsOperable(lock, info),
    /** Waiting for the service or the lock. */
    busy,
    act: () => actAfter(0),
    actAfter,
  };
}
