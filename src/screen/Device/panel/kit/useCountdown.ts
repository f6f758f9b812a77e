import { useState } from 'react';
import { useSecondsLeft } from '#/common/display/useSecondsLeft';

/**
 * The seconds that are left, counted down while `runs`. A new `reported` number takes over, and so does what `restart` is given.
 * A pause keeps the seconds that show.
 */
export function useCountdown(reported: number, runs: boolean) {
  const [start, setStart] = useState({ from: reported });
  const [known, setKnown] = useState({ reported, runs });
  // What still counted when the pause came.
  const left = useSecondsLeft(known.runs ? start : undefined) ?? start.from;
  const restart = (seconds: number) => setStart({ from: seconds });
  if (known.reported !== reported || known.runs !== runs) {
    setKnown({ reported, runs });
    restart(known.reported === reported ? left : reported);
  }
  return [left, restart] as const;
}
