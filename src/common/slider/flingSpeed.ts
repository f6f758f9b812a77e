/** In points a second. No finger is faster. */
const FASTEST = 5000;

/**
 * How fast a finger was that let go after it had moved `distance`. On a busy machine its moves arrive in a bunch, and the browser's estimate
 * is then any number of either sign. So it counts only in the finger's own direction, and up to what a finger can do.
 */
export function flingSpeed(estimate: number, distance: number) {
  'worklet';
  return estimate * distance > 0 ? Math.max(-FASTEST, Math.min(FASTEST, estimate)) : 0;
}
