/*
 * Draws a pressable card with a round glyph, a title and an optional line of text, and a row to
 * hold such cards. The among prop picks the layout: without it the words stand beside the glyph,
 * with it they stand centred below in a smaller size. The card keeps no state; its owner passes
 * active and handles the press.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { NarrowText } from '#/common/display/NarrowText';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';

type Props = {
  icon: GlyphName;
  title: string;
  /** An empty text keeps the height of its line. */
  text?: string;
  /**
   * Colours the disc and its glyph. It is announced as pressed when true, and when false the
   * attribute is left out instead of being set to false.
   */
  active?: boolean;
  /** How many stand in a row, where it is more than two. Their words stand below the glyph. */
  among?: 3 | 4;
  /**
   * Called without arguments; the press event isn't passed on.
   */
  onPress: () => void;
};

/** A command to the bed. Its glyph is lit while what it began goes on. */
export function BedCard({ icon, title, text, active = false, among, onPress }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const small = among !== undefined;
  // The title's width for two, three or four cards in a row. Without among the key is 2 and gives
  // 180; among 4 gives 148. A card can't count its neighbours, so among has to match the row it
  // stands in.
  const width = { 2: 180, 3: 206, 4: 148 }[among ?? 2];
  return (
    <Press aria-pressed={active || undefined} style={[styles.card, small ? styles.small : styles.wide]} onPress={() => onPress()}>
      <View style={[styles.disc, { backgroundColor: active ? theme.logo : theme.restingDisc }]}>
        <AppIcon name={icon} size={size(44)} color={active ? theme.white : theme.restingGlyph} />
      </View>
      <View style={small ? styles.below : styles.beside}>
        <NarrowText width={width} style={[styles.title, small && styles.smallTitle]}>
          {title}
        </NarrowText>
        {text === undefined ? null : <Text style={[styles.text, small && styles.centred]}>{text}</Text>}
      </View>
    </Press>
  );
}

/**
 * Cards share the row equally, because each grows from a basis of 0 and not from the width of its
 * words.
 */
export const CardRow = ({ children }: { children: ReactNode }) => <View style={useStyles().row}>{children}</View>;

const useStyles = makeStyles(colors, (theme, size) => ({
  row: { flexDirection: 'row', gap: size(20) },
  card: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    alignItems: 'center',
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  wide: { minHeight: size(150), flexDirection: 'row', gap: size(20), padding: size(24) },
  small: { gap: size(14), paddingVertical: size(24), paddingHorizontal: size(4) },
  disc: { width: size(76), height: size(76), borderRadius: size(38), alignItems: 'center', justifyContent: 'center' },
  beside: { flex: 1, gap: size(6) },
  below: { alignSelf: 'stretch', gap: size(6) },
  title: { fontSize: size(26), fontWeight: '500', color: theme.textDefault },
  text: { minHeight: size(28), fontSize: size(22), fontVariant: ['tabular-nums'], color: theme.text9 },
  smallTitle: { textAlign: 'center', fontSize: size(24) },
  centred: { textAlign: 'center' },
}));
