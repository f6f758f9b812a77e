import { useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { tempToRgb } from '#/core/format/color';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { toKelvin, toShare } from './range';
import { ring, type OnRing } from './shapes';
import { SliderControl } from './SliderControl';
import { useDragGesture, type Tracked } from './useDragGesture';

/** `r`, the outer radius, is in design units. */
type Props = Tracked<number> & { name: string; value: number; valueMin?: number; valueMax?: number; r?: number };

const INNER = 90;
const THUMB = 34;
const WARMEST = 2700;

/** Chooses a colour temperature by height: cold at the top, warm at the foot. Its middle shows the choice. */
export function TempRingSlider({ name, value, valueMin = WARMEST, valueMax = 6500, r = 260, disabled, onPreview, onSend }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const [dragged, setDragged] = useState<number>();
  const shown = dragged ?? (Math.trunc(value) || WARMEST);
  const range = { min: valueMin, max: valueMax, step: 100 };
  const radius = size(r);
  const thumb = size(THUMB);
  const shape = ring(radius, size(INNER), thumb);
  const read = ({ share }: OnRing) => {
    'worklet';
    return toKelvin(share, range);
  };
  const { position, detector } = useDragGesture({
    rest: shape.rest(toShare(shown, range)),
    at: shape.at,
    takes: shape.takes,
    read,
    along: 'both',
    disabled,
    onPreview(kelvin) {
      setDragged(kelvin);
      onPreview?.(kelvin);
    },
    onSend(kelvin) {
      setDragged(undefined);
      onSend(kelvin);
    },
  });
  const moving = useAnimatedStyle(() => ({
    transform: [{ translateX: position.get().x - thumb }, { translateY: position.get().y - thumb }],
  }));

  const stops = Array.from({ length: 11 }, (_, stop) => tempToRgb(valueMax - (stop * (valueMax - valueMin)) / 10, true));
  const dial = [styles.dial, { width: 2 * radius, height: 2 * radius }, gradient(`linear-gradient(180deg, ${stops.join(', ')})`)];
  return (
    <SliderControl name={name} value={shown} range={range} unit="K" disabled={disabled} onSend={onSend} detector={detector} style={dial}>
      <View style={[styles.middle, { backgroundColor: tempToRgb(shown) }]}>
        <Text style={styles.value}>{shown}K</Text>
      </View>
      <Animated.View style={[styles.thumb, moving]} />
    </SliderControl>
  );
}

const useStyles = makeStyles(colors, (theme, size) => {
  const round = { alignItems: 'center', justifyContent: 'center', borderRadius: '50%' } as const;
  // The shadow sets the ring's cold end and the thumb off: both are white, as the page is in the light theme.
  const boxShadow = theme.ringShadow;
  return {
    dial: { ...round, boxShadow: theme.cardShadow },
    middle: { ...round, width: 2 * size(INNER), height: 2 * size(INNER), boxShadow },
    value: { fontSize: size(30), fontVariant: ['tabular-nums'], color: theme.text3, userSelect: 'none' },
    thumb: {
      ...round,
      position: 'absolute',
      top: 0,
      left: 0,
      width: 2 * size(THUMB),
      height: 2 * size(THUMB),
      borderWidth: 3,
      borderColor: theme.white,
      boxShadow,
    },
  };
});
