import { createContext, use, useEffect, useEffectEvent, useRef } from 'react';

/** Told when a finger comes down on a control and when it leaves, so that a pager around it stands still meanwhile. */
export const PagerLockContext = createContext<(held: boolean) => void>(() => {});

/** For a control: tells the pagers around it. They also turn again when the control goes under the finger, for instance with its device. */
export function usePagerLock() {
  const tell = use(PagerLockContext);
  const held = useRef(false);
  const letGo = useEffectEvent(() => held.current && tell(false));
  useEffect(() => () => void letGo(), []);
  return (holds: boolean) => {
    held.current = holds;
    tell(holds);
  };
}

/** True inside a row that can be swiped. The swipe begins at the row's end, where a switch must not react to it. */
export const InSwipeRowContext = createContext(false);
