import { useRef } from 'react';
import { useLeave } from '#/navigation/useLeave';

/** Closes the screen, once: a second tap while it slides out does nothing. */
export function useDone() {
  const leave = useLeave();
  const isDone = useRef(false);
  return () => {
    if (!isDone.current) leave();
    isDone.current = true;
  };
}
