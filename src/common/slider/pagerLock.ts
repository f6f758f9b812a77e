import { createContext, use, useEffect, useEffectEvent, useRef } from 'react';

/** Called when a finger comes down on a control and when it leaves, so that a pager around it doesn't scroll meanwhile. */
export const PagerLockContext = createContext<(held: boolean) => void>(() => {});

/**
 * For a control: locks the pagers around it. They are also unlocked when the control is unmounted under the finger, for instance with its
 * device.
 */
export function usePagerLock() {
  const notifyPager = use(PagerLockContext);
  const held = useRef(false);
  const isGone = useRef(false);
  const letGo = useEffectEvent(() => held.current && notifyPager(false));
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      letGo();
    };
  }, []);
  return (holds: boolean) => {
    // On phones a gesture runs on another thread, and its call may come after the control is unmounted.
    if (isGone.current) return;
    held.current = holds;
    notifyPager(holds);
  };
}

/** True inside a row that can be swiped. The swipe begins at the row's end, where a switch must not react to it. */
export const InSwipeRowContext = createContext(false);
