import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { isLinkTaken } from '#/core/bluetooth/link';
import { checkBLEOpen, openBLE } from '#/core/bluetooth/radio';
import { textNow } from '#/locales/text';
import { os } from '#/platform/deviceInfo';
import { resumeScan } from './useBleScan';

/** Whether Bluetooth is on and free. If not, the user is asked to switch it on or to wait, and then repeats what they wanted to do. */
export async function checkBleAndOpen() {
  if (isLinkTaken()) {
    toast(textNow('bluetooth_in_use'));
    return false;
  }
  if (await checkBLEOpen()) return true;
  if (os === 'ios')
    await confirm({ content: textNow('蓝牙功能已经关闭，请在设置中打开蓝牙功能'), cancelText: textNow('我知道了'), onlyOneButton: true });
  else await openBLE().then(resumeScan);
  return false;
}
