import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from './colors';

type Props = {
  name: string;
  color: string;
  /** With it the swatch is a tick box. */
  ticked?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** Smaller for a word of many Latin letters, which would otherwise be broken in two. */
function fontSizeOf(name: string) {
  const longest = Math.max(...name.split(/[^A-Za-zÀ-ž]/).map((word) => word.length));
  return longest > 11 ? 18 : longest > 8 ? 20 : 24;
}

export function Swatch({ name, color, ticked, style, onPress }: Props) {
  const styles = useStyles();
  const { size } = useLook();
  return (
    <Press role={ticked === undefined ? 'button' : 'checkbox'} aria-checked={ticked} style={[styles.swatch, style]} onPress={onPress}>
      <View style={[styles.circle, { backgroundColor: color }]}>
        {ticked ? <CommonImage name="common/selected" style={styles.tick} /> : null}
      </View>
      <Text numberOfLines={2} style={[styles.name, { fontSize: size(fontSizeOf(name)) }]}>
        {name}
      </Text>
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  swatch: { width: size(114), alignItems: 'center', gap: size(10) },
  circle: { width: size(60), height: size(60), borderRadius: size(30), boxShadow: `inset 0 0 0 1px ${theme.swatchRim}` },
  tick: { position: 'absolute', right: -size(4), bottom: -size(4), width: size(24), height: size(24) },
  // A little wider than the swatch, so that a long word isn't broken.
  name: { width: size(132), textAlign: 'center', lineHeight: size(28), color: theme.swatchName },
}));
