import { Serials } from '../../simulator/bluetooth/inReach';
import { firmwareOf } from '../../simulator/device/wirelessFacts';
import { button, expectToast } from '../support/account';
import { passTimeUntil } from '../support/clock';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed, requests } from '../support/tiles';

const light = { wirelessTag: 1, lastTag: 1, instanceType: 1, wirelessNetId: '7001', wirelessCategoryId: 'light' };

test('a device takes new firmware over Bluetooth, syncs, and switches its Bluetooth off', async ({ page, home, clocks }) => {
  const [spot] = placeDevices(home, ['Spot', 'templight', { ...light, properties: { b_ble_disabled: 'false' } }]);
  spot.serial = Serials.light;
  // The service leaves out the 0 that says so.
  home.world.quirks.add('noDefaults');
  await signIn(page, undefined, `DeviceSetting?deviceId=${spot.deviceId}`);
  await expect(page.getByRole('button', { name: /^Gateway sync status/ })).toContainText('Not synced');
  const bluetooth = page.getByRole('switch', { name: 'Bluetooth' });
  await expect(bluetooth).toBeChecked();
  await bluetooth.click();
  await passTimeUntil(clocks, page.getByRole('switch', { name: 'Bluetooth', checked: false }));
  expect(await page.getByRole('status').allInnerTexts()).toEqual([]);
  await expect.poll(() => spot.properties.b_ble_disabled).toBe('true');
  expect((await requests(home, '/device/configProperty')).at(-1)?.fields).toMatchObject({ b_ble_disabled: true });

  await page.getByText('Gateway sync status').click();
  await passTimeUntil(clocks, page.getByRole('status').getByText('Synced'));

  await page.getByText('Firmware version').click();
  await button(page, 'BT Upgrade').click();
  await passTimeUntil(clocks, page.getByRole('alertdialog', { name: 'Upgraded' }));
  await button(page, 'OK').click();
  await expect(page.getByText('1.5.0')).toBeVisible();
});

test('firmware is offered on its own page only, and its transfer keeps other devices from Bluetooth', async ({ page, home, clocks }) => {
  const [spot] = placeDevices(home, ['Spot', 'templight', light]);
  spot.serial = Serials.light;
  await signIn(page, undefined, `DeviceSetting?deviceId=${spot.deviceId}`);
  await home.fault({ path: '/wireless/getLastNewVerInfo', kind: 'delay', ms: 2000 });
  await page.getByText('Firmware version').click();
  await page.goBack();
  await button(page, 'BT Upgrade').click();
  await home.phoneAction('airDevice', { serial: Serials.light, manner: 'silent' });
  await passTimeUntil(clocks, page.getByText('Bluetooth connected'));
  await button(page, 'Back').last().click();
  await expect(page.getByText('Firmware version')).toBeVisible();

  await home.phoneAction('link', { link: 'zqv://WirelessDeviceListScreen' });
  await button(page, 'Add').last().click();
  await page.getByRole('menuitem', { name: 'Add device', exact: true }).click();
  await expectToast(page, "A firmware update is using Bluetooth. Please try again when it's done");
  await clocks.advance(31_000);
  await button(page, 'Add').last().click();
  await page.getByRole('menuitem', { name: 'Add device', exact: true }).click();
  await expect(page.getByRole('checkbox')).toHaveCount(5);
});

test('a gateway is upgraded through its restart, and no link can start that', async ({ page, home, clocks }) => {
  const gateway = deviceNamed(home, 'Gateway');
  await signIn(page, undefined, `DeviceSetting?deviceId=${gateway.deviceId}`);
  await page.getByText('Firmware version').click();
  await button(page, 'Via network').click();
  await passTimeUntil(clocks, page.getByRole('alertdialog', { name: 'Upgraded' }));
  expect(firmwareOf(gateway).verName).toBe('1.5.0');
  await button(page, 'OK').click();
  await expect(page.getByText('1.5.0')).toBeVisible();
  await page.getByText('Firmware version').click();
  await expectToast(page, 'No new version');

  const upgrades = await requests(home, '/host/upgradeHost');
  await page.goto(`${home.url}/phone/HostUpdateScreen?deviceId=${gateway.deviceId}&upgradeVer=1.0.0`);
  await expect(page.getByRole('tab', { name: 'Mine' })).toBeVisible();
  expect(await requests(home, '/host/upgradeHost')).toHaveLength(upgrades.length);
});
