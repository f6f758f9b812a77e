import { chromium, type Page } from '@playwright/test';
import { phone, signedIn } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

/** Milliseconds from the key that submits a search until the frame that shows its first row has been drawn. */
async function timeSearch(page: Page, text: string, firstRow: string) {
  await page.getByRole('searchbox').fill(text);
  // As text: the tools' compiler wraps named functions in a helper that the page doesn't have.
  const watch = await page.evaluateHandle<{ took: Promise<number> }>(`({
    took: new Promise((done) => addEventListener('keydown', ({ timeStamp }) => {
      const shown = () => [...document.querySelectorAll('[role=checkbox]')].some((row) => {
        const { top } = row.getBoundingClientRect();
        return top > 0 && top < 220 && ${JSON.stringify(firstRow)} === row.innerText.match(/\\d+$/m)?.[0];
      });
      const look = () => (shown() ? setTimeout(() => done(performance.now() - timeStamp)) : requestAnimationFrame(look));
      requestAnimationFrame(look);
    }, { once: true, capture: true })),
  })`);
  await page.keyboard.press('Enter');
  return Math.round(await watch.evaluate(({ took }) => took));
}

/** The pick screen with 1,000 rows, whose names end in their numbers. */
export default async function pick(origin: string): Promise<Figures> {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage(phone);
  await signedIn(page, origin, undefined, 'Gallery?section=pick');
  await page.getByRole('button', { name: '1,000 rows' }).click();
  await page.getByRole('checkbox').nth(5).click({ trial: true });
  await slowDown(page);

  const touch = await page.context().newCDPSession(page);
  const swipe = { x: 180, y: 700, yDistance: -4000, speed: 1200, gestureSourceType: 'mouse' } as const;
  const scrolling = await countFrames(page, () => touch.send('Input.synthesizeScrollGesture', swipe));
  if (await page.getByRole('checkbox', { name: /\s1\s/ }).count()) throw new Error('The list did not scroll.');

  const times = [];
  for (const [text, firstRow] of [
    [' 7', '7'],
    [' 85', '85'],
    ['', '1'],
    [' 3', '3'],
    [' 999', '999'],
  ] as const)
    times.push(await timeSearch(page, text, firstRow));
  await browser.close();

  times.sort((a, b) => a - b);
  return {
    'scrolling 1,000 rows of the pick screen; phone': scrolling,
    'a search there; phone': { measured: times[2]!, unit: 'ms', most: 100, note: `the longest took ${times.at(-1)} ms` },
  };
}
