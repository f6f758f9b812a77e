import { asUncertain, isStale, type Reply } from './client';

/**
 * For a request's `ifLost`. What `look` finds shows that the request was carried out, and its `answer` stands for the lost one.
 * If it finds nothing, the request has failed. If it can't look, the user is told that nobody knows.
 */
export const lookAfterLoss = (look: () => Promise<{ answer?: unknown } | undefined>) => (reply: Reply) =>
  look().then(
    (found): Reply => (found ? { code: '200', obj: found.answer } : reply),
    (reason: unknown) => (isStale(reason) ? (reason as Reply) : asUncertain(reply)),
  );
