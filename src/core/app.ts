import type { TextKey } from '#/locales/text';
import type { Bridges } from '#/platform/bridges';
import type { PostedEventName } from '#/platform/nativeEvents';

/** A synchronous key-value store. `set` throws when the store is full. */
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

/** At the top, a toast covers no button of a short form, and the keyboard can't hide it. */
export type ToastPosition = 'top' | 'center' | 'bottom';

/** The core's dependencies on platform and UI. The app supplies the real ones, tests supply fakes. */
export type App = {
  store: Store;
  /** The offline cache has its own store, so that eviction never removes a setting. */
  cache: Store;
  secure: SecureStore;
  /** Base URLs of the cloud service, without a trailing slash. */
  bases: { production: string; test: string };
  /** Where a request for a device on the home network is sent, if not to its own address. */
  lanRoute?: (url: string) => string;
  os: 'android' | 'ios';
  appId: () => string;
  appVersion: () => string;
  /** Identifies the app on this phone. */
  installId: () => string;
  renewInstallId: () => void;
  timeZone: () => string;
  /** Undefined if the native side has no bridge of that name. */
  bridge: <Name extends keyof Bridges>(name: Name) => Bridges[Name] | undefined;
  emitNative: (name: PostedEventName, payload: object | string) => void;
  language: () => string;
  text: (key: TextKey, values?: Record<string, string | number>) => string;
  toast: (text: string, position?: ToastPosition) => void;
  /** `close` hides it unless others still wait. */
  showLoading: () => { close: () => void };
  /** Hides all loading overlays, whoever showed them. */
  hideLoading: () => void;
};

export const app = {} as App;

/** Must be called before anything else in the core is used. */
export const installApp = (given: App) => void Object.assign(app, given);
