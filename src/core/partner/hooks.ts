// General hooks. Inside an effect React's own `useEffectEvent` does, and what comes from the cloud is for `useLoad`.
import { useEffect, useEffectEvent, useInsertionEffect, useRef, useState, type DependencyList, type EffectCallback } from 'react';

type Action<Given extends unknown[]> = (...given: Given) => unknown;
type Timer = ReturnType<typeof setTimeout>;

/** For handlers and timers, never for drawing. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useInsertionEffect(() => void (latest.current = value));
  return latest;
}

/** Always the same function, which calls the newest `callback`. */
export function useMemoizedFn<Given extends unknown[], Result>(callback: (...given: Given) => Result) {
  const latest = useLatest(callback);
  const [stable] = useState(
    () =>
      (...given: Given) =>
        latest.current(...given),
  );
  return stable;
}

export function useUnmount(callback: () => void) {
  const leave = useEffectEvent(callback);
  useEffect(() => () => leave(), []);
}

export function useUnmountedRef() {
  const gone = useRef(false);
  useEffect(() => {
    gone.current = false;
    return () => void (gone.current = true);
  }, []);
  return gone;
}

/** An effect that skips its first run. */
export function useUpdateEffect(effect: EffectCallback, dependencies: DependencyList) {
  'use no memo';
  const hasRun = useRef(false);
  useUnmount(() => (hasRun.current = false));
  useEffect(() => {
    if (hasRun.current) return effect();
    hasRun.current = true;
    // oxlint-disable-next-line react/exhaustive-deps -- they are the caller's
  }, dependencies);
}

/** A generator is left at its next `yield` when the dependencies change or the caller goes. */
export function useAsyncEffect(effect: () => Promise<unknown> | AsyncGenerator<unknown>, dependencies: DependencyList) {
  'use no memo';
  useEffect(() => {
    const work = effect();
    if (!('next' in work)) return;
    const walk = async (): Promise<unknown> => (await work.next()).done || walk();
    void walk();
    return () => void work.return(undefined);
    // oxlint-disable-next-line react/exhaustive-deps -- they are the caller's
  }, dependencies);
}

/** React itself ignores what is set after a component has gone. */
export { useState as useSafeState };

/** The getter knows a new value before the next drawing does. */
export function useGetState<T>(start: T) {
  const [state, setState] = useState(start);
  const latest = useRef(start);
  function set(next: T | ((before: T) => T)) {
    latest.current = next instanceof Function ? next(latest.current) : next;
    setState(latest.current);
  }
  return [state, set, () => latest.current] as const;
}

type Patch<State> = Partial<State> | null | undefined;

/** Its setter merges. */
export function useSetState<State extends object>(start: State) {
  const [state, setState] = useState(start);
  const merge = (patch: Patch<State> | ((before: State) => Patch<State>)) =>
    setState((before) => {
      const part = typeof patch === 'function' ? patch(before) : patch;
      return part ? { ...before, ...part } : before;
    });
  return [state, merge] as const;
}

export function useBoolean(start = false) {
  const [state, set] = useState(start);
  return [state, { set, setTrue: () => set(true), setFalse: () => set(false), toggle: () => set((before) => !before) }] as const;
}

export function useToggle<T>(first: T, second: T) {
  const [isSecond, { toggle }] = useBoolean();
  return [isSecond ? second : first, toggle] as const;
}

function useTimer(callback: () => void, delay: number | undefined, repeats: boolean) {
  const tick = useEffectEvent(callback);
  const stop = useRef(() => {});
  useEffect(() => {
    if (delay === undefined) return;
    const timer = (repeats ? setInterval : setTimeout)(() => tick(), delay);
    stop.current = () => (repeats ? clearInterval : clearTimeout)(timer);
    return stop.current;
  }, [delay, repeats]);
  return () => stop.current();
}

/** Both rest without a delay, and give the function that stops them. */
export const useInterval = (callback: () => void, delay?: number) => useTimer(callback, delay, true);
export const useTimeout = (callback: () => void, delay?: number) => useTimer(callback, delay, false);

/** Of a burst of calls only the last one counts, `wait` milliseconds after it. */
export function useDebounceFn<Given extends unknown[]>(callback: Action<Given>, { wait = 1000 } = {}) {
  const call = useMemoizedFn(callback);
  const timer = useRef<Timer>(undefined);
  const cancel = () => clearTimeout(timer.current);
  useUnmount(cancel);
  function run(...given: Given) {
    cancel();
    timer.current = setTimeout(() => call(...given), wait);
  }
  return { run, cancel };
}

/** The first call counts at once, and of those that follow within `wait` the last one, when that has passed. */
export function useThrottleFn<Given extends unknown[]>(callback: Action<Given>, { wait = 1000 } = {}) {
  const call = useMemoizedFn(callback);
  const pause = useRef<{ timer: Timer; next?: Given }>(undefined);
  useUnmount(() => clearTimeout(pause.current?.timer));
  const run = useMemoizedFn(function attempt(...given: Given) {
    if (pause.current) return void (pause.current.next = given);
    const timer = setTimeout(() => {
      const next = pause.current?.next;
      pause.current = undefined;
      if (next) attempt(...next);
    }, wait);
    pause.current = { timer };
    call(...given);
  });
  return { run };
}
