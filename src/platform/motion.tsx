import { useEffect, useState, type ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { cubicBezier, type CSSAnimationProperties } from 'react-native-reanimated';

export { useReducedMotion } from 'react-native-reanimated';

/** The first frame of a style's `keyframes`, if it has any. */
function firstFrameOf(style: unknown) {
  const { animationName } = (StyleSheet.flatten(style as object) ?? {}) as { animationName?: Frames };
  return animationName?.['0%'];
}

/**
 * A view whose style may hold CSS transitions and `keyframes`. They run off the JavaScript thread. Reanimated learns of an
 * animation only when the view is mounted, so the view itself begins as the first frame, or it would flash in its last.
 */
export function MotionView({ style, ...rest }: ComponentProps<typeof Animated.View>) {
  const [first, setFirst] = useState(() => firstFrameOf(style));
  useEffect(() => {
    if (!first) return undefined;
    const frame = requestAnimationFrame(() => setFirst(undefined));
    return () => cancelAnimationFrame(frame);
  }, [first]);
  return <Animated.View {...rest} style={first ? [style, first] : style} />;
}

/** These take transitions only. */
export const MotionText = Animated.Text;
export const MotionPressable = Animated.createAnimatedComponent(Pressable);

export type Frames = Record<
  string,
  { opacity?: number; transform?: ({ rotate: string } | { translateX: `${number}%` } | { translateY: `${number}%` } | { scale: number })[] }
>;
export type Timing = { duration: number; endless?: boolean; easing?: typeof easeOut };

/** A style that plays when its view appears. Make it once, outside the component. */
export const keyframes = (frames: Frames, { duration, endless, easing }: Timing): CSSAnimationProperties => ({
  animationName: frames,
  animationDuration: duration,
  animationIterationCount: endless ? 'infinite' : 1,
  animationTimingFunction: easing ?? 'linear',
  // Until its first tick, too, when React may already have drawn the view's own style.
  animationFillMode: 'backwards',
});

/** The look's curve for what arrives, as a `transitionTimingFunction`. */
export const easeOut = cubicBezier(0.22, 1, 0.36, 1);
/** And for what leaves. */
export const easeIn = cubicBezier(0.5, 0, 0.75, 0);
