import { expect, test } from 'vitest';
import { factorOf, toPoints } from './scale';

test.each([
  [375, 812, 100, 51],
  [375, 812, 88, 45],
  [375, 812, 1, 1],
  [375, 812, -120, -59],
  [750, 1250, 100, 101],
  [750, 1249, 100, 51],
  [1024, 768, 100, 69],
  [812, 375, 100, 55],
  [375, 400, 100, 51],
])('in a window of %d by %d, %d units are %d points', (width, height, units, points) => {
  expect(toPoints(units, factorOf(width, height))).toBe(points);
});
