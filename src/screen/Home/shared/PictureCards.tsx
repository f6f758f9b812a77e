import { Text } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { getCategoryByCid } from '#/device/categories';
import { unitSizes } from '#/device/kinds';
import { getCategoryBgImg, getRoomBgImg } from '#/img/backgrounds';
import type { PictureName } from '#/img/picture';
import { goTo } from '#/navigation/goTo';
import type { CategoryRecord, RoomRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';

type Props<Item> = {
  item: Item;
  onLongPress?: () => void;
  disabledOperation?: boolean;
  /** A check box stands in its corner. */
  still?: boolean;
};

export function OftenRoom(props: Props<RoomRecord> & { place?: string }) {
  const { uuid, name, bgIndex } = props.item;
  const open = () => goTo('RoomDetailScreen', { title: name, roomId: uuid });
  return <PictureCard {...props} builtIn={getRoomBgImg(bgIndex || 'bar')} onPress={open} />;
}

export function OftenCategory(props: Props<CategoryRecord>) {
  const { uuid } = props.item;
  const category = getCategoryByCid(uuid);
  return (
    <PictureCard {...props} builtIn={category && getCategoryBgImg(category.bgIndex)} onPress={() => goTo('CategoryDetail', { id: uuid })} />
  );
}

type CardProps = Props<RoomRecord | CategoryRecord> & { place?: string; builtIn?: PictureName; onPress: () => void };

function PictureCard({ item, place, builtIn, onPress, onLongPress, disabledOperation, still }: CardProps) {
  const styles = useStyles();
  const uri = item.smallBgUrl || item.bgUrl;
  return (
    <Press
      activeOpacity={1}
      disabled={disabledOperation}
      style={styles.card}
      onPress={onPress}
      onLongPress={onLongPress && (() => onLongPress())}
    >
      {uri || builtIn ? <CommonImage fills uri={uri} name={builtIn} /> : null}
      <Text numberOfLines={2} style={[styles.name, still && styles.besideTick]}>
        {item.name}
      </Text>
      {place ? (
        <Text numberOfLines={1} style={[styles.name, styles.place]}>
          {place}
        </Text>
      ) : null}
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  card: {
    width: size(unitSizes.square.w),
    height: size(unitSizes.square.h),
    padding: size(30),
    alignItems: 'flex-start',
    overflow: 'hidden',
    borderRadius: size(30),
    backgroundColor: theme.cardBackground,
    boxShadow: theme.cardShadow,
  },
  name: {
    maxWidth: '100%',
    paddingHorizontal: size(30),
    paddingVertical: size(12),
    overflow: 'hidden',
    borderRadius: size(30),
    fontSize: size(28),
    lineHeight: size(36),
    color: theme.white,
    backgroundColor: theme.picturePill,
  },
  place: { marginTop: size(8), paddingHorizontal: size(20), paddingVertical: size(8), fontSize: size(22), lineHeight: size(28) },
  besideTick: { maxWidth: size(239), paddingHorizontal: size(20) },
}));
