// An in-memory `App` for tests and benchmarks in Node.
import type { Bridges } from '#/platform/bridges';
import type { App, SecureStore, Store, ToastPosition } from '../app';

/** A phone's persistent storage. `quota` limits the characters in settings and cache together, as in a browser. */
export function createStore(quota = Infinity) {
  return { settings: new Map<string, string>(), cache: new Map<string, string>(), secrets: new Map<string, string>(), quota };
}

export type PhoneStore = ReturnType<typeof createStore>;

function storeOn(texts: Map<string, string>, all: PhoneStore): Store {
  const used = () => [...all.settings.values(), ...all.cache.values()].reduce((sum, text) => sum + text.length, 0);
  return {
    getString: (key) => texts.get(key),
    set(key, value) {
      if (used() - (texts.get(key)?.length ?? 0) + value.length > all.quota) throw new Error('The store is full.');
      texts.set(key, value);
    },
    remove: (key) => texts.delete(key),
    getAllKeys: () => [...texts.keys()],
  };
}

const secureOn = (secrets: Map<string, string>): SecureStore => ({
  get: async (name) => secrets.get(name) ?? null,
  set: async (name, value) => void secrets.set(name, value),
  remove: async (name) => void secrets.delete(name),
});

export type AppOptions = {
  /** The simulated home's URL. Without it, every request fails as offline. */
  url?: string;
  /** Pass another phone's `store` to simulate a restart or a second window. */
  store?: PhoneStore;
  os?: App['os'];
  bridges?: Partial<Bridges>;
};

export function phoneInMemory({ url, store = createStore(), os = 'android', bridges = {} }: AppOptions) {
  const screen = { toasts: [] as { text: string; position?: ToastPosition }[], loading: 0 };
  const waiting = new Set<object>();
  const nativeEvents: { name: string; payload: unknown }[] = [];
  const app: App = {
    store: storeOn(store.settings, store),
    cache: storeOn(store.cache, store),
    secure: secureOn(store.secrets),
    bases: url ? { production: `${url}/app`, test: `${url}/test` } : { production: '', test: '' },
    os,
    appId: () => 'com.velquarin.home',
    appVersion: () => '1.0.0',
    installId: () => 'test-phone',
    renewInstallId: () => {},
    timeZone: () => 'UTC',
    bridge: (name) => bridges[name],
    emitNative: (name, payload) => void nativeEvents.push({ name, payload }),
    language: () => 'en',
    text: (key) => key,
    toast: (text, position) => void screen.toasts.push({ text, position }),
    showLoading() {
      const overlay = {
        close() {
          waiting.delete(overlay);
          screen.loading = waiting.size;
        },
      };
      waiting.add(overlay);
      screen.loading = waiting.size;
      return overlay;
    },
    hideLoading() {
      waiting.clear();
      screen.loading = 0;
    },
  };
  return { app, screen, nativeEvents };
}
