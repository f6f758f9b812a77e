import { networkChanged, startChannels, wakeChannels } from '#/core/channel/channels';
import { initLocalSocket } from '#/core/channel/local';
import { onForeground } from '#/platform/appState';
import { onNativeEvent } from '#/platform/nativeEvents';
import { followNetwork } from '#/platform/network';

let started = false;

/** Opens the live channels and tells them what happens to the phone. They live as long as the process, whichever window is open. */
export function keepLive() {
  if (started) return;
  started = true;
  onNativeEvent('hostSearch', initLocalSocket);
  onForeground(wakeChannels);
  followNetwork(networkChanged);
  startChannels();
}
