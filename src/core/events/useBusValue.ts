import { useSyncExternalStore } from 'react';
import { subscribe } from './bus';
import type { BusEventKey } from './events';

/**
 * Returns `read()`, and renders again when one of the events has changed it.
 * `read` must return a primitive or an immutable object from a store. A new object on each call would make React render forever.
 */
export function useBusValue<T>(keys: readonly BusEventKey[], read: () => T): T {
  const joined = keys.join('\n');
  return useSyncExternalStore((wake) => subscribe(joined.split('\n') as BusEventKey[], wake), read);
}
