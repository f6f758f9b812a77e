import { host } from '../host';
import { getLoginNumber } from '../account/session';
import { readSecret, writeSecret } from '../storage/secrets';

/** Two accounts can share a home and a phone, so an entry is valid only for the login that fetched it. */
type Entry = { at: number; login: number; body: unknown };

const keyOf = (homeId: string, name: string) => `http_cache_${name}_${homeId}`;

/** Keychain keys may contain only letters, digits, ".", "-" and "_". */
const secretKeyOf = (homeId: string, name: string) => keyOf(homeId, name).replace(/[^\w-]/g, (sign) => `.${sign.charCodeAt(0)}.`);

function unpack(read: () => string | null | undefined): Entry | undefined {
  try {
    const entry = JSON.parse(read() ?? '') as Entry | null;
    return entry?.login === getLoginNumber() ? entry : undefined;
  } catch {
    return undefined;
  }
}

const pack = (body: unknown) => JSON.stringify({ at: Date.now(), login: getLoginNumber(), body } satisfies Entry);

function dropOlderHalf() {
  const entries = host.cache.getAllKeys().map((key) => ({ key, at: unpack(() => host.cache.getString(key))?.at ?? 0 }));
  entries.sort((a, b) => a.at - b.at);
  for (const { key } of entries.slice(0, Math.ceil(entries.length / 2))) host.cache.remove(key);
}

function tryToStore(key: string, text: string) {
  try {
    host.cache.set(key, text);
    return true;
  } catch {
    return false;
  }
}

/** A phone's store has no limit of its own, and each song leaves its lyrics here, each search its pages. */
const MOST_ENTRIES = 1000;

/** Responses stored for offline use, by home and name. Not encrypted. */
export const offlineCache = {
  get: (homeId: string, name: string) => unpack(() => host.cache.getString(keyOf(homeId, name)))?.body,

  set(homeId: string, name: string, body: unknown) {
    const [key, text] = [keyOf(homeId, name), pack(body)];
    try {
      if (host.cache.getAllKeys().length > MOST_ENTRIES) dropOlderHalf();
      if (tryToStore(key, text)) return;
      dropOlderHalf();
      // The new entry still doesn't fit. Remove the old one, which is now out of date.
      if (!tryToStore(key, text)) host.cache.remove(key);
    } catch (error) {
      console.warn('The offline cache cannot be written.', error);
    }
  },
};

/** The offline cache for responses that contain a secret. It uses the secure store. */
export const secureOfflineCache = {
  async get(homeId: string, name: string) {
    const text = await readSecret(secretKeyOf(homeId, name));
    return unpack(() => text)?.body;
  },

  set: (homeId: string, name: string, body: unknown) => writeSecret(secretKeyOf(homeId, name), pack(body)),
};
