import { useEffect, useState } from 'react';

/**
 * The seconds that are left, counted down while `runs`. A new `reported` number takes over, and so does what `restart` is given.
 * A pause keeps the seconds that show. It goes by the clock, so a phone that slept is right again at the next second.
 */
export function useCountdown(reported: number, runs: boolean) {
  const [left, setLeft] = useState(reported);
  /** What the running second hand counts from; each is a new object, so that the same number starts it again, too. */
  const [start, setStart] = useState({ seconds: reported });
  const [known, setKnown] = useState({ reported, runs });

  function restart(seconds: number) {
    setLeft(seconds);
    setStart({ seconds });
  }
  if (known.reported !== reported || known.runs !== runs) {
    setKnown({ reported, runs });
    restart(known.reported === reported ? left : reported);
  }

  useEffect(() => {
    if (!runs) return;
    const since = Date.now();
    const timer = setInterval(() => setLeft(Math.max(0, start.seconds - Math.round((Date.now() - since) / 1000))), 1000);
    return () => clearInterval(timer);
  }, [start, runs]);

  return [left, restart] as const;
}
