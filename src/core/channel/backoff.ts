import { isRecent } from '../format/check';

/** At most `ms`, and a little less by chance: all phones lose a service at the same moment, and would go on asking it at the same moments. */
export const atRandomWithin = (ms: number) => ms * (1 - Math.random() / 3);

/** A retry timer whose delay doubles with each use, and starts over after a period without failures. */
export function createBackoff({ firstMs, longestMs }: { firstMs: number; longestMs: number }) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let delay = firstMs;
  let lastScheduledAt = 0;

  function cancel() {
    clearTimeout(timer);
    timer = undefined;
  }

  /** Does nothing while a retry is already scheduled. */
  function schedule(retry: () => void) {
    if (timer) return;
    if (!isRecent(lastScheduledAt, 2 * longestMs)) delay = firstMs;
    lastScheduledAt = Date.now();
    timer = setTimeout(() => {
      timer = undefined;
      retry();
    }, atRandomWithin(delay));
    delay = Math.min(delay * 2, longestMs);
  }

  return { schedule, cancel, reset: () => void (delay = firstMs) };
}
