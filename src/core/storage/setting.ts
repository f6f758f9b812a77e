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
      for (const copy of host.cache.getAllKeys()) host.cache.remove(copy);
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

/**
 * One persistent setting. Its key is a text, or a function of the ids that it holds: those come first in `get`, `set` and `use`.
 * A key with an empty id belongs to nothing: it reads as the default and is never written.
 */
export function setting<T, Ids extends (string | number)[] = []>(name: string | ((...ids: Ids) => string), kind: Kind<T>) {
  const keyOf = (ids: Ids) => (typeof name === 'string' ? name : name(...ids));
  const stored = (ids: Ids) => (ids.includes('') ? undefined : readText(keyOf(ids)));
  const store = (ids: Ids, value: string | undefined) => {
    if (ids.includes('')) return false;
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

/** A credential. It lies in the secure store, which is slow: `load` brings it into memory, where `get` finds it. */
export function secret(key: string) {
  let known: string | undefined;
  let writing: Promise<unknown> = Promise.resolve();

  async function write(value: string) {
    try {
      await host.secure.set(key, value);
    } catch {
      console.warn(`"${key}" could not be stored.`);
      // The old one must not come back with the next start.
      await host.secure.remove(key).catch(() => {});
    }
  }

  return {
    load: async () => {
      // A key chain that is locked now may be open at the next try.
      const stored = known ?? (await host.secure.get(key).catch(() => null));
      return (known ??= stored ?? undefined) ?? '';
    },
    get: () => known ?? '',
    /** Readers see the value at once; the promise says when the store has had its turn. */
    set: async (value: string) => {
      known = value;
      await (writing = writing.then(() => write(value)));
    },
  };
}
