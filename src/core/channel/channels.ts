// Lifecycle of the cloud and local channels: start, change of login or home, return to the foreground.
import { addListener } from '../events/bus';
import { onChange } from '../events/changes';
import type { NetInfo } from '../globals';
import { getHomeId, getToken, onHomeSwitch } from '../account/session';
import { askForHome, catchUp, reloadRooms, retryLater } from './catchUp';
import {
  closeSocket,
  findServer,
  initSocket,
  isRegistered,
  reconnectSocket,
  regSocket,
  registerAnew,
  sendClickLog,
  sendToCloud,
} from './cloud';
import { checkRight, refreshScenesCache } from '../home/refresh';
import { beginGap, endCutOff, endGap, restartGap } from './cutOff';
import { expectRegistration } from './firstLoad';
import {
  checkLocalHost,
  disconnectLocalSocket,
  recheckLocalSocket,
  isLocalRegistered,
  isToldByHost,
  reconnectLocalSocket,
  requestLocalValues,
  sendToLocalHost,
  startGetHostIp,
  stopGetHostIp,
} from './local';
import { transports } from './send';

/**
 * There is no push when a guest's share begins, nor when the login ends, as when the password is changed on another phone. A service that
 * doesn't close the connection then would leave a tablet on the wall, which nobody touches, with the door as it was.
 */
const CHECK_MS = 5 * 60_000;

function checkAccess() {
  if (isRegistered()) void checkRight();
  else if (getToken() && !getHomeId()) askForHome();
}

/** After this long in the background, the OS or a router may have dropped a connection. Detecting that would take a minute. */
const MAX_BACKGROUND_MS = 5000;

function endLocalMode() {
  disconnectLocalSocket();
  stopGetHostIp();
}

function onLoginChange() {
  if (getToken()) {
    regSocket();
    return void findServer();
  }
  // Only a new connection makes the service forget the registration and stop pushing the old home's events.
  registerAnew();
  reconnectSocket();
  endLocalMode();
}

function onHomeChange() {
  expectRegistration();
  registerAnew();
  endLocalMode();
  startGetHostIp();
}

/** Opens both channels without waiting for them. Returns a function that closes them. */
export function startChannels() {
  Object.assign(transports, { local: sendToLocalHost, cloud: sendToCloud, isToldByHost, askHost: requestLocalValues });
  const cleanups = [
    onHomeSwitch(onHomeChange),
    addListener('token_refresh', onLoginChange).remove,
    addListener('home_load_failed', retryLater).remove,
    // Without a device's id all values have come, whoever has asked for them.
    addListener('device_fun_vals_refresh', ({ deviceId }) => deviceId === undefined && endCutOff()).remove,
    onChange('rooms', reloadRooms),
    onChange('scenes', () => refreshScenesCache(true)),
    // What the host has told isn't taken from the service. Without pushes nothing else shows that the host has died, too, then or later.
    addListener('home_polled', checkLocalHost).remove,
    addListener('cloud_registered', checkLocalHost).remove,
    addListener('screen_shown', ({ name, params }) => sendClickLog(name, params)).remove,
    closeSocket,
    endLocalMode,
    endGap,
  ];
  const checks = setInterval(checkAccess, CHECK_MS);
  cleanups.push(() => clearInterval(checks));
  expectRegistration();
  beginGap();
  initSocket();
  startGetHostIp();
  return () => cleanups.forEach((cleanUp) => cleanUp());
}

/** Reconnects at once, skipping any retry delay. */
function renewChannels(mayBeDead: boolean, renewLocal: () => void) {
  if (mayBeDead || !isRegistered()) reconnectSocket();
  if (mayBeDead || !isLocalRegistered()) renewLocal();
  startGetHostIp();
}

/** Call it when the app returns to the foreground. */
export function wakeChannels(backgroundMs: number) {
  renewChannels(backgroundMs > MAX_BACKGROUND_MS, reconnectLocalSocket);
  restartGap();
  // In parallel with reconnecting, so that the values are current several round trips sooner.
  catchUp();
}

let network: string | undefined;

/** Connections don't survive a change of network. The first report that names one only sets the baseline. */
export function networkChanged({ type, isConnected, details }: NetInfo) {
  const before = network;
  if (before === undefined && type === 'unknown') return;
  network = `${type} ${isConnected} ${details?.ipAddress}`;
  if (before === undefined || before === network || !isConnected) return;
  renewChannels(true, type === 'cellular' ? recheckLocalSocket : reconnectLocalSocket);
  restartGap({ stillTrusted: true });
  catchUp();
}
