import type { Page } from '@playwright/test';
import { airDevice, Serials } from '../../simulator/bluetooth/inReach';
import { button, expectToast } from '../support/account';
import { passTimeUntil } from '../support/clock';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed, faceOf, requests } from '../support/tiles';

async function sendWifi(page: Page) {
  await page.getByRole('textbox', { name: 'Please enter the Wi-Fi password' }).fill('secret-42');
  await button(page, 'Next').click();
}

async function openSocket(page: Page) {
  await signIn(page, undefined, 'FindDeviceScreen');
  await button(page.getByRole('group', { name: 'Wi-Fi socket' }).last(), 'Add').click();
  await page.getByRole('button', { name: /^Gateway \d+$/ }).click();
}

test('a Wi-Fi device is set up through a gateway, found, named and listed', async ({ page, home, clocks }) => {
  await openSocket(page);
  await home.phone({ bluetooth: false });
  await sendWifi(page);
  await expect.poll(async () => (await home.phone()).bluetooth).toBe(true);
  // The user has agreed to switch Bluetooth on, and goes on.
  await expect(async () => {
    await button(page, 'Next').click({ timeout: 2000 });
    await expect(page.getByRole('dialog')).toBeVisible({ timeout: 2000 });
  }).toPass();
  await passTimeUntil(clocks, page.getByText('Wi-Fi set up', { exact: true }));
  await button(page.getByRole('dialog'), 'Next').click();
  await passTimeUntil(clocks, page.getByText('Device added'));
  await button(page, 'OK').click();
  await page.getByRole('textbox').fill('Kettle');
  await button(page, 'Locate').click();
  await page.getByRole('button', { name: 'Assign a room' }).click();
  await page.getByRole('radio', { name: 'Kitchen' }).click();
  await button(page, 'OK').last().click();
  await button(page, 'OK').click();
  await expect(faceOf(page, 'Kettle')).toBeVisible();
  expect(airDevice(home.world, Serials.wifi)).toMatchObject({ identified: 1, wifi: { ssid: 'Velquarin Home', password: 'secret-42' } });
  expect(deviceNamed(home, 'Kettle').roomId).toBeTruthy();
});

test('a search that finds nothing fails after 30 seconds, and is stopped once', async ({ page, home, clocks }) => {
  await openSocket(page);
  await sendWifi(page);
  await passTimeUntil(clocks, page.getByText('Wi-Fi set up', { exact: true }));
  await home.phoneAction('airDevice', { serial: Serials.wifi, manner: 'silent' });
  await button(page.getByRole('dialog'), 'Next').click();
  await expect(page.getByText(/gateway online \d+s/)).toBeVisible();
  await clocks.advance(31_000);
  await expect(page.getByText('Search failed')).toBeVisible();
  await button(page, 'OK').click();
  await expect(faceOf(page, 'Gateway')).toBeVisible();
  expect((await requests(home, '/wireless/searchDevicesBySn')).map(({ fields }) => Object(fields).searchStatus)).toEqual(['1', '0']);
});

test('a lock module is paired and told the Wi-Fi from the settings of its lock', async ({ page, home, clocks }) => {
  test.slow();
  const properties = { pair_params: '{"uuid":"old"}' };
  const [lock] = placeDevices(home, ['Shed door', 'dsmlock', { appDeviceTypeId: '6201654187957', properties }]);
  await home.phone({ camera: 'granted', microphone: 'granted' });
  await signIn(page, undefined, `DeviceSetting?deviceId=${lock.deviceId}`);
  await page.getByText('Key pairing').click();
  await button(page, 'Lock module').click();
  await passTimeUntil(clocks, page.getByText('Keys paired'));
  await button(page, 'Configured').click();
  expect(airDevice(home.world, Serials.lock)?.isPaired).toBe(true);

  await page.getByText('Wi-Fi setup').click();
  await button(page, 'Cellar lock module').click();
  await sendWifi(page);
  await passTimeUntil(clocks, page.getByText('Wi-Fi set up', { exact: true }));
  await button(page.getByRole('dialog'), 'Configured').click();

  await page.getByText('Add module locally').click();
  await button(page, 'Add Manually').click();
  await page.getByRole('textbox', { name: 'Module name' }).fill(Serials.lock);
  await page.keyboard.press('Enter');
  await expectToast(page, 'Module added');

  // The old pairing, which the device still shows, is no success of the new one.
  lock.commands = { manner: 'silent' };
  await page.getByText('Pair', { exact: true }).click();
  await home.phone({ code: '{"uuid":"new"}' });
  await passTimeUntil(clocks, page.getByText('Failed to modify property'));
});
