// For tests in Node: the core with a phone in memory around it.
import { vi } from 'vitest';
import { createStore, phoneInMemory, type PhoneStore, type Surroundings } from './phoneInMemory';

export { createStore, type PhoneStore };

const loadCore = async () => ({
  ...(await import('../host')),
  ...(await import('../events/bus')),
  ...(await import('../globals')),
  ...(await import('../account/session')),
  ...(await import('../storage/settings')),
  ...(await import('../request/client')),
  ...(await import('../request/call')),
  ...(await import('../request/ServiceApi')),
});

type Options<More> = Surroundings & {
  /** Further modules of this phone: `() => import('./devices')`. Imported in any other way, they would belong to none or another. */
  load?: () => Promise<More>;
};

async function start<More>({ store = createStore(), load, ...around }: Options<More>) {
  vi.resetModules();
  const core = await loadCore();
  const { host, screen, nativeEvents } = phoneInMemory({ store, ...around });
  core.installHost(host);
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
