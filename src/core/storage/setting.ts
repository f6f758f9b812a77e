import { emitMsg } from '../events/bus';
import { checkTrueOrFalse } from '../format/check';
import { host } from '../host';
import { useBusValue } from '../events/useBusValue';

/** How a value becomes stored text and back. `read` also decides what an absent or damaged text means. */
export type Kind<T> = { read: (text: string | undefined) => T; write: (value: T) => string };

export const text = (fallback = ''): Kind<string> => ({ read: (stored) => stored ?? fallback, write: (value) => value || fallback });

/** Absent until it is set. `whenEmpty` is stored in place of an empty value. */
export const optionalText = (whenEmpty = ''): Kind<string | undefined> => ({
  read: (stored) => stored,
  write: (value) => value || whenEmpty,
});

/** An id that goes into a header of every request, where damaged text would fail them all. */
export const headerText: Kind<string> = { read: (stored = '') => (/^[!-~]+$/.test(stored) ? stored : ''), write: String };

/** "1" or "0". */
export const bit = (fallback = false): Kind<boolean> => ({
  read: (stored) => (stored === '1' ? true : stored === '0' ? false : fallback),
  write: (on) => (on ? '1' : '0'),
});

/** "true" or "false". */
export const flag: Kind<boolean> = { read: checkTrueOrFalse, write: String };

export const number = (fallback = 0): Kind<number> => ({
  read: (stored) => (stored && Number.isFinite(Number(stored)) ? Number(stored) : fallback),
  write: (value) => String(value || fallback),
});

/** A list or a record, as the fallback is. */
export const json = <T extends object>(fallback: T): Kind<T> => ({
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

/** What the store refused holds at least until the app ends. */
const unsaved = new Map<string, string | undefined>();

function readText(key: string) {
  if (unsaved.has(key)) return unsaved.get(key);
  try {
    return host.store.getString(key);
  } catch (error) {
    console.warn(`"${key}" could not be read and counts as absent.`, error);
    return undefined;
  }
}

/** Says whether the store has it now. */
function writeText(key: string, value: string | undefined) {
  const write = () => (value === undefined ? host.store.remove(key) : host.store.set(key, value));
  try {
    try {
      write();
    } catch {
      // In a browser all stores share their room, and offline copies can be fetched again.
      removeOfflineCopies();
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
 * One persistent setting. Its key is a text, or a function of the ids that it holds: those come first in `get`, `set` and `use`.
 * A key with an empty id belongs to nothing: it reads as the default and is never written.
 */
export function setting<T, Ids extends Id[] = []>(
  name: string | ((...ids: Ids) => string),
  kind: Kind<T>,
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
    return kind.read(useBusValue([`setting_${keyOf(ids)}`], () => stored(ids)));
  }
  return {
    get: (...ids: Ids) => kind.read(stored(ids)),
    set: (...given: [...Ids, T]) => store(given.slice(0, -1) as Ids, kind.write(given.at(-1) as T)),
    remove: (...ids: Ids) => store(ids, undefined),
    use: useSetting,
  };
}

/** The keys that `loginSetting`s have written. They are recorded because most keys contain ids. */
const loginKeys = setting('loginKeys', json<string[]>([]));

/** A setting that belongs to the login, such as a cached list of a home. Signing out removes it. */
export function loginSetting<T, Ids extends Id[] = []>(name: string | ((...ids: Ids) => string), kind: Kind<T>) {
  return setting(name, kind, (key) => {
    if (!loginKeys.get().includes(key)) loginKeys.set([...loginKeys.get(), key]);
  });
}

function removeOfflineCopies() {
  for (const key of host.cache.getAllKeys()) host.cache.remove(key);
}

/** Removes every `loginSetting` and all offline copies. */
export function wipeLoginData() {
  for (const key of loginKeys.get()) setting(key, text()).remove();
  loginKeys.remove();
  try {
    removeOfflineCopies();
  } catch (error) {
    console.warn('The offline copies could not be removed.', error);
  }
}
