import { getToken } from '#/core/account/session';
import { networkChanged, startChannels, wakeChannels } from '#/core/channel/channels';
import { initLocalSocket, startGetHostIp } from '#/core/channel/local';
import { addListener } from '#/core/events/bus';
import { netInfo, type NetInfo } from '#/core/globals';
import { onForeground } from '#/platform/appState';
import { bridge } from '#/platform/bridges';
import { os } from '#/platform/deviceInfo';
import { onNativeEvent } from '#/platform/nativeEvents';
import { followNetwork } from '#/platform/network';

let started = false;

/** The Wi-Fi in which an iPhone has last searched for players and the local host. */
let searched = '';

/**
 * On iOS the sockets that search the home network belong to the Wi-Fi in which they were opened. The phone also tells of its network
 * whenever the user comes back to the app, mostly to find it unchanged. Before the sign-in nothing is searched for: the system asks the user
 * whether the app may.
 */
function searchAnew({ isConnected, type, details }: NetInfo) {
  const maySearch = isConnected && type === 'wifi' && getToken();
  const network = maySearch ? `${details?.ipAddress} ${details?.ssid}` : '';
  if (network === searched) return;
  searched = network;
  if (!network) return;
  bridge('HostBridge')?.resetSocket?.();
  bridge('SonosBridge')?.searchSonos?.('1');
  startGetHostIp();
}

/** Opens the live channels and passes the phone's events on to them. They live as long as the process, whichever window is open. */
export function keepLive() {
  if (started) return;
  started = true;
  onNativeEvent('hostSearch', initLocalSocket);
  onForeground(wakeChannels);
  if (os === 'ios') {
    followNetwork(searchAnew);
    addListener('token_refresh', () => searchAnew(netInfo));
  }
  followNetwork(networkChanged);
  startChannels();
}
