import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import type { Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { SyncMark } from '../kit/SyncMark';

/** Fetches the device's functions from its maker's cloud again. */
export default function OrviboSelf() {
  const t = useText();
  const { device } = useSettings();

  async function sync() {
    const reply = await ServiceApi.initDeviceFun({ deviceId: device.uuid });
    return { ...reply, msg: reply.msg || t('request_error_tip') };
  }

  const row: Row = {
    kind: 'command',
    title: t('sync'),
    children: <SyncMark />,
    arrow: false,
    write: { service: sync },
    done: [t('sync_successful')],
  };
  return <SettingRows device={device} groups={[{ rows: [row] }]} />;
}
