import { expect, test } from 'vitest';
import { directionOf } from './directionOf';

test.each([
  [0, 0, 'centre'],
  [30, -30, 'right'],
  [-30, 30, 'left'],
  [-3, 4, 'centre'],
  [0, -6, 'up'],
  [4, 5, 'down'],
] as const)('a finger that moves by %i, %i means %s', (dx, dy, direction) => expect(directionOf(dx, dy)).toBe(direction));
