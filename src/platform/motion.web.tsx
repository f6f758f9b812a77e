// The browser knows transitions and keyframes itself, which keeps Reanimated out of the start.
import { useSyncExternalStore, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type PressableProps, type ViewStyle } from 'react-native';
import type { Frames, Timing } from './motion';

export const MotionView = View;
export const MotionText = Text;

/** react-native-web ignores `hitSlop`: an unseen child reaches out instead. */
export function MotionPressable({ hitSlop, children, ...rest }: PressableProps & { children?: ReactNode }) {
  const { top = 0, right = 0, bottom = 0, left = 0 } = typeof hitSlop === 'number' ? around(hitSlop) : (hitSlop ?? {});
  return (
    <Pressable onKeyDown={pressedBySpace.has(rest.role) ? pressOnSpace : undefined} {...rest}>
      {hitSlop ? <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} /> : null}
      {children}
    </Pressable>
  );
}

/** react-native-web lets the space bar press buttons only. */
const pressedBySpace = new Set<PressableProps['role']>(['switch', 'checkbox', 'radio', 'tab']);

function pressOnSpace(event: KeyboardEvent) {
  if (event.key !== ' ' || event.target !== event.currentTarget) return;
  event.preventDefault();
  if (!event.repeat) (event.target as HTMLElement).click();
}

const around = (reach: number) => ({ top: reach, right: reach, bottom: reach, left: reach });

const toCss = (change: Record<string, string | number>) => Object.entries(change).map(([name, by]) => `${name}(${by})`);

export function keyframes(frames: Frames, { duration, endless, easing }: Timing) {
  const steps = Object.entries(frames).map(([at, { transform, ...step }]) => [
    at,
    transform ? { ...step, transform: transform.flatMap(toCss).join(' ') } : step,
  ]);
  const style = {
    animationKeyframes: [Object.fromEntries(steps)],
    animationDuration: `${duration}ms`,
    animationIterationCount: endless ? 'infinite' : 1,
    animationTimingFunction: easing ?? 'linear',
  };
  // Keyframes reach the page only through a style sheet.
  return StyleSheet.create({ style: style as ViewStyle }).style;
}

export const easeOut = 'cubic-bezier(0.22, 1, 0.36, 1)';
export const easeIn = 'cubic-bezier(0.5, 0, 0.75, 0)';

const reduced = matchMedia('(prefers-reduced-motion: reduce)');

function follow(notify: () => void) {
  reduced.addEventListener('change', notify);
  return () => reduced.removeEventListener('change', notify);
}

export const useReducedMotion = () => useSyncExternalStore(follow, () => reduced.matches);
