import { app } from '../app';
import { getLoginNumber } from '../account/session';
import { readSecret, writeSecret } from '../storage/secrets';

/** Two accounts can share a home and a phone, so an entry is valid only for the login that fetched it. */
type Entry = { at: number; login: number; body: unknown };

const PREFIX = 'http_cache_';
const keyOf = (homeId: string, name: string) => `${PREFIX}${name}_${homeId}`;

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

function dropOlderHalf(keys: readonly string[]) {
  const entries = keys.map((key) => ({ key, at: unpack(() => app.cache.getString(key))?.at ?? 0 }));
  entries.sort((a, b) => a.at - b.at);
  for (const { key } of entries.slice(0, Math.ceil(entries.length / 2))) app.cache.remove(key);
}

function tryToStore(key: string, text: string) {
  try {
    app.cache.set(key, text);
    return true;
  } catch {
    return false;
  }
}

/**
 * A phone's store has no limit of its own, and each song leaves its lyrics here, each search its pages. The limit counts for the answers to one
 * operation, so that no number of songs drives out what the home's own pages show without a connection.
 */
const MAX_OF_A_KIND = 500;

function makeRoomFor(name: string) {
  const kind = `${PREFIX}${name.split('_')[0]}_`;
  const alike = app.cache.getAllKeys().filter((key) => key.startsWith(kind));
  if (alike.length >= MAX_OF_A_KIND) dropOlderHalf(alike);
}

/** Responses stored for offline use, by home and name. Not encrypted. */
export const offlineCache = {
  get: (homeId: string, name: string) => unpack(() => app.cache.getString(keyOf(homeId, name)))?.body,

  set(homeId: string, name: string, body: unknown) {
    const key = keyOf(homeId, name);
    const text = pack(body);
    try {
      if (app.cache.getString(key) === undefined) makeRoomFor(name);
      if (tryToStore(key, text)) return;
      dropOlderHalf(app.cache.getAllKeys());
      // The new entry still doesn't fit. Remove the old one, which is now out of date.
      if (!tryToStore(key, text)) app.cache.remove(key);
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
