import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View } from 'react-native';

/** The listener must exist before the touch begins: only then does the browser wait for it before it scrolls. */
export function useTouchHold(view: RefObject<View | null>, held: boolean) {
  const onMove = useEffectEvent((event: Event) => held && event.cancelable && event.preventDefault());
  useEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement)) return;
    const listener = (event: Event) => onMove(event);
    element.addEventListener('touchmove', listener, { passive: false });
    return () => element.removeEventListener('touchmove', listener);
  }, [view]);
}
