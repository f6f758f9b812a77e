import { StyleSheet, Text, type TextProps } from 'react-native';
import { useTextScale } from '#/platform/textSize';
import { useTheme } from '#/theme/theme';
import { wordWidth } from './wordWidth';

/** Of its designed size. In smaller type a long name is harder to read than when it is broken. */
const LEAST = 0.7;

/** `width` is in design units. */
type Props = TextProps & { width: number; children: string };

/** A few lines in a narrow place. Its type gets smaller where the longest word would be broken in two. */
export function NarrowText({ width, style, children, ...props }: Props) {
  const { size, textZoom } = useTheme();
  const scale = useTextScale();
  const { fontSize = 14 } = StyleSheet.flatten(style);
  // Lines break at blanks and hyphens, but not at a slash.
  const words = children.match(/[A-Za-zÀ-ɏḀ-ỿ/]+/g) ?? [];
  const longest = Math.max(0, ...words.map(wordWidth));
  // A browser's texts have grown already, a phone's are still to grow.
  const share = Math.max(LEAST / scale, size(width) / (((longest * fontSize) / textZoom) * scale));
  return (
    <Text style={[style, share < 1 && { fontSize: fontSize * share }]} {...props}>
      {children}
    </Text>
  );
}
