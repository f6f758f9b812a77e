import { isRecent } from '../format/check';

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
    }, delay);
    delay = Math.min(delay * 2, longestMs);
  }

  return { schedule, cancel, reset: () => void (delay = firstMs) };
}
