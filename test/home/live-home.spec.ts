import type { Page } from '@playwright/test';
import { deviceChanged, removeDevice, removeScene } from '../../simulator/changes';
import { button } from '../support/account';
import { restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { controls, deviceNamed, tileOf } from '../support/tiles';

async function openHome(page: Page, home: Operator) {
  await signIn(page);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
}

test('two windows follow each other, and a stored home shows before the service answers', async ({ page, context }) => {
  await signIn(page);
  const other = await context.newPage();
  await other.goto('/phone/');
  const lamp = (window: typeof page) => window.getByRole('switch', { name: 'Floor lamp' });
  await expect(lamp(other)).toBeChecked();
  await lamp(page).click();
  await expect(lamp(other)).not.toBeChecked();
  await other.close();

  await context.route('**/app/**', () => {});
  await page.reload();
  await expect(lamp(page)).not.toBeChecked();
  await expect(page.getByRole('switch', { name: 'Dining light' })).toBeChecked();
});

test('choosing another home shows only its devices @quirks', async ({ page, home }) => {
  const [family, villa] = home.world.homes;
  await signIn(page);
  await page.getByRole('button', { name: family!.homeName }).click();
  await page.getByRole('radio', { name: villa!.homeName }).click();
  await expect(page.getByText(villa!.devices[0]!.name).first()).toBeVisible();
  await expect(page.getByText('Floor lamp', { exact: true })).toBeHidden();
});

test('a tile follows a change of its device: the name, and the highest temperature', async ({ page, home }) => {
  const aircon = deviceNamed(home, 'Air conditioner');
  aircon.values.settemp = '24';
  await openHome(page, home);
  // A new main page would bring the change too.
  await page.route('**/getMainPageInfoV2*', () => {});
  aircon.name = 'Big fan';
  aircon.funs = aircon.funs.map((fun) => (fun.funNo === 'settemp' ? { ...fun, maxVal: 24 } : fun));
  deviceChanged(home.simulation, home.world.homes[0]!, aircon);
  await tileOf(page, 'Big fan').getByRole('button', { name: 'Warmer' }).click();
  await tileOf(page, 'Big fan').getByRole('button', { name: 'Cooler' }).click();
  await expect.poll(() => controls(home)).toEqual(['Big fan settemp 23']);
});

test('a deleted device or scene leaves the Home tab, and the next card takes its place', async ({ page, home }) => {
  const family = home.world.homes[0]!;
  await openHome(page, home);
  const place = await restOf(button(page, 'Good night'));
  removeDevice(home.simulation, family, deviceNamed(home, 'Floor lamp'));
  removeScene(
    home.simulation,
    family,
    family.scenes.find(({ sceneName }) => sceneName === 'Good night')!,
  );
  await expect(tileOf(page, 'Floor lamp')).toBeHidden();
  await expect.poll(() => button(page, 'Read').boundingBox()).toEqual(place);
});
