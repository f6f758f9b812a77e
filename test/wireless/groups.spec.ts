import type { Page } from '@playwright/test';
import { button, expectToast } from '../support/account';
import { passTimeUntil } from '../support/clock';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed, faceOf, requests, tileOf } from '../support/tiles';

const light = { wirelessTag: 1, lastTag: 1, instanceType: 1, wirelessNetId: '7001', wirelessCategoryId: 'light' };
const row = (page: Page, name: string) => page.getByRole('group', { name, exact: true }).last();

test('a new group takes two lights and switches them, and one of them leaves it again', async ({ page, home, clocks }) => {
  const [, second] = placeDevices(home, ['Spot 1', 'ajustlight', light], ['Spot 2', 'ajustlight', light]);
  await signIn(page, undefined, 'WirelessDeviceListScreen');
  await faceOf(page, 'Spot 1').waitFor();
  await button(page, 'Add').last().click();
  await page.getByRole('menuitem', { name: 'Add device group' }).click();
  await button(page, 'OK').click();
  await expectToast(page, 'Please enter a group name');
  await page.getByRole('textbox', { name: 'Please enter a group name' }).fill('Spots');
  await home.fault({ path: '/wireless/getNetList', kind: 'alter', set: { 'obj.list': [] } });
  await page.getByRole('button', { name: 'Network' }).click();
  await expectToast(page, 'Please add a network first');
  await page.getByRole('button', { name: 'Network' }).click();
  await button(page, 'Main network').click();
  await page.getByRole('button', { name: 'Group category' }).click();
  await button(page, 'Lights').click();
  await button(page, 'OK').click();

  for (const name of ['Spot 1', 'Spot 2']) {
    await button(row(page, name), 'Add').click();
    await passTimeUntil(clocks, button(row(page, name), 'Remove'));
  }
  await button(page, 'Back').last().click();
  await page.getByRole('tab', { name: 'Device group' }).click();
  await tileOf(page, 'Spots').getByRole('switch').click();
  await expect.poll(() => [1, 2].map((each) => deviceNamed(home, `Spot ${each}`).values.switch)).toEqual(['true', 'true']);

  await page.goto(`${home.url}/phone/WirelessGroupManagerScreen?deviceId=${second.deviceId}`);
  await button(page, 'Remove: Spots').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await passTimeUntil(clocks, page.getByText('No data yet'));
  await button(page, 'Join a device group').click();
  await button(row(page, 'Spots'), 'Add').click();
  await passTimeUntil(clocks, page.getByText('Added to group: Spots'));
  await button(page, 'Back').last().click();
  await expect(button(page, 'Remove: Spots')).toBeVisible();
});

test('a carrier shows what it finds and what is made of it, and loses it after a failed deletion too', async ({ page, home, clocks }) => {
  const [bed] = placeDevices(home, ['Bed gateway', 'bed_gw', { wirelessTag: 1, lastTag: 0, instanceType: 1 }]);
  await signIn(page, undefined, `WirelessGroupDetailScreen?deviceId=${bed.deviceId}`);
  await button(page, 'Search devices').click();
  await passTimeUntil(clocks, page.getByText('Device added'));
  await button(page, 'OK').click();
  await expect(faceOf(page, 'Smart bed')).toBeVisible();
  const asked = async () => (await requests(home, '/wireless/searchDevices')).map(({ fields }) => Object(fields).searchStatus);
  await expect.poll(asked).toEqual(['1', '0']);

  for (const name of ['Lamp A', 'Lamp B']) {
    await button(page, 'Add combined device').click();
    await page.getByRole('textbox').fill(name);
    await page.getByRole('button', { name: /^Select Type/ }).click();
    await button(page, 'Light(1)').click();
    await button(page, 'Add Device').click();
    await passTimeUntil(clocks, faceOf(page, name));
  }
  await home.fault({ path: '/device/delDevice', kind: 'refuse', times: 1 });
  await button(page, 'Delete combined devices').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(faceOf(page, 'Lamp A')).toBeVisible();
  await button(page, 'Delete combined devices').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await passTimeUntil(clocks, page.getByRole('button', { name: 'Add combined device' }));
  await expect(async () => {
    await clocks.advance(1000);
    await expect(faceOf(page, 'Lamp A')).toHaveCount(0, { timeout: 300 });
  }).toPass();
});

test('a search ends in its own home when another is chosen meanwhile', async ({ page, home }) => {
  const { homeId } = home.world.homes[0]!;
  const other = home.world.homes[1]!;
  const [bed] = placeDevices(home, ['Bed gateway', 'bed_gw', { wirelessTag: 1, lastTag: 0, instanceType: 1 }]);
  await signIn(page, undefined, `WirelessGroupDetailScreen?deviceId=${bed.deviceId}`);
  await button(page, 'Search devices').click();
  await expect(page.getByText('Keep the gateway online')).toBeVisible();
  await home.phoneAction('link', { link: `zqv://systemnotice?hId=${other.homeId}` });
  const asked = async () =>
    (await requests(home, '/wireless/searchDevices')).map((each) => [each.homeId, Object(each.fields).searchStatus]);
  await expect.poll(asked).toEqual([
    [homeId, '1'],
    [homeId, '0'],
  ]);
});
