import { useOneAtATime } from '#/common/button/useOneAtATime';
import { choose } from '#/common/overlay/choose';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { failure, isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { numbered } from '#/device/matrix';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import { selectRecords } from '#/screen/Pick/selectRecords';
import type { MatrixChannel } from '#/service/videoMatrix';
import { useSettings } from '../context';
import { headingRow, type Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';

/** What is plugged into a matrix, and the names of its outputs. */
export default function VideoMatrix() {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const config = useLoad((options) => ServiceApi.getVideoMatrixConfig({ deviceId }, options), [deviceId], {
    shows: 'settings',
    retries: true,
  });
  useOnReturn(config.reloadSilently);
  const channels = numbered(config.data?.channelList) ?? [];
  const label = ({ channelNo }: MatrixChannel, name = '') => `${t('number')}0${String(channelNo).padStart(2, '0')}:${name}`;

  async function link({ channelNo, deviceId: linked }: MatrixChannel) {
    await selectRecords({
      fetchAllData: async () => (await ServiceApi.getVideoMatrixConfigSelectDeviceList({}, { silent: true })).list ?? [],
      selectedValue: linked ? [linked] : [],
      singleSelect: true,
      showFilter: true,
      notshowCategory: true,
      save([chosen]) {
        // Only a source that the home can't control takes the place of a device.
        if (!chosen) throw failure();
        const { uuid: bindDeviceId, name: channelName, iconIndex = '' } = chosen;
        void isAccepted(ServiceApi.modifyVideoMatrixConfig({ bindDeviceId, channelNo, channelName, iconIndex, deviceId }));
      },
    });
  }

  async function edit(channel: MatrixChannel) {
    const way = await choose(t('input_source_settings'), [
      { label: t('associate_controllable_device'), value: 'device' },
      { label: t('associate_uncontrollable_device'), value: 'other' },
    ]);
    if (way === 'device') await link(channel);
    else if (way) goTo('UncontrollableDeviceScreen', { deviceId, channelNo: String(channel.channelNo) });
  }

  const inputs = channels.map((channel): Row => ({
    title: label(channel, channel.channelName),
    onPress: adminOnly(() => oneAtATime(() => edit(channel))),
  }));
  const outputs = channels.map((channel): Row => ({
    kind: 'text',
    as: 'screen',
    title: label(channel, channel.title),
    value: '',
    prompt: t('output_source_settings'),
    current: channel.title,
    write: { service: (outName) => ServiceApi.modifyVideoMatrixConfigOutName({ deviceId, channelNo: channel.channelNo, outName }) },
  }));
  return (
    <SettingRows
      device={device}
      source={config}
      groups={[
        { rows: [headingRow(t('input_source_settings')), ...inputs] },
        { rows: [headingRow(t('output_source_settings')), ...outputs] },
      ]}
    />
  );
}
