import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { DragFloatButton } from '#/common/button/DragFloatButton';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { Pager } from '#/common/page/Pager';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { TabBar } from '#/common/page/TabBar';
import { getRoomOrderType } from '#/core/storage/settings';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useSceneKind } from '#/screen/Device/tile/useSceneKind';
import { useSight } from '#/screen/Home/shared/useSight';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { CategoryChips } from '../shared/CategoryChips';
import { DeviceSections, useSectionTops } from '../shared/DeviceSections';
import { RoomHeader, RoomStrip, STRIP, usePictureHeight, useReadingsHeight } from './RoomHeader';
import { RoomScenes } from './RoomScenes';
import { useRoom } from './useRoom';

type Tab = 'device' | 'scene';
type Props = { params: ParamsOf<'RoomDetailScreen'> };

/** Heights in design units of the two rows that stay under the strip. */
const TABS = 88;
const CHIPS = 92;
/** A page that opens at a category scrolls there when it has slid in. */
const SLIDE_MS = 500;

export default function RoomDetailScreen({ params }: Props) {
  return <RoomPage key={`${params.roomId} ${params.categroyId}`} {...params} />;
}

/** One scroll view holds the picture and both tabs, so that the picture scrolls away natively and the tabs stick below the strip. */
function RoomPage({ roomId, title = '', categroyId }: Props['params']) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { top, bottom, screenHeight } = useScreenScale();
  const { name = title, background, canEdit, detail, failed, reload, refresh, shown, hidden } = useRoom(roomId);
  const [tabs] = useState<Tab[]>(getRoomOrderType() === '2' ? ['scene', 'device'] : ['device', 'scene']);
  const [tab, setTab] = useState(categroyId ? 'device' : tabs[0]!);
  const [heights, setHeights] = useState({ device: 0, scene: 0 });
  const [chip, setChip] = useState(categroyId ? { key: categroyId } : undefined);
  const [manual, setManual] = useSceneKind();
  const [unfolded, setUnfolded] = useState(false);
  const [collapsed, setCollapsed] = useState(false);
  const list = useRef<ScrollView>(null);
  const scrolled = useRef(0);

  const readings = detail?.statusList ?? [];
  const strip = top + size(STRIP);
  const picture = usePictureHeight();
  const readingsHeight = useReadingsHeight();
  const header = picture + (readings.length > 0 ? readingsHeight : 0);
  const above = header + size(TABS) + size(CHIPS);
  const stuckAt = header - strip;
  const { sight, onScroll } = useSight(above);
  const sectionTops = useSectionTops(shown);

  function jumpTo(key: string | undefined) {
    const index = shown.findIndex((group) => group.key === key);
    if (!key || index < 0) return;
    setChip({ key });
    list.current?.scrollTo({ y: index === 0 ? Math.min(scrolled.current, stuckAt) : stuckAt + sectionTops[index]!, animated: true });
  }

  const loaded = !!detail;
  const preselect = useEffectEvent(() => chip?.key === categroyId && tab === 'device' && jumpTo(categroyId));
  useEffect(() => {
    const timer = loaded ? setTimeout(preselect, SLIDE_MS) : undefined;
    return () => clearTimeout(timer);
  }, [loaded]);

  function turnTo(index: number) {
    setTab(tabs[index]!);
    if (scrolled.current > stuckAt) list.current?.scrollTo({ y: stuckAt, animated: false });
  }

  const sortCategories = () =>
    goTo('DragSortableListScreen', {
      dataType: 'roomCategory',
      id: roomId,
      title: name,
      ids: shown.map(({ key }) => key),
    });
  const addScene = detail?.canEditScene ? () => goTo('AddTempleteScreen', { structId: roomId, clientClick: manual ? 1 : 0 }) : undefined;
  const sorting = { dataType: 'device', id: roomId } as const;

  const bodies: Record<Tab, ReactNode> = {
    device:
      shown.length + hidden.length === 0 ? (
        <CommonEmptyView
          type="common"
          title={t('no_data')}
          btnText={t('add_device')}
          onPress={canEdit ? () => goTo('WirelessDeviceListScreen') : undefined}
        />
      ) : (
        <DeviceSections
          inRoom
          shown={shown}
          hidden={hidden}
          unfolded={unfolded}
          onUnfold={setUnfolded}
          sight={sight}
          sorting={sorting}
          hiddenSorting={sorting}
        />
      ),
    scene: <RoomScenes roomId={roomId} manual={manual} listed={manual ? detail?.sceneList : detail?.linkSceneList} onAdd={addScene} />,
  };
  const leastHeight = screenHeight - above;
  const modes = [
    { value: true, label: t('manual') },
    { value: false, label: t('mode_auto') },
  ];

  return (
    <View style={styles.page}>
      <PageBody>
        <PullToRefresh onRefresh={refresh}>
          <ScrollView
            ref={list}
            stickyHeaderIndices={[1]}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={(event) => {
              scrolled.current = event.nativeEvent.contentOffset.y;
              setCollapsed(scrolled.current > Math.min(size(200), picture - strip) - top);
              onScroll(event);
            }}
          >
            <View style={{ marginBottom: -strip }}>
              <RoomHeader background={background} readings={readings} />
            </View>
            <View style={{ paddingTop: strip }}>
              <View style={styles.sticky}>
                <TabBar spread large names={tabs.map((each) => t(`${each}_list`))} index={tabs.indexOf(tab)} onIndex={turnTo} />
                <View style={styles.chips}>
                  {tab === 'device' ? (
                    <CategoryChips groups={shown} chosen={chip} style={styles.row} onPress={jumpTo} onLongPress={sortCategories} />
                  ) : null}
                  {tab === 'scene' && detail ? (
                    <SegmentedSwitch options={modes} value={manual} onChange={setManual} duration={300} radius={32} />
                  ) : null}
                </View>
              </View>
            </View>
            {/* Tall enough for the picture to stay away when the other tab is short. */}
            <View style={{ height: Math.max(leastHeight + stuckAt, heights[tab]) }}>
              <Pager
                count={tabs.length}
                index={tabs.indexOf(tab)}
                onIndex={turnTo}
                page={(index) => (
                  <View
                    style={{ minHeight: leastHeight, paddingBottom: bottom + size(20) }}
                    // In a browser a covered screen measures nothing, which would lose the scroll position.
                    onLayout={({ nativeEvent: { layout } }) =>
                      layout.height > 0 && setHeights((last) => ({ ...last, [tabs[index]!]: layout.height }))
                    }
                  >
                    {detail || (tabs[index] === 'device' && shown.length + hidden.length > 0) ? (
                      bodies[tabs[index]!]
                    ) : (
                      <NotLoaded loading={!failed} reload={reload} />
                    )}
                  </View>
                )}
              />
            </View>
          </ScrollView>
        </PullToRefresh>
        {tab === 'scene' && addScene ? <DragFloatButton label={t('添加场景')} top={330 - top} onClick={addScene} /> : null}
      </PageBody>
      <RoomStrip title={name} collapsed={collapsed} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flex: 1, backgroundColor: theme.background },
  sticky: { backgroundColor: theme.background },
  chips: { height: size(CHIPS), justifyContent: 'center' },
  row: { height: '100%' },
}));
