import { Text, type TextProps } from 'react-native';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';

/** The colour of words and glyphs that stand directly on the page: white on a coloured one. */
export function usePageInk() {
  const { theme } = useTheme();
  // By the background's name and not by `hasBg`, which ends while the panel still slides out of sight.
  const { hasBg, bgMode } = usePageDevice();
  return hasBg || bgMode ? theme.white : theme.textDefault;
}

/** Text directly on the page, `units` large. */
export function PageText({ units = 28, style, ...text }: TextProps & { units?: number }) {
  const { type } = useTheme();
  const color = usePageInk();
  return <Text {...text} style={[type(units), { color, textAlign: 'center', fontVariant: ['tabular-nums'] }, style]} />;
}
