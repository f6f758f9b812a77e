import { Pressable } from 'react-native';
import Animated, { cubicBezier, type CSSAnimationProperties } from 'react-native-reanimated';

export { useReducedMotion } from 'react-native-reanimated';

/** A view and a pressable whose styles may hold CSS transitions and `keyframes`. They run off the JavaScript thread. */
export const MotionView = Animated.View;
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
});

/** The look's curve for what arrives, as a `transitionTimingFunction`. */
export const easeOut = cubicBezier(0.22, 1, 0.36, 1);
/** And for what leaves. */
export const easeIn = cubicBezier(0.5, 0, 0.75, 0);
