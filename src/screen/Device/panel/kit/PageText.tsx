import { Text, type TextProps } from 'react-native';
import { useLook } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { backgroundOf } from '../../page/GifConfig';

/** The colour of words and glyphs that stand directly on the page: white on a coloured one. */
export function usePageInk() {
  const { theme } = useLook();
  // By the background's name and not by `hasBg`, which ends while the panel still slides out of sight.
  const { hasBg, bgMode } = usePageDevice();
  return hasBg || bgMode ? theme.btnFontColor : theme.textDefault;
}

/** Text directly on the page, `units` large. On a coloured page of the light theme it has a soft shadow of that colour. */
export function PageText({ units = 28, style, ...text }: TextProps & { units?: number }) {
  const { scheme, size } = useLook();
  const color = usePageInk();
  const deep = backgroundOf(usePageDevice().bgMode ?? '')?.deep;
  const shadow =
    scheme === 'light' && deep
      ? { textShadowColor: `${deep}8C`, textShadowRadius: size(10), textShadowOffset: { width: 0, height: 0 } }
      : undefined;
  return <Text {...text} style={[{ color, fontSize: size(units), textAlign: 'center', fontVariant: ['tabular-nums'] }, shadow, style]} />;
}
