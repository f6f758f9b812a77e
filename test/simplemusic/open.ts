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

/** Scrolls the list in the middle of the screen until something below it has come. */
export async function scrollTo(page: Page, target: ReturnType<typeof row>) {
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(target).toBeInViewport({ timeout: 300 });
  }).toPass();
}

/** Chooses from a song's own menu. */
export async function act(page: Page, song: string, entry: string) {
  await key(page, `More, ${song}`).click();
  await page.getByRole('menuitem', { name: entry, exact: true }).click();
}
