import { expect, test } from 'vitest';
import { rectPath } from './rectPath';

test.each([
  [{ borderTopLeftRadius: 10 }, 'M 10 0 H 100 V 40 H 0 V 10 A 10 10 0 0 1 10 0'],
  [
    { borderRadius: 30, borderTopLeftRadius: -1, borderBottomLeftRadius: 0 },
    'M 0 0 H 80 A 20 20 0 0 1 100 20 V 20 A 20 20 0 0 1 80 40 H 0 V 0',
  ],
])('a rectangle of 100 by 40 with %j', (corners, path) => {
  expect(rectPath({ width: 100.5, height: 40, ...corners })).toBe(path);
});
