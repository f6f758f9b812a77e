import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import type { RemoteKey } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';

export function useKeyName() {
  const t = useText();
  return ({ spoken, name, sign, text = '' }: RemoteKey) => spoken ?? (name ? t(name) + (sign ?? '') : text);
}

type Props = { of: RemoteKey; glyphSize?: number; textSize?: number; dotSize?: number; color?: string; lines?: number };

/** What stands on a key: its glyph, text or dot, else its name. */
export function KeyFace({ of, glyphSize = 48, textSize = 32, dotSize = 28, color, lines = 2 }: Props) {
  const styles = useStyles();
  const { theme, size, type } = useTheme(colors);
  const nameOf = useKeyName();
  if (of.glyph) return <AppIcon name={of.glyph} size={size(glyphSize)} color={color ?? theme.textDefault} />;
  if (of.dot) {
    const side = size(dotSize);
    return <View style={{ width: side, height: side, borderRadius: side / 2, backgroundColor: of.dot }} />;
  }
  return (
    <Text numberOfLines={lines} style={[styles.text, type(textSize), { color: color ?? theme.textDefault }]}>
      {of.text ?? nameOf(of)}
    </Text>
  );
}

const useStyles = makeStyles(() => ({
  text: { textAlign: 'center' },
}));
