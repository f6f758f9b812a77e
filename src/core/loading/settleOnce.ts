export type StopOptions = {
  /** Timeout in ms. */
  timeout?: number;
  signal?: AbortSignal;
};

/** Resolves to the first result, or to undefined on timeout or abort. `begin` starts the work and returns its cleanup function. */
export function settleOnce<T>({ timeout, signal }: StopOptions, begin: (settle: (result?: T) => void) => () => void) {
  if (signal?.aborted) return Promise.resolve(undefined);
  return new Promise<T | undefined>((resolve) => {
    const giveUp = () => settle();
    const timer = timeout === undefined ? undefined : setTimeout(giveUp, timeout);
    const end = begin(settle);
    signal?.addEventListener('abort', giveUp);

    function settle(result?: T) {
      clearTimeout(timer);
      signal?.removeEventListener('abort', giveUp);
      end();
      resolve(result);
    }
  });
}
