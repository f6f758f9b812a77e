import { View } from 'react-native';
import { makeStyles, useLook } from '#/theme/theme';
import { toShare, type Range } from './range';

/** The picture of a `Slider`, without the code that follows a finger. */
export function StillSlider({ value, range, fillColor }: { value: number; range: Range; fillColor?: string }) {
  const styles = useSliderStyles();
  const { theme, size } = useLook();
  const share = toShare(value, range);
  const at = `${share * 100}%` as const;
  return (
    <View aria-hidden style={styles.slider}>
      <View style={[styles.track, { backgroundColor: theme.sliderBgColor }]}>
        <View style={[styles.fill, { width: at, backgroundColor: fillColor ?? theme.logo }]} />
      </View>
      <View style={[styles.knob, { left: at, marginLeft: -size(40) * share }]} />
    </View>
  );
}

export const useSliderStyles = makeStyles((theme, size) => ({
  slider: { height: size(88), justifyContent: 'center' },
  track: { height: size(12), overflow: 'hidden', borderRadius: size(6) },
  fill: { height: '100%' },
  knob: {
    position: 'absolute',
    left: -size(20),
    width: size(40),
    height: size(40),
    borderRadius: size(20),
    backgroundColor: theme.btnFontColor,
    boxShadow: theme.knobShadow,
  },
}));
