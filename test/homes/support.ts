import type { Browser, Locator, Page } from '@playwright/test';
import { button } from '../support/account';
import { keepPagersInPlace, namePhone, phone, signedIn, type Login } from '../support/browser';
import { restOf } from '../support/drag';
import { demoAccounts, expect } from '../support/fixture';

export const [, jonas, lena] = demoAccounts;
export const MAPLE = '2001';
export const VILLA = '2002';

/** Presses a control of a dialog or sheet. One that opens right after another takes no touch at first, so this uses the keyboard. */
export const answer = (page: Page, name: string) =>
  button(page.getByRole('alertdialog').or(page.getByRole('dialog')).last(), name).press('Enter');

export async function typeName(page: Page, row: RegExp, name: string) {
  await button(page, row).click();
  await page.getByRole('dialog').getByRole('textbox').fill(name);
  await answer(page, 'OK');
  await expect(button(page, row)).toContainText(name);
}

/** Opens a row's swipe keys and presses one. */
export async function swipeAction(page: Page, row: string, key: string) {
  await button(page, `More: ${row}`).press('Enter');
  await button(page, key).click();
}

/** Lifts a row with a long press and drops it on another. */
export async function dragOnto(row: Locator, target: Locator) {
  const from = await restOf(row);
  const to = await restOf(target);
  const { mouse } = row.page();
  await mouse.move(from.x + 40, from.y + from.height / 2);
  await mouse.down();
  await expect.poll(async () => (await row.boundingBox())!.width).toBeGreaterThan(from.width);
  await mouse.move(from.x + 40, to.y + to.height / 2 + Math.sign(to.y - from.y) * 15, { steps: 12 });
  await expect.poll(async () => Math.abs((await target.boundingBox())!.y - to.y)).toBeGreaterThan(20);
  await mouse.up();
}

/** The second demo account, or another, on a phone of its own. */
export async function secondPhone(browser: Browser, origin: string, route?: string, account: Login = jonas) {
  const context = await browser.newContext({ ...phone, baseURL: origin });
  await context.addInitScript(keepPagersInPlace);
  await namePhone(context, origin, 'second');
  const page = await context.newPage();
  await signedIn(page, origin, account, route);
  return page;
}
