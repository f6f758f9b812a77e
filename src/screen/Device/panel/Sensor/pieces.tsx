import { Children, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { checkParseInt } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { Battery } from '../../tile/corner';
import { filament } from '../../tile/filament';
import { PanelCard } from '../kit/PanelCard';
import { Fold, PanelColumn } from '../kit/PanelColumn';
import { colors } from './colors';

/** A sensor's cards, under its battery if it has one. In a low window the first stands beside the others, over the battery. */
export function SensorColumn({ children }: { children: ReactNode }) {
  const styles = useStyles();
  const isLow = useIsLow();
  const battery = useFun(usePageDevice(), 'battery');
  const [first, ...others] = Children.toArray(children);
  const charge = battery.present ? <Battery level={checkParseInt(battery.value)} style={styles.battery} /> : null;
  return (
    <PanelColumn>
      <View style={styles.column}>
        {isLow ? first : charge}
        {isLow ? charge : first}
      </View>
      <Fold />
      <View style={[styles.column, isLow ? styles.beside : styles.below]}>{others}</View>
    </PanelColumn>
  );
}

/** In its `color` while it is `lit`, else grey. */
export function SensorGlyph({ name, color, lit, units }: { name?: GlyphName; color?: string; lit: boolean; units: number }) {
  const { theme, size } = useTheme(colors);
  return <AppIcon name={name} size={size(units)} color={lit ? color : theme.idleGlyph} motion={filament(lit)} />;
}

/** A glyph or picture over the sensor's state. */
export function StateCard({ text, awake, children }: { text: string; awake: boolean; children: ReactNode }) {
  const styles = useStyles();
  return (
    <PanelCard style={styles.card}>
      {children}
      <Text aria-live="polite" style={[styles.state, awake && styles.awake]}>
        {text}
      </Text>
    </PanelCard>
  );
}

/** A card that fills the page: one large picture, and what stands under it. */
export function PictureCard({ children }: { children: ReactNode }) {
  return (
    <PanelColumn>
      <PanelCard style={useStyles().whole}>{children}</PanelCard>
    </PanelColumn>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  column: { width: size(750), maxWidth: '100%', paddingTop: size(20) },
  beside: { flexGrow: 1 },
  below: { paddingTop: 0 },
  battery: { alignSelf: 'flex-end', marginRight: size(30), marginBottom: size(16) },
  card: { minHeight: size(220), alignItems: 'center', justifyContent: 'center', gap: size(20) },
  state: { textAlign: 'center', fontSize: size(32), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.text9 },
  awake: { color: theme.textDefault },
  whole: { flexGrow: 1, marginTop: size(20), paddingVertical: size(60), alignItems: 'center', justifyContent: 'center', gap: size(80) },
}));
