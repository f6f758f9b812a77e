import type { Page } from '@playwright/test';
import { deviceChanged, removeDevice } from '../../simulator/changes';
import { networksOf } from '../../simulator/service/pairing';
import { button, expectToast } from '../support/account';
import { passTimeUntil } from '../support/clock';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed } from '../support/tiles';

const gateway = { wirelessTag: 1, lastTag: 0, instanceType: 1, wirelessCategoryId: 'gateway' };
const light = { wirelessTag: 1, lastTag: 1, instanceType: 1, wirelessNetId: '7001', wirelessCategoryId: 'light' };

async function agree(page: Page) {
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
}

test('a main gateway binds another, and moves to another network without showing its key', async ({ page, home }) => {
  const main = deviceNamed(home, 'Gateway');
  placeDevices(
    home,
    ['Attic gateway', 'qel_gw', { ...gateway, gatewayRole: 2 }],
    ['Shed gateway', 'qel_gw', { ...gateway, gatewayRole: 2 }],
  );
  await signIn(page, undefined, `WirelessQelGetewayScreen?deviceId=${main.deviceId}`);
  await expect(page.getByText('Online')).toBeVisible();
  await page.getByRole('button', { name: /^Sub-gateway/ }).click();
  await button(page, 'Bind').first().click();
  await agree(page);
  await expect(page.getByText('Bound gateways', { exact: true })).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(page.getByText('Device 1')).toBeVisible();

  await page.getByText('Thread network in use').click();
  await button(page, 'Join network').click();
  await agree(page);
  await expect(page.getByRole('button', { name: 'Thread network in use Spare network' })).toBeVisible();
  const keys = networksOf(home.world.homes[0]!).map(({ networkKey }) => networkKey);
  const clicks = (await home.log()).filter(({ kind }) => kind === 'click');
  expect(clicks.length).toBeGreaterThan(0);
  for (const key of keys) expect(JSON.stringify(clicks) + page.url()).not.toContain(key);
});

test('an open page follows a gateway that another phone renames and deletes', async ({ page, home }) => {
  const first = home.world.homes[0]!;
  const main = deviceNamed(home, 'Gateway');
  await signIn(page, undefined, `WirelessQelGetewayScreen?deviceId=${main.deviceId}&deviceName=Gateway`);
  await expect(page.getByText('Online')).toBeVisible();
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  deviceChanged(home.simulation, first, Object.assign(main, { name: 'Loft gateway' }));
  await expect(page.getByRole('heading', { name: 'Loft gateway' })).toBeVisible();
  removeDevice(home.simulation, first, main);
  await expect(page.getByText('This device was deleted')).toBeVisible();
});

test('two of three devices reach the gateway, and the silent one fails after 30 seconds', async ({ page, home, clocks }) => {
  const { deviceId } = deviceNamed(home, 'Gateway');
  placeDevices(
    home,
    ['Spot 1', 'templight', light],
    ['Spot 2', 'templight', light],
    ['Mute', 'templight', { ...light, commands: { manner: 'silent' } }],
  );
  await signIn(page, undefined, `WirelessQelGetewayScreen?deviceId=${deviceId}`);
  await page.getByText('Devices not synced').click();
  await page.getByRole('checkbox', { name: /^Select all/ }).click();
  await button(page, 'Sync').click();
  const sheet = page.getByRole('dialog');
  const state = (name: string) => sheet.getByRole('group', { name });
  await passTimeUntil(clocks, state('Spot 2').getByText('Synced'));
  await expect(state('Spot 1')).toContainText('Synced');
  await expect(state('Mute')).toContainText('Syncing');
  await expect(sheet).toHaveAccessibleName('Syncing');
  await clocks.advance(31_000);
  await expect(state('Mute')).toContainText('Sync failed');
  await expect(sheet).toHaveAccessibleName('Sync result');
  await expectToast(page, 'Sync failed');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('checkbox', { name: 'Mute' })).toBeVisible();
  await expect(page.getByRole('checkbox', { name: 'Spot 1' })).toHaveCount(0);
});

test('a key that is pressed on the wall opens its panel', async ({ page, home }) => {
  const panel = deviceNamed(home, 'Hall switch');
  await signIn(page, undefined, 'DeviceAddressScreen');
  await expect(page.getByText('Please press the button on the device')).toBeVisible();
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  await home.wallKey({ deviceId: panel.deviceId });
  await expect(page.getByText('Hall switch').last()).toBeVisible();
});
