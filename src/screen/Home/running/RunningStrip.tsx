import { useEffect } from 'react';
import { Text } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { isCutOff } from '#/core/channel/cutOff';
import { getDeviceList } from '#/core/home/devices';
import { useDeviceCategoryFunValStat } from '#/core/home/running';
import { Gesture, useHomeDisplay } from '#/core/home/homeDisplay';
import { useBusValue } from '#/core/events/useBusValue';
import { getCategoryByCid } from '#/device/categories';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { gradient } from '#/platform/gradient';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { makeStyles, useTheme } from '#/theme/theme';
import { chipsOf, meaningOf, type Chip } from './chips';
import { forgetSwitchedOff, switchCategory, useSwitchedOff } from './switchedOff';
import { useHasMoved } from './useHasMoved';

/**
 * A chip for each category in which something runs. It scrolls through the page's margin, `inset` points wide, to the screen's edges.
 * Without chips it keeps its height, or the first lamp switched on would push its own tile from under the finger.
 */
export function RunningStrip({ inset }: { inset: number }) {
  const styles = useStyles();
  const t = useText();
  const hasDevices = useBusValue(['devices_refresh'], () => getDeviceList().length > 0);
  const switchedOff = useSwitchedOff();
  const offline = useBusValue(['cut_off_change'], isCutOff);
  const chips = chipsOf(useDeviceCategoryFunValStat(), switchedOff);
  const hasMoved = useHasMoved(chips.map(({ cid }) => cid));

  useEffect(() => {
    for (const { cid, switchStatus } of chips) if (switchStatus && switchedOff[cid]) forgetSwitchedOff(cid);
  }, [chips, switchedOff]);

  if (!hasDevices) return null;
  return (
    <HorizontalScroll
      style={[styles.strip, { marginHorizontal: -inset }]}
      contentContainerStyle={[styles.row, { paddingHorizontal: inset }]}
    >
      {chips.length ? (
        chips.map((chip) => <RunningChip key={chip.cid} {...chip} hasMoved={hasMoved} />)
      ) : (
        <Text style={styles.rest}>{t(offline ? 'offline' : 'nothing_running')}</Text>
      )}
    </HorizontalScroll>
  );
}

function RunningChip({ cid, devices, switchStatus, hasMoved }: Chip & { hasMoved: (cid: string) => boolean }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const display = useHomeDisplay();
  const category = getCategoryByCid(cid);
  const color = switchStatus ? theme.categoryRunOn : theme.categoryRunOff;
  const tap = meaningOf(Gesture.tap, display);
  const longPress = meaningOf(Gesture.longPress, display);

  function act(meaning: typeof tap) {
    if (hasMoved(cid)) return;
    if (meaning === 'list') goTo('RunDeviceScreen', { devices, cid });
    if (meaning === 'switch') switchCategory(cid, devices, !switchStatus);
  }

  return (
    <Press
      role={tap === 'switch' ? 'switch' : 'button'}
      aria-checked={tap === 'switch' ? switchStatus : undefined}
      hitSlop={size(4)}
      style={styles.chip}
      onPress={() => act(tap)}
      onLongPress={() => act(longPress)}
    >
      <AppIcon name={category?.categoryIconIndex} size={size(35)} color={color} />
      <Text style={[styles.text, { color }]}>{`${devices.length} ${category ? t(category.nameKey) : ''}`}</Text>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  // A scroll view cuts off shadows, so it reaches beyond the chips above and below.
  strip: { flexGrow: 0, marginVertical: -size(24) },
  row: { boxSizing: 'content-box', height: size(80), paddingVertical: size(24), alignItems: 'center', gap: size(20) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(10),
    minWidth: size(200),
    height: size(80),
    paddingHorizontal: size(24),
    borderRadius: size(30),
    boxShadow: theme.cardShadow,
    ...gradient(`linear-gradient(90deg, ${theme.unitLinearStart}, ${theme.unitLinearEnd})`),
  },
  text: { fontSize: size(24), fontVariant: ['tabular-nums'], userSelect: 'none' },
  rest: { fontSize: size(24), color: theme.categoryRunOff },
}));
