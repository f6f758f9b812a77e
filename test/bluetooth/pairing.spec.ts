import type { Page } from '@playwright/test';
import { airDevice, Serials } from '../../simulator/bluetooth/inReach';
import { button, expectToast } from '../support/account';
import { passTimeUntil } from '../support/clock';
import { restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { requests } from '../support/tiles';

const card = (page: Page, name: string) => page.getByRole('group', { name }).last();
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });
const openDiscovery = (page: Page) => signIn(page, undefined, 'FindDeviceScreen');

async function startPairing(page: Page, room?: string) {
  await button(dialog(page, 'Select network'), 'OK').click();
  if (room) {
    await page.getByRole('radio', { name: 'Choose a room first' }).click();
    await page.getByRole('radio', { name: room, exact: true }).click();
    await button(page, 'OK').last().click();
  }
  await button(page, 'Start adding').click();
}

async function pair(page: Page, names: string[], room?: string) {
  for (const name of names) await card(page, name).getByRole('checkbox').click();
  await button(page, 'Add').last().click();
  await startPairing(page, room);
}

test('two devices are identified, named and placed, and become devices of the home @quirks', async ({ page, home, clocks }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'Room' }).click();
  await home.phoneAction('link', { link: 'zqv://FindDeviceScreen' });
  await expect(card(page, 'Curtain motor')).toContainText(/-8\ddBm/);
  await pair(page, ['Smart downlight', 'Wall switch']);
  // Something else is opened meanwhile. The question for the name waits below it.
  await home.phoneAction('link', { link: 'zqv://SearchScreen' });
  await expect(page.getByRole('searchbox')).toBeVisible();
  const question = page.getByRole('dialog', { name: 'Smart downlight', includeHidden: true });
  while ((await question.count()) === 0) await clocks.advance(700);
  await button(page, 'Back').last().click();

  for (const [found, name] of [
    ['Smart downlight', 'Reading spot'],
    ['Wall switch', 'Pantry light'],
  ] as const) {
    const form = dialog(page, found);
    await passTimeUntil(clocks, form);
    await button(form, 'Locate').click();
    await form.getByRole('textbox').fill(name);
    await form.getByRole('button', { name: 'Unassigned' }).click();
    await page.getByRole('radio', { name: 'Kitchen' }).click();
    await button(page, 'OK').last().click();
    await button(form, 'Save').click();
  }
  await expect(card(page, 'Wall switch')).toContainText('Paired');
  expect([Serials.light, Serials.switch].map((serial) => airDevice(home.world, serial)?.identified)).toEqual([1, 1]);

  await button(page, 'OK').click();
  await expect(page.getByText('2 devices have joined the network!')).toBeVisible();
  await button(page, 'Add more').click();
  await expect(page.getByText('Added successfully')).toHaveCount(0);
  await expect(card(page, 'Curtain motor')).toBeVisible();
  await expect(page.getByRole('checkbox')).toHaveCount(3);

  await button(page, 'Back').last().click();
  await expect(page.getByRole('tab', { name: 'Room' })).toHaveAttribute('aria-selected', 'true');
  await page.getByText('Kitchen', { exact: true }).last().click();
  await expect(page.getByText('Reading spot')).toBeVisible();
  const pantryLight = page.getByRole('switch', { name: 'Pantry light' });
  // The room's page stands still for some frames before it rises. A click that takes this for rest misses the switch on its way.
  await restOf(pantryLight);
  await pantryLight.click();
  await expect.poll(() => home.world.homes[0]!.devices.find(({ serial }) => serial === Serials.switch)?.values.switch).toBe('true');
});

test('a refused link is tried again, and a failed device can be retried after coming back', async ({ page, home, clocks }) => {
  await openDiscovery(page);
  await pair(page, ['Curtain motor', 'Climate sensor'], 'Kitchen');
  const retry = button(page, 'Pair again');
  await passTimeUntil(clocks, retry);
  await expect(card(page, 'Curtain motor')).toContainText('Paired');
  await expect(card(page, 'Climate sensor')).toContainText('Device not found');

  await button(page, 'OK').click();
  await expect(button(page, 'Add more')).toBeVisible();
  await button(page, 'Back').last().click();
  await home.phoneAction('airDevice', { serial: Serials.sensor, manner: 'cutsLinkAtRadioOff' });
  await retry.click();
  await passTimeUntil(clocks, card(page, 'Climate sensor').getByText('Paired'));
  await expect.poll(() => home.world.homes[0]!.devices.filter(({ serial, roomId }) => serial && roomId)).toHaveLength(2);
});

test('an empty home gets a network and its first device, whose form outlasts a visit to the floor screen', async ({
  page,
  home,
  clocks,
}) => {
  const flat = home.world.homes.find(({ homeName }) => homeName === 'New Flat')!;
  home.world.homes = [flat];
  await openDiscovery(page);
  await button(card(page, 'Smart downlight'), 'Add').click();
  await expect(dialog(page, 'Select network')).toContainText('Please add a network first');
  await button(page, 'New network').click();
  await dialog(page, 'New network').getByRole('textbox').fill('Flat');
  await page.keyboard.press('Enter');
  await startPairing(page);

  const form = dialog(page, 'Smart downlight');
  await passTimeUntil(clocks, form);
  await form.getByRole('textbox').fill('First lamp');
  await form.getByRole('button', { name: 'Unassigned' }).click();
  await page.getByRole('button', { name: /add floor/i }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Back').last().click();
  await expect(page).toHaveURL(/FindDeviceScreen/);
  await button(page, 'OK').last().click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await button(form, 'Save').click();
  await expect.poll(() => flat.devices).toMatchObject([{ name: 'First lamp', roomId: '' }]);

  await button(page, 'OK').click();
  await expect(page.getByText('1 device has joined the network!')).toBeVisible();
  // The Home tab has kept its offer for when it is in front.
  await button(page, 'Add more').click();
  await expect(page.getByText('Added successfully')).toHaveCount(0);
  await button(page, 'Back').last().click();
  await expect(dialog(page, 'Home page suggestions')).toBeVisible();
});

test('leaving half-way changes nothing later', async ({ page, home, clocks }) => {
  await home.phoneAction('airDevice', { serial: Serials.light, manner: 'silent' });
  await openDiscovery(page);
  await pair(page, ['Smart downlight', 'Wall switch']);
  await passTimeUntil(clocks, page.getByText('40%'));
  await button(page, 'Back').last().click();
  await expect(button(page, 'Cancel pairing')).toHaveCount(0);

  const callsOf = async (name: string) => (await home.bridgeCalls()).filter(({ operation }) => operation === name).length;
  for (let step = 0; step < 3; step++) {
    const refreshes = await callsOf('getAllDevicesRssi');
    await clocks.advance(12_000);
    await expect.poll(() => callsOf('getAllDevicesRssi')).toBeGreaterThan(refreshes);
  }
  expect(await callsOf('connect')).toBe(1);
  expect(home.world.homes[0]!.devices.filter(({ serial }) => serial)).toEqual([]);
});

test("with Bluetooth on, the filter shows another home's device, which is reset and offered a new network", async ({
  page,
  home,
  clocks,
}) => {
  await home.phone({ bluetooth: false });
  await openDiscovery(page);
  await expect(page.getByText('Bluetooth is off')).toBeVisible();
  await button(page, 'Turn on').click();
  await expect(page.getByRole('checkbox')).toHaveCount(5);
  await card(page, 'Wi-Fi socket').getByRole('checkbox').click();
  await expectToast(page, "Wi-Fi devices can't be added in bulk");

  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: 'Other home' }).click();
  await button(page, 'OK').click();
  await button(card(page, 'Light strip'), 'Reset').click();
  await expect(page.getByRole('alertdialog', { name: /^Light strip / })).toContainText('Reset the network?');
  await button(page.getByRole('alertdialog'), 'OK').click();
  await passTimeUntil(clocks, dialog(page, 'Select network'));

  await button(page, 'New network').click();
  await dialog(page, 'New network').getByRole('textbox').fill('Attic');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('radio', { name: 'Attic' })).toContainText('No gateway');
  await expect(page.getByRole('radio', { name: 'Main network' })).toBeChecked();
});

test('a filter without categories works, and a reset that the service refuses leaves the device alone', async ({ page, home }) => {
  await home.fault({ path: '/wireless/getFilterCategorys', kind: 'alter', set: { obj: null } });
  await home.fault({ path: '/wireless/checkCanReset', kind: 'refuse', times: 9 });
  await openDiscovery(page);
  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: 'Other home' }).click();
  await button(page, 'OK').click();
  await button(card(page, 'Light strip'), 'Reset').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  const failed = page.getByRole('alertdialog', { name: 'Reset failed, please try again' });
  await button(failed, 'Retry').click();
  await expect.poll(() => requests(home, '/wireless/checkCanReset')).toHaveLength(2);
  await button(failed, 'Cancel').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect((await home.bridgeCalls()).filter(({ operation }) => operation === 'connect')).toEqual([]);
});

test('a device that the service refuses is asked about once, and one whose answer was lost again', async ({ page, home, clocks }) => {
  const path = '/wireless/getSNBleInfo';
  await home.fault({ path, kind: 'refuse', times: 99 });
  await openDiscovery(page);
  await expect.poll(() => requests(home, path)).not.toEqual([]);
  for (let second = 0; second < 20; second++) await clocks.advance(2000);
  const asked = (await requests(home, path)).map(({ fields }) => Object(fields).id);
  expect(asked).toEqual([...new Set(asked)]);

  await home.fault();
  await home.fault({ path, kind: 'drop', times: asked.length });
  await page.reload();
  await passTimeUntil(clocks, card(page, 'Smart downlight'));
});

test('a typed code of an unknown device says so, and a scanned code pairs its device', async ({ page, home, clocks }) => {
  await home.phone({ camera: 'granted', microphone: 'granted' });
  await openDiscovery(page);
  await button(page, 'Scan').click();
  // On a busy machine the slide stalls, and a click on the button's edge would slip off it.
  await expect(button(page, 'Add Manually')).toBeInViewport({ ratio: 1 });
  await button(page, 'Add Manually').click();
  await dialog(page, 'Pairing code').getByRole('textbox').fill('B404');
  await page.keyboard.press('Enter');
  await button(page.getByRole('alertdialog').filter({ hasText: 'Device not found' }), 'OK').click();

  await button(page, 'Scan').click();
  await home.phone({ code: Serials.light });
  await button(page.getByRole('alertdialog').filter({ hasText: 'Found device Smart downlight' }), 'Add').click();
  await startPairing(page);
  await passTimeUntil(clocks, button(page, 'Skip'));
  await button(page, 'Skip').click();
  await expect(card(page, 'Smart downlight')).toContainText('Paired');
});

test("the reader of a gateway's serial number closes on a code that is long enough", async ({ page, home }) => {
  await home.phone({ camera: 'granted', code: '1234567890123' });
  await signIn(page, undefined, 'AddGatewayScreen');
  await button(page, 'I have reset it').click();
  await button(page, 'Scan').click();
  const hint = page.getByText('Place the QR code inside the frame to scan it');
  await expect(hint).toBeVisible();
  await home.phone({ code: '12345678901234' });
  await expect(hint).toHaveCount(0);
  await expect(page.getByRole('textbox')).toHaveValue('12345678901234');
});
