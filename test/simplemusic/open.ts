import type { Page } from '@playwright/test';
import type { Operator } from '../support/operator';
import { expect, signIn } from '../support/fixture';

export const key = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
/** A song's row without its menu. */
export const row = (page: Page, name: string | RegExp) => page.getByRole('listitem').locator('[aria-current]').filter({ hasText: name });

export async function open(page: Page, home: Operator, route: string) {
  await signIn(page, undefined, route);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
}

/** How far the list in the middle of the screen is scrolled. */
const scrolled = (page: Page) =>
  page.evaluate(() => {
    let list = document.elementFromPoint(180, 400);
    while (list && !(list.scrollHeight > list.clientHeight && /auto|scroll/.test(getComputedStyle(list).overflowY)))
      list = list.parentElement;
    return list?.scrollTop;
  });

/**
 * Scrolls the list in the middle of the screen until something below it has come. A slow machine may draw a row only when it has been
 * passed. So once the list has stayed at its end for a while, it is searched upwards, by less than a screen at a time.
 */
export async function scrollTo(page: Page, target: ReturnType<typeof row>) {
  await page.mouse.move(180, 400);
  let by = 3000;
  let last = await scrolled(page);
  let stuck = 0;
  await expect(async () => {
    await page.mouse.wheel(0, by);
    await expect(target)
      .toBeInViewport({ timeout: 300 })
      .catch(async (missing) => {
        const now = await scrolled(page);
        stuck = now === last ? stuck + 1 : 0;
        last = now;
        if (stuck === 3) {
          by = by > 0 ? -400 : 3000;
          stuck = 0;
        }
        throw missing;
      });
  }).toPass();
}

/** Chooses from a song's own menu. */
export async function act(page: Page, song: string, entry: string) {
  await key(page, `More, ${song}`).click();
  await page.getByRole('menuitem', { name: entry, exact: true }).click();
}
