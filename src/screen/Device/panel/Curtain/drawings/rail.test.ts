import { expect, test } from 'vitest';
import { rail, shownOfPiece } from './rail';

test.each([
  ['right', { x: 30, y: 0 }, 0.55],
  ['left', { x: 30, y: 0 }, 0.25],
  ['down', { x: 90, y: -30 }, 0.25],
  ['right', { x: -500, y: 0 }, 0],
  ['left', { x: -500, y: 0 }, 1],
] as const)('a handle at 40 %% that closes to the %s, pushed by %o, stands at %d', (closing, by, share) => {
  const shape = rail(closing, 200, 20);
  const { x, y } = shape.point(0.4);
  expect(shape.at({ x: x + by.x, y: y + by.y }, 0.4)).toBeCloseTo(share);
});

test('half closed, a panel shows three pieces and half of the fourth', () => {
  expect([0, 1, 2, 3, 4].map((index) => shownOfPiece(0.5, 7, index))).toEqual([1, 1, 1, 0.5, 0]);
});
