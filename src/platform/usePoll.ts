import { useEffect, useEffectEvent } from 'react';
import { useIsActive } from './useIsActive';

/** Asks every `ms` for as long as `on` is set, and rests while the app is in the background. */
export function usePoll(on: boolean, ms: number, ask: () => unknown) {
  const tick = useEffectEvent(ask);
  const active = useIsActive();
  useEffect(() => {
    if (!on || !active) return undefined;
    const timer = setInterval(() => void tick(), ms);
    return () => clearInterval(timer);
  }, [on, active, ms]);
}
