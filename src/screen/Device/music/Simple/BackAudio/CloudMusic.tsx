import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { SongList } from '../../SongList';
import { allOf } from '../../songRow';
import { cloudSingerCate } from './categories';
import { SectionPage } from './LibraryFrame';
import { LibraryGroups, LibraryList } from './LibraryList';
import { openPlace } from './openPlace';
import { Tile } from './Tiles';
import { useTopLists } from './useLibrary';

/** The tab that was open last, by device id. */
const lastTabs = new Map<string, number>();

/** The music service's catalogue. */
export function CloudMusic({ device }: { device: DeviceRecord }) {
  const t = useText();
  const [index, setIndex] = useState(lastTabs.get(device.uuid) ?? 0);
  const tabs = [
    { label: t('LIST'), content: <TopLists device={device} /> },
    { label: t('category'), content: <LibraryGroups device={device} name="cate" /> },
    { label: t('playlist'), content: <LibraryGroups device={device} name="dissCate" /> },
    { label: t('singer'), content: <SingerCategories deviceId={device.uuid} /> },
    { label: t('album'), content: <LibraryList device={device} place={{ type: 'album' }} /> },
  ];
  function choose(tab: number) {
    lastTabs.set(device.uuid, tab);
    setIndex(tab);
  }
  return (
    <SectionPage device={device} title={t('cloud_music')}>
      <TabBar names={tabs.map(({ label }) => label)} index={index} onIndex={choose} />
      <Pager swipes={false} count={tabs.length} index={index} onIndex={choose} page={(each) => tabs[each]?.content} />
    </SectionPage>
  );
}

function SingerCategories({ deviceId }: { deviceId: string }) {
  const t = useText();
  const items = cloudSingerCate.map(({ id, label }) => ({
    title: t(label),
    opens: true,
    onPress: () => openPlace(deviceId, { type: 'singer', id, title: t(label) }),
  }));
  return <SongList pages={allOf(items)} />;
}

/** The first three are tiles. The others show their first songs. */
function TopLists({ device }: { device: DeviceRecord }) {
  const t = useText();
  const styles = useStyles();
  const { items, loading, failed, reload } = useTopLists(device.uuid);
  if (loading) return <CommonListLoading />;
  if (failed) return <LoadFailed retry={() => void reload()} />;
  if (items.length === 0) return <CommonEmptyView type="music" />;
  const open = ({ opens }: (typeof items)[number]) => opens && openPlace(device.uuid, opens);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text role="heading" style={styles.heading}>
        {t('combined_popular_list')}
      </Text>
      <View style={styles.tiles}>
        {items.slice(0, 3).map((each) => (
          <Tile key={each.id} entry={each} onPress={() => open(each)} />
        ))}
      </View>
      {items.length > 3 ? (
        <Text role="heading" style={styles.heading}>
          {t('combined_more_list')}
        </Text>
      ) : null}
      {items.slice(3).map((each) => (
        <Press key={each.id} style={styles.row} onPress={() => open(each)}>
          <CommonImage name="music/test" uri={each.cover} style={styles.cover} />
          <View style={styles.songs}>
            <Text numberOfLines={1} style={styles.name}>
              {each.title}
            </Text>
            {each.songs.map((song) => (
              <Text key={song} numberOfLines={1} style={styles.song}>
                {song}
              </Text>
            ))}
          </View>
        </Press>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { paddingHorizontal: size(28), paddingTop: size(20), paddingBottom: size(60) },
  heading: { paddingTop: size(20), paddingBottom: size(24), fontSize: size(30), fontWeight: '500', color: theme.title },
  tiles: { flexDirection: 'row', gap: size(12) },
  row: {
    marginBottom: size(20),
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  cover: { width: size(218), height: size(218), borderRadius: size(30) },
  songs: { flex: 1, paddingHorizontal: size(30), gap: size(10) },
  name: { marginBottom: size(4), fontSize: size(28), fontWeight: '500', color: theme.textDefault },
  song: { fontSize: size(24), color: theme.text9 },
}));
