import { useEffect, useEffectEvent } from 'react';
import { useIsActive } from './useIsActive';

/** Calls `poll` every `ms` for as long as `on` is set, and pauses while the app is in the background. */
export function usePoll(on: boolean, ms: number, poll: () => unknown) {
  const tick = useEffectEvent(poll);
  const active = useIsActive();
  useEffect(() => {
    if (!on || !active) return undefined;
    const timer = setInterval(() => void tick(), ms);
    return () => clearInterval(timer);
  }, [on, active, ms]);
}
