import { useRef } from 'react';

/** `onPress={() => alone(save)}`: while one piece of work is under way, no other begins. */
export function useOneAtATime() {
  const isBusy = useRef(false);
  return (work: () => Promise<unknown>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    void work().finally(() => (isBusy.current = false));
  };
}
