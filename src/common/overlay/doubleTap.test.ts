import type { GestureResponderEvent } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { isStrayDoubleTap, noteTouch } from './doubleTap';

beforeEach(() => void vi.useFakeTimers({ now: 0 }));
afterEach(() => void vi.useRealTimers());

const touch = (at: number, x: number) => {
  vi.setSystemTime(at);
  noteTouch({ nativeEvent: { pageX: x, pageY: 700 } } as GestureResponderEvent);
};

test.each([
  ['a button that has come between the two taps', { shownAt: 1100, second: 1200, x: 290 }, true],
  ['a button that was there before', { shownAt: 900, second: 1200, x: 290 }, false],
  ['a tap some time later', { shownAt: 1100, second: 1700, x: 290 }, false],
  ['another place', { shownAt: 1100, second: 1200, x: 90 }, false],
])('the second half of a double tap: %s', (_, { shownAt, second, x }, meantForEarlier) => {
  touch(1000, 280);
  touch(second, x);
  expect(isStrayDoubleTap(shownAt)).toBe(meantForEarlier);
});
