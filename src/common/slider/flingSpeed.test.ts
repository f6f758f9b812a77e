import { expect, test } from 'vitest';
import { flingSpeed } from './flingSpeed';

// The estimates are the browser's for a finger whose moves came within a millisecond.
test.each([
  { estimate: -900, distance: -150, speed: -900 },
  { estimate: 62_597_738_452, distance: -150, speed: 0 },
  { estimate: -62_597_738_452, distance: -150, speed: -5000 },
])('an estimate of $estimate after a distance of $distance is a speed of $speed', ({ estimate, distance, speed }) => {
  expect(flingSpeed(estimate, distance)).toBe(speed);
});
