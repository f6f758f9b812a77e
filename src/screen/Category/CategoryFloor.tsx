import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useSight } from '#/screen/Home/shared/useSight';
import { colors } from '#/screen/Room/shared/colors';
import { DeviceSections, useSectionTops } from '#/screen/Room/shared/DeviceSections';
import { JumpRow } from '#/screen/Room/shared/JumpRow';
import { roomPicture } from '#/screen/Room/shared/roomPicture';
import { byRoom } from '#/screen/Room/shared/sections';
import type { DeviceRecord, FloorRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';

type Props = {
  floor: FloorRecord;
  categoryId: string;
  title?: string;
  /** The category's devices on all floors. */
  devices: DeviceRecord[];
  roomOrder?: string[];
  refresh: () => Promise<void>;
};

/** The pause between a tap on a room's card and the scrolling of the list, in ms. */
const JUMP_DELAY_MS = 500;

/** A category's devices on one floor, room by room. */
export function CategoryFloor({ floor, categoryId, title, devices, roomOrder, refresh }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useScreenScale();
  const { shown, hidden } = byRoom(devices, floor.rooms, roomOrder);
  const tops = useSectionTops(shown);
  const { sight, onScroll } = useSight(0);
  const list = useRef<ScrollView>(null);
  const [target, setTarget] = useState<{ key: string }>();
  const [unfolded, setUnfolded] = useState(false);

  const jumpTo = (key: string, index: number) =>
    setTimeout(() => {
      setTarget({ key });
      list.current?.scrollTo({ y: tops[index], animated: true });
    }, JUMP_DELAY_MS);

  const sortRooms = () =>
    goTo('DragSortableListScreen', {
      dataType: 'categoryRoom',
      id: categoryId,
      title,
      ids: shown.map(({ key }) => key),
    });

  return (
    <>
      {shown.length > 0 ? (
        <JumpRow
          items={shown}
          target={target}
          style={styles.cards}
          button={({ key, room }, index) => (
            <Press style={styles.card} onPress={() => jumpTo(key, index)} onLongPress={sortRooms}>
              <CommonImage fills {...roomPicture(room)} />
              <View style={styles.veil} />
              <Text numberOfLines={1} style={styles.name}>
                {room.name}
              </Text>
            </Press>
          )}
        />
      ) : null}
      <PullToRefresh onRefresh={refresh}>
        <ScrollView
          ref={list}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={50}
          contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom + size(20) }}
          onScroll={onScroll}
        >
          {shown.length === 0 && !(unfolded && hidden.length > 0) ? <CommonEmptyView type="data" title={t('no_data')} /> : null}
          <DeviceSections
            inRoom
            shown={shown}
            hidden={hidden}
            unfolded={unfolded}
            onUnfold={setUnfolded}
            sight={sight}
            sorting={{ dataType: 'category', id: categoryId }}
          />
        </ScrollView>
      </PullToRefresh>
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  cards: { marginTop: size(24), marginBottom: size(14) },
  card: { width: size(150), height: size(150), justifyContent: 'flex-end', overflow: 'hidden', borderRadius: size(24) },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: theme.thumbnailVeil },
  name: {
    paddingHorizontal: size(10),
    textAlign: 'center',
    fontSize: size(24),
    lineHeight: size(60),
    color: theme.white,
    backgroundColor: theme.picturePill,
    userSelect: 'none',
  },
}));
