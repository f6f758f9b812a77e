import type { Commands } from '../channel/send';
import { rememberHome } from '../account/session';
import { reportTime } from './control';
import { choicesOf } from './values';

/**
 * Whether something that was chosen with a command is still shown though the home has last told another value. Once the device has reported what
 * it was sent, only a value that was told since the choice counts: many devices never report what was shown with it.
 */
function isUnreported({ deviceId, funNo: sent, ts }: Commands['changeDeviceFun']) {
  const chosen = choicesOf(deviceId).filter(({ chosenAt }) => chosenAt === ts);
  const isSilent = chosen.some(({ funNo }) => funNo === sent);
  return chosen.some(({ toldSince, value, told }) => told && told.value !== value && (isSilent || toldSince));
}

/**
 * A command can be lost without a word, at the service or at the device, and a gate would be shown as closed for hours. So call the function
 * that this returns with each command. Unless the device reports in `time` what it was sent, `ask` loads how it is.
 */
export function createRecheck(ask: () => unknown, time: 'usual' | 'host') {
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
    const wait = reportTime[command.funNo.endsWith('position') ? 'travel' : time];
    setTimeout(() => isSameHome() && isUnreported(command) && askOnce(), wait);
  };
}
