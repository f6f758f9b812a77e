import type { Commands } from '../channel/send';
import { rememberHome } from '../account/session';
import { choicesOf } from './values';

/** By then a blind has arrived. Many tell only then where they are. */
const TRAVEL_MS = 60_000;

/**
 * Whether a choice is still shown though the home has told another value: the one before it, of the function that was sent, or a later one of
 * any that it shows.
 */
const isUnreported = ({ deviceId, funNo: sent, ts }: Commands['changeDeviceFun']) =>
  choicesOf(deviceId).some(
    ({ funNo, chosenAt, since, value, told }) => chosenAt === ts && told && told.value !== value && (funNo === sent || since),
  );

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

  return (command: Commands['changeDeviceFun']) => {
    const isSameHome = rememberHome();
    const wait = command.funNo.endsWith('position') ? TRAVEL_MS : settledMs();
    setTimeout(() => isSameHome() && isUnreported(command) && askOnce(), wait);
  };
}
