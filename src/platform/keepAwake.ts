import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** For the next device's turn, and so that the result can be read. */
const REST_MS = 10_000;

let lastId = 0;

/** Keeps the screen on until the work is done. An iPhone that falls asleep would stop the app, and Android its timers. */
export async function keepAwake<T>(work: Promise<T>) {
  const id = String(++lastId);
  activateKeepAwakeAsync(id).catch(() => {});
  try {
    return await work;
  } finally {
    setTimeout(() => void deactivateKeepAwake(id).catch(() => {}), REST_MS);
  }
}
