import { settleOnce, type StopOptions } from './settleOnce';

type Polling<Answer, T> = StopOptions & {
  ask: () => Promise<Answer>;
  /** In ms; the first question leaves after one such wait, and none waits for the one before. */
  every: number;
  /** The result, or `undefined` to go on asking. */
  until: (answer: Answer) => T | undefined;
  /** An undecided answer to this question or a later one ends it. */
  tries?: number;
  /** A failed question ends it, counts as an undecided answer, or is ignored. */
  onFailure?: 'end' | 'count' | 'ignore';
};

/** Asks every so often. It never rejects: it gives nothing when it ends undecided. */
export function pollUntil<Answer, T>({ ask, every, until, tries = Infinity, onFailure = 'end', ...ending }: Polling<Answer, T>) {
  return settleOnce<T>(ending, (settle) => {
    let count = 0;
    const timer = setInterval(() => void poll(++count >= tries), every);

    async function poll(isLast: boolean) {
      if (isLast && onFailure !== 'ignore') clearInterval(timer);
      try {
        const result = until(await ask());
        if (result !== undefined || isLast) settle(result);
      } catch {
        if (onFailure === 'end' || (onFailure === 'count' && isLast)) settle();
      }
    }
    return () => clearInterval(timer);
  });
}
