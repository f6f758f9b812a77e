import { onHomeSwitch } from '../account/session';
import { settleOnce, type StopOptions } from './settleOnce';

type Polling<Answer, T> = StopOptions & {
  request: () => Promise<Answer>;
  /** The interval in ms. The first request is sent after one interval, and no request waits for the previous one. */
  every: number;
  /** Returns the result, or `undefined` to keep polling. */
  until: (answer: Answer) => T | undefined;
  /** Polling ends when this attempt, or a later one, gives no result. */
  tries?: number;
  /** Whether a failed request ends polling, counts as an attempt without a result, or is ignored. */
  onFailure?: 'end' | 'count' | 'ignore';
};

/** Polls until there is a result. Never rejects: resolves to undefined if it ends without one, or the home is left. */
export function pollUntil<Answer, T>({ request, every, until, tries = Infinity, onFailure = 'end', ...stop }: Polling<Answer, T>) {
  return settleOnce<T>(stop, (settle) => {
    let count = 0;
    const timer = setInterval(() => void poll(++count >= tries), every);

    async function poll(isLast: boolean) {
      if (isLast && onFailure !== 'ignore') clearInterval(timer);
      try {
        const result = until(await request());
        if (result !== undefined || isLast) settle(result);
      } catch {
        if (onFailure === 'end' || (onFailure === 'count' && isLast)) settle();
      }
    }
    const stopFollowing = onHomeSwitch(() => settle());
    return () => {
      clearInterval(timer);
      stopFollowing();
    };
  });
}
