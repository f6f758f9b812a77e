import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { DeleteRow } from '#/common/button/DeleteRow';
import { Press } from '#/common/button/Press';
import { toggled } from '#/common/input/toggled';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SettingList } from '#/common/list/SettingList';
import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useOptimisticSettings } from '#/core/home/useOptimisticSettings';
import { useHostAnswer } from '#/core/music/useHostAnswer';
import { firstText, type Song } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { Tick } from '#/screen/Pick/records/Tick';
import { songsIn } from '../../music/songRow';
import { useRouteHost } from '../../music/useRouteHost';

const question = { request: { type: 'CascadeInfo' }, parse: songsIn, fresh: true, strict: true };

const SMALLEST = 2;

const idOf = ({ cDevId }: Song) => String(cDevId);

/** Makes several BackAudio hosts work as one, or ends that. */
export default function BackNewCascade({ params: { deviceId } }: { params: ParamsOf<'BackNewCascade'> }) {
  const t = useText();
  useRouteHost(deviceId);
  const { data, loading, reload } = useHostAnswer(deviceId, question);
  const { chosen, choose } = useOptimisticSettings<boolean>(`cascade_${deviceId}`, { data, reload });
  const leave = useLeave();
  const [marked, setMarked] = useState<readonly string[]>();
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  if (data.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;

  const joined = data.filter((host) => chosen[idOf(host)] ?? checkParseInt(host.IsCascade) === 1).map(idOf);
  const ticked = marked ?? joined;

  /** The host needs a while until it tells the change. */
  function send(command: object, members: readonly string[]) {
    const { sent } = applyWrites(deviceId, [{ funNo: 'cascade', value: JSON.stringify(command), hold: true }]);
    for (const id of data?.map(idOf) ?? []) void choose(id, members.includes(id), sent);
    leave();
  }

  function join() {
    const cascadeClients = data?.filter((host) => ticked.includes(idOf(host))).map(({ cDevId }) => ({ cDevId })) ?? [];
    if (cascadeClients.length < SMALLEST) toast(t('cascade_requires_two_hosts'));
    else send({ enable: 'true', cascadeClients }, ticked);
  }

  async function exit() {
    if (await systemAlert({ content: t('confirm_exit_cascade'), okText: t('ok1') })) send({ enable: 'false' }, []);
  }

  const rows = data.map((host) => {
    const id = idOf(host);
    const on = ticked.includes(id);
    return (
      <Press key={id} role="checkbox" aria-checked={on} activeOpacity={0.5} onPress={() => setMarked(toggled(ticked, id))}>
        <ListSettingItem title={firstText(host, 'Name')}>
          <Tick on={on} />
        </ListSettingItem>
      </Press>
    );
  });
  return (
    <SettingList groups={[{ rows }]}>
      {joined.length > 0 ? <DeleteRow label={t('exit_cascade')} onPress={exit} /> : <Button label={t('join_cascade')} onPress={join} />}
    </SettingList>
  );
}
