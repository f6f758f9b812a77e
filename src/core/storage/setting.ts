import { emitMsg } from '../events/bus';
import { checkTrueOrFalse } from '../format/check';
import { app } from '../app';
import { useBusValue } from '../events/useBusValue';

/** Converts between a value and its stored text. `read` also supplies the default for missing or corrupt text. */
export type Codec<T> = { read: (text: string | undefined) => T; write: (value: T) => string };

export const text = (fallback = ''): Codec<string> => ({ read: (stored) => stored ?? fallback, write: (value) => value || fallback });

/** Undefined until it is set. `whenEmpty` is stored in place of an empty value. */
export const optionalText = (whenEmpty = ''): Codec<string | undefined> => ({
  read: (stored) => stored,
  write: (value) => value || whenEmpty,
});

/** For an id that is sent as a request header, where an invalid character would make every request fail. */
export const headerText: Codec<string> = { read: (stored = '') => (/^[!-~]+$/.test(stored) ? stored : ''), write: String };

/** "1" or "0". */
export const bit = (fallback = false): Codec<boolean> => ({
  read: (stored) => (stored === '1' ? true : stored === '0' ? false : fallback),
  write: (on) => (on ? '1' : '0'),
});

/** "true" or "false". */
export const flag: Codec<boolean> = { read: checkTrueOrFalse, write: String };

export const number = (fallback = 0): Codec<number> => ({
  read: (stored) => (stored && Number.isFinite(Number(stored)) ? Number(stored) : fallback),
  write: (value) => String(value || fallback),
});

/** An array if the fallback is an array, else an object. */
export const json = <T extends object>(fallback: T): Codec<T> => ({
  read(stored) {
    try {
      const value: unknown = JSON.parse(stored ?? '');
      return typeof value === 'object' && value !== null && Array.isArray(value) === Array.isArray(fallback) ? (value as T) : fallback;
    } catch {
      return fallback;
    }
  },
  write: (value) => JSON.stringify(value),
});

/** Values that could not be written. They stay in effect until the app exits. */
const unsaved = new Map<string, string | undefined>();

function readText(key: string) {
  if (unsaved.has(key)) return unsaved.get(key);
  try {
    return app.store.getString(key);
  } catch (error) {
    console.warn(`"${key}" could not be read and counts as absent.`, error);
    return undefined;
  }
}

/** Returns whether the write succeeded. */
function writeText(key: string, value: string | undefined) {
  const write = () => (value === undefined ? app.store.remove(key) : app.store.set(key, value));
  try {
    try {
      write();
    } catch {
      // In a browser all stores share one quota. The offline cache can be fetched again, so it is evicted.
      clearOfflineCache();
      write();
    }
    unsaved.delete(key);
    return true;
  } catch (error) {
    console.warn(`"${key}" could not be stored.`, error);
    unsaved.set(key, value);
    return false;
  }
}

type Id = string | number;

/**
 * A persistent setting. Its key is a string, or a function of ids, which are then the first arguments of `get`, `set` and `use`.
 * If an id is empty, the setting reads as its default and is never written.
 */
export function setting<T, Ids extends Id[] = []>(
  name: string | ((...ids: Ids) => string),
  codec: Codec<T>,
  beforeWrite?: (key: string) => void,
) {
  const keyOf = (ids: Ids) => (typeof name === 'string' ? name : name(...ids));
  const stored = (ids: Ids) => (ids.includes('') ? undefined : readText(keyOf(ids)));
  const store = (ids: Ids, value: string | undefined) => {
    if (ids.includes('')) return false;
    if (value !== undefined) beforeWrite?.(keyOf(ids));
    emitMsg(`setting_${keyOf(ids)}`);
    return writeText(keyOf(ids), value);
  };
  function useSetting(...ids: Ids) {
    return codec.read(useBusValue([`setting_${keyOf(ids)}`], () => stored(ids)));
  }
  // The React Compiler knows hooks by their names. It may skip `gridMode.use()` as an ordinary call, and React then stops the page.
  // So the type of `this` allows only calls by a name of its own, as after `const { use: useGridMode } = gridMode`.
  const use: (this: void | undefined, ...ids: Ids) => T = useSetting;
  return {
    get: (...ids: Ids) => codec.read(stored(ids)),
    set: (...given: [...Ids, T]) => store(given.slice(0, -1) as Ids, codec.write(given.at(-1) as T)),
    remove: (...ids: Ids) => store(ids, undefined),
    use,
  };
}

/** The keys that `loginSetting`s have written. They are recorded because most keys contain ids. */
const loginKeys = setting('loginKeys', json<string[]>([]));

/** A setting that belongs to the login, such as a cached list of a home. Signing out removes it. */
export function loginSetting<T, Ids extends Id[] = []>(name: string | ((...ids: Ids) => string), codec: Codec<T>) {
  return setting(name, codec, (key) => {
    if (!loginKeys.get().includes(key)) loginKeys.set([...loginKeys.get(), key]);
  });
}

function clearOfflineCache() {
  for (const key of app.cache.getAllKeys()) app.cache.remove(key);
}

/** Removes every `loginSetting` and the whole offline cache. */
export function wipeLoginData() {
  for (const key of loginKeys.get()) setting(key, text()).remove();
  loginKeys.remove();
  try {
    clearOfflineCache();
  } catch (error) {
    console.warn('The offline cache could not be cleared.', error);
  }
}

/** Removes what is cached of one home: the `loginSetting`s whose first id is the home's, and its part of the offline cache. */
export function wipeHomeData(homeId: string) {
  for (const key of loginKeys.get()) if (key.split('_')[1] === homeId) setting(key, text()).remove();
  try {
    for (const key of app.cache.getAllKeys()) if (key.endsWith(`_${homeId}`)) app.cache.remove(key);
  } catch (error) {
    console.warn('The offline cache could not be cleared.', error);
  }
}
