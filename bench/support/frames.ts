import type { Page } from '@playwright/test';
import type { Figure } from './figures';

/** Makes the page's processor so many times slower, until it is called again with 1. */
export async function slowDown(page: Page, rate = 4) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}

/** The frames that the page's own thread draws while `act` runs. The budget is 50 a second. */
export async function countFrames(page: Page, act: () => Promise<unknown>): Promise<Figure> {
  // As text: the tools' compiler wraps named functions in a helper that the page doesn't have.
  const counter = await page.evaluateHandle<{ times: number[]; on: boolean }>(`(() => {
    const counter = { times: [], on: true };
    const note = (time) => counter.on && counter.times.push(time) && requestAnimationFrame(note);
    requestAnimationFrame(note);
    return counter;
  })()`);
  await act();
  const times = await counter.evaluate((counted) => Object.assign(counted, { on: false }).times);
  const gaps = times.slice(1).map((time, index) => time - times[index]!);
  if (gaps.length === 0) throw new Error('Too short to count frames.');
  return {
    measured: Math.round((gaps.length * 1000) / (times.at(-1)! - times[0]!)),
    unit: 'frames a second',
    least: 50,
    note: `the longest frame took ${Math.round(Math.max(...gaps))} ms`,
  };
}
