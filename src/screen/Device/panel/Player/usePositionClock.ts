import { useEffect, useRef, useState } from 'react';
import type { Film } from '#/device/playerFilm';
import { useMayMove } from '../../page/context';

/**
 * Counts on by the clock from what the player last reported, so that a phone that slept is not behind. Its caller renders every second.
 * The second value moves it: a player that is sent back to where it last reported to be has nothing new to report.
 */
export function usePositionClock({ duration, runs, reports: [inInfo, own] }: Film) {
  const ticks = useMayMove() && runs;
  const [clock, setClock] = useState({ inInfo, own, seconds: inInfo ?? own ?? 0 });
  if (clock.inInfo !== inInfo || clock.own !== own) {
    const changed = clock.inInfo === inInfo ? own : inInfo;
    setClock({ inInfo, own, seconds: changed ?? clock.seconds });
  }

  const countedAt = useRef(0);
  useEffect(() => void (countedAt.current = Date.now()), [inInfo, own, runs]);
  useEffect(() => {
    if (!ticks) return;
    const timer = setInterval(() => {
      const passed = (Date.now() - countedAt.current) / 1000;
      countedAt.current = Date.now();
      setClock((last) => ({ ...last, seconds: last.seconds + passed }));
    }, 1000);
    return () => clearInterval(timer);
  }, [ticks]);

  function moveTo(seconds: number) {
    countedAt.current = Date.now();
    setClock((last) => ({ ...last, seconds }));
  }
  return [Math.min(Math.floor(clock.seconds), duration), moveTo] as const;
}
