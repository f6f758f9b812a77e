import type { Locator, Page } from '@playwright/test';
import { roomsOf, type World } from '../../simulator/world';
import { expect, signIn } from '../support/fixture';

export const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
export const card = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
export const section = (page: Page, name: string) => page.getByRole('region', { name, exact: true });

export const roomNamed = ({ world }: { world: World }, name: string) =>
  roomsOf(world.homes[0]!).find(({ structName }) => structName === name)!;

export const expectNames = (elements: Locator, names: string[]) =>
  expect.poll(() => elements.evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel))).toEqual(names);

export async function openTab(page: Page, name: 'Room' | 'Category') {
  await signIn(page);
  await tab(page, name).tap();
}

/** Holds a control down until what its long press opens is there. */
export async function hold(control: Locator, opened: Locator) {
  await control.hover();
  await control.page().mouse.down();
  await expect(opened).toBeVisible();
  await control.page().mouse.up();
}

export async function chooseFromMenu(page: Page, cardName: string, entry: string) {
  await card(page, cardName).getByRole('button', { name: 'More' }).tap();
  await page.getByRole('menuitem', { name: entry }).tap();
}
