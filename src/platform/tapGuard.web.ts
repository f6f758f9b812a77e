import { useEffect, useEffectEvent, useRef } from 'react';

/** A browser has drawn a change by then. */
const DRAWN_MS = 100;

/** A browser gives a whole turn of the wheel to what it shows under the mouse as that begins. So the turn begins once the guard has gone. */
function holdWheel() {
  const holding = new AbortController();
  addEventListener('wheel', (event) => event.preventDefault(), { passive: false, signal: holding.signal });
  setTimeout(() => holding.abort(), DRAWN_MS);
}

export function useOnlyTaps(leave: () => void) {
  const ref = useRef<HTMLElement>(null);
  const scroll = useEffectEvent((event: WheelEvent) => {
    event.preventDefault();
    leave();
    holdWheel();
  });
  useEffect(() => {
    const listening = new AbortController();
    const { signal } = listening;
    // Otherwise a field that the first tap has brought would lose the focus.
    ref.current?.addEventListener('mousedown', (event) => event.preventDefault(), { signal });
    ref.current?.addEventListener('wheel', (event) => scroll(event), { signal, passive: false });
    return () => listening.abort();
  }, []);
  return ref;
}
