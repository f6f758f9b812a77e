import type { Page } from '@playwright/test';
import { button } from '../support/account';
import { dragAcross } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';

const presets = (page: Page) => page.getByRole('group', { name: 'Color temp' }).getByRole('button', { name: /^(?!More)/ });
const sheet = (page: Page) => page.getByRole('dialog');
const usual = ['Cozy', 'Guests', 'Natural', 'Leisure', 'Reading', 'Fresh'];

const sent = async (home: Operator) =>
  (await home.log()).filter(({ kind }) => kind === 'control').map(({ funNo, funVal }) => [funNo, funVal].join('='));

async function open(page: Page, home: Operator, name: string) {
  const { deviceId } = (await home.state()).homes.flatMap(({ devices }) => devices).find((device) => device.name === name)!;
  await signIn(page, undefined, `DeviceDetail?deviceId=${deviceId}`);
}

async function copyTo(page: Page, light: string) {
  await button(page, /^Sync to other devices/).click();
  await page.getByRole('checkbox', { name: light }).click();
  await expect(page.getByRole('checkbox', { name: /Floor lamp|Reading light/ })).toHaveCount(0);
  await button(page, 'OK').click();
}

test('an edited preset is tried on the lamp, applied by a tap and copied to the same slot of another light @quirks', async ({
  page,
  home,
}) => {
  await open(page, home, 'Floor lamp');
  await button(page, 'Natural').hover();
  await page.mouse.down();
  await sheet(page).waitFor();
  await page.mouse.up();
  const { release } = await dragAcross(sheet(page).getByRole('slider', { name: 'Color temp' }), 0.5, 0);
  await release();
  await expect.poll(() => sent(home)).toEqual(['temp=2700']);

  const brightness = sheet(page).getByRole('slider', { name: 'Brightness' });
  await expect(brightness).toBeDisabled();
  await sheet(page).getByRole('switch', { name: 'Brightness' }).click();
  await expect(brightness).toBeEnabled();
  await brightness.press('PageDown');
  await button(page, 'Preset name Natural').click();
  await page.getByRole('textbox').fill('Candle');
  await page.keyboard.press('Enter');

  // Choosing lights keeps what was entered, and leaving their list without OK keeps the earlier choice.
  await copyTo(page, 'Ceiling light');
  await button(page, 'Sync to other devices 1 selected').click();
  await page.getByRole('checkbox', { name: 'Light strip' }).click();
  await button(page, 'Back').click();
  await expect(button(page, 'Sync to other devices 1 selected')).toBeVisible();
  await button(page, 'Save').click();
  const edited = usual.map((name) => name.replace('Natural', 'Candle'));
  await expect(presets(page)).toHaveText(edited);

  await open(page, home, 'Ceiling light');
  await expect(presets(page)).toHaveText(edited);
  await button(page, 'Candle').click();
  await expect.poll(() => sent(home)).toEqual(['temp=2700', 'temp=2700', 'bright=70']);
});

test('the home’s presets come only when they can be read, and all six go to another light with their layout', async ({ page, home }) => {
  const grid = page.getByRole('switch', { name: 'Grid layout' });
  async function importThem() {
    await button(page, 'Import home quick config').click();
    await button(page, 'OK').click();
  }
  await open(page, home, 'Floor lamp');
  await button(page, 'More').click();
  await grid.click();
  await home.fault({ path: '/home/getHomeConfig', kind: 'refuse' });
  await importThem();
  await expect(page.getByRole('status')).not.toBeEmpty();
  await button(page, 'Cancel').click();
  await expect(presets(page)).toHaveText(usual);

  await button(page, 'More').click();
  await expect(grid).not.toBeChecked();
  await importThem();
  const imported = ['Night', 'Dinner', 'Work', ...usual.slice(3)];
  await expect(presets(page)).toHaveText(imported);

  await button(page, 'More').click();
  await grid.click();
  await copyTo(page, 'Ceiling light');
  await button(page, 'Save').click();
  await open(page, home, 'Ceiling light');
  await expect(presets(page)).toHaveText(imported);
  await button(page, 'More').click();
  await expect(grid).toBeChecked();

  // A home that never saved any shows the usual ones on its own page, too.
  home.world.homes[0]!.configs = [];
  await importThem();
  await expect(presets(page)).toHaveText(usual);
});
