import type { Page } from '@playwright/test';

const STEPS = 8;

/**
 * Puts a finger down and moves it down by `way` at `speed` points a millisecond; gives what lifts it.
 * The touches bring their own times, so that a throw is as fast on a busy machine.
 */
export async function dragDown(page: Page, { x, y }: { x: number; y: number }, way: number, speed = 1.5) {
  const session = await page.context().newCDPSession(page);
  const start = Date.now();
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x, y: y + way * share }],
      timestamp: (start + (Math.abs(way) * share) / speed) / 1000,
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= STEPS; step++) await touch('touchMove', step / STEPS);
  return () => touch('touchEnd', 1);
}
