// The only user of `app.secure`. Every secret belongs to the current login, and signing out removes them all.
import { app } from '../app';
import { json, setting, wipeLoginData } from './setting';

const RECORD = 'secretKeys';
const keyList = json<string[]>([]);

/** A key chain can't list its entries, so their keys are recorded in the plain store. */
const usedKeys = setting(RECORD, keyList);

/**
 * The key chain has a copy of the record, because it may not belong to the settings: an iPhone keeps the key chain of a deleted app, and a
 * backup brings the settings to another phone without it. A secret that the plain store doesn't know counts as missing.
 */
async function copyRecord() {
  try {
    await app.secure.set(RECORD, keyList.write(usedKeys.get()));
  } catch {
    console.warn('The list of secrets could not be stored.');
  }
}

/** Throws while the key chain is locked, before anything has been changed. */
async function matchKeyChain() {
  const record = await app.secure.get(RECORD);
  // The record alone may be missing, if the key chain refused it.
  const isEmpty = async () => (await Promise.all(usedKeys.get().map(async (key) => app.secure.get(key)))).every((each) => each === null);
  // A new install, or the settings of another phone. Two phones must not share an id, and whoever signs in here may be somebody else.
  if (record === null && (await isEmpty())) {
    app.renewInstallId();
    wipeLoginData();
  }
  const leftovers = usedKeys.get().length === 0 ? keyList.read(record ?? '') : [];
  await Promise.all(leftovers.map(async (key) => app.secure.remove(key)));
  if (record === null || leftovers.length > 0) await copyRecord();
}

let lastOperation: Promise<unknown> = Promise.resolve();

/** Operations run one at a time, so that a slow write can't bring a secret back after the sign-out. */
function inOrder<T>(operation: () => Promise<T>) {
  const result = lastOperation.then(operation);
  lastOperation = result.catch(() => {});
  return result;
}

/** Null when the secret is missing or the key chain is locked. */
export const readSecret = (key: string) =>
  inOrder(async () => {
    const known = usedKeys.get();
    if (known.length > 0 && !known.includes(key)) return null;
    const stored = known.includes(key) ? await app.secure.get(key) : null;
    if (stored === null) await matchKeyChain();
    return stored;
  }).catch(() => null);

/** Never rejects. */
export const writeSecret = (key: string, value: string) =>
  inOrder(async () => {
    if (!usedKeys.get().includes(key)) {
      usedKeys.set([...usedKeys.get(), key]);
      await copyRecord();
    }
    try {
      await app.secure.set(key, value);
    } catch {
      console.warn('A secret could not be stored.');
      // The previous value must not come back at the next start.
      await app.secure.remove(key).catch(() => {});
    }
  });

const memoryCaches = new Set<() => void>();

/** Clears this window's memory and leaves the secure store alone. */
export function forgetSecrets() {
  for (const clear of memoryCaches) clear();
}

/** Never rejects. A secret that can't be removed stays on record for the next sign-out. */
const removeSecrets = (isMeant: (key: string) => boolean) =>
  inOrder(async () => {
    const meant = usedKeys.get().filter(isMeant);
    const removals = await Promise.allSettled(meant.map(async (key) => app.secure.remove(key)));
    const removed = new Set(meant.filter((_, index) => removals[index]?.status === 'fulfilled'));
    usedKeys.set(usedKeys.get().filter((key) => !removed.has(key)));
    await copyRecord();
  });

export function wipeSecrets() {
  forgetSecrets();
  return removeSecrets(() => true);
}

/** Removes a home's part of the secure offline cache. */
export const wipeHomeSecrets = (homeId: string) => removeSecrets((key) => key.endsWith(`_${homeId}`));

/** A credential. The secure store is asynchronous, so `load` caches the value in memory, where `get` reads it. */
export function secret(key: string) {
  let cached: string | undefined;
  let reading: Promise<string | null> | undefined;
  memoryCaches.add(() => (cached = ''));
  return {
    load: async () => {
      // A start asks twice at once, and a phone takes its time to decrypt. A failed read isn't cached: the key chain may be unlocked at the
      // next attempt.
      if (cached !== undefined) return cached;
      reading ??= readSecret(key).finally(() => (reading = undefined));
      const stored = await reading;
      // It may have been set meanwhile.
      cached ??= stored ?? undefined;
      return cached ?? '';
    },
    get: () => cached ?? '',
    /** `get` returns the value at once; the promise resolves when the write has ended. */
    set: (value: string) => writeSecret(key, (cached = value)),
  };
}
