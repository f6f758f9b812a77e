// The SDK's own stores, for a panel that runs without the app. The panel fills them itself.
import { useRef, useSyncExternalStore } from 'react';
import type { DeviceRecord } from '#/service/records';
import { isObject } from '../values';

export type Values = Record<string, string>;

function isShallowEqual(one: unknown, other: unknown) {
  if (!isObject(one) || !isObject(other)) return Object.is(one, other);
  const fields = new Map(Object.entries(other));
  const entries = Object.entries(one);
  return entries.length === fields.size && entries.every(([name, value]) => Object.is(value, fields.get(name)));
}

function createStore<State extends object>(initial: State) {
  let state = initial;
  const subscribers = new Set<() => void>();

  function subscribe(notify: () => void) {
    subscribers.add(notify);
    return () => void subscribers.delete(notify);
  }

  function setState(change: Partial<State> | ((before: State) => Partial<State>)) {
    state = { ...state, ...(typeof change === 'function' ? change(state) : change) };
    subscribers.forEach((notify) => notify());
  }

  /** Renders its caller again only when the selection has changed, compared one level deep. */
  function useStore(): State;
  function useStore<Part>(select: (state: State) => Part): Part;
  function useStore(select = (all: State): unknown => all) {
    'use no memo';
    const selected = useRef<unknown>(undefined);
    return useSyncExternalStore(subscribe, () => {
      const next = select(state);
      if (!isShallowEqual(selected.current, next)) selected.current = next;
      return selected.current;
    });
  }

  return Object.assign(useStore, { getState: () => state, setState, subscribe });
}

const texts = { name: '', uuid: '', cDevId: '', cloudId: '', categoryId: '', pageType: '', iconIndex: '', iconUrl: '', desc: '' };
const flags = { online: false, canControl: false, forbidVoice: false, fromOpenPanel: true };

export const useDeviceStore = createStore<DeviceRecord>({ ...texts, roomId: '', openId: '', ...flags });
export const useDeviceFunValMapStore = createStore<Values>({});

/** One flat map for all sub-devices: their events don't say which device they are about. */
export const useSubDeviceFunValMapStore = createStore<Values>({});

/** Reads the SDK's own store, also inside the app. */
export function useDeviceFunVal(funNo: string): string;
export function useDeviceFunVal<T>(funNo: string, transform: (value: string) => T): T;
export function useDeviceFunVal(funNo: string, transform = (value: string): unknown => value) {
  const value = useDeviceFunValMapStore((values) => values[funNo] ?? '');
  return funNo ? transform(value) : '';
}
