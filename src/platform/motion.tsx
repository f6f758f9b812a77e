import { use, useEffect, useState, type ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { cubicBezier, type CSSAnimationProperties } from 'react-native-reanimated';
import { Covered } from './covered';

export { useReducedMotion } from 'react-native-reanimated';

type Flat = { animationName?: Frames; animationIterationCount?: number | 'infinite' };
const flat = (style: unknown) => (StyleSheet.flatten(style as object) ?? {}) as Flat;

/** The first frame of a style's `keyframes`, if it has any. */
const firstFrameOf = (style: unknown) => flat(style).animationName?.['0%'];

const paused = { animationPlayState: 'paused' } as const;

/**
 * A view whose style may hold CSS transitions and `keyframes`. They run off the JavaScript thread. Reanimated learns of an
 * animation only when the view is mounted, so the view itself begins as the first frame, or it would flash in its last.
 * An endless one would also go on unseen below another screen, which costs a new layout for each frame.
 */
export function MotionView({ style, ...rest }: ComponentProps<typeof Animated.View>) {
  const [first, setFirst] = useState(() => firstFrameOf(style));
  useEffect(() => {
    if (!first) return undefined;
    const frame = requestAnimationFrame(() => setFirst(undefined));
    return () => cancelAnimationFrame(frame);
  }, [first]);
  // Read only where it matters, so that nothing else is drawn anew when a screen is covered.
  const rests = flat(style).animationIterationCount === 'infinite' && use(Covered);
  return <Animated.View {...rest} style={first || rests ? [style, first, rests && paused] : style} />;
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
