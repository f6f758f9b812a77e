import type { Page } from '@playwright/test';
import type { Device } from '../../simulator/world';
import { button } from '../support/account';
import { expect, signIn } from '../support/fixture';

export const openFor = (page: Page, { deviceId }: Device, route = 'DeviceSetting') =>
  signIn(page, undefined, `${route}${route.includes('?') ? '&' : '?'}deviceId=${deviceId}`);

/** A row by its title, whatever value it shows. */
export const row = (page: Page, title: string) => page.getByRole('button', { name: new RegExp(`^${title}`) });

export const toast = (page: Page) => page.getByRole('status');

/** For a moment after one dialog has closed the next takes no tap, so this taps until the dialog is gone. */
export async function answer(page: Page, label = 'OK') {
  const dialog = page.getByRole('dialog').or(page.getByRole('alertdialog')).last();
  const name = await dialog.getAttribute('aria-label');
  const words = await dialog.textContent();
  const same = page
    .locator('[aria-modal]')
    .and(page.getByLabel(name ?? '', { exact: true }))
    .filter({ hasText: words ?? '' });
  await expect(async () => {
    if (await same.count()) await button(same, label).click({ timeout: 2000 });
    await expect(same).toHaveCount(0, { timeout: 1000 });
  }).toPass();
}

export async function typeInto(page: Page, title: string, text: string) {
  await row(page, title).click();
  await page.getByRole('textbox').fill(text);
  await page.keyboard.press('Enter');
}

/** Reaches a swipe's key as a keyboard does. */
export async function swipeAction(page: Page, name: string, key: string) {
  await button(page, `More: ${name}`).press('Enter');
  await button(page, key).first().press('Enter');
}
