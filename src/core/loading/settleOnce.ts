export type StopOptions = {
  /** In ms. */
  limit?: number;
  signal?: AbortSignal;
};

/** The first result, or nothing at the limit or on abort. `begin` gives the function that ends its work. */
export function settleOnce<T>({ limit, signal }: StopOptions, begin: (settle: (result?: T) => void) => () => void) {
  if (signal?.aborted) return Promise.resolve(undefined);
  return new Promise<T | undefined>((resolve) => {
    const giveUp = () => settle();
    const timer = limit === undefined ? undefined : setTimeout(giveUp, limit);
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
