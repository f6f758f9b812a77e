import { useEffect, useState } from 'react';
import { toast } from '#/common/overlay/toast';
import { useBusValue } from '#/core/events/useBusValue';
import { netInfo } from '#/core/globals';
import { wifiNameNow } from '#/core/native/wifiName';
import { textNow } from '#/locales/text';

export type WifiAccess = { ssid: string; password: string };

/** The Wi-Fi's name is that of the phone's own, also when that changes, until the user types another. */
export function useWifiForm() {
  const network = useBusValue(['net_info_changed'], () => netInfo);
  const [found, setFound] = useState('');
  const [typed, setTyped] = useState<string>();
  const [password, setPassword] = useState('');

  useEffect(() => {
    let isWanted = true;
    void wifiNameNow().then((name) => isWanted && name && setFound(name));
    return () => void (isWanted = false);
  }, [network]);

  const access: WifiAccess = { ssid: typed ?? found, password };

  /** Gives the name and password, or tells the user what is missing. */
  function checked() {
    if (access.ssid && password) return access;
    return toast(textNow(access.ssid ? 'pleaseEnterWifiPassword' : 'pleaseEnterWifiName'));
  }
  return { ...access, setSsid: setTyped, setPassword, checked, isOnWifi: network.type === 'wifi' && !!network.isConnected };
}

export type WifiForm = ReturnType<typeof useWifiForm>;
