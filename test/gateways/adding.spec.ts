import type { Page } from '@playwright/test';
import { airDevice, Serials } from '../../simulator/bluetooth/inReach';
import { Barcodes } from '../../simulator/bluetooth/gateways';
import { setQuirks } from '../../simulator/quirks';
import { networksOf } from '../../simulator/service/pairing';
import { button, expectToast } from '../support/account';
import { passTimeUntil } from '../support/clock';
import { expect, signIn, test } from '../support/fixture';
import { faceOf, requests } from '../support/tiles';

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });
const next = (page: Page) => button(page, 'Next');

async function openBarcode(page: Page) {
  await signIn(page, undefined, 'AddGatewayScreen');
  await button(page, 'I have reset it').click();
}

async function chooseNetwork(page: Page, type: 'Wired' | 'Wireless') {
  await next(page).click();
  await page.getByRole('radio', { name: type }).click();
  await button(dialog(page, 'Select network'), 'OK').click();
}

test('a wired gateway is added by its scanned barcode, gets a network and stands in the list @quirks', async ({ page, home, clocks }) => {
  await home.phone({ camera: 'granted' });
  await openBarcode(page);
  await expect(next(page)).toHaveCount(0);
  await button(page, 'Scan').click();
  await home.phone({ code: Barcodes.wired });
  await expect(page.getByRole('textbox')).toHaveValue(Barcodes.wired);
  await chooseNetwork(page, 'Wired');
  await passTimeUntil(clocks, button(page, 'Set up a Thread network'));
  expect((await home.bridgeCalls()).filter(({ operation }) => operation === 'connect')).toEqual([]);

  await button(page, 'Set up a Thread network').click();
  await button(page, 'OK').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await page.getByRole('radio', { name: 'Spare network' }).click();
  await button(page, 'OK').click();
  await expectToast(page, 'Configured');
  await clocks.advance(1000);
  await expect(faceOf(page, 'Cable gateway')).toBeVisible();
  expect(networksOf(home.world.homes[0]!).find(({ name }) => name === 'Spare network')?.hostId).toBe(Barcodes.wired);
});

test('a gateway that is not online after half a minute has been added, and its network can be chosen', async ({ page, home, clocks }) => {
  setQuirks(home.world, 'lateGateway');
  await openBarcode(page);
  await page.getByRole('textbox').fill(Barcodes.wired);
  await chooseNetwork(page, 'Wired');
  await passTimeUntil(clocks, page.getByText("Gateway added. It isn't online yet"));
  await button(page, 'Set up a Thread network').click();

  await page.getByRole('radio', { name: 'Spare network' }).click();
  await button(page, 'More: Spare network').click();
  await button(page, 'Delete').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expect(page.getByRole('radio')).toHaveCount(1);
  await button(page, 'OK').click();
  await button(page.getByRole('alertdialog').filter({ hasText: 'Please select a network' }), 'OK').click();

  await page.getByRole('radio', { name: 'Main network' }).click();
  await button(page, 'OK').click();
  await expectToast(page, 'Configured');
  await button(page, 'Back').last().click();
  await expect(page.getByRole('radio')).toHaveCount(0);
  await clocks.advance(1500);
  await expect(next(page)).toBeVisible();
});

test('a gateway whose addition is never answered has been added if the home has it', async ({ page, home, clocks }) => {
  await openBarcode(page);
  await page.getByRole('textbox').fill(Barcodes.wired);
  await home.fault({ path: '/host/addHostToHome', kind: 'lose' });
  await chooseNetwork(page, 'Wired');
  await passTimeUntil(clocks, button(page, 'Set up a Thread network'));
});

test('a typed Wi-Fi name survives a change of network, and reaches a gateway that reads it backwards', async ({ page, home, clocks }) => {
  await openBarcode(page);
  await page.getByRole('textbox').fill(Barcodes.wireless);
  await chooseNetwork(page, 'Wireless');
  const ssid = page.getByRole('textbox', { name: 'Please enter the Wi-Fi name' });
  await expect(ssid).toHaveValue('Velquarin Home');
  await home.phone({ network: 'other' });
  await expect(ssid).toHaveValue('Corner Café');
  await ssid.fill('abc🏡');
  await home.phone({ network: 'home' });
  await next(page).click();
  await expectToast(page, 'Please enter the Wi-Fi password');
  await page.getByRole('textbox', { name: 'Please enter the Wi-Fi password' }).fill('secret-42');
  await expect(ssid).toHaveValue('abc🏡');

  // Answers that arrive late must not add it twice.
  await home.fault({ path: '/wireless/checkHostConfigOnline', kind: 'delay', ms: 2500, times: 9 });
  await next(page).click();
  await passTimeUntil(clocks, button(page, 'Set up a Thread network'));
  expect(airDevice(home.world, Serials.wirelessGateway)?.wifi).toEqual({ ssid: '🏡cba', password: '24-terces' });
  expect(await requests(home, '/host/addHostToHome')).toHaveLength(1);
  expect(JSON.stringify([await home.log(), await home.bridgeCalls()])).not.toMatch(/secret-42|24-terces/);
});

test('closing the sheet drops the link and adds nothing later, and an unreachable gateway can be tried again', async ({
  page,
  home,
  clocks,
}) => {
  await openBarcode(page);
  await page.getByRole('textbox').fill('QGW2026');
  await next(page).click();
  await expectToast(page, 'No gateway has this barcode.');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // Without its cable it is reached over Bluetooth, which the phone now asks to switch on.
  await home.phone({ bluetooth: false });
  await page.getByRole('textbox').fill(Barcodes.wireless);
  await chooseNetwork(page, 'Wired');
  await button(page, 'Retry').click();
  expect((await home.phone()).bluetooth).toBe(true);
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await chooseNetwork(page, 'Wired');
  await expect(dialog(page, 'Add gateway')).toBeVisible();
  await home.fault({ path: '/host/addHostToHome', kind: 'delay', ms: 60_000 });
  await passTimeUntil(clocks, dialog(page, 'Add gateway').getByText('Network information received'));
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await clocks.advance(20_000);
  expect((await home.bridgeCalls()).at(-1)?.operation).toBe('disConnect');
});

test('networks are renamed, added and deleted', async ({ page, home }) => {
  const names = () => networksOf(home.world.homes[0]!).map(({ name }) => name);
  await signIn(page, undefined, 'NetworkManagement');
  const openKeys = (name: string) => button(page, `More: ${name}`).click();
  await openKeys('Spare network');
  await button(page, 'Rename').click();
  await page.getByRole('textbox').fill('Garden');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Garden')).toBeVisible();
  await button(page, 'Add network').click();
  await page.getByRole('textbox').fill('Attic');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Attic')).toBeVisible();

  await openKeys('Garden');
  await button(page, 'Delete').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expect(page.getByText('Garden')).toHaveCount(0);
  await openKeys('Main network');
  await button(page, 'Delete').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expectToast(page, 'This network still has devices.');
  expect(names()).toEqual(['Main network', 'Attic']);
});
