import type { Page } from '@playwright/test';
import { restOf, touch } from '../support/drag';
import { expect } from '../support/fixture';

export const card = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

export const cardNames = (page: Page) =>
  page.getByRole('checkbox').evaluateAll((all) => all.map((each) => each.getAttribute('aria-label')));

async function mouse(page: Page, name: string) {
  const box = await restOf(card(page, name));
  const at = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  await page.mouse.move(at.x, at.y);
  await page.mouse.down();
  return { move: (x: number, y: number) => page.mouse.move((at.x += x), (at.y += y), { steps: 10 }), release: () => page.mouse.up() };
}

/** Holds a card until it is lifted. */
export async function lift(page: Page, name: string, by: 'mouse' | 'touch' = 'touch') {
  const pointer = await (by === 'mouse' ? mouse(page, name) : touch(card(page, name)));
  await expect(card(page, name).locator('..')).toHaveCSS('opacity', '0.5');
  return pointer;
}
