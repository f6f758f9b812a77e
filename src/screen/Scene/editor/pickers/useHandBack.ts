import { useRef } from 'react';
import { checkTrueOrFalse } from '#/core/format/check';
import { useLeave } from '#/navigation/useLeave';

/** A record among a route's parameters. A link brings text in its place, or nothing. */
export const recordParam = <Value extends object>(given: Value | undefined) => (typeof given === 'object' ? given : undefined);

/** Hands a picker's result to its opener, once, and closes the picker: with `skipTwoPage` also the type picker below it. */
export function useHandBack<Result>({ save, skipTwoPage }: { save?: (result: Result) => unknown; skipTwoPage?: boolean }) {
  const leave = useLeave(checkTrueOrFalse(skipTwoPage) ? 2 : 1);
  const isDone = useRef(false);
  return (result: Result) => {
    if (isDone.current) return;
    isDone.current = true;
    if (typeof save === 'function') save(result);
    leave();
  };
}
