import { useRef, useState } from 'react';

/**
 * A switch that flips at once and sends what it shows. Requests leave one after the other, so that the last tap wins; when all are
 * answered it shows `stored` again, which `send` updates on success. `send` must not reject.
 */
export function useOptimisticSwitch(stored: boolean, send: (on: boolean) => Promise<unknown>) {
  const [wanted, setWanted] = useState<boolean>();
  const queue = useRef<Promise<unknown>>(Promise.resolve());

  async function onChange(on: boolean) {
    setWanted(on);
    const request = queue.current.then(() => send(on));
    queue.current = request;
    await request;
    if (queue.current === request) setWanted(undefined);
  }

  return { value: wanted ?? stored, onChange };
}
