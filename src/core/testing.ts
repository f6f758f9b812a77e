// For tests in Node: the core with a phone in memory around it.
import { vi } from 'vitest';
import type { Bridges } from '#/platform/bridges';
import type { Host, SecureStore, Store, ToastPlace } from './host';

/** All that a phone keeps when the app ends. `room` is how many characters settings and copies may take together, as in a browser. */
export function createStore(room = Infinity) {
  return { settings: new Map<string, string>(), copies: new Map<string, string>(), secrets: new Map<string, string>(), room };
}

export type PhoneStore = ReturnType<typeof createStore>;

function storeOn(texts: Map<string, string>, all: PhoneStore): Store {
  const used = () => [...all.settings.values(), ...all.copies.values()].reduce((sum, text) => sum + text.length, 0);
  return {
    getString: (key) => texts.get(key),
    set(key, value) {
      if (used() - (texts.get(key)?.length ?? 0) + value.length > all.room) throw new Error('The store is full.');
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

const loadCore = async () => ({
  ...(await import('./host')),
  ...(await import('./bus')),
  ...(await import('./globals')),
  ...(await import('./session')),
  ...(await import('./settings')),
  ...(await import('./client')),
  ...(await import('./call')),
  ...(await import('./ServiceApi')),
});

type Options<More> = {
  /** The simulated home's address. Without one, no request gets anywhere. */
  url?: string;
  /** Another phone's `store`: the app starts again on that phone. */
  store?: PhoneStore;
  os?: Host['os'];
  bridges?: Partial<Bridges>;
  /** Further modules of this phone: `() => import('./devices')`. Imported in any other way, they would belong to none or another. */
  load?: () => Promise<More>;
};

async function start<More>({ url, store = createStore(), os = 'web', bridges = {}, load }: Options<More>) {
  vi.resetModules();
  const core = await loadCore();
  const screen = { toasts: [] as { text: string; place?: ToastPlace }[], loading: 0 };
  const nativeEvents: { name: string; payload: unknown }[] = [];
  core.installHost({
    store: storeOn(store.settings, store),
    copies: storeOn(store.copies, store),
    secure: secureOn(store.secrets),
    bases: url ? { production: `${url}/app`, test: `${url}/test` } : { production: '', test: '' },
    os,
    appId: () => 'com.velquarin.home',
    appVersion: () => '1.0.0',
    installId: () => 'test-phone',
    timeZone: () => 'UTC',
    bridge: (name) => bridges[name],
    emitNative: (name, payload) => void nativeEvents.push({ name, payload }),
    language: () => 'en',
    text: (key) => key,
    toast: (text, place) => void screen.toasts.push({ text, place }),
    showLoading: () => void (screen.loading += 1),
    hideLoading: () => void (screen.loading = 0),
  });
  const more = (await load?.()) as More;
  core.changeIsTest(core.getIsTest());
  await core.loadToken();

  async function signIn(loginName = '13800000001', password = 'demo1234') {
    const { obj, msg } = await core.ServiceApi.loginIn({ loginName, password, loginType: 1 });
    if (!obj?.token) throw new Error(`Not signed in: ${msg}`);
    await core.setToken(obj.token);
  }

  return { ...core, ...more, store, screen, nativeEvents, signIn };
}

let starting: Promise<unknown> = Promise.resolve();

/**
 * A phone of its own: the core's exports, fresh, and `screen` with what the user was shown. Texts come as their keys.
 * An `export let` is copied as it was at the start.
 */
export function startPhone<More = unknown>(options: Options<More> = {}) {
  // One after the other, or two phones would share modules.
  const phone = starting.then(() => start(options));
  starting = phone.catch(() => {});
  return phone;
}

export type Phone = Awaited<ReturnType<typeof start<unknown>>>;
