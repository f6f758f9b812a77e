import type { BusEventKey, BusEvents } from './events';

type Subscription = { listener: (payload: never) => void };

const listeners = new Map<string, Set<Subscription>>();
const pendingEvents: { key: string; payload: unknown }[] = [];

const subscribers = new Map<string, Set<() => void>>();
const pendingSubscribers = new Set<() => void>();
/** Until when the pending subscribers wait. */
let wait: { afterPaint: boolean; stop: () => void } | undefined;

function add<T>(sets: Map<string, Set<T>>, key: string, member: T) {
  const set = sets.get(key) ?? new Set();
  sets.set(key, set.add(member));
  // An empty set is kept: a running delivery may be iterating over it, and must reach listeners added meanwhile.
  return () => void set.delete(member);
}

/** Calls the listener with the payload of every event of that key, until `remove` is called. */
export const addListener = <Key extends BusEventKey>(key: Key, listener: (payload: BusEvents[Key]) => void) => ({
  remove: add<Subscription>(listeners, key, { listener }),
});

/** Returns at once. Listeners are called in a microtask, subscribers on the next frame. */
export function emitMsg<Key extends BusEventKey>(key: Key, payload?: BusEvents[Key]) {
  if (pendingEvents.push({ key, payload }) === 1) queueMicrotask(deliver);
  notifySubscribers(key);
}

/** Notifies subscribers, so that they render again, without emitting an event to listeners. */
export function notifySubscribers(key: BusEventKey) {
  const set = subscribers.get(key);
  if (!set?.size) return;
  for (const notify of set) pendingSubscribers.add(notify);
  if (!wait) waitForFrame();
}

function deliver() {
  // Both loops also visit the events and listeners that a listener adds while they run.
  for (const { key, payload } of pendingEvents) {
    const set = listeners.get(key);
    try {
      if (set) for (const { listener } of set) listener(payload as never);
    } catch (error) {
      console.error(`A listener of "${key}" failed; the later ones miss this event.`, error);
    }
  }
  pendingEvents.length = 0;
}

/** For rendering: `notify` runs at most once per frame, however many events occur. Returns a function that unsubscribes. */
export function subscribe(keys: readonly BusEventKey[], notify: () => void) {
  const subscriber = () => notify();
  const removers = keys.map((key) => add(subscribers, key, subscriber));
  return () => {
    pendingSubscribers.delete(subscriber);
    for (const remove of removers) remove();
  };
}

/**
 * For the response to a tap: renders the subscribers of this event at once, and all others after the next paint. Otherwise whatever else the
 * tap changes, such as the number of lamps that are on, would delay it.
 */
export function renderNow(key: BusEventKey) {
  const first = [...(subscribers.get(key) ?? [])].filter((notify) => pendingSubscribers.delete(notify));
  first.forEach(call);
  // Not restarted if it already waits for the paint: while a slider moves, the others would never be rendered.
  if (pendingSubscribers.size && !wait?.afterPaint) waitForFrame(true);
}

function waitForFrame(afterPaint = false) {
  wait?.stop();
  const frame = globalThis.requestAnimationFrame?.(() => {
    clearTimeout(timer);
    if (afterPaint) timer = setTimeout(notifyPending);
    else notifyPending();
  });
  // Fallback for a hidden page and for Node, where no animation frames occur.
  let timer = setTimeout(notifyPending, frame === undefined ? 16 : 100);
  wait = {
    afterPaint,
    stop() {
      clearTimeout(timer);
      if (frame !== undefined) cancelAnimationFrame(frame);
    },
  };
}

function notifyPending() {
  wait?.stop();
  wait = undefined;
  const due = [...pendingSubscribers];
  pendingSubscribers.clear();
  due.forEach(call);
}

function call(notify: () => void) {
  try {
    notify();
  } catch (error) {
    console.error('A subscriber failed.', error);
  }
}
