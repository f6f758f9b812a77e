import { useRef, useState } from 'react';
import { View } from 'react-native';
import { SearchEntry } from '#/common/input/SearchEntry';
import { menu } from '#/common/overlay/menu';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { MusicButton } from '../../MusicButton';
import { MusicPlayerBar } from '../../MusicPlayerBar';
import { MusicVolumeModal } from '../../MusicVolumeModal';
import { useListChanges } from '../../useListChanges';
import { LibraryTab, type LibraryTabName } from './LibraryTab';
import { useHopeOperations } from './useHopeOperations';

const tabs = [
  { name: 'local', label: 'local_songs' },
  { name: 'favourites', label: 'favorite_list' },
  { name: 'recent', label: 'recently_played' },
  { name: 'playLists', label: 'my_playlist' },
] as const satisfies readonly { name: LibraryTabName; label: string }[];

/** The page of a Hope host: its own library. */
export default function Hope() {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme();
  const device = usePageDevice();
  useListChanges(device.uuid);
  const { createPlayList } = useHopeOperations(device.uuid);
  const [index, setIndex] = useState(0);
  return (
    <>
      <Entries deviceId={device.uuid} />
      <View style={styles.tabs}>
        <View style={styles.bar}>
          <TabBar names={tabs.map(({ label }) => t(label))} index={index} onIndex={setIndex} />
        </View>
        {tabs[index]?.name === 'playLists' ? (
          <MusicButton
            label={t('create_playlist')}
            glyph="common_create"
            width={40}
            color={theme.iconDefaultColor}
            onPress={() => void createPlayList()}
          />
        ) : null}
      </View>
      <Pager count={tabs.length} index={index} onIndex={setIndex} page={(each) => <LibraryTab name={tabs[each]!.name} device={device} />} />
      <MusicPlayerBar progress="ring" device={device} />
      <MusicVolumeModal device={device} />
    </>
  );
}

/** The ways into the music service: its search, and what the account keeps there. */
function Entries({ deviceId }: { deviceId: string }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme();
  const key = useRef<View>(null);

  async function more() {
    if (!key.current) return;
    const open = await menu(key.current, [
      { label: t('music_my_fav'), value: () => goTo('HopeCollectList', { deviceId }) },
      {
        label: t('collect_playlist'),
        value: () => goTo('HopePlayList', { deviceId, headerTitle: t('collect_playlist'), sheetName: 'collect' }),
      },
      { label: t('self_playlist'), value: () => goTo('HopePlayList', { deviceId, headerTitle: t('self_playlist'), sheetName: 'build' }) },
    ]);
    open?.();
  }
  return (
    <View style={styles.entries}>
      <SearchEntry label={t('search_music1')} onPress={() => goTo('HopeSearchScreen', { deviceId })} />
      <MusicButton
        ref={key}
        label={t('cloud_music')}
        glyph="music_fav"
        width={40}
        color={theme.iconDefaultColor}
        onPress={() => void more()}
      />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  entries: { paddingLeft: size(28), paddingRight: size(12), flexDirection: 'row', alignItems: 'center', gap: size(8) },
  tabs: { height: size(88), paddingRight: size(12), flexDirection: 'row', alignItems: 'center' },
  bar: { flex: 1 },
}));
