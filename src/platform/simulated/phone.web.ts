// The simulated phone, as the browser's stand-ins see it. The simulated home puts its state into the page.
// This file loads with the first screen, so it stays small: the connection is in `link.web.ts`, which loads afterwards.
import type { PhoneAtStart } from '../../../simulator/phone/messages';
import type { PhoneState } from '../../../simulator/phone/state';

declare global {
  var simulatedPhone: PhoneAtStart | undefined;
}

/** Nothing where no simulated home serves the page: the stand-ins then use what the browser has. */
export const phone = globalThis.simulatedPhone;

const subscribers = new Set<(state: PhoneState, before: PhoneState) => void>();

/** Calls `callback` each time one of these settings changes, until the returned function is called. */
export function followPhone(names: (keyof PhoneState)[], callback: (state: PhoneState) => void) {
  const subscriber = (state: PhoneState, before: PhoneState) => {
    if (names.some((name) => state[name] !== before[name])) callback(state);
  };
  subscribers.add(subscriber);
  return () => void subscribers.delete(subscriber);
}

const LINK_DELAY_MS = 700;

async function loadLink(start: PhoneAtStart) {
  for (;;) {
    await new Promise((resolve) => setTimeout(resolve, LINK_DELAY_MS));
    const module = await import('./link.web').catch(() => undefined);
    if (module) return module.openLink(start, (before) => subscribers.forEach((subscriber) => subscriber(start.state, before)));
  }
}

/** Resolves once the page is connected to its phone. */
export const link = phone && loadLink(phone);
