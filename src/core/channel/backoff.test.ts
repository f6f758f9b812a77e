import { expect, onTestFinished, test, vi } from 'vitest';
import { createBackoff } from './backoff';

test('phones that have lost the service at the same moment do not all ask again at the same moment', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const asked: number[] = [];
  for (let phone = 0; phone < 20; phone++) createBackoff({ firstMs: 1000, longestMs: 30_000 }).schedule(() => void asked.push(Date.now()));
  vi.advanceTimersByTime(500);
  expect(asked).toEqual([]);
  vi.advanceTimersByTime(500);
  expect(asked).toHaveLength(20);
  expect(new Set(asked).size).toBeGreaterThan(10);
});
