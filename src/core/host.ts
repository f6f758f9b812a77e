import type { TextKey } from '#/locales/text';
import type { Bridges } from '#/platform/bridges';
import type { PostedEventName } from '#/platform/nativeEvents';

/** Text by key, as phones and browsers keep it. `set` throws when the store is full. */
export type Store = {
  getString(key: string): string | undefined;
  set(key: string, value: string): void;
  remove(key: string): unknown;
  getAllKeys(): string[];
};

export type SecureStore = {
  get(name: string): Promise<string | null>;
  set(name: string, value: string): Promise<void>;
  remove(name: string): Promise<void>;
};

export type ToastPlace = 'center' | 'bottom';

/** All that the core needs from around it. The app hands in the phone and the screen, tests hand in their own. */
export type Host = {
  store: Store;
  /** Offline copies lie apart, so that making room for one never costs a setting. */
  cache: Store;
  secure: SecureStore;
  /** Where the cloud service answers, without a slash at the end. */
  bases: { production: string; test: string };
  os: 'android' | 'ios' | 'web';
  appId: () => string;
  appVersion: () => string;
  installId: () => string;
  timeZone: () => string;
  /** Nothing where the native side has no bridge of that name. */
  bridge: <Name extends keyof Bridges>(name: Name) => Bridges[Name] | undefined;
  emitNative: (name: PostedEventName, payload: object | string) => void;
  language: () => string;
  text: (key: TextKey, values?: Record<string, string | number>) => string;
  toast: (text: string, place?: ToastPlace) => void;
  showLoading: () => void;
  /** Hides all loading overlays, whoever showed them. */
  hideLoading: () => void;
};

export const host = {} as Host;

/** The first thing that happens in a process. */
export const installHost = (given: Host) => void Object.assign(host, given);
