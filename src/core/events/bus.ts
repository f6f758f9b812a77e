import type { BusEventKey, BusEvents } from './events';

type Subscription = { hear: (payload: never) => void };

const listeners = new Map<string, Set<Subscription>>();
const posts: { key: string; payload: unknown }[] = [];

const followers = new Map<string, Set<() => void>>();
const waiting = new Set<() => void>();
let frameAsked = false;

function add<T>(sets: Map<string, Set<T>>, key: string, member: T) {
  const set = sets.get(key) ?? new Set();
  sets.set(key, set.add(member));
  // An emptied set stays: a delivery may be walking it, and must reach who subscribes next.
  return () => void set.delete(member);
}

/** Hears every post of a key with its payload, until `remove` is called. */
export const addListener = <Key extends BusEventKey>(key: Key, hear: (payload: BusEvents[Key]) => void) => ({
  remove: add<Subscription>(listeners, key, { hear }),
});

/** Returns at once. Listeners hear it in the same turn, after the running code; followers wake with the next frame. */
export function emitMsg<Key extends BusEventKey>(key: Key, payload?: BusEvents[Key]) {
  if (posts.push({ key, payload }) === 1) queueMicrotask(deliver);
  wakeFollowers(key);
}

/** For a change that is no event: listeners hear nothing, but what is drawn stays true. */
export function wakeFollowers(key: BusEventKey) {
  const set = followers.get(key);
  if (!set?.size) return;
  for (const wake of set) waiting.add(wake);
  if (!frameAsked) askFrame();
}

function deliver() {
  // Both loops are live: a post or a subscription that a listener makes is reached.
  for (const { key, payload } of posts) {
    const set = listeners.get(key);
    try {
      if (set) for (const { hear } of set) hear(payload as never);
    } catch (error) {
      console.error(`A listener of "${key}" failed; the later ones miss this post.`, error);
    }
  }
  posts.length = 0;
}

/** For what is drawn: however many posts come, `wake` runs at most once a frame. Gives the function that ends it. */
export function follow(keys: readonly BusEventKey[], wake: () => void) {
  const own = () => wake();
  const ends = keys.map((key) => add(followers, key, own));
  return () => {
    waiting.delete(own);
    for (const end of ends) end();
  };
}

function askFrame() {
  frameAsked = true;
  const frame = globalThis.requestAnimationFrame?.(wakeAll);
  // A hidden page draws no frames, and Node has none.
  const timer = setTimeout(wakeAll, frame === undefined ? 16 : 100);

  function wakeAll() {
    if (frame !== undefined) cancelAnimationFrame(frame);
    clearTimeout(timer);
    frameAsked = false;
    const due = [...waiting];
    waiting.clear();
    for (const wake of due) {
      try {
        wake();
      } catch (error) {
        console.error('A follower failed.', error);
      }
    }
  }
}
