import { useEffect, useState } from 'react';

/** Counts down to 0, from `seconds` whenever `cause` changes. A change without seconds leaves it running. Nothing before its first start. */
export function useCountdown(seconds: number | undefined, cause: string) {
  const [seen, setSeen] = useState(cause);
  const [run, setRun] = useState({ from: seconds });
  const [left, setLeft] = useState(seconds);
  if (cause !== seen) {
    setSeen(cause);
    if (seconds !== undefined) {
      setRun({ from: seconds });
      setLeft(seconds);
    }
  }

  useEffect(() => {
    if (!run.from) return;
    // By the clock: timers stand still while the app is in the background.
    const end = Date.now() + run.from * 1000;
    const timer = setInterval(() => {
      const now = Math.max(0, Math.round((end - Date.now()) / 1000));
      setLeft(now);
      if (now === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [run]);

  return left;
}
