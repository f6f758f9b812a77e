import { expect, test } from 'vitest';
import { flingSpeed } from './flingSpeed';

// The estimates are the browser's for a finger whose moves came within a millisecond.
test.each([
  { estimate: -900, way: -150, speed: -900 },
  { estimate: 62_597_738_452, way: -150, speed: 0 },
  { estimate: -62_597_738_452, way: -150, speed: -5000 },
])('an estimate of $estimate after a way of $way is a speed of $speed', ({ estimate, way, speed }) => {
  expect(flingSpeed(estimate, way)).toBe(speed);
});
