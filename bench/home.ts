import type { Page } from '@playwright/test';
import { signedIn } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { measurePage } from './support/measurePage.mjs';

const lamp = '[role=switch][aria-label="Floor lamp"]';

/** From a stored login and a stored home until tiles show, and from a tap on a light until it shows its new state. */
export default async function home(origin: string): Promise<Figures> {
  async function storeHome(page: Page) {
    await signedIn(page, origin);
    await page.locator(lamp).waitFor();
    // Values are saved two seconds after they came.
    await page.waitForTimeout(2500);
  }

  const { plain, phone } = await measurePage({
    url: `${origin}/phone/`,
    home: lamp,
    tap: lamp,
    effect: `${lamp}@aria-checked`,
    first: storeHome,
    chromium: chromiumPath(),
  });
  const blocked = ({ median }: typeof plain) => `the page's thread was blocked for ${Math.round(median.blockingMs)} ms`;
  return {
    'tiles shown; plain': { measured: plain.median.homeMs, unit: 'ms', most: 650, note: blocked(plain) },
    'tiles shown; phone': { measured: phone.median.homeMs, unit: 'ms', most: 1800, note: blocked(phone) },
    'a tap on a tile until it is drawn; plain': { measured: plain.median.tapMs!, unit: 'ms', most: 40 },
    'a tap on a tile until it is drawn; phone': { measured: phone.median.tapMs!, unit: 'ms', most: 90 },
  };
}
