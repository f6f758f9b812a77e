// The short procedures. All but `resetDevice` work on a link that the caller has opened, and leave it open.
import { BLEMsgCmd } from '../native/bluetooth';
import { linkTo, disConnect, exchange, linkSignal, outcome, pause, send } from './link';
import { passCodeIn, SUCCESS, wifiMessage } from './payloads';

const USUAL_TIMEOUT = 3000;

const isAccepted = async (request: BLEMsgCmd, data: string, answer: BLEMsgCmd, timeout: number) =>
  (await exchange(() => send(request, data), answer, timeout, String)) === SUCCESS;

const wifiSetUp =
  (answer: BLEMsgCmd) =>
  async (ssid: string, password: string, timeout = USUAL_TIMEOUT) => {
    const message = wifiMessage(ssid, password);
    return message !== undefined && isAccepted(BLEMsgCmd.ConfigWifi, message, answer, timeout);
  };

/** For a gateway. False also for a name or password that is too long to be sent. */
export const configWifi = wifiSetUp(BLEMsgCmd.ConfigWifiAck);

/** The same for a lock module or a Wi-Fi module, which answer with another message. */
export const configDSMWifi = wifiSetUp(BLEMsgCmd.ConfigWifiResult);

export const configDSMBleKey = (timeout = USUAL_TIMEOUT) => isAccepted(BLEMsgCmd.DSMBleKeyPair, '', BLEMsgCmd.DSMBleKeyPairResult, timeout);

/** Empty if the device has none. Rejects if it doesn't answer. */
export async function getPassCode(timeout = USUAL_TIMEOUT) {
  const passCode = await exchange(() => send(BLEMsgCmd.GetBasicInfo), BLEMsgCmd.BasicInfoResult, timeout, passCodeIn);
  if (passCode === undefined) throw new Error('Timeout while waiting for passcode');
  return passCode;
}

/** Succeeds once the command has gone out. `getResetResult` says whether the device has left its network. */
export async function resetDevice(name: string) {
  const signal = linkSignal();
  try {
    if (!(await linkTo(name))) return outcome(false, '连接蓝牙失败');
    await send(BLEMsgCmd.Reset);
    await pause(200);
    return outcome(true, '重置成功');
  } catch {
    return outcome(false, '重置失败');
  } finally {
    if (!signal.aborted) disConnect();
  }
}
