import type { Page } from '@playwright/test';
import { addDevice } from '../../simulator/changes';
import { makeDevices } from '../../simulator/device/make';
import { button, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { faceOf } from '../support/tiles';

const wireless = { wirelessTag: 1, lastTag: 1, instanceType: 1, wirelessNetId: '7001' };
const light = { ...wireless, wirelessCategoryId: 'light' };
const headings = (page: Page) => page.getByRole('region').getByRole('heading').allTextContents();

test('the list stands by category, follows other phones, and can be searched and filtered @quirks', async ({ page, home }) => {
  placeDevices(home, ['Spot', 'templight', light], ['Stray', 'templight', { ...light, roomId: '' }], ['Motion', 'movesensor', wireless]);
  await home.fault({ path: '/wireless/getWirelessDevices', kind: 'delay', ms: 2000 });
  await signIn(page, undefined, 'WirelessDeviceListScreen');
  await button(page, 'Filter').click();
  await page.getByRole('radio', { name: 'Unassigned' }).click();
  await button(page, 'OK').click();
  await expect(faceOf(page, 'Stray')).toBeVisible();
  await expect(faceOf(page, 'Spot')).toHaveCount(0);
  await button(page, 'Filter').click();
  // The list loads again while the sheet is open.
  const first = home.world.homes[0]!;
  addDevice(home.simulation, first, makeDevices(home.world, 'watersensor', 'Leak sensor', wireless)[0]);
  await expect(page.getByText('Leak sensor')).toBeAttached();
  await button(page, 'OK').click();
  await expect(faceOf(page, 'Stray')).toBeVisible();
  await expect(faceOf(page, 'Spot')).toHaveCount(0);
  await button(page, 'Filter').click();
  await button(page, 'Reset').click();
  await button(page, 'OK').click();
  await expect(faceOf(page, 'Spot')).toBeVisible();
  expect(await headings(page)).toEqual(['Sensor', 'Lighting', 'Panel Switches', 'Other']);

  await page.getByRole('searchbox').fill('Spo');
  await expect.poll(() => headings(page)).toEqual(['Lighting']);
  await button(page, 'Filter').click();
  await page.getByRole('radio', { name: 'Unassigned' }).click();
  await button(page, 'OK').click();
  await expect(faceOf(page, 'Stray')).toBeVisible();
  await expect(faceOf(page, 'Spot')).toHaveCount(0);

  addDevice(home.simulation, first, makeDevices(home.world, 'watersensor', 'New leak sensor', wireless)[0]);
  await expect(faceOf(page, 'New leak sensor')).toBeVisible();
  await expect(faceOf(page, 'Spot')).toBeVisible();
  await expect(page.getByRole('searchbox')).toHaveValue('');
});

test('the list says what cannot be added, and is the way to pairing', async ({ page, home }) => {
  await home.fault({ path: '/wireless/getWirelessDevices', kind: 'alter', set: { 'obj.canAddGroup': false, 'obj.canAddHost': false } });
  await signIn(page);
  await page.getByRole('tab', { name: 'Mine' }).click();
  await page.getByText('Wireless devices').click();
  await expect(faceOf(page, 'Hall switch')).toBeVisible();
  await button(page, 'Add').last().click();
  await page.getByRole('menuitem', { name: 'Add device group' }).click();
  await expectToast(page, 'Adding group not supported');
  await expect(page.getByRole('menuitem')).toHaveText(['Add device', 'Add device group', 'Networks']);
  await page.getByRole('menuitem', { name: 'Add device', exact: true }).click();
  await expect(page.getByRole('checkbox')).toHaveCount(5);
});
