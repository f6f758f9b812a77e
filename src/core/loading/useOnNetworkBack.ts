import { useEffect, useEffectEvent } from 'react';
import { subscribe } from '../events/bus';
import { netInfo } from '../globals';

const networkNow = () => (netInfo.isConnected ? netInfo.type : '');

/** Calls `hear` when the phone has come into a network, or into one of another kind. */
export function useOnNetworkBack(hear?: () => void) {
  const onBack = useEffectEvent(() => hear?.());
  const listens = hear !== undefined;
  useEffect(() => {
    if (!listens) return undefined;
    let last = networkNow();
    return subscribe(['net_info_changed'], () => {
      const next = networkNow();
      if (next && next !== last) onBack();
      last = next;
    });
  }, [listens]);
}
