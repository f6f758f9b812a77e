import { useId, type Ref } from 'react';
import { Animated, StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { rectPath, type RectShape } from './rectPath';

type Point = { x: number | string; y: number | string };

type Props = RectShape &
  Pick<ViewProps, 'style' | 'onLayout' | 'onTouchStart' | 'children'> & {
    backgroundColor?: string;
    /** Wins over `backgroundColor`, and that over the style's. */
    gradientColors?: readonly string[];
    start?: Point;
    end?: Point;
    borderWidth?: number;
    borderColor?: string;
    ref?: Ref<View>;
  };

/** A rectangle drawn as a path, with its children above it. */
export function CustomRect(props: Props) {
  const { width, height, gradientColors, start, end, borderWidth = 0, borderColor, style, ref, onLayout, onTouchStart, children } = props;
  const id = useId();
  const fill = gradientColors ? `url(#${id})` : (props.backgroundColor ?? StyleSheet.flatten(style)?.backgroundColor ?? 'none');
  const viewBox = [-borderWidth, -borderWidth, width + 2 * borderWidth, height + 2 * borderWidth].join(' ');
  return (
    <View
      ref={ref}
      style={[{ width, height }, style, styles.clear]}
      renderToHardwareTextureAndroid
      onLayout={onLayout}
      onTouchStart={onTouchStart}
    >
      <Svg width={width} height={height} viewBox={viewBox} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={id} x1={start?.x ?? 0} y1={start?.y ?? 0} x2={end?.x ?? 1} y2={end?.y ?? 0}>
            {gradientColors?.map((color, index) => (
              <Stop key={index} offset={index / Math.max(gradientColors.length - 1, 1)} stopColor={color} />
            ))}
          </LinearGradient>
        </Defs>
        <Path d={rectPath(props)} fill={fill} stroke={borderColor} strokeWidth={borderWidth} />
      </Svg>
      {children}
    </View>
  );
}

export const AnimatedCustomRect = Animated.createAnimatedComponent(CustomRect);

const styles = StyleSheet.create({ clear: { backgroundColor: 'transparent' } });
