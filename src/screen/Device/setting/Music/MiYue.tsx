import { applyWrites } from '#/core/home/control';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import type { Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { useSyncRow } from './useHostRows';

export default function MiYue() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;

  async function wipe() {
    await ServiceApi.resetMusic({ deviceId });
    const value = JSON.stringify({ type: 'clearHostData' });
    // The user has been told that it could not be sent.
    return (await applyWrites(deviceId, [{ funNo: 'syncResource', value, hold: true }]).sent) || Promise.reject();
  }

  const rows: Row[] = [
    useSyncRow(),
    { kind: 'switch', title: t('bluetooth'), write: { fun: 'bluetooth_switch', hold: true } },
    { kind: 'switch', title: t('coaxial_switch'), write: { fun: 'di_switch', hold: true } },
    {
      kind: 'command',
      title: t('wipe_data'),
      question: { title: device.name, content: t('combined_whether_or_not_value1', { value1: t('wipe_data') }), danger: true },
      write: { service: wipe },
      done: [t('combined_clear_successfully')],
    },
  ];
  return <SettingRows device={device} groups={[{ rows }]} />;
}
