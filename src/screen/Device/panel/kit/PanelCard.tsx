import type { ReactNode } from 'react';
import { Text, View, type ViewProps } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { SurfaceContext, useSurface } from './surface';

/** The box of a panel's widget, on the page or in a sheet. */
export function PanelCard({ dimmed = false, style, ...rest }: ViewProps & { dimmed?: boolean }) {
  const styles = useStyles();
  const { inSheet, card } = useSurface();
  return (
    <View
      style={[styles.card, inSheet ? styles.inSheet : styles.onPage, { backgroundColor: card }, dimmed && styles.dimmed, style]}
      {...rest}
    />
  );
}

/** Around a card with mint words, which can't be read on a sheet's colour: it stays plain there. */
export function Untinted({ children }: { children: ReactNode }) {
  return <SurfaceContext value={useSurface().inSheet ? 'sheet' : 'page'}>{children}</SurfaceContext>;
}

export function PanelTitle({ children }: { children: ReactNode }) {
  const styles = useStyles();
  const { inSheet, title } = useSurface();
  return <Text style={[styles.title, inSheet && styles.smaller, { color: title }]}>{children}</Text>;
}

const useStyles = makeStyles((theme, size) => ({
  card: { maxWidth: '100%', alignSelf: 'center', marginBottom: size(20), paddingHorizontal: size(30) },
  onPage: { width: size(694), borderRadius: size(30), boxShadow: theme.cardShadow },
  inSheet: { width: size(690), borderRadius: size(20) },
  dimmed: { opacity: 0.75 },
  title: { flexShrink: 1, fontSize: size(30), fontVariant: ['tabular-nums'] },
  smaller: { fontSize: size(28) },
}));
