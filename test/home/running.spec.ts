import type { Page } from '@playwright/test';
import type { World } from '../../simulator/world';
import { button } from '../support/account';
import { restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed } from '../support/tiles';

const chip = (page: Page, category: string) => page.getByRole('switch', { name: new RegExp(`^\\d+ ${category}$`) });

const switchedOn = ({ homes }: World, category = '10') =>
  homes[0]!.devices.filter(({ categoryId, values }) => categoryId === category && values.switch === 'true').map(({ name }) => name);

test('a chip switches its category off, and stays ten seconds for the way back', async ({ page, home }) => {
  await page.clock.install();
  await signIn(page);
  const lights = chip(page, 'Lighting');
  const cooling = chip(page, 'Air Conditioning');
  const lit = switchedOn(home.world);
  await expect(lights).toContainText(`${lit.length} Lighting`);

  await lights.tap();
  await expect(lights).not.toBeChecked();
  await expect.poll(() => switchedOn(home.world)).toEqual([]);
  await lights.tap();
  await expect(lights).toBeChecked();
  await expect.poll(() => switchedOn(home.world)).toEqual(lit);

  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
  // The home answers in real time. On a busy machine, the page's clock would be ahead and take it for lost.
  await lights.tap();
  await expect.poll(() => switchedOn(home.world)).toEqual([]);
  await page.clock.runFor(5000);
  await cooling.tap();
  await expect.poll(() => switchedOn(home.world, '6')).toEqual([]);
  await page.clock.runFor(4800);
  await expect(lights).not.toBeChecked();
  await page.clock.runFor(400);
  await expect(lights).toBeHidden();
  await expect(cooling).not.toBeChecked();
  await page.clock.runFor(5000);
  await expect(cooling).toBeHidden();
  await expect(lights).toBeHidden();

  // The next chip has just moved into its place.
  const heating = chip(page, 'Floor heating');
  await heating.tap();
  await page.clock.runFor(600);
  await expect(heating).toBeChecked();
  await heating.tap();
  await page.clock.runFor(100);
  await expect(heating).not.toBeChecked();
  await expect.poll(() => switchedOn(home.world)).toEqual([]);
});

test('a long press lists what runs by room, a room is switched off there, and a link without a list claims nothing', async ({
  page,
  home,
}) => {
  await signIn(page);
  const lit = switchedOn(home.world);
  await expect(chip(page, 'Lighting')).toContainText(`${lit.length} Lighting`);
  await chip(page, 'Lighting').hover();
  await page.mouse.down();
  const kitchen = page.getByRole('group', { name: / - Kitchen$/ });
  await expect(kitchen).toContainText('Dining light');
  await page.mouse.up();
  await expect(page.getByRole('group', { name: / - Hall$/ })).toContainText('Wall light');

  await kitchen.getByRole('button', { name: /^Turn off/ }).tap();
  await expect(kitchen).toBeHidden();
  await expect.poll(() => switchedOn(home.world)).toEqual(lit.filter((name) => name !== 'Dining light'));
  // A slow lamp is asked how it stands, and goes out only after that.
  const { deviceId } = deviceNamed(home, 'Dining light');
  const report = (on: string) => home.push('deviceFunChange', { deviceId, funs: { switch: on } });
  await report('true');
  await expect(kitchen).toBeVisible();
  await report('false');
  await expect(kitchen).toBeHidden();
  await page.getByRole('button', { name: 'Close', exact: true }).last().tap();
  await expect(chip(page, 'Lighting')).toContainText(`${lit.length - 1} Lighting`);

  await page.goto('/phone/RunDeviceScreen?cid=10');
  await expect(page.getByRole('heading', { name: 'Lighting' })).toBeVisible();
  await expect(page.getByText('Nothing is running').and(page.locator(':not([inert] *)'))).toHaveCount(0);
});

test('two quick taps on a room put out only that one, not the room that moves up', async ({ page, home }) => {
  await signIn(page);
  const lit = switchedOn(home.world);
  const lights = chip(page, 'Lighting');
  await expect(lights).toContainText(`${lit.length} Lighting`);
  await lights.hover();
  await page.mouse.down();
  const rooms = page.getByRole('button', { name: /^Turn off/ });
  await expect(rooms).not.toHaveCount(0);
  await page.mouse.up();
  const count = await rooms.count();
  const { x, y } = await restOf(rooms.first());
  for (let tap = 0; tap < 2; tap++) {
    await page.touchscreen.tap(x + 20, y + 10);
    await expect(rooms).toHaveCount(count - 1);
  }
  // A tap that comes later is meant for the room that it hits.
  await expect(async () => {
    await rooms.first().tap();
    await expect(rooms).toHaveCount(count - 2, { timeout: 200 });
  }).toPass();
});

test('a lamp that refuses to go out is counted, keeps its room in the list, and lights no others', async ({ page, home }) => {
  await signIn(page);
  const lights = chip(page, 'Lighting');
  await expect(lights).toContainText(`${switchedOn(home.world).length} Lighting`);
  const refuseNext = (errorMsg: string) => home.simulation.activity.echo.next.push({ errorMsg });
  refuseNext('The lamp is jammed.');
  await lights.tap();
  await expect(lights).toContainText('1 Lighting');
  await expect(lights).toBeChecked();

  await lights.hover();
  await page.mouse.down();
  const turnOff = page.getByRole('button', { name: /^Turn off/ });
  await expect(turnOff).toBeVisible();
  await page.mouse.up();
  refuseNext('The lamp is still jammed.');
  await turnOff.tap();
  await expect(page.getByRole('status')).toHaveText('The lamp is still jammed.');
  await expect(turnOff).toBeVisible();

  await page.getByRole('button', { name: 'Close', exact: true }).last().tap();
  await lights.tap();
  await expect.poll(() => switchedOn(home.world)).toEqual([]);
});

test('a lamp that refuses to go out over the local host, which tells no refusal, is counted too', async ({ page, home }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'Mine' }).click();
  await button(page, 'Settings').click();
  await page.getByRole('switch', { name: 'Local control (Not connected)' }).click();
  await expect(page.getByRole('switch', { name: 'Local control (Connected)' })).toBeChecked();
  await home.channel({ cloud: false });
  await button(page, 'Back').last().click();
  await page.getByRole('tab', { name: 'Home', exact: true }).click();

  const lights = chip(page, 'Lighting');
  await expect(lights).toContainText(`${switchedOn(home.world).length} Lighting`);
  home.simulation.activity.echo.next.push({ errorMsg: 'The lamp is jammed.' });
  await lights.tap();
  await expect(lights).not.toBeChecked();
  await expect(lights).toContainText('1 Lighting');
  await expect(lights).toBeChecked();
  await lights.tap();
  await expect.poll(() => switchedOn(home.world)).toEqual([]);
});

test('the cards stay where they are when the last chip goes', async ({ page, home }) => {
  await signIn(page);
  await expect(chip(page, 'Lighting')).toBeVisible();
  const tile = page.getByRole('group', { name: 'Floor lamp' });
  const before = await tile.boundingBox();
  for (const { deviceId, values } of home.world.homes[0]!.devices) {
    if (values.switch === 'true') await home.value({ deviceId, funNo: 'switch', funVal: 'false' });
  }
  await expect(page.getByText('Nothing is running')).toBeVisible();
  expect(await tile.boundingBox()).toEqual(before);
});
