// Pairs devices one after the other, and reports how each is getting on.
import * as BLEUtil from '#/core/bluetooth/BLEUtil';
import { pause } from '#/core/bluetooth/link';
import { ServiceApi } from '#/core/request/ServiceApi';
import { keepAwake } from '#/platform/keepAwake';
import type { ScanEntry } from '../../shared/scanList';

export type PairingStep = BLEUtil.CommissionStep | '蓝牙连接中...' | '尝试重连中...';

/** `id` is the position in the batch, from "1". */
export type PairingDevice = { id: string; bleName: string; sn: string; name: string; rssi: number; iconType?: string };

export type PairingState =
  | { status: 'pending' | 'success' }
  | { status: 'pairing'; step: PairingStep; progress: number }
  | { status: 'failed'; errorMsg: string };

export type Assignment = { structId: string; deviceName: string };

export type Run = {
  netId: string;
  /** Once it has aborted, nothing more is reported or assigned. */
  signal: AbortSignal;
  onState: (id: string, state: PairingState) => void;
  /** Gives a joined device's name and room. Its link is still up, so that it can be identified. */
  assignmentOf: (device: PairingDevice) => Promise<Assignment>;
};

const progressAt: Record<BLEUtil.CommissionStep, number> = {
  蓝牙连接成功: 20,
  开始配网: 40,
  '配网成功,正在与云端同步数据': 70,
  正在设置通信地址: 82,
  正在上报配网结果: 90,
  上报配网结果成功: 98,
};

export const connecting = { status: 'pairing', step: '蓝牙连接中...', progress: 8 } as const;

export async function lookUpDevice({ name: bleName, rssi = 0 }: ScanEntry, index: number): Promise<PairingDevice> {
  const sn = BLEUtil.removeVQPrefix(bleName);
  const record = await ServiceApi.getSNBleInfo({ id: sn }).catch(() => undefined);
  return { id: String(index + 1), bleName, sn, name: record?.name || sn, rssi, iconType: record?.iconIndex };
}

/** Tries a second time if the first fails and the device is still on the air. */
async function commission({ id, bleName }: PairingDevice, { netId, signal, onState }: Run) {
  let progress: number = connecting.progress;
  const tryOnce = () =>
    BLEUtil.configSingleDevice(bleName, netId, (_text, step) => {
      progress = progressAt[step];
      if (!signal.aborted) onState(id, { status: 'pairing', step, progress });
    });

  const first = await tryOnce();
  if (first.type !== 'retry' || signal.aborted) return first;
  onState(id, { status: 'pairing', step: '尝试重连中...', progress });
  const seenAgain = BLEUtil.isSeenByScan(bleName);
  await pause(1000);
  const isOnAir = (await BLEUtil.checkDeviceScanned(bleName)) || (await seenAgain);
  return isOnAir && !signal.aborted ? tryOnce() : first;
}

/** A failure doesn't stop the run. Whoever aborts it drops the link. */
export async function pairDevices(devices: readonly PairingDevice[], run: Run) {
  const { signal, onState, assignmentOf } = run;
  for (const device of devices) {
    onState(device.id, connecting);
    const { status, msg } = await keepAwake(commission(device, run));
    const assignment = status && !signal.aborted ? await assignmentOf(device) : undefined;
    if (signal.aborted) return;
    BLEUtil.disConnect();
    onState(device.id, assignment ? { status: 'success' } : { status: 'failed', errorMsg: msg });
    // The device has joined even if this fails, which the service's toast tells.
    if (assignment) ServiceApi.assignStruct({ id: device.sn, ...assignment }).catch(() => {});
  }
}
