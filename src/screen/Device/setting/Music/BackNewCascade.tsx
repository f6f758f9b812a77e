import { useState } from 'react';
import { systemAlert } from '#/common/ask/confirm';
import { toast } from '#/common/ask/toast';
import { Button } from '#/common/button/Button';
import { DeleteRow } from '#/common/button/DeleteRow';
import { Press } from '#/common/button/Press';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SettingList } from '#/common/list/SettingList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { toggled } from '#/common/input/toggled';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useHostAnswer } from '#/core/music/useHostAsk';
import { firstText, type Song } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { Tick } from '#/screen/Pick/records/Tick';
import { songsIn } from '../../music/songRow';
import { useRouteHost } from '../../music/useRouteHost';

const question = { request: { type: 'CascadeInfo' }, parse: songsIn, fresh: true, strict: true };

const SMALLEST = 2;

/** Makes several BackAudio hosts work as one, or ends that. */
export default function BackNewCascade({ params: { deviceId } }: { params: ParamsOf<'BackNewCascade'> }) {
  const t = useText();
  useRouteHost(deviceId);
  const { data, loading, reload } = useHostAnswer(deviceId, question);
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  if (data.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;
  return <Hosts deviceId={deviceId} hosts={data} />;
}

function Hosts({ deviceId, hosts }: { deviceId: string; hosts: readonly Song[] }) {
  const t = useText();
  const leave = useLeave();
  const joined = hosts.flatMap(({ IsCascade }, index) => (checkParseInt(IsCascade) === 1 ? [index] : []));
  const [marked, setMarked] = useState<readonly number[]>(joined);

  function send(command: object) {
    applyWrites(deviceId, [{ funNo: 'cascade', value: JSON.stringify(command), hold: true }]);
    leave();
  }

  function join() {
    const cascadeClients = hosts.filter((_, index) => marked.includes(index)).map(({ cDevId }) => ({ cDevId }));
    if (cascadeClients.length < SMALLEST) toast(t('cascade_requires_two_hosts'));
    else send({ enable: 'true', cascadeClients });
  }

  async function exit() {
    if (await systemAlert({ content: t('confirm_exit_cascade'), okText: t('ok1') })) send({ enable: 'false' });
  }

  const rows = hosts.map((host, index) => (
    <Press
      key={index}
      role="checkbox"
      aria-checked={marked.includes(index)}
      activeOpacity={0.5}
      onPress={() => setMarked(toggled(marked, index))}
    >
      <ListSettingItem title={firstText(host, 'Name')}>
        <Tick on={marked.includes(index)} />
      </ListSettingItem>
    </Press>
  ));
  return (
    <SettingList groups={[{ rows }]}>
      {joined.length > 0 ? <DeleteRow label={t('exit_cascade')} onPress={exit} /> : <Button label={t('join_cascade')} onPress={join} />}
    </SettingList>
  );
}
