import type { Point, Shape } from '#/common/slider/shapes';

/** The way that a handle moves to close its curtain. */
export type Closing = 'right' | 'left' | 'down';

/** The path of a handle, from open (0) to closed (1). A finger takes hold within `reach` of it; that much is free at both ends. */
export function rail(closing: Closing, travel: number, reach: number): Shape {
  const offsetOf = (share: number) => {
    'worklet';
    return reach + travel * (closing === 'left' ? 1 - share : share);
  };
  const along = ({ x, y }: Point) => {
    'worklet';
    return closing === 'down' ? y : x;
  };
  return {
    at: (point) => {
      'worklet';
      const share = Math.min(1, Math.max(0, (along(point) - reach) / travel));
      return closing === 'left' ? 1 - share : share;
    },
    point: (share) => {
      'worklet';
      return closing === 'down' ? { x: 0, y: offsetOf(share) } : { x: offsetOf(share), y: 0 };
    },
    takes: (point, share) => {
      'worklet';
      return Math.abs(along(point) - offsetOf(share)) <= reach;
    },
  };
}

/** How much shows of piece `index`, from 0 to 1, when a curtain of `count` pieces is closed by `share`. */
export function shownOfPiece(share: number, count: number, index: number) {
  'worklet';
  return Math.min(1, Math.max(0, share * count - index));
}
