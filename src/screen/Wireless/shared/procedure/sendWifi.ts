import * as BLEUtil from '#/core/bluetooth/BLEUtil';
import type { TextKey } from '#/locales/text';
import { checkBleAndOpen } from '../checkBleAndOpen';
import type { WifiAccess } from '../wifi/useWifiForm';
import { runProcedure } from './runProcedure';
import { keyStates, wifiStates } from './states';

const ANSWER_TIMEOUT = 30_000;

/** Tells a device or a lock's module the home's Wi-Fi. `next` is what the user does after that. */
export const sendWifi = async (name: string, { ssid, password }: WifiAccess, title: TextKey, next: TextKey) =>
  (await checkBleAndOpen()) &&
  runProcedure<keyof typeof wifiStates>({
    title,
    height: 732,
    picture: 'wireless/wifi_wrap',
    states: { ...wifiStates, ConfigWifiSucc: { ...wifiStates.ConfigWifiSucc, button: next } },
    first: 'Connecting',
    async run(enter, signal) {
      if (!name || !(await BLEUtil.linkTo(name))) return enter('ConnectError');
      if (signal.aborted) return;
      enter('Connected');
      enter((await BLEUtil.configDSMWifi(ssid, password, ANSWER_TIMEOUT)) ? 'ConfigWifiSucc' : 'ConfigWifiError');
    },
  });

/** Exchanges keys with a lock's module. */
export const pairKeys = async (name: string) =>
  (await checkBleAndOpen()) &&
  runProcedure<keyof typeof keyStates | 'Connecting' | 'Connected' | 'ConnectError'>({
    title: 'dsm_key_pair',
    height: 732,
    picture: 'wireless/ble_wrap',
    states: { ...wifiStates, ...keyStates },
    first: 'Connecting',
    async run(enter, signal) {
      if (!(await BLEUtil.linkTo(name))) return enter('ConnectError');
      if (signal.aborted) return;
      enter('Connected');
      enter((await BLEUtil.configDSMBleKey(ANSWER_TIMEOUT)) ? 'ConfigBleSucc' : 'ConfigBleError');
    },
  });
