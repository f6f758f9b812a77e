import type { Bridges } from './bridges';
import { emitNativeEvent } from './nativeEvents';
import { askOutside } from './outside.web';

const EVERY_MS = 2000;

let searching: ReturnType<typeof setInterval> | undefined;

async function search() {
  const hosts = await askOutside<object[]>('hosts', {}).catch(() => []);
  if (searching) for (const found of hosts) emitNativeEvent('hostSearch', found);
}

/** A browser can't call out into the home network: it asks the simulated home which hosts would answer. */
export const hostSearchStandIn: Bridges['HostBridge'] = {
  startGetHostIp() {
    clearInterval(searching);
    searching = setInterval(() => void search(), EVERY_MS);
    void search();
  },
  stopGetHostIp() {
    clearInterval(searching);
    searching = undefined;
  },
};
