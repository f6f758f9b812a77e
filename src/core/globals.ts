import { notifySubscribers } from './events/bus';

export const globalData = {
  /** The service relays HTTP requests to the home network. */
  supportHttpPost: true,
  /** Sonos players may be controlled directly over the home network. */
  supportSonosLocal: true,
  isIpad: 0,
  isAndroidPad: 0,
};

export type NetInfo = {
  type: string;
  isConnected?: boolean | null;
  isInternetReachable?: boolean | null;
  details?: { ipAddress?: string | null; ssid?: string | null } | null;
};

/** The last network state that the platform reported. */
export let netInfo: NetInfo = { type: 'unknown' };

export function setGlobalNetInfo(state: NetInfo | undefined) {
  if (state) netInfo = state;
  notifySubscribers('net_info_changed');
}

/** The cloud's push channel is connected: the service counts as reachable. */
export let isInternetSucc = false;

export function setCloudConnected(connected: boolean) {
  isInternetSucc = connected;
}

/**
 * The network address of each Sonos player, by device id. The music layer fills it, and discovery updates `ip`. `foundFrom` is the phone's own
 * address at that time: once the phone has another, it may be in another network, where `ip` is somebody else's player.
 */
export const sonosMap: Record<string, { playerId: string; ip?: string; port?: number | string; foundFrom?: string | null }> = {};
