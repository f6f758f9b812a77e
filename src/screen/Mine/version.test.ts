import { expect, test } from 'vitest';
import { compareVersion } from './version';

test.each([
  ['2.0', '1.9.9', 1],
  ['1.9', '1.9.0', 0],
  ['1.9', '1.10', -1],
  ['1.2.1-beta', '1.2', 1],
  ['1.x.1', '1.5.2', -1],
])('%s against %s', (a, b, order) => {
  expect(compareVersion(a, b)).toBe(order);
});
