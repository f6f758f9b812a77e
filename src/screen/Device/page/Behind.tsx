import { createContext, use, useLayoutEffect, useSyncExternalStore, type ReactNode } from 'react';

export function createBehindSlot() {
  let held: ReactNode = null;
  let notify: (() => void) | undefined;
  return {
    read: () => held,
    put(node: ReactNode) {
      held = node;
      notify?.();
    },
    follow: (callback: () => void) => {
      notify = callback;
      return () => void (notify = undefined);
    },
  };
}

export const BehindSlot = createContext(createBehindSlot());

/**
 * Draws its children behind the whole page, header and tabs included, as a lamp's halo needs it. They are placed from the
 * page's upper left corner, and a change redraws nothing but them. A page has room for one.
 */
export function Behind({ children }: { children: ReactNode }) {
  const slot = use(BehindSlot);
  useLayoutEffect(() => slot.put(children), [slot, children]);
  useLayoutEffect(() => () => slot.put(null), [slot]);
  return null;
}

/** Where they appear. */
export function BehindOutlet() {
  const slot = use(BehindSlot);
  return useSyncExternalStore(slot.follow, slot.read);
}
