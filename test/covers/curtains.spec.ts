import type { Locator, Page } from '@playwright/test';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { dragAcross, restOf, touch } from '../support/drag';
import { expect, test } from '../support/fixture';
import { openPage, slider, tab, words } from './open';

/** In points: free at both ends of a handle's path. */
const REACH = 23;

const handleOf = (path: Locator) => path.locator('> div');

/** Where the handle stands on its path, from 0 at the left or top to 1, and the length of that path. */
async function placeOf(path: Locator) {
  const handle = await restOf(handleOf(path));
  const box = (await path.boundingBox())!;
  const middle = { x: handle.x + handle.width / 2, y: handle.y + handle.height / 2 };
  const upright = box.height > box.width + 30;
  const travel = (upright ? box.height : box.width) - 2 * REACH;
  return { ...middle, travel, share: ((upright ? middle.y - box.y : middle.x - box.x) - REACH) / travel };
}

/** Holds the handle and moves it by shares of its path. */
async function pull(page: Page, path: Locator, right: number, down = 0) {
  const { x, y, travel } = await placeOf(path);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + right * travel, y + down * travel, { steps: 8 });
  return () => page.mouse.up();
}

test('a dragged curtain follows the finger and sends once; a button makes it travel @quirks', async ({ page, home }) => {
  const [curtain] = placeDevices(home, ['Drapes', 'defaulthorcurtain', { values: { position: '30' } }]);
  const sent = await openPage(page, home, curtain);
  const path = slider(page, 'Closed');
  await expect(words(page, 'Closed 30%')).toBeVisible();

  const release = await pull(page, path, 0.405);
  await expect(words(page, 'Closed 70%')).toBeVisible();
  expect((await placeOf(path)).share).toBeCloseTo(0.7, 1);
  await sent();
  await release();
  await sent('position=70');
  await expect.poll(() => curtain.values.position).toBe('70');

  await button(page, 'Open').click();
  await sent('status=1');
  await expect(words(page, 'Closed 0%')).toBeVisible();
  await expect.poll(async () => (await placeOf(path)).share).toBeCloseTo(0, 1);
});

test('a curtain that is paused on its way to a dragged position shows where it stopped', async ({ page, home }) => {
  const [curtain] = placeDevices(home, ['Drapes', 'defaulthorcurtain', { values: { position: '0' } }]);
  const sent = await openPage(page, home, curtain);
  home.simulation.activity.echo.speed = 0.2;
  const release = await pull(page, slider(page, 'Closed'), 1.1);
  await release();
  await sent('position=100');
  await expect.poll(() => Number(curtain.values.position)).toBeGreaterThan(0);
  await button(page, 'Pause').click();
  await sent('status=0');
  // Well within the ten seconds for which the dragged position would be held.
  await expect(page.getByText(/^Closed \d\d?%$/)).toBeVisible({ timeout: 3000 });
});

test('a range that begins at 10 fills the frame, and a panel at the right closes to the left', async ({ page, home }) => {
  const variant = { facts: { position: { min: 10 } }, values: { position: '55' }, properties: { c_show_open_type: '2' } };
  const sent = await openPage(page, home, ...placeDevices(home, ['Drapes', 'defaulthorcurtain', variant]));
  const path = slider(page, 'Closed');
  await expect.poll(async () => (await placeOf(path)).travel).toBeGreaterThan(200);
  await expect.poll(async () => (await placeOf(path)).share).toBeCloseTo(0.5, 2);
  await (
    await pull(page, path, -0.205)
  )();
  await sent('position=73');
  await (
    await pull(page, path, 0.85)
  )();
  await sent('position=10');
});

test('a tap on the handle repeats a reported position, and sends nothing without one', async ({ page, home }) => {
  const [blind] = placeDevices(home, ['Slats', 'anglevercurtain', { openId: 'ver1', funs: 'status position angle_percent up_jog' }]);
  delete blind.values.position;
  const sent = await openPage(page, home, blind);
  const path = slider(page, 'Closed');
  await expect(path).toHaveAttribute('aria-valuenow', '100');
  await handleOf(path).click({ force: true });
  await (await dragAcross(slider(page, 'Angle'), 0, 0.99)).release();
  await sent('angle_percent=100');

  await home.value({ deviceId: blind.deviceId, funNo: 'position', funVal: '50' });
  await expect(words(page, 'Closed 50%')).toBeVisible();
  await restOf(handleOf(path));
  await handleOf(path).click({ force: true });
  await sent('position=50');
  const finger = await touch(path);
  await finger.move(0, 120);
  await finger.release();
  await sent('position=100');
  await button(page, 'Step up').click();
  await sent('up_jog=true');
});

test('a curtain without position shows a loop while it runs', async ({ page, home }) => {
  const variant = { facts: { status: { access: 'rw' as const } }, properties: { anime_show_mode: '1' } };
  const [curtain] = placeDevices(home, ['Drapes', 'noposhorcurtain', variant]);
  await openPage(page, home, curtain);
  const still = page.locator('img[src*="defaulthorcurtain"]');
  const lastFold = page.locator('img[src*="hor_unit"]').last();
  await expect(still).toBeVisible();
  await home.value({ deviceId: curtain.deviceId, funNo: 'status', funVal: '1' });
  const width = async () => (await lastFold.boundingBox())!.width;
  await expect.poll(width, { timeout: 15_000, intervals: [100] }).toBeLessThan(5);
  await expect.poll(width, { timeout: 15_000, intervals: [100] }).toBeGreaterThan(10);
  await home.value({ deviceId: curtain.deviceId, funNo: 'status', funVal: '0' });
  await expect(still).toBeVisible();
});

test('the day and the night curtain move apart', async ({ page, home }) => {
  const sent = await openPage(page, home, ...placeDevices(home, 'Bedroom curtains'));
  await (
    await pull(page, slider(page, 'Day curtain position').first(), 0, -1.1)
  )();
  await sent('day_position=0');
  await button(page, 'Close night curtain').click();
  await sent('night_status=2');
  await expect(button(page, 'Edit: Night curtain position')).toContainText('100%');
});

test('a double curtain moves both its halves or one, once it knows them', async ({ page, home }) => {
  const [double] = placeDevices(home, ['Bay', 'double_curtain']);
  const sheer = home.world.homes[0]!.devices.find(({ name }) => name === 'Bay, right')!;
  await home.fault({ path: '/device/getCurtainChildDevice', kind: 'refuse', times: 99 });
  const sent = await openPage(page, home, double);
  await expect(button(page, 'Refresh')).toBeVisible();
  await expect(button(page, 'Close')).toBeDisabled();
  await home.fault();
  await button(page, 'Refresh').click();

  await button(page, 'Close').click();
  await sent('Bay, left: status=2', 'Bay, right: status=2');
  await expect(words(page, 'Closed 100%')).toBeVisible();

  await tab(page, 'Sheer curtain').click();
  const drag = await dragAcross(slider(page, 'Closed'), 1, 0.4, { pad: 11 });
  await home.value({ deviceId: sheer.deviceId, funNo: 'position', funVal: '90' });
  await expect(words(page, 'Closed 40%')).toBeVisible();
  await drag.release();
  await sent('Bay, right: position=40');
  await tab(page, 'Fabric curtain').click();
  await expect(words(page, 'Closed 100%')).toBeVisible();
});

test('a group moves one side, or all of them', async ({ page, home }) => {
  const [group] = placeDevices(home, ['Pergola', 'sr_curtain']);
  const positions = () =>
    home.world.homes[0]!.devices.flatMap(({ parentId, values }) => (parentId === group.deviceId ? [values.position] : []));
  const sent = await openPage(page, home, group);
  await tab(page, 'Left').click();
  await expect(tab(page, 'Front')).toHaveCount(0);
  await button(page, 'Close').click();
  await sent('Pergola, left: status=2');
  await expect.poll(positions).toEqual(['100', '0']);
  await expect(button(page, 'Pause')).toHaveAttribute('aria-current', 'true');

  await tab(page, 'All').click();
  await button(page, 'Close').click();
  await sent('status=2');
  await expect.poll(positions).toEqual(['100', '100']);
});
