import type { Locator, Page } from '@playwright/test';
import { expect } from './fixture';

export const button = (within: Page | Locator, name: string | RegExp) => within.getByRole('button', { name, exact: true });
export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
export const expectToast = (page: Page, words: string) => expect(page.getByRole('status')).toHaveText(words);
export const expectTabs = (page: Page) => expect(page.getByRole('tab', { name: 'Mine' })).toBeVisible();
export const expectLogin = (page: Page) => expect(button(page, 'Sign in')).toBeVisible();

export async function fillLogin(page: Page, name: string, password: string) {
  await field(page, 'Phone number or email').fill(name);
  await field(page, 'Enter password').fill(password);
  await page.getByRole('checkbox').check();
}

/** On the settings page. The service's answer adds rows above this one, and a click is lost if the row moves while the mouse is down. */
export async function openLanguages(page: Page) {
  await page.getByText('Cloud Connect').waitFor();
  await button(page, /^Language/).click();
  await expect(page.getByText('Deutsch')).toBeVisible();
}
