import type { Commands } from '../channel/send';
import { rememberHome } from '../account/session';
import { isUnreported } from './values';

/** By then a blind has arrived. Many tell only then where they are. */
const TRAVEL_MS = 60_000;

/**
 * A command can be lost without a word, at the service or at the device, and a gate would be shown as closed for hours. So call the function
 * that this returns with each command. Unless the device has reported by then what it was sent, `ask` loads how it is.
 */
export function createRecheck(ask: () => unknown, settledMs: () => number) {
  let asking: ReturnType<typeof setTimeout> | undefined;
  /** Once for all devices that were switched together. */
  function askOnce() {
    asking ??= setTimeout(() => {
      asking = undefined;
      ask();
    }, 100);
  }

  return ({ deviceId, funNo, ts }: Commands['changeDeviceFun']) => {
    const isSameHome = rememberHome();
    setTimeout(() => isSameHome() && isUnreported(deviceId, funNo, ts) && askOnce(), funNo.endsWith('position') ? TRAVEL_MS : settledMs());
  };
}
