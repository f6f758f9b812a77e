// Both channels together: when they open, follow the login and the home, and wake.
import { addListener } from '../events/bus';
import type { NetInfo } from '../globals';
import { getToken, onHomeSwitch } from '../account/session';
import { catchUp, retryLater } from './catchUp';
import { closeSocket, initSocket, isRegistered, reconnectSocket, regSocket, registerAnew, sendClickLog, sendToCloud } from './cloud';
import { expectRegistration } from './firstLoad';
import { disconnectLocalSocket, isLocalRegistered, reconnectLocalSocket, sendToLocalHost, startGetHostIp, stopGetHostIp } from './local';
import { carriers } from './send';

/** A connection that has rested longer may have been ended by the phone or a router, and would say so only after a minute. */
const TRUSTED_REST_MS = 5000;

function endLocalMode() {
  disconnectLocalSocket();
  stopGetHostIp();
}

function followLogin() {
  if (getToken()) return regSocket();
  // Nothing else makes the service forget the phone, and go on pushing the old home to it.
  registerAnew();
  reconnectSocket();
  endLocalMode();
}

function followHome() {
  expectRegistration();
  registerAnew();
  endLocalMode();
  startGetHostIp();
}

/** Opens both channels without waiting for them. Gives the function that ends them. */
export function startChannels() {
  Object.assign(carriers, { local: sendToLocalHost, cloud: sendToCloud });
  const ends = [
    onHomeSwitch(followHome),
    addListener('token_refresh', followLogin).remove,
    addListener('home_load_failed', retryLater).remove,
    addListener('screen_shown', ({ name, params }) => sendClickLog(name, params)).remove,
    closeSocket,
    endLocalMode,
  ];
  expectRegistration();
  initSocket();
  startGetHostIp();
  return () => ends.forEach((end) => end());
}

/** The app is in the foreground again after so long. No wait that is running is waited for. */
export function wakeChannels(restedMs: number) {
  const doubted = restedMs > TRUSTED_REST_MS;
  if (doubted || !isRegistered()) reconnectSocket();
  if (doubted || !isLocalRegistered()) reconnectLocalSocket();
  startGetHostIp();
  // Beside the connecting, not after it: the values are true some round trips sooner.
  catchUp();
}

let network: string | undefined;

/** Connections don't survive a change of network. The first report is no change. */
export function networkChanged({ type, isConnected, details }: NetInfo) {
  const before = network;
  network = `${type} ${isConnected} ${details?.ipAddress}`;
  if (before !== undefined && before !== network && isConnected) wakeChannels(Infinity);
}
