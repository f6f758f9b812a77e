import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Slider } from '#/common/slider/Slider';
import type { SliderProps } from '#/common/slider/SliderControl';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = SliderProps & { ink?: string; restColor?: string; style?: StyleProp<ViewStyle> };

/** One line: the name, a slider, and the whole part of its value. */
export function LabelledSlider({ ink, style, ...slider }: Props) {
  const styles = useStyles();
  const { theme } = useTheme();
  const word = [styles.word, { color: ink ?? theme.textDefault }];
  return (
    <View style={[styles.line, style]}>
      <Text numberOfLines={2} style={[word, styles.name]}>
        {slider.name}
      </Text>
      <View style={styles.slider}>
        <Slider {...slider} />
      </View>
      <Text numberOfLines={1} style={[word, styles.value]}>{`${Math.trunc(slider.value)}${slider.unit ?? ''}`}</Text>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  line: { maxWidth: '100%', paddingHorizontal: size(28), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  word: { fontSize: size(28), fontVariant: ['tabular-nums'] },
  name: { flexShrink: 0, minWidth: size(80), maxWidth: size(200) },
  slider: { width: size(450), flexShrink: 1 },
  value: { flexShrink: 0, minWidth: size(80), textAlign: 'right' },
}));
