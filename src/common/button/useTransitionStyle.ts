import { easeOut, useReducedMotion } from '#/platform/motion';

/**
 * A style for a `MotionView` whose place and colour change softly. With reduced motion only its opacity does, and it jumps to its place.
 */
export function useTransitionStyle(milliseconds: number) {
  const calm = useReducedMotion();
  return {
    transitionProperty: calm ? 'opacity' : 'all',
    transitionDuration: `${calm ? 150 : milliseconds}ms`,
    transitionTimingFunction: easeOut,
  } as const;
}
