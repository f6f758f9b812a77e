import type { Page, Route } from '@playwright/test';
import type { Operator } from './operator';

/** The service carries out the next request of the path `create`, but its answer is lost, and from then on the app can't ask for `list`. */
export async function loseAnswer(page: Page, home: Operator, create: string, list: string) {
  await home.fault({ path: create, kind: 'lose' });
  const cutOff = async (request: Route) => home.fault({ path: list, kind: 'drop', times: 9 }).then(() => request.continue());
  await page.route(`**${create}*`, cutOff, { times: 1 });
}
