import { signedIn } from '../test/support/browser';
import { measurePage } from '../tools/measure-page.mjs';
import { chromiumPath } from '../tools/chromium';

/** The times hold on a machine that needs this long for the tool's fixed piece of work. */
const BUDGET_LOOP_MS = 2030;
const budget = { javaScriptKB: 590, plainMs: 500, phoneMs: 3000 };

/** From a stored login and an empty cache until the tab bar shows. */
export default async function start(origin: string) {
  const { loopMs, runs, plain, phone } = await measurePage({
    url: `${origin}/phone/`,
    home: '[role=tablist]',
    first: (page) => signedIn(page, origin),
    chromium: chromiumPath(),
  });
  const row = ({ median }: typeof plain, budgetMs: number) => ({
    'JavaScript KB': Math.round(median.jsTransferredKB),
    'budget KB': budget.javaScriptKB,
    requests: median.requests,
    ms: Math.round(median.homeMs),
    'budget ms': Math.round((budgetMs * loopMs) / BUDGET_LOOP_MS),
    'blocking ms': Math.round(median.blockingMs),
    'memory MB': median.heapMB,
  });
  console.log(`Until the tab bar shows; medians of ${runs} fresh profiles. loopMs ${loopMs}: the time budgets are in proportion.`);
  console.table({ plain: row(plain, budget.plainMs), phone: row(phone, budget.phoneMs) });
}
