import type { Route } from '@playwright/test';
import { button, expectToast } from '../support/account';
import { restOf, swipe } from '../support/drag';
import { expect, test } from '../support/fixture';
import { missPushes } from '../support/missPushes';
import { deviceNamed, requests } from '../support/tiles';
import { card, chooseFromMenu, expectNames, openTab, tab } from './support';

test('floors are swiped, rooms pinned and favoured, and the layout outlives a restart', async ({ page, home }) => {
  await openTab(page, 'Room');
  const cards = page.getByRole('group');
  await expectNames(cards, ['Lounge', 'Kitchen', 'Hall', 'Bathroom']);
  await expect(button(card(page, 'Bathroom'), 'Lighting')).toBeVisible();
  await home.value({ deviceId: deviceNamed(home, 'Mirror light').deviceId, funNo: 'switch', funVal: 'true' });
  await expect(button(card(page, 'Bathroom'), 'Lighting, On')).toBeVisible();

  await swipe(button(page, 'Hall'), -260, 12);
  await expectNames(cards, ['Bedroom', 'Study', 'Bathroom']);
  await restOf(card(page, 'Study'));
  await chooseFromMenu(page, 'Study', 'Pin to top');
  await expectNames(cards, ['Study', 'Bedroom', 'Bathroom']);
  await chooseFromMenu(page, 'Study', 'Add to Favorites');
  await tab(page, 'Home').tap();
  await expect(button(page, 'Study')).toBeAttached();
  await tab(page, 'Room').tap();
  await tab(page, 'Attic').tap();
  await expect(button(page, 'Manage Room')).toBeVisible();

  await page.getByRole('switch', { name: 'Grid layout' }).tap();
  await page.reload();
  await tab(page, 'Room').tap();
  await expect(page.getByRole('switch', { name: 'Grid layout' })).toBeChecked();
  expect((await card(page, 'Kitchen').boundingBox())!.y).toBe((await card(page, 'Lounge').boundingBox())!.y);
});

test("a late answer about the last home's rooms doesn't reach the new home", async ({ page, home }) => {
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route(
    '**/room/getRoomListV2*',
    async (route) => {
      const response = await route.fetch();
      await held;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await openTab(page, 'Room');
  await expect(card(page, 'Lounge')).toBeVisible();
  await expect.poll(() => requests(home, '/room/getRoomListV2')).not.toEqual([]);

  await tab(page, 'Home').tap();
  await page.getByRole('button', { name: 'Maple House' }).tap();
  await page.getByText('Lakeside Villa').tap();
  await tab(page, 'Room').tap();
  const basement = ['Cinema', 'Gym', 'Wine cellar', 'Garage'];
  await expectNames(page.getByRole('group'), basement);
  const late = page.waitForResponse('**/room/getRoomListV2*');
  release();
  await late;
  await tab(page, 'Second floor').tap();
  await expect(card(page, 'Library')).toBeVisible();
  await tab(page, 'Basement').tap();
  await expectNames(page.getByRole('group'), basement);
});

test('a category runs its button after a question, keeps its menu open on a refusal, and can lose its picture', async ({ page, home }) => {
  await openTab(page, 'Category');
  const curtains = () => deviceNamed(home, 'Curtains').values.position;
  await button(page, 'Close all').tap();
  await button(page, 'Cancel').tap();
  await button(page, 'Open all').tap();
  await button(page, 'OK').tap();
  await expect.poll(curtains, { timeout: 20_000 }).toBe('0');
  expect(await requests(home, '/category/triggerBtn')).toHaveLength(1);

  await home.fault({ path: '/category/topCategory', kind: 'refuse', times: 1 });
  await chooseFromMenu(page, 'Floor heating', 'Pin to top');
  await expect(page.getByRole('status')).not.toHaveText('Done');
  await page.getByRole('menuitem', { name: 'Pin to top' }).tap();
  await expectToast(page, 'Pinned to top');
  await expect(page.getByRole('group').first()).toHaveAccessibleName('Floor heating');

  const picture = button(page, 'Lighting').locator('img');
  await expect(picture).toHaveCount(1);
  await button(page, 'Settings').tap();
  await page.getByRole('switch', { name: 'Show category background' }).tap();
  await expect(page.getByRole('switch')).not.toBeChecked();
  await button(page, 'Back').tap();
  await page.reload();
  await tab(page, 'Category').tap();
  await expect(card(page, 'Lighting')).toBeVisible();
  await expect(picture).toHaveCount(0);
});

for (const [name, path] of [
  ['Room', 'getRoomListV2'],
  ['Category', 'getCategoryList'],
] as const)
  test(`an empty ${name} tab keeps its buttons while a reload without an answer is repeated`, async ({ page, home }) => {
    const [own] = home.simulation.world.homes;
    own!.floors.length = 1;
    own!.floors[0]!.rooms = [];
    own!.devices = [];
    await openTab(page, name);
    const offer = button(page, name === 'Room' ? 'Manage Room' : 'Add Device');
    await expect(offer).toBeVisible();

    const asked: Route[] = [];
    await page.route(`**/${path}*`, async (route) => asked.push(route) > 1 || route.abort());
    await missPushes(home);
    await expect.poll(() => asked.length).toBe(2);
    expect(await offer.isVisible()).toBe(true);
  });
