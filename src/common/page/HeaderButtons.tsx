import { useRef } from 'react';
import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { HEADER_HEIGHT } from '#/theme/useScreenScale';
import { AppIcon, type GlyphName } from '../display/AppIcon';
import { Press } from '../button/Press';

/** How far around the button a press counts, in points. */
const reach = { top: 20, bottom: 20, left: 30, right: 30 };

/** The left end of every header, the stack's and a page's own. */
export function HeaderBackButton({ onPress, color }: { onPress: () => void; color?: string }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <Press aria-label={t('back')} activeOpacity={0.5} hitSlop={reach} style={styles.back} onPress={() => onPress()}>
      <AppIcon name="common_back" size={size(40)} color={color ?? theme.titleTextColor} />
    </Press>
  );
}

export type RightButton = {
  /** What it says, "Save" unless given. With a glyph only a screen reader says it. */
  text?: string;
  iconName?: GlyphName;
  /** In design units. */
  iconSize?: number;
  color?: string;
  /** The word stands on a coloured pill. */
  pill?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** Gets the button itself, for a menu that opens there. */
  onPress?: (button: View) => void;
};

/** A word or a glyph at a header's right end. It brings the space to its right, so several can stand in a row. */
export function HeaderRightButton({ text, iconName, iconSize, color, pill, textStyle, onPress }: RightButton) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const button = useRef<View>(null);
  const name = text || t('save');
  const tint = color || theme.headerText;
  return (
    <Press
      ref={button}
      aria-label={name}
      activeOpacity={0.5}
      style={styles.right}
      onPress={() => button.current && onPress?.(button.current)}
    >
      {iconName ? (
        <AppIcon name={iconName} size={size(iconSize || 40)} color={tint} />
      ) : pill ? (
        <View style={styles.pill}>
          <Text numberOfLines={1} style={styles.pillText}>
            {name}
          </Text>
        </View>
      ) : (
        <Text numberOfLines={1} style={[styles.text, { color: tint }, textStyle]}>
          {name}
        </Text>
      )}
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  back: { width: size(88), height: size(HEADER_HEIGHT), paddingLeft: size(28), alignItems: 'flex-start', justifyContent: 'center' },
  right: {
    minWidth: size(88),
    height: size(HEADER_HEIGHT),
    paddingLeft: size(14),
    paddingRight: size(28),
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  text: { fontSize: size(30) },
  pill: {
    minWidth: size(120),
    minHeight: size(46),
    paddingHorizontal: size(16),
    justifyContent: 'center',
    borderRadius: size(23),
    ...gradient(theme.orderPill),
  },
  pillText: { textAlign: 'center', fontSize: size(24), color: theme.btnFontColor },
}));
