import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { addListener } from '../events/bus';
import type { BusEventKey } from '../events/events';
import { useHomeId } from '../account/session';

/** The plain values that a request depends on. */
export type Query = readonly unknown[];

/** A key that identifies a query in the current home. */
export const useQueryKey = (query: Query) => JSON.stringify([useHomeId(), query]);

export function useOnEvents(keys: readonly BusEventKey[], hear: () => void) {
  const joined = keys.join('\n');
  const onEvent = useEffectEvent(hear);
  useEffect(() => {
    const listeners = joined ? joined.split('\n').map((key) => addListener(key as BusEventKey, () => onEvent())) : [];
    return () => listeners.forEach(({ remove }) => remove());
  }, [joined]);
}

type Outcome<T> = { key: string; round: number; data?: T; failed: boolean };

/**
 * Loads something for a screen: `useLoad(() => ServiceApi.getRoomDetail({ roomId }), [roomId], { on: ['room_detail_refresh'] })`.
 * A new query or home clears `data`. A reload keeps `data` until the response arrives, and also when it fails.
 */
export function useLoad<T>(load: () => Promise<T>, query: Query = [], { on = [] }: { on?: readonly BusEventKey[] } = {}) {
  const key = useQueryKey(query);
  const [round, setRound] = useState(0);
  const [outcome, setOutcome] = useState<Outcome<T>>();
  const ask = useEffectEvent(async () => load());
  const reload = () => setRound((last) => last + 1);
  useOnEvents(on, reload);

  // Before the drawing: on a slow phone that takes as long as the answer.
  useLayoutEffect(() => {
    let wanted = true;
    ask().then(
      (data) => wanted && setOutcome({ key, round, data, failed: false }),
      () => wanted && setOutcome((last) => ({ key, round, data: last?.key === key ? last.data : undefined, failed: true })),
    );
    return () => void (wanted = false);
  }, [key, round]);

  const own = outcome?.key === key ? outcome : undefined;
  const loading = own?.round !== round;

  const waiting = useRef<(() => void)[]>([]);
  useEffect(() => {
    if (!loading) for (const done of waiting.current.splice(0)) done();
  }, [loading, outcome]);

  return {
    data: own?.data,
    loading,
    failed: !loading && !!own?.failed,
    reload,
    /** Reloads, and resolves when that has succeeded or failed. */
    refresh: () =>
      new Promise<void>((done) => {
        waiting.current.push(done);
        reload();
      }),
    /** Changes the loaded data, for example after an edit. Does nothing before the first load. */
    update: (change: (data: T) => T) =>
      setOutcome((last) => (last?.key === key && last.data !== undefined ? { ...last, data: change(last.data) } : last)),
  };
}
