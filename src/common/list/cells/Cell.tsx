import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { Press } from '#/common/button/Press';
import { makeStyles, useTheme } from '#/theme/theme';

export type CellProps = {
  title?: string;
  icon?: GlyphName;
  /** A tap on glyph and title. */
  iconClick?: () => void;
  /** A row among others in a card, and no card of its own. */
  inCard?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The box and the title line of `SliderCell` and `InputCell`. */
export function Cell({
  title,
  icon,
  iconClick,
  inCard,
  style,
  afterTitle,
  children,
}: CellProps & { afterTitle?: ReactNode; children: ReactNode }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const Box = inCard ? View : Card;
  const words = (
    <>
      <AppIcon name={icon} size={size(32)} color={theme.text9} />
      <Text style={[styles.title, inCard && styles.inCard]}>{title}</Text>
    </>
  );
  return (
    <Box style={[styles.box, style]}>
      {title ? (
        <View style={styles.line}>
          {iconClick ? (
            <Press activeOpacity={0.5} style={styles.line} onPress={() => iconClick()}>
              {words}
            </Press>
          ) : (
            words
          )}
          {afterTitle}
        </View>
      ) : null}
      {children}
    </Box>
  );
}

const useStyles = makeStyles((theme, size) => ({
  box: { paddingRight: size(30) },
  line: { flexShrink: 1, minHeight: size(90), flexDirection: 'row', alignItems: 'center', gap: size(12) },
  title: { flexShrink: 1, fontSize: size(30), color: theme.dialogTitleColor },
  inCard: { fontSize: size(28) },
}));
