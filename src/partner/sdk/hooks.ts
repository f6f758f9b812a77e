// General hooks for partner panels. The app's own code uses React's `useEffectEvent`, and `useLoad` for requests.
import { useEffect, useEffectEvent, useInsertionEffect, useRef, useState, type DependencyList, type EffectCallback } from 'react';

type Action<Given extends unknown[]> = (...given: Given) => unknown;
type Timer = ReturnType<typeof setTimeout>;

/** Read it in handlers and timers, never during render. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useInsertionEffect(() => void (latest.current = value));
  return latest;
}

/** Returns a stable function that calls the latest `callback`. */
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

/** A generator stops at its next `yield` when the dependencies change or the component unmounts. */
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

/** React already ignores state updates after unmount. */
export { useState as useSafeState };

/** The getter returns a new value immediately, before the next render. */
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

/** The setter merges the given fields into the state. */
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

/** Both are inactive while `delay` is undefined, and return a function that stops them. */
export const useInterval = (callback: () => void, delay?: number) => useTimer(callback, delay, true);
export const useTimeout = (callback: () => void, delay?: number) => useTimer(callback, delay, false);

/** Trailing debounce: runs the last call of a burst, `wait` milliseconds after it. */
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

/** Throttle: runs the first call at once, and the last of the calls that follow within `wait` when that time is over. */
export function useThrottleFn<Given extends unknown[]>(callback: Action<Given>, { wait = 1000 } = {}) {
  const call = useMemoizedFn(callback);
  const pause = useRef<{ timer: Timer; next?: Given }>(undefined);
  useUnmount(() => clearTimeout(pause.current?.timer));
  const run = useMemoizedFn(function attempt(...given: Given) {
    if (pause.current) {
      pause.current.next = given;
      return;
    }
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
