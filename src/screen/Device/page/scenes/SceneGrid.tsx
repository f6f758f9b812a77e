import type { ReactNode } from 'react';
import { View } from 'react-native';
import { unitSizes } from '#/device/kinds';
import { makeStyles, useTheme } from '#/theme/theme';

const GAP = 20;

/** Cards side by side. Sizes are rounded up, so the gap gives way: the last card of a row would drop into the next. */
export function SceneGrid({ columns, children }: { columns: number; children: ReactNode }) {
  const styles = useStyles();
  const { size } = useTheme();
  const columnGap = size(GAP) - 1;
  return (
    <View style={[styles.grid, { columnGap, width: columns * (size(unitSizes.scene.w) + columnGap) - columnGap + 1 }]}>{children}</View>
  );
}

const useStyles = makeStyles((_, size) => ({ grid: { alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap', rowGap: size(GAP) } }));
