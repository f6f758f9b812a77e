import type { NetInfo } from '#/core/globals';

/** A browser doesn't say what kind of network it is in. */
export function followNetwork(hear: (state: NetInfo) => void) {
  const tell = () => hear({ type: navigator.onLine ? 'unknown' : 'none', isConnected: navigator.onLine });
  tell();
  addEventListener('online', tell);
  addEventListener('offline', tell);
  return () => {
    removeEventListener('online', tell);
    removeEventListener('offline', tell);
  };
}
