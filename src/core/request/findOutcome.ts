import { asUncertain, isStale, type Reply } from './client';

/**
 * For a request's `ifLost`: finds out whether a request whose answer was lost has been carried out. If `look` finds the result, it has, and
 * `answer` replaces the lost one. If it finds nothing, the request has failed. If it rejects, a toast says that the outcome is unknown.
 */
export const findOutcome = (look: () => Promise<{ answer?: unknown } | undefined>) => (reply: Reply) =>
  look().then(
    (found): Reply => (found ? { code: '200', obj: found.answer } : reply),
    (reason: unknown) => (isStale(reason) ? (reason as Reply) : asUncertain(reply)),
  );
