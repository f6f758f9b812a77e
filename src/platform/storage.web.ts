import type { Store } from '#/core/app';

/** A browser that forbids storing throws at the first touch of `localStorage`, so it is touched only inside the calls. */
const storeUnder = (prefix: string): Store => ({
  getString: (key) => localStorage.getItem(prefix + key) ?? undefined,
  set: (key, value) => localStorage.setItem(prefix + key, value),
  remove: (key) => localStorage.removeItem(prefix + key),
  getAllKeys: () => Object.keys(localStorage).flatMap((key) => (key.startsWith(prefix) ? [key.slice(prefix.length)] : [])),
});

export const store = storeUnder('settings.');
export const cacheStore = storeUnder('copies.');
