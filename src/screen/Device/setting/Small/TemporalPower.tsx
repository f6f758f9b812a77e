import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { headingRow, type Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { reloadDevice } from '../kit/write';

/** The names of a power sequencer's channels. */
export default function TemporalPower() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const config = useLoad((options) => ServiceApi.getSeqPowerConfigDTO({ deviceId }, options), [deviceId], { retries: true });

  async function rename(key: string, channelName: string) {
    await ServiceApi.modifySeqPowerChannelName({ deviceId, key, channelName });
    void reloadDevice(deviceId);
    // The panel below reads the names from the properties, which don't come with the record.
    void isAccepted(ServiceApi.getDeviceProperties({ deviceId }));
  }

  const channels = (config.data?.mapChannel ?? []).map(({ key, keyName = key, channelName }): Row => ({
    kind: 'text',
    as: 'screen',
    waits: true,
    title: keyName,
    current: channelName,
    placeholder: t('enter_plug_name_tip'),
    write: { service: (name) => rename(key, name) },
  }));
  return <SettingRows device={device} source={config} groups={[{ rows: [headingRow(t('plag_name_setting')), ...channels] }]} />;
}
