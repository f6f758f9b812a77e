import type { Callback } from './engine';

/** The phone's timers. An error in a callback goes to `fail`, and nothing runs after `stop`. */
export function createTimers(fail: (error: unknown) => void) {
  const pending = new Map<number, { timer: NodeJS.Timeout; run: () => void }>();
  let lastId = 0;
  let stopped = false;
  let rests = false;
  /** What should have run while the phone rested. */
  const overdue = new Set<() => void>();

  /** Runs code of the bundle. */
  function guard(work: () => void) {
    try {
      if (!stopped) work();
    } catch (error) {
      fail(error);
    }
  }

  function clear(id: number) {
    clearTimeout(pending.get(id)?.timer);
    pending.delete(id);
  }

  function start(repeats: boolean, work: Callback, delay = 0, ...args: unknown[]) {
    const id = ++lastId;
    const run = () => {
      if (rests) return void overdue.add(run);
      if (!pending.has(id)) return;
      if (!repeats) clear(id);
      guard(() => work(...args));
    };
    if (!stopped) pending.set(id, { run, timer: (repeats ? setInterval : setTimeout)(run, delay) });
    return id;
  }

  return {
    guard,
    clear,
    after: start.bind(null, false),
    every: start.bind(null, true),
    frame: (work: (time: number) => void) => start(false, () => work(performance.now()), 16),
    /** Runs `work`, then fires the timers that it has set without waiting for them. */
    skipDelays(work: () => void) {
      const before = lastId;
      guard(work);
      for (const [id, { run }] of Array.from(pending)) if (id > before) run();
    },
    /** While the app is in the background, all stands still. What was due in the meantime runs when it is back. */
    rest(now: boolean) {
      rests = now;
      const late = now ? [] : [...overdue];
      overdue.clear();
      late.forEach((run) => run());
    },
    stop() {
      stopped = true;
      for (const id of pending.keys()) clear(id);
    },
  };
}

export type Timers = ReturnType<typeof createTimers>;
