import { now, type World } from './world';

type Timer = { due: number; run: () => void; timeout?: NodeJS.Timeout };

/** Timers on the simulated time, which runs at the real speed and can be moved forward. */
export function makeClock(world: World, closing: AbortSignal) {
  const timers = new Set<Timer>();

  function cancel(timer: Timer) {
    clearTimeout(timer.timeout);
    timers.delete(timer);
  }

  function fire(timer: Timer) {
    cancel(timer);
    timer.run();
  }

  function schedule(timer: Timer, ms: number) {
    clearTimeout(timer.timeout);
    timer.timeout = setTimeout(() => fire(timer), Math.max(ms, 0));
  }

  const byDueTime = () => [...timers].sort((a, b) => a.due - b.due);

  closing.addEventListener('abort', () => timers.forEach(cancel));

  return {
    /** Runs something later, unless the home has closed by then. Returns a function that cancels it. */
    after: (ms: number, run: () => void) => {
      const timer = { due: now(world) + ms, run };
      if (!closing.aborted) {
        timers.add(timer);
        schedule(timer, ms);
      }
      return () => cancel(timer);
    },

    /** Moves the time forward. Timers that fall due on the way run in order, each at its own time. */
    advanceClock: (ms: number) => {
      const end = now(world) + ms;
      const offset = world.clockOffset + ms;
      for (let [next] = byDueTime(); next && next.due <= end; [next] = byDueTime()) {
        world.clockOffset += Math.max(next.due - now(world), 0);
        fire(next);
      }
      world.clockOffset = offset;
      for (const timer of byDueTime()) schedule(timer, timer.due - now(world));
    },
  };
}
