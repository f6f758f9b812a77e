// Brings one device into a Thread network.
import type { TextKey } from '#/locales/text';
import type { NetAccessInfo } from '#/service/wireless';
import { app } from '../app';
import { BLEMsgCmd } from '../native/bluetooth';
import { ServiceApi } from '../request/ServiceApi';
import { disableBleState, confirmsRadioOff } from './attributes';
import { linkTo, disConnect, exchange, linkSignal, outcome, send, type BleOutcome } from './link';
import { removeVQPrefix } from './names';
import { getLast16BytesAsString, NOT_YET, removeIpPrefix, SUCCESS } from './payloads';
import { attempt } from './radio';

export type CommissionStep =
  | '蓝牙连接成功'
  | '开始配网'
  | '配网成功,正在与云端同步数据'
  | '正在设置通信地址'
  | '正在上报配网结果'
  | '上报配网结果成功';

const RADIO_OFF_PASSES = 5;

/** Sends the network's credentials. The answer is the device's address, or empty. */
const commission = ({ networkKey, panId, channel }: NetAccessInfo) =>
  exchange(
    () => send(BLEMsgCmd.Commission, networkKey + panId + channel),
    BLEMsgCmd.CommissionIPResult,
    20_000,
    (data) => (data === NOT_YET ? undefined : data),
  );

const askAddress = () =>
  exchange(
    () => send(BLEMsgCmd.GetCommissionInfo),
    BLEMsgCmd.CommissionInfoResult,
    20_000,
    (info) => (info === NOT_YET ? undefined : getLast16BytesAsString(info)),
  );

const setNode = (nodeId: string) =>
  exchange(
    () => send(BLEMsgCmd.SetNode, nodeId),
    BLEMsgCmd.SetNodeResult,
    10_000,
    (data) => data === SUCCESS || undefined,
  );

/** Rejects when a step fails. */
async function join(id: string, netId: string, begin: (step: CommissionStep) => void) {
  begin('蓝牙连接成功');
  const access = await ServiceApi.netAccess({ id, netId });
  if (!access?.networkKey || !access.panId || !access.channel || !access.nodeId) throw new Error('The credentials are incomplete.');

  begin('开始配网');
  const answer = await commission(access);
  const ip = answer === '' ? await askAddress() : answer && removeIpPrefix(answer);
  if (!ip) throw new Error('The device told no address.');

  begin('配网成功,正在与云端同步数据');
  await ServiceApi.updateThreadIp({ id, ip });

  begin('正在设置通信地址');
  if (!(await setNode(access.nodeId))) throw new Error('The device did not store its node id.');

  begin('正在上报配网结果');
  await ServiceApi.reportNetAccessResult({ id, result: true });
}

async function switchRadioOff(signal: AbortSignal) {
  for (let pass = 0; pass < RADIO_OFF_PASSES && !signal.aborted; pass++) {
    await disableBleState();
    if (signal.aborted || (await confirmsRadioOff())) return;
  }
}

/** Never rejects. After a success the link stays up for the caller. `onStep` gets each step's translated text and its key. */
export async function configSingleDevice(name: string, netId: string, onStep?: (text: string, step: CommissionStep) => void) {
  const signal = linkSignal();
  const report = (step: CommissionStep) => onStep?.(app.text(step), step);

  function fail(text: TextKey): BleOutcome {
    // Once this link was dropped, the one that is up may be somebody else's.
    if (!signal.aborted) disConnect();
    return { ...outcome(false, text), type: 'retry' };
  }

  if (!(await linkTo(name))) return fail('未找到设备，请检查设备是否开启');
  try {
    await join(removeVQPrefix(name), netId, (step) => {
      if (signal.aborted) throw new Error('The link was dropped.');
      report(step);
    });
  } catch {
    return fail('not_joined_network');
  }
  report('上报配网结果成功');
  // The device has joined, whatever happens now. Switching its radio off may cut the very link that the write travels on.
  await attempt(() => switchRadioOff(signal));
  return outcome(true, '入网成功');
}
