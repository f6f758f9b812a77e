import type { NetInfo } from '#/core/globals';
import { followPhone, phone } from './simulated/phone.web';

function current(): NetInfo {
  if (!navigator.onLine || phone?.state.network === 'none') return { type: 'none', isConnected: false };
  // A browser doesn't say what kind of network it is in.
  if (!phone) return { type: 'unknown', isConnected: true };
  const { network, ipAddress, wifiName } = phone.state;
  return network === 'mobile'
    ? { type: 'cellular', isConnected: true }
    : { type: 'wifi', isConnected: true, details: { ipAddress, ssid: wifiName } };
}

export function followNetwork(callback: (state: NetInfo) => void) {
  const notify = () => callback(current());
  notify();
  const unfollow = followPhone(['network', 'ipAddress', 'wifiName'], notify);
  addEventListener('online', notify);
  addEventListener('offline', notify);
  return () => {
    unfollow();
    removeEventListener('online', notify);
    removeEventListener('offline', notify);
  };
}
