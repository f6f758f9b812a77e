import { View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { bar } from '#/common/slider/shapes';
import { SliderControl, useSliderGesture, type SliderProps } from '#/common/slider/SliderControl';
import { hsv2Hex } from '#/core/format/color';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';

const WIDTH = 680;
const THUMB = 50;
/** From red to magenta. */
const range = { min: 0, max: 300, step: 1 };
const stops = Array.from({ length: 21 }, (_, stop) => hsv2Hex((stop / 20) * range.max, 100, 100));

export function HueBarSlider(given: Omit<SliderProps, 'range' | 'unit'>) {
  const styles = useStyles();
  const { size } = useTheme();
  const props = { ...given, range, unit: '°' };
  const shape = bar(size(WIDTH), size(THUMB) / 2);
  const { position, detector } = useSliderGesture(props, shape, 'x', { cuts: true });
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: shape.point(position.get()).x }] }));
  return (
    <SliderControl {...props} detector={detector} style={styles.area}>
      <View style={styles.bar} />
      <Animated.View style={[styles.thumb, moving]} />
    </SliderControl>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  area: { width: size(WIDTH), height: size(88), alignSelf: 'center', justifyContent: 'center' },
  bar: { height: size(THUMB), borderRadius: size(THUMB) / 2, ...gradient(`linear-gradient(90deg, ${stops.join(', ')})`) },
  thumb: {
    position: 'absolute',
    left: -size(THUMB) / 2,
    width: size(THUMB),
    height: size(THUMB),
    borderRadius: size(THUMB) / 2,
    borderWidth: size(5),
    borderColor: theme.white,
    boxShadow: theme.hueThumbShadow,
  },
}));
