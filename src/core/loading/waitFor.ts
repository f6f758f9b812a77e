import { addListener } from '../events/bus';
import type { BusEventKey, BusEvents } from '../events/events';
import { settleOnce, type StopOptions } from './settleOnce';

type Waiting<Key extends BusEventKey, T> = StopOptions & {
  on: Key;
  /** The result, or `undefined` to go on waiting. */
  until: (payload: BusEvents[Key]) => T | undefined;
  /** Runs once we are listening, so that no answer is missed. */
  send?: () => unknown;
  limit: number;
};

/** Waits for an event. It never rejects: it gives nothing at the limit, on abort, and when sending fails. */
export function waitFor<Key extends BusEventKey, T>({ on, until, send, ...ending }: Waiting<Key, T>) {
  return settleOnce<T>(ending, (settle) => {
    const { remove } = addListener(on, (payload) => {
      const result = until(payload);
      if (result !== undefined) settle(result);
    });
    (async () => send?.())().catch(() => settle());
    return remove;
  });
}
