import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';

/**
 * Two parts of a page, one above the other. In a low window, as on a phone held sideways, they stand side by side.
 * The one named by `fills` takes the height that the other leaves.
 */
export function Halves({ upper, lower, fills }: { upper: ReactNode; lower: ReactNode; fills: 'upper' | 'lower' }) {
  const styles = useStyles();
  const isLow = useIsLow();
  return (
    <View style={[styles.page, isLow && styles.low]}>
      <View style={(isLow || fills === 'upper') && styles.part}>{upper}</View>
      <View style={(isLow || fills === 'lower') && styles.part}>{lower}</View>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  page: { flex: 1 },
  low: { flexDirection: 'row', gap: size(20) },
  part: { flex: 1 },
}));
