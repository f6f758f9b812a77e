import type { Direction } from '#/device/remoteKey';

/** In points. No finger lifts exactly where it came down. */
export const TREMBLE = 5;

/** What a finger means that has moved so far. One that ends where it began means OK. */
export function directionOf(dx: number, dy: number): Direction {
  'worklet';
  if (Math.max(Math.abs(dx), Math.abs(dy)) < TREMBLE) return 'centre';
  if (Math.abs(dx) < Math.abs(dy)) return dy > 0 ? 'down' : 'up';
  return dx > 0 ? 'right' : 'left';
}
