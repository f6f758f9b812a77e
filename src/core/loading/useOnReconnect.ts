import { useEffect, useEffectEvent } from 'react';
import { addListener, subscribe } from '../events/bus';
import { netInfo } from '../globals';

const networkNow = () => (netInfo.isConnected ? netInfo.type : '');

/** Calls back when the phone has come into a network or into one of another kind, and when a line that died silently is back. */
export function useOnReconnect(callback?: () => void) {
  const onBack = useEffectEvent(() => callback?.());
  const listens = callback !== undefined;
  useEffect(() => {
    if (!listens) return undefined;
    let last = networkNow();
    const line = addListener('pushes_missed', () => onBack());
    const unsubscribe = subscribe(['net_info_changed'], () => {
      const next = networkNow();
      if (next && next !== last) onBack();
      last = next;
    });
    return () => {
      line.remove();
      unsubscribe();
    };
  }, [listens]);
}
