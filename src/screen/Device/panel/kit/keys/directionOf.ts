import type { Direction } from '#/device/remoteKey';

/** What a finger means that has moved so far. One that ends where it began means OK. */
export function directionOf(dx: number, dy: number): Direction {
  if (dx === 0 && dy === 0) return 'centre';
  if (Math.abs(dx) < Math.abs(dy)) return dy > 0 ? 'down' : 'up';
  return dx > 0 ? 'right' : 'left';
}
