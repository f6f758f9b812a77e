import { useSyncExternalStore } from 'react';
import { follow } from './bus';
import type { BusEventKey } from './events';

/**
 * What `read` returns, again whenever one of the keys is posted.
 * It is a plain value or an object from the store, which a change replaces: one built here would be new each time, and React would never stop.
 */
export function useBusValue<T>(keys: readonly BusEventKey[], read: () => T): T {
  const joined = keys.join('\n');
  return useSyncExternalStore((wake) => follow(joined.split('\n') as BusEventKey[], wake), read);
}
