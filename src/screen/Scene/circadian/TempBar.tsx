import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { bar } from '#/common/slider/shapes';
import { SliderControl, useSliderGesture } from '#/common/slider/SliderControl';
import { tempToRgb } from '#/core/format/color';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';

const range = { min: 2700, max: 6500, step: 100 };
const whites = Array.from({ length: 39 }, (_, step) => tempToRgb(range.min + step * range.step, true));

/** Sets a colour temperature on a bar that runs from warm to cold. */
export function TempBar({ value, onChange }: { value: number; onChange: (kelvin: number) => void }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const [width, setWidth] = useState(0);
  const props = { name: t('color_temp'), value, range, unit: 'K', onPreview: onChange, onSend: onChange };
  const shape = bar(width, size(39));
  const { position, detector } = useSliderGesture(props, shape, 'x');
  const ring = useAnimatedStyle(() => ({ transform: [{ translateX: shape.point(position.get()).x }] }));
  return (
    <SliderControl {...props} detector={detector} style={styles.slider}>
      <View style={styles.bar} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} />
      {width > 0 ? <Animated.View style={[styles.ring, ring]} /> : null}
    </SliderControl>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  slider: { marginRight: size(30), marginBottom: size(30), justifyContent: 'center' },
  bar: {
    height: size(78),
    borderRadius: size(25),
    boxShadow: theme.cardShadow,
    ...gradient(`linear-gradient(90deg, ${whites.join(', ')})`),
  },
  ring: {
    position: 'absolute',
    left: -size(25),
    width: size(50),
    height: size(50),
    borderRadius: size(25),
    borderWidth: size(4),
    borderColor: theme.white,
    boxShadow: theme.ringShadow,
  },
}));
