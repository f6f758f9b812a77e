import { useEffect, useRef } from 'react';
import { textNow } from '#/locales/text';
import { toast } from '../overlay/toast';

const PAUSE = 500;

/**
 * For a form that must never be filed twice. A tap is refused with a toast while a submit runs, and for 500 ms after it or after the
 * screen opened. `submit` returns the request's promise, or nothing if the form was incomplete, which starts no pause.
 */
export function useSubmitGuard() {
  const refusesUntil = useRef(Infinity);
  const pause = () => void (refusesUntil.current = performance.now() + PAUSE);
  useEffect(() => pause(), []);

  return (submit: () => Promise<unknown> | void) => {
    if (performance.now() < refusesUntil.current) return toast(textNow('operation_too_fast'), 'center');
    const request = submit();
    if (!request) return;
    refusesUntil.current = Infinity;
    void request.finally(pause);
  };
}
