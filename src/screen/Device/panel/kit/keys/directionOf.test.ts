import { expect, test } from 'vitest';
import { directionOf } from './directionOf';

test.each([
  [0, 0, 'centre'],
  [30, -30, 'right'],
  [-30, 30, 'left'],
  [0, -1, 'up'],
  [4, 5, 'down'],
] as const)('a finger that moves by %i, %i means %s', (dx, dy, direction) => expect(directionOf(dx, dy)).toBe(direction));
