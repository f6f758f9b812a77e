// For tests in Node: a fresh instance of the core on a phone in memory.
import { vi } from 'vitest';
import { createStore, phoneInMemory, type PhoneStore, type AppOptions } from './phoneInMemory';

export { createStore, type PhoneStore };

const loadCore = async () => ({
  ...(await import('../app')),
  ...(await import('../events/bus')),
  ...(await import('../globals')),
  ...(await import('../account/session')),
  ...(await import('../storage/settings')),
  ...(await import('../request/client')),
  ...(await import('../request/call')),
  ...(await import('../request/ServiceApi')),
});

type Options<More> = AppOptions & {
  /** Loads further modules into this instance: `() => import('./devices')`. A static import would belong to a different instance. */
  load?: () => Promise<More>;
};

async function start<More>({ store = createStore(), load, ...appOptions }: Options<More>) {
  vi.resetModules();
  const core = await loadCore();
  const { app, screen, nativeEvents } = phoneInMemory({ store, ...appOptions });
  core.installApp(app);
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
 * Returns the exports of a fresh core instance, and `screen` with its toasts and loading overlays. Texts appear as their keys.
 * An `export let` is a snapshot of its initial value.
 */
export function startPhone<More = unknown>(options: Options<More> = {}) {
  // Phones start one at a time, or they would share module instances.
  const phone = starting.then(() => start(options));
  starting = phone.catch(() => {});
  return phone;
}

export type Phone = Awaited<ReturnType<typeof start<unknown>>>;
