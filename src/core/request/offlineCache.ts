import { host } from '../host';
import { getLoginNumber } from '../account/session';

/** Two accounts can share a home and a phone, so a copy answers only for the login that fetched it. */
type Copy = { at: number; login: number; body: unknown };

const keyOf = (homeId: string, name: string) => `http_cache_${name}_${homeId}`;

/** The key chain takes only letters, digits, ".", "-" and "_". */
const secretKeyOf = (homeId: string, name: string) => keyOf(homeId, name).replace(/[^\w-]/g, (sign) => `.${sign.charCodeAt(0)}.`);

function unpack(read: () => string | null | undefined): Copy | undefined {
  try {
    const copy = JSON.parse(read() ?? '') as Copy | null;
    return copy?.login === getLoginNumber() ? copy : undefined;
  } catch {
    return undefined;
  }
}

const pack = (body: unknown) => JSON.stringify({ at: Date.now(), login: getLoginNumber(), body } satisfies Copy);

function dropOlderHalf() {
  const copies = host.cache.getAllKeys().map((key) => ({ key, at: unpack(() => host.cache.getString(key))?.at ?? 0 }));
  copies.sort((a, b) => a.at - b.at);
  for (const { key } of copies.slice(0, Math.ceil(copies.length / 2))) host.cache.remove(key);
}

function tryToStore(key: string, text: string) {
  try {
    host.cache.set(key, text);
    return true;
  } catch {
    return false;
  }
}

/** Answers kept for a time without a network, each under its home and its name. */
export const offlineCache = {
  get: (homeId: string, name: string) => unpack(() => host.cache.getString(keyOf(homeId, name)))?.body,

  set(homeId: string, name: string, body: unknown) {
    const [key, text] = [keyOf(homeId, name), pack(body)];
    if (tryToStore(key, text)) return;
    try {
      dropOlderHalf();
      // Larger than the whole store: the old copy would be wrong by now.
      if (!tryToStore(key, text)) host.cache.remove(key);
    } catch (error) {
      console.warn('Offline copies cannot be kept.', error);
    }
  },
};

/** The same for answers that hold a password. */
export const secureOfflineCache = {
  async get(homeId: string, name: string) {
    const text = await host.secure.get(secretKeyOf(homeId, name)).catch(() => null);
    return unpack(() => text)?.body;
  },

  set: (homeId: string, name: string, body: unknown) =>
    host.secure.set(secretKeyOf(homeId, name), pack(body)).catch(() => console.warn('A secret offline copy could not be kept.')),
};
