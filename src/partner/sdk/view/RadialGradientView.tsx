import { useId, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

type Props = { width: number; height: number; startColor: string; endColor: string; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** `startColor` is at the centre. `style` lays out the content and gives the corners. */
export function RadialGradientView({ width, height, startColor, endColor, style, children }: Props) {
  const id = useId();
  const corners = Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => /^border\w*Radius$/.test(name));
  return (
    <View style={[styles.frame, { width, height }, Object.fromEntries(corners)]}>
      <Svg width={width} height={height} style={StyleSheet.absoluteFill}>
        <Defs>
          <RadialGradient id={id} cx="50%" cy="50%" fx="50%" fy="50%" rx="50%" ry="50%">
            <Stop offset={0} stopColor={startColor} />
            <Stop offset={1} stopColor={endColor} />
          </RadialGradient>
        </Defs>
        <Rect width={width} height={height} fill={`url(#${id})`} />
      </Svg>
      <View style={[style, styles.content]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden', zIndex: 1 }, content: { backgroundColor: 'transparent' } });
