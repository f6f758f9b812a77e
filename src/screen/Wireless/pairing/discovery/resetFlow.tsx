import { useEffect, useState } from 'react';
import { confirm } from '#/common/overlay/confirm';
import { show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import * as BLEUtil from '#/core/bluetooth/BLEUtil';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText, type TextKey } from '#/locales/text';
import { keepAwake } from '#/platform/keepAwake';
import { BleProgressOverlay } from './BleProgressOverlay';

const WORKING = '重置中...';
const FAILED = '重置失败，请重试';

/** Takes a device out of its network, if the user agrees. `kind` is what it is called. Gives the name with which it has returned. */
export async function askAndReset(name: string, kind = '') {
  // The list of devices moves while more are found, and many have the same name.
  const question = {
    title: `${kind} ${BLEUtil.removeVQPrefix(name)}`.trim(),
    content: textNow('是否重置网络'),
    okText: textNow('确定'),
    cancelText: textNow('取消'),
  };
  if (!(await confirm(question))) return undefined;
  return show<string>((close) => <ResetProgress name={name} onEnd={close} />, { stays: true }).answer;
}

async function reset(name: string, onSent: () => void, signal: AbortSignal) {
  const isAllowed = await ServiceApi.checkCanReset({ id: BLEUtil.removeVQPrefix(name) }).catch(() => {
    toast(textNow(FAILED));
    return false;
  });
  if (!isAllowed || signal.aborted || !(await BLEUtil.resetDevice(name)).status) return undefined;
  onSent();
  return (await BLEUtil.getResetResult(name, signal))?.name;
}

function ResetProgress({ name, onEnd }: { name: string; onEnd: (newName?: string) => void }) {
  const t = useText();
  const [message, setMessage] = useState<TextKey>(WORKING);
  const [tries, setTries] = useState(1);
  useEffect(() => {
    const closing = new AbortController();
    const onSent = () => setMessage('reset_success_waiting_for_device_reboot');
    void keepAwake(reset(name, onSent, closing.signal)).then((newName) => (newName ? onEnd(newName) : setMessage(FAILED)));
    return () => closing.abort();
  }, [name, onEnd, tries]);
  function retry() {
    setMessage(WORKING);
    setTries(tries + 1);
  }
  return <BleProgressOverlay content={t(message)} failed={message === FAILED} reConfigPress={retry} cancelPress={onEnd} />;
}
