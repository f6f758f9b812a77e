import { DragFloatButton } from '#/common/button/DragFloatButton';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SwipeRow } from '#/common/list/SwipeRow';
import { toast } from '#/common/overlay/toast';
import { PageBody } from '#/common/page/PageBody';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { push } from '#/navigation/goTo';
import type { MusicClip } from '#/service/home';
import { confirmDeletion, RecordList } from '../list/RecordList';

const idOf = ({ id }: MusicClip) => id ?? '';

/** The home's audio clips. */
export default function MusicFragmentList() {
  const t = useText();
  const load = useLoad((options) => ServiceApi.getMusicFragList({}, options), [], { shows: 'clips' });
  const open = (id?: string) => push('MusicFragmentEdit', { id });

  async function remove(id: string) {
    if ((await confirmDeletion()) && (await isAccepted(ServiceApi.delMusicFrag({ id })))) toast(t('del_success'));
  }

  const row = (clip: MusicClip) => (
    <Card>
      <SwipeRow name={clip.musicName} right={[{ text: t('delete'), type: 'delete', onPress: adminOnly(() => remove(idOf(clip))) }]}>
        <ListSettingItem title={clip.musicName} onPress={() => open(idOf(clip))} />
      </SwipeRow>
    </Card>
  );

  const add = adminOnly(() => open());
  return (
    <PageBody>
      <RecordList items={load.data} load={load} keyOf={idOf} row={row} onAdd={add} />
      <DragFloatButton top={300} onClick={add} />
    </PageBody>
  );
}
