import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { FP2Region } from '#/service/aqara';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';

/** A presence sensor's regions, loaded again whenever one has been edited. */
export const useRegions = (deviceId: string, how?: { retries: true }) =>
  useLoad(async (options) => (await ServiceApi.getFP2ConfigDTO({ deviceId }, options)).mapArea ?? [], [deviceId], {
    shows: 'regions',
    ...how,
  });

type Props = {
  regions: readonly FP2Region[];
  /** Absent when nobody knows, as of a sensor that is offline. */
  isOccupied?: (key: string) => boolean;
  onPress?: (region: FP2Region) => void;
};

/** A region that is not in use stays blank. */
export function RegionGrid({ regions, isOccupied, onPress }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  if (regions.length === 0) return null;

  function cell(region: FP2Region) {
    const { key, enable } = region;
    const name = region.areaName || region.keyName || key;
    const occupied = !!enable && !!isOccupied?.(key);
    const style = [styles.cell, !enable && styles.unused];
    const inside = enable ? (
      <>
        {occupied ? <AppIcon name="common_person" size={size(32)} color={theme.personInRegion} /> : null}
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </>
    ) : null;
    const state = isOccupied ? `: ${t(occupied ? 'someone' : 'unmanned')}` : '';
    const named = enable && { accessible: true, role: 'group' as const, 'aria-label': name + state };
    return onPress ? (
      <Press key={key} aria-label={name} style={style} onPress={() => onPress(region)}>
        {inside}
      </Press>
    ) : (
      <View key={key} {...named} style={style}>
        {inside}
      </View>
    );
  }
  return <View style={styles.grid}>{regions.map(cell)}</View>;
}

const useStyles = makeStyles(colors, (theme, size) => ({
  grid: {
    width: size(694),
    maxWidth: '100%',
    alignSelf: 'center',
    marginBottom: size(20),
    padding: size(20),
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: '0.4%',
    rowGap: size(2),
    borderRadius: size(14),
    backgroundColor: theme.regionGrid,
  },
  // Five to a row on every screen, which rounded sizes can't promise.
  cell: { width: '19.6%', height: size(117), alignItems: 'center', justifyContent: 'center', backgroundColor: theme.region },
  unused: { backgroundColor: theme.unusedRegion },
  name: { maxWidth: '100%', fontSize: size(26), color: theme.textDefault },
}));
