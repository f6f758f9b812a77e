import { emitMsg } from './bus';
import { host } from './host';
import { useBusValue } from './useBusValue';

/** How a value becomes stored text and back. `read` also decides what an absent or damaged text means. */
export type Kind<T> = { read: (text: string | undefined) => T; write: (value: T) => string };

export const text = (fallback = ''): Kind<string> => ({ read: (stored) => stored ?? fallback, write: (value) => value || fallback });

/** "1" or "0". */
export const bit = (fallback = false): Kind<boolean> => ({
  read: (stored) => (stored === '1' ? true : stored === '0' ? false : fallback),
  write: (on) => (on ? '1' : '0'),
});

/** "true" or "false". */
export const flag: Kind<boolean> = { read: (stored) => stored === 'true' || stored === '1', write: String };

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

function readText(key: string) {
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
      for (const copy of host.copies.getAllKeys()) host.copies.remove(copy);
      write();
    }
    return true;
  } catch (error) {
    console.warn(`"${key}" could not be stored.`, error);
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
  return {
    async load() {
      const stored = known ?? (await host.secure.get(key).catch(() => null));
      return (known ??= stored ?? '');
    },
    get: () => known ?? '',
    /** Readers see the value at once; the promise says when the store has had its turn. */
    async set(value: string) {
      known = value;
      writing = writing.then(() => host.secure.set(key, value)).catch(() => console.warn(`"${key}" could not be stored.`));
      await writing;
    },
  };
}
