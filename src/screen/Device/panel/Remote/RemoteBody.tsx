import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles, useTheme } from '#/theme/theme';
import { HEADER_HEIGHT, useIsLow, useScreenScale } from '#/theme/useScreenScale';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';

type Props = {
  /** In design units. */
  width?: number;
  gap?: number;
  /** Rows above the ring. */
  above?: ReactNode;
  ring?: ReactNode;
  children: ReactNode;
};

/** The rows of a remote, which share one width. In a low window they move together, and the ring stands beside them. */
export function RemoteBody({ width = 550, gap = 50, above, ring, children }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const isLow = useIsLow();
  const { safeHeight } = useScreenScale();
  const isBeside = isLow && !!ring;
  return (
    <PanelColumn>
      {isBeside ? <Gap weight={60} /> : null}
      <View style={[styles.rows, { width: size(width), gap: size(isBeside ? gap / 2 : gap) }, isBeside && styles.close]}>
        {above}
        {isBeside ? null : ring}
        {children}
      </View>
      {ring ? <Fold /> : null}
      {isBeside ? <View style={[styles.beside, { minHeight: safeHeight - size(HEADER_HEIGHT) }]}>{ring}</View> : null}
      {isBeside ? <View style={styles.rest} /> : null}
    </PanelColumn>
  );
}

const useStyles = makeStyles((_, size) => ({
  rows: { paddingVertical: size(50) },
  close: { paddingVertical: 0 },
  // The ring stays in the first screenful, however many rows there are. Its turned disc must not make the page wider.
  beside: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', paddingVertical: size(20), overflow: 'hidden' },
  rest: { flexGrow: 1 },
}));
