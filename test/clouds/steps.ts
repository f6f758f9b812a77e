import type { Page } from '@playwright/test';
import { button } from '../support/account';
import { restOf } from '../support/drag';
import { expect } from '../support/fixture';
import type { Operator } from '../support/operator';
import { requests } from '../support/tiles';

export const row = (page: Page, text: string | RegExp) => page.getByRole('button').filter({ hasText: text });
export const back = (page: Page) => button(page, 'Back').click();
export const agree = (page: Page) => button(page.getByRole('alertdialog'), 'OK').click();
export const sentTo = async (home: Operator, path: string) => (await requests(home, path)).map(({ fields }) => fields);

/** In the sign-in page, once it has slid in: a click doesn't notice that the frame around its button still moves. */
export async function allow(page: Page) {
  const frame = page.locator('iframe').last();
  await restOf(frame);
  await button(frame.contentFrame().locator('body'), 'Allow').click();
}

/** Opens the wheel behind a row, turns it by so many rows and confirms. */
export async function pick(page: Page, opener: string | RegExp, steps = 0) {
  await row(page, opener).click();
  const wheel = page.getByRole('spinbutton').last();
  for (let step = 0; step < steps; step++) await wheel.press('ArrowUp');
  await button(page.getByRole('dialog').filter({ has: page.getByRole('spinbutton') }), 'OK').click();
  await expect(wheel).toBeHidden();
}

/** Registers a listed device in the first room. */
export async function register(page: Page, name: string) {
  await row(page, name).click();
  await pick(page, /^Room/);
  await button(page, 'Add Device').click();
  await expect(row(page, name)).toContainText('Ground floor - Lounge');
}
