import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useDeviceList } from '#/core/home/useDevice';
import { getOptimisticSettings, useOptimisticSettings } from '#/core/home/useOptimisticSettings';
import { requestHost } from '#/core/music/hostRequests';
import { useHostAnswer } from '#/core/music/useHostAnswer';
import { failure, isAccepted } from '#/core/request/accepted';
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

const withChoices = (channels: readonly Song[], chosen: Readonly<Record<string, unknown>>) =>
  channels.map((channel): Song => ({ ...channel, state: chosen[String(channel.cDevId)] ?? channel.state }));

/** Which channels of the home's BackAudio system other apps can play to. */
export default function BackNewPush({ params: { deviceId } }: { params: ParamsOf<'BackNewPush'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const devices = useDeviceList();
  const { data, loading, reload } = useHostAnswer(deviceId, question);
  const owner = `push_${deviceId}`;
  const { chosen, choose } = useOptimisticSettings<number>(owner, { data, reload });
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  if (data.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;

  /** The host takes only the whole list, in which another phone may have changed something since. */
  async function send(cDevId: string) {
    const isChanged = (channel: Song) => String(channel.cDevId) === cDevId;
    const newest = requestHost(deviceId, question.request, { strict: true }).then((content) => {
      const channels = question.parse(content);
      return channels.some(isChanged) ? channels : Promise.reject(failure());
    });
    if (!(await isAccepted(newest))) return false;
    const Stats = withChoices(await newest, getOptimisticSettings(owner));
    // It expects the changed entry once more at the end.
    const changed = Stats.filter(isChanged);
    return applyWrites(deviceId, [{ funNo: 'push_config', value: JSON.stringify({ Stats: [...Stats, ...changed] }), hold: true }]).sent;
  }

  const rows = withChoices(data, chosen).map((channel): Row => {
    const { name = '' } = devices.find(({ cDevId }) => cDevId !== undefined && String(cDevId) === String(channel.cDevId)) ?? {};
    const id = String(channel.cDevId);
    // `send` first waits for the host, and by then the choice counts.
    const change = (on: string) => choose(id, on === 'true' ? states.on : states.off, send(id));
    return { kind: 'switch', title: name, current: checkParseInt(channel.state) === states.on, write: { service: change } };
  });
  return <SettingRowsPage device={device} groups={[{ rows }]} />;
}
