import * as BLEUtil from '#/core/bluetooth/BLEUtil';
import { pollUntil } from '#/core/loading/pollUntil';
import { ServiceApi } from '#/core/request/ServiceApi';
import { checkBleAndOpen } from '../checkBleAndOpen';
import type { WifiAccess } from '../wifi/useWifiForm';
import type { Enter } from './runProcedure';
import type { gatewayRadioStates } from './states';

const WIFI_TIMEOUT = 60_000;
const ONLINE_INTERVAL = 5000;
export const TRIES = 10;

/** By whole characters: the halves of an emoji can't be sent alone. */
const reversed = (text: string) => Array.from(text).reverse().join('');

/**
 * Links to a gateway's Bluetooth module, reads the pass code, and with `wifi` brings the gateway into that Wi-Fi.
 * Gives the pass code, or nothing after a failure, whose state it has entered.
 */
export async function connectGatewayRadio(
  id: string,
  wifi: WifiAccess | undefined,
  enter: Enter<keyof typeof gatewayRadioStates>,
  signal: AbortSignal,
) {
  function fail(state: 'ConnectError' | 'PassCodeError') {
    enter(state);
    return undefined;
  }

  const radio = await ServiceApi.getHostWirelessConfigInfoBySn({ id }).catch(() => undefined);
  if (signal.aborted) return undefined;
  if (!radio?.moduleSn || !(await checkBleAndOpen()) || !(await BLEUtil.linkTo(radio.moduleSn))) return fail('ConnectError');
  if (signal.aborted) return undefined;
  enter('Connected');

  const passCode = await BLEUtil.getPassCode().catch(() => undefined);
  if (signal.aborted) return undefined;
  if (passCode === undefined) return fail('PassCodeError');
  enter('PassCodeSucc');
  if (!wifi) return passCode;

  const write = radio.needReverseSSID ? reversed : String;
  // The module's own answer says little: the gateway has the Wi-Fi once the service sees it there.
  void BLEUtil.configWifi(write(wifi.ssid), write(wifi.password), WIFI_TIMEOUT);
  const isOnline = await pollUntil({
    request: () => ServiceApi.checkHostConfigOnline({ id }),
    every: ONLINE_INTERVAL,
    until: (online) => online || undefined,
    tries: TRIES,
    onFailure: 'ignore',
    signal,
  });
  enter(isOnline ? 'ConfigWifiSucc' : 'ConfigWifiError');
  return isOnline ? passCode : undefined;
}
