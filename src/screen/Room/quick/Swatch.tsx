import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { NarrowText } from '#/common/display/NarrowText';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

/** A little wider than the swatch, so that long words fit. */
const NAME = 132;

type Props = {
  name: string;
  color: string;
  /** With it the swatch is a tick box. */
  ticked?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

export function Swatch({ name, color, ticked, style, onPress }: Props) {
  const styles = useStyles();
  return (
    <Press role={ticked === undefined ? 'button' : 'checkbox'} aria-checked={ticked} style={[styles.swatch, style]} onPress={onPress}>
      <View style={[styles.circle, { backgroundColor: color }]}>
        {ticked ? <CommonImage name="common/selected" style={styles.tick} /> : null}
      </View>
      <NarrowText width={NAME} numberOfLines={2} style={styles.name}>
        {name}
      </NarrowText>
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  swatch: { width: size(114), alignItems: 'center', gap: size(10) },
  circle: { width: size(60), height: size(60), borderRadius: size(30), boxShadow: `inset 0 0 0 1px ${theme.swatchRim}` },
  tick: { position: 'absolute', right: -size(4), bottom: -size(4), width: size(24), height: size(24) },
  name: { width: size(NAME), textAlign: 'center', fontSize: size(24), lineHeight: size(28), color: theme.swatchName },
}));
