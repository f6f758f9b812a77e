import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { bar } from '#/common/slider/shapes';
import { SliderControl, useSliderGesture } from '#/common/slider/SliderControl';
import { within } from '#/core/format/check';
import { inHundreds, type Span } from '#/device/lightPreset';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';

type Props = { value: number; span: Span; onPreview: (kelvin: number) => void; onSend: (kelvin: number) => void };

/** From warm to cold white, in steps of 100 K. */
export function TempStrip({ value, span, onPreview, onSend }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const [width, setWidth] = useState(0);
  const shape = bar(width, size(52));
  const props = {
    name: t('color_temp'),
    value,
    range: inHundreds(span),
    unit: 'K',
    onPreview: (kelvin: number) => onPreview(within(kelvin, span)),
    onSend: (kelvin: number) => onSend(within(kelvin, span)),
  };
  const { position, detector } = useSliderGesture(props, shape, 'x');
  const ring = useAnimatedStyle(() => ({ transform: [{ translateX: shape.point(position.get()).x }] }));
  return (
    <SliderControl {...props} detector={detector}>
      <View style={styles.strip} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {width > 0 ? <Animated.View style={[styles.ring, ring]} /> : null}
      </View>
    </SliderControl>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  strip: {
    ...gradient(theme.warmToCold),
    height: size(200),
    justifyContent: 'center',
    borderRadius: size(22),
    boxShadow: `inset 0 0 0 1px ${theme.swatchRim}`,
  },
  ring: {
    position: 'absolute',
    left: -size(30),
    width: size(60),
    height: size(60),
    borderRadius: size(30),
    borderWidth: size(6),
    borderColor: theme.white,
    // Inside and out, or the white ring would be lost at the cold end.
    boxShadow: theme.stripThumbShadow,
  },
}));
