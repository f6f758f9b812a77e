import { View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { makeStyles, useTheme } from '#/theme/theme';
import { Slider } from './Slider';
import type { SliderProps } from './SliderControl';

export type Ends = { leftIcon?: GlyphName; rightIcon?: GlyphName };

/** A bright slider between two glyphs that say what its ends mean. */
export function IconSlider({ leftIcon, rightIcon, ...slider }: SliderProps & Ends) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <View style={styles.line}>
      <AppIcon name={leftIcon} size={size(32)} color={theme.textDefault} />
      <View style={styles.slider}>
        <Slider {...slider} fillColor={theme.sliderTrackBgColor} restColor={theme.sliderBgColorNew} />
      </View>
      <AppIcon name={rightIcon} size={size(32)} color={theme.textDefault} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: size(20), paddingHorizontal: size(20) },
  slider: { flex: 1 },
}));
