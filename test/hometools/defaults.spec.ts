import type { Page } from '@playwright/test';
import { roomsOf } from '../../simulator/world';
import { button, expectToast } from '../support/account';
import { restOf, touch } from '../support/drag';
import { demoAccounts, expect, signIn, test } from '../support/fixture';
import { requests, tileOf } from '../support/tiles';
import { card, cardNames } from './cards';

async function add(page: Page, kind: string, ...names: string[]) {
  await button(page, 'Add').click();
  await button(page, kind).click();
  for (const name of names) await page.getByRole('checkbox', { name }).click();
  await button(page, 'OK').click();
  await expect(page).toHaveURL(/HomePageDeviceConfigScreen/);
  await expect(page.getByText(names[0]!, { exact: true }).last()).toBeVisible();
}

test('an administrator composes the default favourites, and a member applies them @quirks', async ({ page, home }) => {
  const house = home.world.homes[0]!;
  const room = roomsOf(house)[0]!.structName;
  house.suggested = [];
  const ofOwner = [...house.favourites];
  await signIn(page, undefined, `HomeManageScreen?homeId=${house.homeId}`);
  await button(page, 'Home sharing config').click();
  await button(page, 'Home default config').click();
  await expect(page.getByText('No data yet')).toBeVisible();

  await add(page, 'Device', 'Floor lamp');
  await expectToast(page, 'Added successfully');
  await add(page, 'Scene', 'Good night');
  await add(page, 'Category', 'Lighting');
  await add(page, 'Room', room);

  await button(page, 'Edit').click();
  await button(page, 'Pin to top').click();
  await expectToast(page, 'Please select something first');
  await card(page, room).click();
  await button(page, 'Pin to top').click();
  await expect(card(page, room)).not.toBeChecked();
  await card(page, 'Lighting').click();
  await button(page, 'Delete').click();
  await expect.poll(() => cardNames(page)).toEqual([room, 'Floor lamp', 'Good night']);
  await button(page, 'OK').click();
  await expect(button(page, 'Apply')).toBeVisible();
  await expect(button(page, 'Lighting')).toBeHidden();

  await signIn(page, demoAccounts[1], `HomeManageScreen?homeId=${house.homeId}`);
  await button(page, 'Home sharing config').click();
  await expect(button(page, 'Device quick config')).toBeHidden();
  await button(page, 'Home default config').click();
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  await expect(button(page, /^(Add|Edit)$/)).toHaveCount(0);
  await button(page, 'Apply').click();
  await button(page, 'OK').click();
  await expectToast(page, 'Done');
  for (const from of [/HomeShareConfig/, /HomeManage/]) {
    await button(page, 'Back').click();
    await expect(page).toHaveURL(from);
  }
  await button(page, 'Back').click();
  await expect(page.getByRole('tab', { name: 'Mine' })).toBeVisible();
  await expect(page.getByRole('group')).toHaveCount(1);
  expect(house.favourites).toEqual(ofOwner);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
});

test("a preset can't be edited while the home's own fail to load, and a save keeps the others, even one changed meanwhile", async ({
  page,
  home,
}) => {
  const house = home.world.homes[0]!;
  const own = ['One', 'Two', 'Three', 'Four', 'Five', 'Six'].map((btnName) => ({
    btnName,
    temp: 2800,
    bright: 10,
    type: 'temp',
    hasBright: false,
  }));
  house.configs = [{ id: '77', homeId: house.homeId, type: 1, deviceConfig: JSON.stringify(own) }];
  await home.fault({ path: '/home/getHomeConfig', kind: 'refuse', times: 100 });
  await signIn(page, undefined, 'HomeDeviceQuickConfigScreen');
  await expect(page.getByRole('status')).toBeVisible();

  const finger = await touch(button(page, 'Cozy'));
  await expect.poll(async () => (await requests(home, '/home/getHomeConfig')).length).toBeGreaterThanOrEqual(2);
  await finger.release();
  await restOf(button(page, 'Cozy'));
  await expect(page.getByRole('dialog')).toBeHidden();

  await home.fault();
  const sheet = page.getByRole('dialog');
  const again = await touch(button(page, 'One'));
  await expect(sheet).toBeVisible();
  await again.release();
  await expect(sheet.getByText('One')).toBeVisible();
  await sheet.getByRole('switch').click();
  await expect(sheet.getByRole('switch')).toBeChecked();
  const elsewhere = { ...own[1], btnName: 'Dusk' };
  house.configs[0]!.deviceConfig = JSON.stringify([own[0], elsewhere, ...own.slice(2)]);
  await button(sheet, 'Save').click();
  await expectToast(page, 'Saved');
  expect(await requests(home, '/home/addOrUpdateConfig')).toHaveLength(1);
  expect(JSON.parse(house.configs[0]!.deviceConfig)).toEqual([{ ...own[0], hasBright: true }, elsewhere, ...own.slice(2)]);
});
