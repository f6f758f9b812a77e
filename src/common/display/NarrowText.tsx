import { StyleSheet, Text, type TextProps } from 'react-native';
import { useTextScale } from '#/platform/textSize';
import { useLook } from '#/theme/theme';

/** About how wide a letter is, in parts of the type's size. */
const widthOf = (letter: string) => (/[fijlrtI]/.test(letter) ? 0.33 : /[mwMW]/.test(letter) ? 0.88 : 0.57);

/** `width` is in design units. */
type Props = TextProps & { width: number; children: string };

/** A few lines in a narrow place. Its type gets smaller where the longest word would be broken in two. */
export function NarrowText({ width, style, children, ...props }: Props) {
  const { size, textZoom } = useLook();
  const scale = useTextScale();
  const { fontSize = 14 } = StyleSheet.flatten(style);
  // Lines break at blanks and hyphens, but not at a slash.
  const words = children.match(/[A-Za-zÀ-ɏḀ-ỿ/]+/g) ?? [];
  const longest = Math.max(0, ...words.map((word) => word.split('').reduce((sum, letter) => sum + widthOf(letter), 0)));
  // A browser's texts have grown already, a phone's are still to grow.
  const share = size(width) / (((longest * fontSize) / textZoom) * scale);
  return (
    <Text style={[style, share < 1 && { fontSize: fontSize * share }]} {...props}>
      {children}
    </Text>
  );
}
