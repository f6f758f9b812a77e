import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { adjustable } from '#/common/input/adjustable';
import { CommonImage } from '#/common/display/CommonImage';
import { channelsToHex, hsv2Hex, hsvToChannels, type Hsv } from '#/core/format/color';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { disc, type Hue } from './shapes';
import { useDragGesture, type Tracked } from './useDragGesture';

/** Sizes are in design units. */
type Props = Tracked<Hsv> & Hsv & { name: string; wheelSize?: number; thumbSize?: number };

const toHsv = ({ hue, saturation }: Hue): Hsv => {
  'worklet';
  return { h: Math.trunc(hue), s: 100 * saturation, v: 100 };
};

/** Chooses hue and saturation. Previews are at full value; what is sent keeps `v`. Keys go round the wheel. */
export function ColorWheel({ name, h, s, v, wheelSize = 500, thumbSize = 50, disabled, onPreview, onSend }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const width = size(wheelSize);
  const thumb = size(thumbSize);
  const shape = disc(width, thumb);
  const { position, detector } = useDragGesture({
    rest: { hue: h, saturation: s / 100 },
    at: shape.at,
    takes: shape.takes,
    read: toHsv,
    along: 'both',
    disabled,
    onPreview,
    onSend: (color) => onSend({ ...color, v }),
  });
  const moving = useAnimatedStyle(() => {
    const { x, y } = shape.point(position.get());
    return {
      backgroundColor: channelsToHex(hsvToChannels(position.get().hue, position.get().saturation, 1)),
      transform: [{ translateX: x - thumb / 2 }, { translateY: y - thumb / 2 }],
    };
  });

  const turn = (steps: number) => {
    if (!disabled) onSend({ h: (h + steps * 5 + 360) % 360, s, v });
  };
  return (
    <GestureDetector {...detector}>
      <View
        accessibilityIgnoresInvertColors
        role="slider"
        aria-label={name}
        aria-valuetext={hsv2Hex(h, s, 100)}
        aria-disabled={disabled}
        {...adjustable(turn)}
      >
        <CommonImage name="panel/light/color-wheel1" style={{ width, height: width }} />
        <Animated.View style={[styles.thumb, { width: thumb, height: thumb }, moving]} />
      </View>
    </GestureDetector>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  thumb: {
    position: 'absolute',
    borderRadius: '50%',
    borderWidth: size(3),
    borderColor: theme.wheelThumbRim,
    boxShadow: theme.wheelThumbShadow,
  },
}));
