const due = new Set<() => void>();

/** However often `soon` is called, `save` runs once, `wait` ms after the first call. */
export function coalesced(save: () => void, wait: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function flush() {
    if (!due.delete(flush)) return;
    clearTimeout(timer);
    save();
  }
  function soon() {
    if (due.has(flush)) return;
    due.add(flush);
    timer = setTimeout(flush, wait);
  }
  return { soon, flush };
}

/** Runs all pending saves. Call it when the app may be terminated. */
export function saveHomeNow() {
  for (const flush of due) flush();
}
