import { useState } from 'react';
import { FlatList, Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { changeCategoryFun } from '#/core/home/control';
import { useDeviceCategoryFunValStat } from '#/core/home/running';
import { useLayerList } from '#/core/home/rooms';
import { useDeviceList } from '#/core/home/useDevice';
import { useOnEvents } from '#/core/loading/useLoad';
import { getCategoryByCid } from '#/device/categories';
import { kindOf, unitSizes } from '#/device/kinds';
import { useText } from '#/locales/text';
import { goBack, type ParamsOf } from '#/navigation/goTo';
import { DeviceUnit } from '#/screen/Device/tile/DeviceUnit';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { groupsOf, rowsOf, type Group } from './groups';
import { useHasMoved } from './useHasMoved';

/** Within this time the slowest devices have gone out. */
const LATE_MS = 10_000;

/** What ran in one category when it was opened, by room. A device that stops stays listed, so that it can be switched on again. */
export default function RunDeviceScreen({ params: { devices = [], cid = '' } }: { params: ParamsOf<'RunDeviceScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { safeWidth, top, bottom } = useScreenScale();
  const [darkRooms, setDarkRooms] = useState<string[]>([]);
  /** Those that were switched off just now, oldest first. Slow devices there may still report that they are on. */
  const [lateRooms, setLateRooms] = useState<string[]>([]);
  useOnEvents(['roomList_refresh'], () => setDarkRooms([]));
  const running = useDeviceCategoryFunValStat()[cid] ?? [];
  const all = groupsOf(devices, useDeviceList(), useLayerList());
  const runs = (group: Group) => group.devices.some(({ uuid }) => running.includes(uuid));
  // A room that was switched off is shown again while one of its devices reports that it is on. In the first seconds that may be a slow one:
  // the room then vanishes by itself. Later it stays.
  const back = all.find((group) => darkRooms.includes(group.room) && !lateRooms.includes(group.room) && runs(group));
  if (back) setDarkRooms(darkRooms.filter((room) => room !== back.room));
  const groups = all.filter((group) => !darkRooms.includes(group.room) || runs(group));
  const hasMoved = useHasMoved(groups.map(({ room }) => room));

  const column = size(unitSizes.wide.w);
  const gap = column - 2 * size(unitSizes.square.w);
  const width = safeWidth > 2 * column + gap ? 2 * column + gap : column;
  const isSmall = ({ devices: [device, ...others] }: Group) => others.length === 0 && kindOf(device?.pageType).size === 'square';
  const rows = rowsOf(groups, width > column ? 4 : 2, isSmall);
  const category = getCategoryByCid(cid)?.nameKey;

  function switchOff({ room, devices: inRoom }: Group) {
    if (hasMoved(room)) return;
    changeCategoryFun(
      cid,
      inRoom.map(({ uuid }) => uuid),
      false,
    );
    setDarkRooms((rooms) => [...rooms, room]);
    setLateRooms((rooms) => [...rooms, room]);
    setTimeout(() => setLateRooms(([, ...others]) => others), LATE_MS);
  }

  return (
    <BasePage showSky showHeader={false} showNoHeader={false} showDarkBg>
      <View style={[styles.bar, { width, marginTop: Math.max(size(102), top) }]}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {category && t(category)}
        </Text>
        <Press aria-label={t('close_sheet')} hitSlop={size(14)} onPress={goBack}>
          <CommonImage name="common/close_dark" style={styles.close} />
        </Press>
      </View>
      <FlatList
        data={rows}
        keyExtractor={([first]) => first!.room}
        initialNumToRender={4}
        contentContainerStyle={{ flexGrow: 1, alignItems: 'center', paddingBottom: bottom }}
        // A link hands over no devices, whatever runs.
        ListEmptyComponent={devices.length > 0 ? <CommonEmptyView type="common" title={t('nothing_running')} /> : null}
        renderItem={({ item }) => (
          <View style={[styles.row, { width, gap }]}>
            {item.map((group) => (
              <View
                key={group.room}
                role="group"
                aria-label={group.room || t('other')}
                style={{ width: isSmall(group) ? size(unitSizes.square.w) : width, gap }}
              >
                <RoomKey {...group} onPress={() => switchOff(group)} />
                <View style={[styles.tiles, { gap }]}>
                  {group.devices.map((device) => (
                    <DeviceUnit key={device.uuid} device={device} inRoom />
                  ))}
                </View>
              </View>
            ))}
          </View>
        )}
      />
    </BasePage>
  );
}

/** A room's title. The glyph tells that a tap on it switches. */
function RoomKey({ room, label, onPress }: { room: string; label: string; onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <Press aria-label={t('turn_off_room', { room: room || t('other') })} hitSlop={size(14)} style={styles.key} onPress={onPress}>
      <AppIcon name="common_switch" size={size(32)} color={theme.categoryRunOn} />
      {room ? (
        <Text numberOfLines={1} style={styles.room}>
          {label}
        </Text>
      ) : null}
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { alignSelf: 'center', flexDirection: 'row', alignItems: 'center', paddingBottom: size(10) },
  title: { flex: 1, fontSize: size(36), fontWeight: '500', color: theme.titleTextColor },
  close: { width: size(60), height: size(60) },
  row: { flexDirection: 'row', paddingTop: size(14), paddingBottom: size(36) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  key: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(12),
    maxWidth: '100%',
    height: size(60),
    paddingHorizontal: size(24),
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  room: { flexShrink: 1, fontSize: size(28), color: theme.text9 },
}));
