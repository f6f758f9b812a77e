import { createOneAtATime } from '#/common/button/useOneAtATime';
import { addListener } from '#/core/events/bus';
import { getCurFunVal } from '#/core/home/values';
import { waitFor } from '#/core/loading/waitFor';
import type { FunKey } from '#/service/funKey';

/** By device, because an appliance may be started from several pages, one of which opens with the start. */
const starts = new Map<string, ReturnType<typeof createOneAtATime>>();

/** An appliance that hasn't begun by then is one that wasn't started. */
const TIMEOUT_MS = 5000;

/**
 * Keeps a second tap from starting an appliance twice: `startOnce(deviceId, ['work_state'], () => write(...))` does nothing while an earlier
 * start waits. The wait ends when one of these values has changed, when the start was refused, or after five seconds.
 */
export function startOnce(deviceId: string, states: readonly FunKey[], send: () => unknown) {
  const oneAtATime = starts.get(deviceId) ?? createOneAtATime();
  starts.set(deviceId, oneAtATime);
  const stateNow = () => JSON.stringify(states.map((funNo) => getCurFunVal(deviceId, funNo)));
  const before = stateNow();
  oneAtATime(async () => {
    // An appliance that has reported its old state before it refuses has nothing left that could be taken back.
    const refused = new AbortController();
    const refusals = addListener('control_refused', () => refused.abort());
    await waitFor({
      on: `device_fun_val_refresh_${deviceId}`,
      until: (change) => change?.takenBack || stateNow() !== before || undefined,
      send,
      signal: refused.signal,
      timeout: TIMEOUT_MS,
    });
    refusals.remove();
  });
}
