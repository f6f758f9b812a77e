import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';

type Props = { text: string; before?: GlyphName; after?: GlyphName; onPress: () => void };

/** A small button at the end of a `Caption`. */
export function CaptionLink({ text, before, after, onPress }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  return (
    <Press hitSlop={size(28)} style={styles.link} onPress={() => onPress()}>
      <AppIcon name={before} size={size(32)} color={theme.link} />
      <Text style={styles.text}>{text}</Text>
      <AppIcon name={after} size={size(26)} color={theme.link} />
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  link: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: size(8) },
  text: { flexShrink: 1, fontSize: size(24), color: theme.link },
}));
