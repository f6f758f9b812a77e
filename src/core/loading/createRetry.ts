import { createBackoff } from '../channel/backoff';

/** The retries of a screen's failed loads. Without a network there is at least one every half minute. */
export const createRetry = () => createBackoff({ firstMs: 1000, longestMs: 30_000 });
