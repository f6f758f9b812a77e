import { createBackoff } from '../channel/backoff';

/** For what a screen asks for again until it comes. Without a network that is every half minute. */
export const createRetry = () => createBackoff({ firstMs: 1000, longestMs: 30_000 });
