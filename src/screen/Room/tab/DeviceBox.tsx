import { Pressable, StyleSheet, View } from 'react-native';
import { StopPropagationBox } from '#/common/button/StopPropagationBox';
import { AppIcon } from '#/common/display/AppIcon';
import { useRoomDeviceCategoryStat } from '#/core/home/running';
import { getCategoryByCid, type CategoryInfo } from '#/device/categories';
import { useText } from '#/locales/text';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { CategoryEnum } from '#/service/kinds';
import { makeStyles, useTheme } from '#/theme/theme';
import { showDevicePopup } from '../quick/DevicePopup';

const { light, air_con, floor_heat, fresh_air, curtain, music, movie } = CategoryEnum;
const categories = [light, air_con, floor_heat, fresh_air, curtain, music, movie].flatMap((id) => getCategoryByCid(id) ?? []);

type Props = {
  roomId: string;
  pictured: boolean;
  /** Opens the room's page, at a category if one is given. */
  open: (categoryId?: string) => void;
};

/** A disc for each kind of device in a room, which tells whether any of them is on. */
export function DeviceBox({ roomId, grid, pictured, open }: Props & { grid: boolean }) {
  const styles = useStyles();
  const running = useRoomDeviceCategoryStat(roomId);
  return (
    <HorizontalScroll tabIndex={-1} style={styles.box} contentContainerStyle={[styles.row, grid && styles.tight]}>
      <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={() => open()} />
      {categories.map((category) => {
        const ids = running[category.uuid];
        return ids ? (
          <Disc key={category.uuid} category={category} on={ids.length > 0} roomId={roomId} pictured={pictured} open={open} />
        ) : null;
      })}
    </HorizontalScroll>
  );
}

function Disc({ category, on, roomId, pictured, open }: Props & { category: CategoryInfo; on: boolean }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { uuid, nameKey, categoryIconIndex, iconColor } = category;
  const fill = pictured ? { opacity: on ? 0.5 : 0.3 } : { opacity: on ? 1 : 0.1, iconColor };
  return (
    <View style={styles.place}>
      <StopPropagationBox
        {...fill}
        label={on ? `${t(nameKey)}, ${t('on')}` : t(nameKey)}
        boxStyle={styles.disc}
        childrenNode={<AppIcon name={categoryIconIndex} size={size(40)} color={pictured || on ? theme.white : iconColor} />}
        onClick={() => open(uuid)}
        onLongPress={() => showDevicePopup({ structId: roomId, category })}
      />
      {on ? <View style={[styles.dot, { backgroundColor: pictured ? theme.white : iconColor }]} /> : null}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  box: { position: 'absolute', left: 0, right: 0, bottom: 0, height: size(128) },
  row: { flexGrow: 1, paddingTop: size(20), paddingHorizontal: size(30), gap: size(50) },
  // Three discs fit a card of the grid, and a fourth shows that the row goes on.
  tight: { gap: size(24) },
  place: { alignItems: 'center', gap: size(6), pointerEvents: 'box-none' },
  disc: { width: size(70), height: size(70), borderRadius: size(35) },
  dot: { width: size(10), height: size(10), borderRadius: size(5) },
}));
