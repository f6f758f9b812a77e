// Firmware upgrade over Bluetooth. The native side downloads the package, checks its signature and transfers it.
import type { TextKey } from '#/locales/text';
import { getIsTest } from '../account/session';
import { app } from '../app';
import { addListener } from '../events/bus';
import { settleOnce } from '../loading/settleOnce';
import { BLEMsgCmd } from '../native/bluetooth';
import { outcome, send, withReservedLink } from './link';
import { SUCCESS } from './payloads';
import { bleBridge } from './radio';

type Report = (percent: number, text: TextKey) => void;

const OTA_START = 4;
const SILENCE_LIMIT = 30_000;

/** Firmware 0.x, 1.0 and 1.1 take the older method. Only the beginning of the text is compared, so 1.10 does too. */
const takesOlderMethod = (version?: string) => !version || /^(0\.|1\.[01])/.test(version.replace('v', '').replace('V', ''));

export const isFirmwareAddress = (url: string) => (getIsTest() ? /^https?:\/\//i : /^https:\/\//i).test(url);

async function startOTA(url: string) {
  await bleBridge()?.setOTAUrl(url, 0, true);
  await send(OTA_START);
}

const startOTANew = async (url: string) => bleBridge()?.startOTANew(url, 0, true);

/** The progress shown for a transfer, which takes it from 10 to 100 percent. The steps before it take the first 10. */
const percentOf = (done: number, total: number) => Math.min(Math.floor((done * 90) / total) + 10, 100);

/** Starts the transfer and follows it. True only if the device confirms the new firmware. */
const transfer = (start: () => Promise<unknown>, report: Report) =>
  settleOnce<boolean>({}, (settle) => {
    const armWatchdog = () => setTimeout(() => settle(false), SILENCE_LIMIT);
    let watchdog = armWatchdog();
    let total = 0;

    function finish(hasSucceeded: boolean) {
      if (hasSucceeded) report(100, 'upgrade_completed');
      settle(hasSucceeded);
    }

    const { remove } = addListener('BLEMsg', ({ cmd, data = '' }) => {
      clearTimeout(watchdog);
      watchdog = armWatchdog();
      const count = parseInt(data, 10);
      if (cmd === BLEMsgCmd.SelfSendOTAStart) total = count;
      if (cmd === BLEMsgCmd.OTAStartResult && data === SUCCESS) report(3, '下载升级包中...');
      else if (cmd === BLEMsgCmd.SelfSendOTAStart) report(5, '开始升级');
      else if (cmd === BLEMsgCmd.SelfSendOTAInit) report(10, '初始化设备');
      else if (cmd === BLEMsgCmd.SelfSendOTADoing && total > 0 && count >= 0) report(percentOf(count, total), '更新中...');
      else if (cmd === BLEMsgCmd.SelfSendOTADone) report(99, '升级包更新完成，设备重启中...');
      else if (cmd === BLEMsgCmd.OTAFinalResult) finish(data === '' || data === SUCCESS);
      else if (cmd === BLEMsgCmd.SelfSendOTAVerifySucc) finish(true);
    });
    start().catch(() => settle(false));
    return () => {
      clearTimeout(watchdog);
      remove();
    };
  });

/** Opens and closes its own link. It goes on after its screen has closed, and until it ends no other link can be opened. */
export async function upgradeDevice(
  version: string | undefined,
  name: string,
  url: string,
  onProgress?: (percent: number, text: string) => void,
) {
  if (!isFirmwareAddress(url)) return outcome(false, '升级失败');
  const report: Report = (percent, text) => onProgress?.(percent, app.text(text));
  const result = await withReservedLink(name, async () => {
    report(2, '蓝牙连接成功');
    const start = takesOlderMethod(version) ? startOTA : startOTANew;
    return (await transfer(() => start(url), report)) ? outcome(true, '升级成功') : outcome(false, '升级失败');
  });
  return result ?? outcome(false, '未找到设备，请检查设备是否开启');
}
