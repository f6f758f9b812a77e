import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useChosen } from '#/core/home/useChosen';
import { useDeviceList } from '#/core/home/useDevice';
import { useHostAnswer } from '#/core/music/useHostAsk';
import type { Song } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { songsIn } from '../../music/songRow';
import { useRouteHost } from '../../music/useRouteHost';
import type { Row } from '../kit/rows';
import { SettingRowsPage } from '../kit/SettingRows';

const states = { on: 1, off: 2 };

const question = {
  request: { type: 'DlanAirFoundState' },
  parse: (content: string) => songsIn(checkParseJson(content).Stats),
  fresh: true,
  strict: true,
};

/** Which channels of the home's BackAudio system other apps can play to. */
export default function BackNewPush({ params: { deviceId } }: { params: ParamsOf<'BackNewPush'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const devices = useDeviceList();
  const { data, loading, reload } = useHostAnswer(deviceId, question);
  const { chosen, choose } = useChosen<number>(`push_${deviceId}`, { data, reload });
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  if (data.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;

  const channels = data.map((channel, index): Song => ({ ...channel, state: chosen[index] ?? channel.state }));
  const rows = channels.map((channel, index): Row => {
    const { name = '' } = devices.find(({ cDevId }) => cDevId !== undefined && String(cDevId) === String(channel.cDevId)) ?? {};
    async function change(on: string) {
      const state = on === 'true' ? states.on : states.off;
      // The host expects the changed entry once more at the end.
      const entry = { ...channel, state };
      const Stats = [...channels.map((each) => (each === channel ? entry : each)), entry];
      const { sent } = applyWrites(deviceId, [{ funNo: 'push_config', value: JSON.stringify({ Stats }), hold: true }]);
      return choose(String(index), state, sent);
    }
    return { kind: 'switch', title: name, current: checkParseInt(channel.state) === states.on, write: { service: change } };
  });
  return <SettingRowsPage device={device} groups={[{ rows }]} />;
}
