import type { Page } from '@playwright/test';
import { signedIn } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import { measurePage } from '../tools/measure-page.mjs';

/** The times hold on a machine that needs this long for the tool's fixed piece of work. */
const BUDGET_LOOP_MS = 2030;
const budget = { plain: { tiles: 600, tap: 16 }, phone: { tiles: 3600, tap: 100 } };

const lamp = '[role=switch][aria-label="Floor lamp"]';

/** From a stored login and a stored home until tiles show, and from a tap on a light until it shows its new state. */
export default async function home(origin: string) {
  async function storeHome(page: Page) {
    await signedIn(page, origin);
    await page.locator(lamp).waitFor();
    // Values are saved two seconds after they came.
    await page.waitForTimeout(2500);
  }

  const measured = await measurePage({
    url: `${origin}/phone/`,
    home: lamp,
    tap: lamp,
    effect: `${lamp}@aria-checked`,
    first: storeHome,
    chromium: chromiumPath(),
  });
  const inProportion = (ms: number) => Math.round((ms * measured.loopMs) / BUDGET_LOOP_MS);
  const row = (kind: keyof typeof budget) => {
    const { homeMs, tapMs, blockingMs, jsTransferredKB } = measured[kind].median;
    return {
      'tiles ms': Math.round(homeMs),
      'tiles budget': inProportion(budget[kind].tiles),
      'tap ms': tapMs,
      'tap budget': inProportion(budget[kind].tap),
      'blocking ms': Math.round(blockingMs),
      'JavaScript KB': Math.round(jsTransferredKB),
    };
  };
  console.log(`Medians of ${measured.runs} runs with an empty cache. loopMs ${measured.loopMs}: the budgets are in proportion.`);
  console.table({ plain: row('plain'), phone: row('phone') });
}
