import NetInfo from '@react-native-community/netinfo';
import type { NetInfo as State } from '#/core/globals';
import { table, text } from '#/core/request/readers';
import { onForeground } from './appState';

// Left alone, iPhones ask a foreign host whether the internet is there.
NetInfo.configure({ reachabilityShouldRun: () => false, shouldFetchWiFiSSID: true });

// oxlint-disable-next-line typescript/unbound-method -- Called below with its socket.
const { close } = WebSocket.prototype;

/** Android forgets to close a socket that is still connecting, and opens it later. */
WebSocket.prototype.close = function (...reason) {
  if (this.readyState === WebSocket.CONNECTING) this.addEventListener('open', () => close.call(this));
  close.apply(this, reason);
};

/** Which details there are depends on the kind of network, and on the permissions. */
const textIn = (details: unknown, name: string) => table(text)(details)?.[name] ?? null;

// An iPhone that wakes in another Wi-Fi sends no event, and its user may have chosen one in the phone's settings meanwhile.
onForeground(() => void NetInfo.refresh());

/** Calls `callback` with the network's state now and at each change, until the returned function is called. */
export const followNetwork = (callback: (state: State) => void) =>
  NetInfo.addEventListener(({ type, isConnected, details }) =>
    callback({ type, isConnected, details: { ipAddress: textIn(details, 'ipAddress'), ssid: textIn(details, 'ssid') } }),
  );
