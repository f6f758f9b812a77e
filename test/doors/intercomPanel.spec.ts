import type { Page } from '@playwright/test';
import { intercomOf } from '../../simulator/lan/intercom';
import type { RunningHome } from '../../simulator/server';
import { words } from '../covers/open';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { restOf, swipe } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';

const properties = { ip: '192.168.1.77', login_name: 'admin', login_pwd: 'intercom' };

function placePanel(home: RunningHome) {
  const [panel] = placeDevices(
    home,
    ['Hall panel', 'panel_akuvox_rotate', { properties }],
    ['Cooler', 'defaultaircon', {}],
    ['Bay', 'daynightcurtain', {}],
  );
  const state = intercomOf(panel);
  state.deviceList = [{ uuid: 'a', deviceId: '00003', name: 'Door lamp', type: 'light', subType: 'light_only', location: '1' }];
  return { panel, state };
}

const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name: new RegExp(name) }).click();

for (const [network, via] of [
  ['home', 'direct'],
  ['mobile', 'relay'],
] as const)
  test(`a key of the panel is bound and unbound via "${via}"`, async ({ page, home }) => {
    const { panel, state } = placePanel(home);
    home.simulation.activity.echo.delayMs = 0;
    await home.phone({ network });
    await signIn(page, undefined, `DeviceDetail?deviceId=${panel.deviceId}`);
    const key = page.getByRole('button', { name: 'Add binding' }).nth(1);
    await key.click();
    await button(page, 'Device').last().click();
    await radio(page, 'Door lamp').click();
    await button(page, 'Add').click();
    await expect.poll(() => state.functionList[1]).toMatchObject({ id: '00003', name: 'Door lamp', type: 3 });

    // The login has expired. What finds that out renews it, and then a tap works.
    const unbind = button(page, 'Unbind: Door lamp');
    await expect(radio(page, 'Door lamp')).toHaveCount(0);
    await restOf(unbind);
    state.sessions.clear();
    await expect(async () => {
      if (state.functionList[1]?.id) {
        await unbind.click({ timeout: 2000 });
        await button(page, 'OK').click({ timeout: 2000 });
      }
      await expect.poll(() => state.functionList[1], { timeout: 2000 }).toMatchObject({ id: '', name: '' });
    }).toPass();
    expect(state.sessions.size).toBeGreaterThan(0);
    const used = (await home.log()).filter(({ kind }) => kind === 'lan').map((entry) => entry.via);
    expect(used).toContain(via);
    expect(JSON.stringify(await home.log())).not.toContain(properties.login_pwd);
  });

test('a panel that has no devices yet gets one on the way to binding its key', async ({ page, home }) => {
  const { panel, state } = placePanel(home);
  state.deviceList = [];
  await signIn(page, undefined, `DeviceDetail?deviceId=${panel.deviceId}`);
  await button(page, 'Add binding').first().click();
  await button(page, 'Device').last().click();
  await expect(words(page, 'No devices yet')).toBeVisible();
  await button(page, 'Add').click();
  await page.waitForURL('**/Manage?*');
  await button(page, 'Add').click();
  await tick(page, 'Cooler');
  await button(page, /^OK/).click();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await expect(words(page, 'Cooler')).toBeVisible();
  await button(page, 'Back').click();
  await radio(page, 'Cooler').click();
  await button(page, 'Add').click();
  await expect.poll(() => state.functionList[0]).toMatchObject({ name: 'Cooler', type: 3 });
});

test('an air conditioner and a day-and-night curtain become three entries, and their room is made once @quirks', async ({ page, home }) => {
  const { panel, state } = placePanel(home);
  await signIn(page, undefined, `Manage?deviceId=${panel.deviceId}&type=0`);
  await button(page, 'Add').click();
  await tick(page, 'Cooler');
  await tick(page, 'Bay');
  await button(page, /^OK/).click();
  await expect(words(page, 'Bay Night curtain')).toBeVisible();
  expect(state.deviceList.map(({ deviceId, type }) => `${String(deviceId)} ${String(type)}`)).toEqual([
    '00003 light',
    '00004 air_condition',
    '00005 curtain',
    '00006 curtain',
  ]);
  expect(state.roomList).toHaveLength(2);

  // The pick screen, which shows the same names, has slid away.
  await expect(words(page, 'Cooler')).toHaveCount(1);

  // The service can't say what the entry is, and then not even whose it is. It stays an air conditioner.
  for (const [path, before, name] of [
    ['/device/getDevicePageInfoV2', 'Cooler', 'Cool air'],
    ['/akuvox/getRotateMapList', 'Cool air', 'Fresh air'],
  ] as const) {
    await home.fault({ path, kind: 'refuse', times: 9 });
    await swipe(words(page, before), -150, 0);
    await button(page, 'Edit').click();
    await page.getByRole('textbox').fill(name);
    await button(page, 'Save').click();
    await expect.poll(() => state.deviceList[1]).toMatchObject({ name, type: 'air_condition', subType: 'hv_air_condition' });
  }
  await home.fault();

  await swipe(words(page, 'Bay Day curtain'), -150, 0);
  await button(page, 'Delete').click();
  await button(page, 'OK').click();
  await expect.poll(() => state.deviceList.map(({ deviceId }) => deviceId)).toEqual(['00003', '00004']);
});

test('without the list of rooms none is added, and the panel keeps those that it has', async ({ page, home }) => {
  const { panel, state } = placePanel(home);
  await signIn(page, undefined, `Manage?deviceId=${panel.deviceId}&type=2`);
  await expect(words(page, 'Living room')).toBeVisible();
  await page.route('**/phoneCrestonRooms/get*', (route) => route.abort());
  await home.fault({ path: '/device/downHttpCmd', kind: 'refuse', times: 99 });
  await button(page, 'Add').click();
  await page.getByRole('textbox').fill('Attic');
  await button(page, 'OK').click();
  await expect(page.getByRole('status').first()).toBeVisible();
  expect(state.roomList).toHaveLength(1);

  await page.unroute('**/phoneCrestonRooms/get*');
  await home.fault();
  await button(page, 'Add').click();
  await page.getByRole('textbox').fill('Attic');
  await button(page, 'OK').click();
  await expect(words(page, 'Attic')).toBeVisible();
  expect(state.roomList).toHaveLength(2);
});
