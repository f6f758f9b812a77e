import { allPageTypes } from '#/device/kinds';
import { restOf, touch } from '../support/drag';
import { button } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { controls, faceOf, openTiles, tileOf } from '../support/tiles';

test('a dimmed light comes back at its last brightness before the lamp answers, and follows the home @quirks', async ({ page, home }) => {
  await openTiles(page, home, 'Wall light');
  const lamp = tileOf(page, 'Wall light');
  await lamp.getByRole('switch').click();
  await expect(lamp).toContainText('Off');
  const { deviceId, values } = home.world.homes[0]!.devices.find(({ name }) => name === 'Wall light')!;
  await expect.poll(() => values.bright).toBe('0');

  await page.request.post('/operator/echo', { data: { delayMs: 60_000 } });
  await lamp.getByRole('switch').click();
  await expect(lamp).toContainText('Brightness 35%');
  await expect.poll(() => controls(home)).toEqual(['Wall light switch false', 'Wall light switch true']);

  await page.request.post('/operator/online', { data: { deviceId, online: false } });
  await expect(lamp).toContainText('Hall · Offline');
});

test.describe('from a service that spells page types in any case', () => {
  test.use({ quirks: 'anyCase' });

  test('a plug is switched by its own function', async ({ page, home }) => {
    const numbered = { plug_status: { form: 'choice', choices: { 0: 'Off', 1: 'On' } } } as const;
    await openTiles(page, home, ['Heater plug', 'defaultplug', { facts: numbered, values: { plug_status: '1' } }]);
    await tileOf(page, 'Heater plug').getByRole('switch').click();
    await expect.poll(() => controls(home)).toEqual(['Heater plug plug_status 0']);
  });
});

test('an air conditioner steps by half a degree and stops at 30; off, it takes no steps', async ({ page, home }) => {
  await openTiles(page, home, ['Split unit', 'kavra_aircon', { values: { switch: 'true', settemp: '29' } }]);
  const unit = tileOf(page, 'Split unit');
  await unit.getByRole('button', { name: 'Warmer' }).click({ clickCount: 3 });
  await expect(unit).toContainText('30.0℃');
  await unit.getByRole('switch').click();
  await expect(unit.getByRole('button', { name: 'Cooler' })).toBeDisabled();
  await expect.poll(() => controls(home)).toEqual(['Split unit settemp 29.5', 'Split unit settemp 30', 'Split unit switch false']);
});

test('a double curtain moves both halves, also when it could not learn them at first', async ({ page, home }) => {
  await home.fault({ path: '/device/getCurtainChildDevice', kind: 'refuse' });
  await openTiles(page, home, 'Terrace drapes', 'Terrace drapes, left', 'Terrace drapes, right');
  await expect.poll(async () => (await home.log()).some(({ path }) => path === '/device/getCurtainChildDevice')).toBe(true);
  await home.fault();
  await tileOf(page, 'Terrace drapes').getByRole('button', { name: 'Close', exact: true }).click();
  await expect.poll(() => controls(home)).toEqual(['Terrace drapes, left status 2', 'Terrace drapes, right status 2']);
  await expect(tileOf(page, 'Terrace drapes, right')).toContainText(/Closed [1-9]/);
});

test('a tap leads to the right page', async ({ page, home }) => {
  await openTiles(page, home, 'Floor lamp', 'Hall switch', 'Gateway');
  for (const [name, route] of [
    ['Floor lamp', 'DeviceDetail'],
    ['Hall switch', 'WirelessPanelScreen'],
    ['Gateway', 'WirelessQelGetewayScreen'],
  ] as const) {
    await faceOf(page, name).click();
    await expect(page).toHaveURL(new RegExp(route));
    await page.getByRole('button', { name: 'Back' }).click();
  }
});

test('in a list that only shows, no control of any kind acts', async ({ page, home }) => {
  await openTiles(page, home);
  await page.getByRole('tab', { name: 'On', exact: true }).click();
  await expect(tileOf(page, 'defaultlock')).toBeVisible();
  // The list renders only what is near the screen, so it is checked a screen at a time.
  await tileOf(page, 'defaultlock').hover();
  const enabled = page.getByRole('group').locator(':is(button, [role=switch]):not([aria-disabled=true])');
  const seen = new Set<string>();
  async function scrollOn() {
    await expect(enabled).toHaveCount(0);
    for (const name of await page.getByRole('group').evaluateAll((tiles) => tiles.map((tile) => tile.ariaLabel ?? ''))) seen.add(name);
    await page.mouse.wheel(0, 700);
    return seen;
  }
  await expect.poll(scrollOn, { intervals: [50], timeout: 45_000 }).toContain(allPageTypes.at(-1));
});

test('a line that is too long begins to run, and a press on it still opens the device', async ({ page, home }) => {
  const { values } = home.world.homes[0]!.devices.find(({ name }) => name === 'Shower light')!;
  Object.assign(values, { switch: 'true', dimgear: '3' });
  await openTiles(page, home, 'Shower light');
  const line = tileOf(page, 'Shower light')
    .getByText(/^Bathroom · Brightness/)
    .first();
  // The line is another element once it runs, so its place is taken from the name above it.
  const name = await restOf(faceOf(page, 'Shower light'));
  await expect.poll(async () => (await line.boundingBox())?.x ?? name.x, { timeout: 15_000 }).toBeLessThan(name.x - 10);
  await page.mouse.click(name.x + 40, name.y + name.height + 8);
  await expect(page).toHaveURL(/DeviceDetail/);
});

test('a line of high letters is still whole when the tile has measured whether it must run', async ({ page }) => {
  await signIn(page);
  await page.evaluate(() => localStorage.setItem('settings.@lng', 'my'));
  await page.reload();
  const line = tileOf(page, 'Floor lamp')
    .getByText(/^Lounge · /)
    .first();
  await expect(line.locator('..')).toHaveCSS('flex-direction', 'row', { timeout: 15_000 });
  await expect(line).toBeInViewport({ ratio: 0.95 });
});

test('a long press on a favourite opens the sorting screen, and the lifted finger presses nothing there', async ({ page }) => {
  await signIn(page);
  const finger = await touch(faceOf(page, 'Floor lamp'));
  await expect(button(page, 'Done')).toBeVisible();
  const lifted = await page.evaluateHandle(() => ({
    refused: new Promise((tell) => addEventListener('touchend', (end) => tell(end.defaultPrevented))),
  }));
  await finger.release();
  expect(await lifted.evaluate(({ refused }) => refused)).toBe(true);
  await expect(button(page, 'Done')).toBeVisible();
});

test('a favourite says at once that its device went offline', async ({ page, home }) => {
  await signIn(page);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  const { deviceId } = home.world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!;
  await page.request.post('/operator/online', { data: { deviceId, online: false } });
  await expect(tileOf(page, 'Floor lamp')).toContainText('Offline');
  await tileOf(page, 'Floor lamp').getByText('Floor lamp').click();
  await expect(page).toHaveURL(/DeviceDetail/);
});
