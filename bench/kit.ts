import { chromium, type Locator, type Page } from '@playwright/test';
import { phone, signedIn } from '../test/support/browser';
import { dragDown } from '../test/support/drag';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

const RISING_MS = 400;

/** Finds it first: looking through the page would cost frames itself. */
async function placeOf(target: Locator) {
  await target.hover();
  const { x, y, width, height } = (await target.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

async function opening(page: Page, question: string) {
  const { x, y } = await placeOf(page.getByText(question, { exact: true }));
  return countFrames(page, async () => {
    await page.mouse.click(x, y);
    await page.waitForTimeout(RISING_MS);
  });
}

/** The first sheet of each kind, and a thrown wheel. */
export default async function kit(origin: string): Promise<Figures> {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage(phone);
  await signedIn(page, origin, undefined, 'Gallery?section=asking');
  await placeOf(page.getByText('choose', { exact: true }));
  await slowDown(page);

  const figures: Figures = {};
  for (const question of ['choose', 'askNumber', 'pickerShow']) {
    figures[`the first sheet of ${question} opens; phone`] = await opening(page, question);
    await page.getByRole('dialog').waitFor();
    if (question === 'pickerShow') break;
    await page.keyboard.press('Escape');
    await page.waitForTimeout(RISING_MS);
  }

  const minutes = page.getByRole('spinbutton').last();
  const middle = await placeOf(minutes);
  const before = await minutes.getAttribute('aria-valuetext');
  figures['a wheel spins; phone'] = await countFrames(page, async () => {
    const lift = await dragDown(page, middle, -120);
    await lift();
    await page.waitForTimeout(1200);
  });
  const after = await minutes.getAttribute('aria-valuetext');
  await browser.close();
  if (after === before) throw new Error('The wheel did not turn.');
  return figures;
}
