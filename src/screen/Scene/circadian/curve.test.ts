import { expect, test } from 'vitest';
import { curveOf } from './curve';
import { newDraft } from './template';

test('with the default times the marker reaches midday after 22.5 of 60 seconds, and the curve is full at the end', () => {
  const { at, length, path } = curveOf(newDraft.periods, 300, 300, 3);
  expect([0, 22.5, 45, 60].map((seconds) => at(seconds / 60).marker)).toEqual([0, 1 / 3, 2 / 3, 1]);
  expect(at(1).filled).toBeCloseTo(length);
  expect(path).toContain(' 100,3C');
});

test('a night before the morning keeps the animation even', () => {
  const periods = newDraft.periods.map((period, index) => (index === 3 ? { ...period, time: 21_600 } : period));
  expect(curveOf(periods, 300, 300, 3).at(0.5).marker).toBeCloseTo(0.5);
});
