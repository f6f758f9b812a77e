import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Button } from '#/common/button/Button';
import { askText } from '#/common/overlay/askText';
import { Sheet } from '#/common/overlay/Sheet';
import { asDialog, show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { sendLargeCommand } from '#/core/music/hostRequests';
import { useHostPages } from '#/core/music/useHostAnswer';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { Tick } from '../../../../Pick/records/Tick';
import { toastFailure } from '../../library/change';
import { SongList } from '../../SongList';
import { allOf } from '../../songRow';
import { SectionPage } from './LibraryFrame';
import { openPlace } from './openPlace';
import { readFavouriteLists, type Entry } from './requests';
import { TileGroups } from './Tiles';
import { oldPath, useLater } from './useLibrary';

export const useFavouriteLists = (deviceId: string) =>
  useHostPages(deviceId, async (read) => ({ items: readFavouriteLists(await read({ type: 'favorite' })), more: false }), [], {
    ...oldPath,
    shows: 'playLists',
  });

/** The user's lists. A long press renames one. */
export function Favourites({ device }: { device: DeviceRecord }) {
  const t = useText();
  const styles = useStyles();
  const deviceId = device.uuid;
  const { items, loading, failed, reload, reloadSilently } = useFavouriteLists(deviceId);
  const later = useLater();

  async function change(command: object, settledAfter: number) {
    if (await toastFailure(sendLargeCommand(deviceId, 'musiclistop', command))) later(settledAfter, reloadSilently);
  }
  async function name(list?: Entry) {
    const listName = await askText({
      title: t(list ? 'combined_modify_playlist' : 'create_playlist'),
      placeholder: t('enter_playlist_name'),
      accepts: (text) => !!text.trim() || toast(t('enter_playlist_name')) !== undefined,
    });
    if (!listName?.trim()) return;
    await change(list ? { type: 'renameFavoriteList', listId: list.id, listName } : { type: 'addFavoriteList', listName }, 2000);
  }
  async function remove() {
    const listId = await chooseForDeletion(items);
    if (listId) await change({ type: 'delFavoriteList', listId }, 4000);
  }

  function content() {
    if (items.length > 0)
      return (
        <TileGroups
          groups={[{ title: '', entries: items }]}
          onPress={({ opens }) => opens && openPlace(deviceId, opens)}
          onLongPress={(list) => void name(list)}
        />
      );
    if (loading) return <CommonListLoading />;
    if (failed) return <LoadFailed retry={() => void reload()} />;
    return (
      <ScrollView contentContainerStyle={styles.empty}>
        <CommonEmptyView type="music" title={t('combined_no_yet_playlist')} onPicture={() => void name()} />
      </ScrollView>
    );
  }
  return (
    <SectionPage
      device={device}
      title={t('my_collect')}
      headerRight={[
        { text: t('delete'), iconName: 'common_delete', onPress: () => void remove() },
        { text: t('create_playlist'), iconName: 'common_create', onPress: () => void name() },
      ]}
    >
      <PullToRefresh loading={loading && items.length > 0} onRefresh={reload}>
        {content()}
      </PullToRefresh>
    </SectionPage>
  );
}

const chooseForDeletion = (lists: readonly Entry[]) =>
  show<string>((close) => <DeletionSheet lists={lists} onAnswer={close} />, asDialog).answer;

function DeletionSheet({ lists, onAnswer }: { lists: readonly Entry[]; onAnswer: (id: string) => void }) {
  const t = useText();
  const styles = useStyles();
  const [chosen, setChosen] = useState('');
  const items = lists.map(({ id, title }) => ({ id, title, onPress: () => setChosen(id) }));
  return (
    <Sheet
      titled
      name={t('combined_playlist_list')}
      height={905}
      footer={
        <Button
          kind="danger"
          label={t('delete')}
          style={styles.delete}
          onPress={() => (chosen ? onAnswer(chosen) : toast(t('please_select_delete_song')))}
        />
      }
    >
      <SongList
        compact
        pages={allOf(items)}
        emptyText={t('combined_no_yet_playlist')}
        renderEnd={({ id }) => <Tick on={id === chosen} />}
      />
    </Sheet>
  );
}

const useStyles = makeStyles((_, size) => ({ empty: { flexGrow: 1 }, delete: { marginVertical: size(24) } }));
