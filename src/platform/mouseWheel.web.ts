import { useEffect, useEffectEvent, useRef } from 'react';

export function useMouseWheel(roll: (distance: number) => void) {
  const ref = useRef<HTMLElement>(null);
  const onWheelEvent = useEffectEvent((event: WheelEvent) => {
    // With Ctrl it zooms the page.
    if (event.ctrlKey) return;
    event.preventDefault();
    roll(event.deltaY);
  });
  useEffect(() => {
    const listening = new AbortController();
    // React's own wheel listener is passive, and can't keep the page still.
    ref.current?.addEventListener('wheel', (event) => onWheelEvent(event), { passive: false, signal: listening.signal });
    return () => listening.abort();
  }, []);
  return ref;
}
