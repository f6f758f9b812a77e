import { expect, test } from 'vitest';
import { curveThrough, plotOf } from './plot';

const box = { left: 0, right: 300, top: 0, bottom: 100 };

test.each([
  ['line', [20, 22, 21], [0, 150, 300], [65, 0, 33]],
  ['line', [0, 50], [0, 300], [100, 0]],
  ['line', [-8, -2], [0, 300], [65, 0]],
  ['line', [7, 7], [0, 300], [50, 50]],
  ['line', [7], [150], [50]],
  ['bar', [20, 40, 30], [50, 150, 250], [50, 0, 25]],
] as const)('a %s of %j', (chart, values, xs, ys) => {
  const { x, y } = plotOf(chart, values.length, values, box);
  expect(values.map((_, index) => x(index))).toEqual(xs);
  values.forEach((value, index) => expect(Math.abs(y(value) - ys[index]!)).toBeLessThan(1));
});

test('a curve stays between the points that it joins', () => {
  const ys = [90, 90, 10, 12, 80, 0];
  const pieces = curveThrough(ys.map((y, index) => [index * 30, y]))
    .split('C')
    .slice(1);
  expect(pieces).toHaveLength(5);
  pieces.forEach((piece, index) => {
    const ends = ys.slice(index, index + 2);
    for (const y of piece.split(' ').filter((_, place) => place % 2)) {
      expect(Number(y)).toBeGreaterThanOrEqual(Math.min(...ends));
      expect(Number(y)).toBeLessThanOrEqual(Math.max(...ends));
    }
  });
});
