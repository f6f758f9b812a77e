import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { DragSortGrid } from '#/common/list/DragSortGrid';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderRightButton } from '#/common/page/HeaderButtons';
import { useRoomList } from '#/core/home/rooms';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getCategoryByCid } from '#/device/categories';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { roomPicture } from '#/screen/Room/shared/roomPicture';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { SlideInPanel } from './SlideInPanel';
import { useSaveOrder } from './useSaveOrder';
import { useDone } from '../useDone';

type Row = { uuid: string; name: string; sign: ReactNode };

const idOf = ({ uuid }: Row) => uuid;

/** Orders the categories of a room, or the rooms of a category. */
export default function DragSortableListScreen({ params }: { params: ParamsOf<'DragSortableListScreen'> }) {
  const { dataType, id, title, ids } = params;
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { bottom } = useScreenScale();
  const done = useDone();
  const rooms = useRoomList();
  const saveOrder = useSaveOrder('devices');
  const [order, setOrder] = useState(ids);

  const ofRoom = dataType === 'roomCategory';

  function categoryRow(uuid: string) {
    const category = getCategoryByCid(uuid);
    if (!category) return [];
    return { uuid, name: t(category.nameKey), sign: <AppIcon name={category.iconIndex} size={size(50)} color={category.iconColor} /> };
  }

  function roomRow(uuid: string) {
    const room = rooms.find((each) => each.uuid === uuid);
    return room ? { uuid, name: room.name, sign: <CommonImage fills {...roomPicture(room)} /> } : [];
  }

  const rows = order.flatMap<Row>(ofRoom ? categoryRow : roomRow);

  function reorder(next: Row[]) {
    const body = next.map(idOf);
    setOrder(body);
    void saveOrder(() =>
      ofRoom ? ServiceApi.sortStructCategories({ structId: id, body }) : ServiceApi.sortCategoryRooms({ categoryId: id, body }),
    );
  }

  const header = (
    <SlideInPanel edge="top">
      <HeaderBar title={`${t(ofRoom ? 'combined_categorysort' : 'combined_roomsort')}${title ? `（${title}）` : ''}`} left={null}>
        <HeaderRightButton text={t('complete')} color={theme.headerRight} onPress={done} />
      </HeaderBar>
    </SlideInPanel>
  );

  return (
    <BasePage customHeader={header}>
      {rows.length === 0 ? (
        <CommonEmptyView type="data" title={t('no_data')} />
      ) : (
        <DragSortGrid
          dataSource={rows}
          keyExtractor={idOf}
          nameOf={({ name }) => name}
          contentStyle={[styles.list, { paddingBottom: bottom + size(40) }]}
          onDataChange={reorder}
          renderItem={({ name, sign }) => (
            <View style={styles.row}>
              <View style={styles.sign}>{sign}</View>
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
              <AppIcon name="common_sort" size={size(50)} color={theme.listTextRightIcon} />
            </View>
          )}
        />
      )}
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { width: '100%', maxWidth: size(750), alignSelf: 'center', paddingTop: size(20), paddingHorizontal: size(28) },
  row: {
    height: size(130),
    paddingLeft: size(22),
    paddingRight: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(24),
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
    userSelect: 'none',
  },
  sign: { width: size(85), height: size(85), alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: size(10) },
  name: { flex: 1, fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
}));
