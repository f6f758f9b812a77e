import { useEffect, useState } from 'react';

/** Counts down to 0, and begins again with each new `run`. Nothing while there is no run, or one without seconds. */
export function useSecondsLeft(run: { from?: number } | undefined) {
  const [tick, setTick] = useState<{ run: object; left: number }>();

  useEffect(() => {
    if (!run?.from) return;
    // By the clock: timers stand still while the app is in the background.
    const end = Date.now() + run.from * 1000;
    const timer = setInterval(() => {
      const left = Math.max(0, Math.round((end - Date.now()) / 1000));
      setTick({ run, left });
      if (left === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [run]);

  return run && tick?.run === run ? tick.left : run?.from;
}
