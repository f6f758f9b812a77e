import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { CommonImage } from '#/common/display/CommonImage';
import { SliderControl, useSliderGesture } from '#/common/slider/SliderControl';
import { checkParseInt, isNumber } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { getCurFunVal } from '#/core/home/values';
import type { PictureName } from '#/img/picture';
import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { useFunSlider } from '../../kit/useFunSlider';
import { rail, type Closing } from './rail';

const REACH = 44;

/** A position as the drawings take it: closed while the curtain has reported none. */
export function usePosition(funNo: FunKey) {
  const { present, value } = useFun(usePageDevice(), funNo);
  const slider = useFunSlider(funNo);
  return { ...slider, present, value: checkParseInt(value, 100), range: { ...slider.range, step: 1 } };
}

/** Binds a handle to a position. Draw the curtain by `position`, the closed share, which follows the finger. `travel` is in points. */
export function usePull(closing: Closing, travel: number, funNo: FunKey = 'position', label: TextKey = 'position_close_percent') {
  const t = useText();
  const { size } = useTheme();
  const { uuid } = usePageDevice();
  const { present, ...slider } = usePosition(funNo);

  function onSend(next: number) {
    // A tap sends the drawn position again. One that was never reported is only assumed, and would close the curtain.
    if (next !== slider.value || isNumber(getCurFunVal(uuid, funNo))) slider.onSend(next);
  }

  const slide = { ...slider, name: t(label), unit: '%', onSend };
  const shape = rail(closing, travel, size(REACH));
  const { position, detector } = useSliderGesture(slide, shape, closing === 'down' ? 'y' : 'x', { cuts: true, pushed: true });
  return { present, position, closing, travel, shape, slide: { ...slide, detector } };
}

type Props = {
  pull: ReturnType<typeof usePull>;
  /** Where the path begins, in points from the frame's left edge or top. */
  start: number;
  /** Place and size across the path. */
  style: StyleProp<ViewStyle>;
  picture?: PictureName;
};

/** The box lies over the whole path and stands still, because a finger is measured from it. Nothing for a device without position. */
export function Handle({ pull: { present, position, closing, travel, shape, slide }, start, style, picture }: Props) {
  const { size } = useTheme();
  const upright = closing === 'down';
  const half = size(picture ? 60 : 70) / 2;
  const moving = useAnimatedStyle(() => {
    const { x, y } = shape.point(position.get());
    return { transform: [upright ? { translateY: y - half } : { translateX: x - half }] };
  });
  if (!present) return null;

  const from = start - size(REACH);
  const length = travel + 2 * size(REACH);
  const box: ViewStyle = upright
    ? { top: from, height: length, alignItems: 'center' }
    : { left: from, width: length, justifyContent: 'center' };
  const side = { width: 2 * half, height: 2 * half };
  return (
    <SliderControl {...slide} style={[{ position: 'absolute' }, box, style]}>
      <Animated.View style={[side, { pointerEvents: 'none' }, moving]}>
        <CommonImage name={picture ?? 'panel/curtain/button'} style={[side, upright && !picture && { transform: [{ rotate: '90deg' }] }]} />
      </Animated.View>
    </SliderControl>
  );
}
