import { addListener } from '../events/bus';
import type { BusEventKey, BusEvents } from '../events/events';
import { settleOnce, type StopOptions } from './settleOnce';

type Waiting<Key extends BusEventKey, T> = StopOptions & {
  on: Key;
  /** Returns the result, or `undefined` to keep waiting. */
  until: (payload: BusEvents[Key]) => T | undefined;
  /** Runs after subscribing, so that an immediate response isn't missed. */
  send?: () => unknown;
  timeout: number;
};

/** Waits for an event. Never rejects: resolves to undefined on timeout, on abort, and when `send` fails. */
export function waitFor<Key extends BusEventKey, T>({ on, until, send, ...stop }: Waiting<Key, T>) {
  return settleOnce<T>(stop, (settle) => {
    const { remove } = addListener(on, (payload) => {
      const result = until(payload);
      if (result !== undefined) settle(result);
    });
    (async () => send?.())().catch(() => settle());
    return remove;
  });
}
