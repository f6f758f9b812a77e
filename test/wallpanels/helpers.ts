import type { Locator, Page } from '@playwright/test';
import { button } from '../support/account';
import { expect } from '../support/fixture';
import { answer } from '../settings/helpers';

export const off = { values: { switch: 'false' } };

/** Goes through the picker. `kind` is the entry of the sheet that comes before it, if one does. */
export async function bind(page: Page, add: Locator, kind: string | undefined, ...names: string[]) {
  await add.click();
  if (kind) await answer(page, kind);
  for (const name of names) await page.getByRole('checkbox', { name: new RegExp(`^${name}`) }).click();
  await button(page, 'OK').click();
  await expect(button(page, 'OK')).toHaveCount(0);
}

export const expectBound = (card: Locator, ...names: string[]) =>
  expect
    .poll(async () =>
      (await button(card, /^Unbind: /).evaluateAll((all) => all.map((each) => (each.ariaLabel ?? '').replace('Unbind: ', '')))).sort(),
    )
    .toEqual(names);
