import { glyphOf } from '#/img/glyph';
import { deviceChanged } from '../../simulator/changes';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { dragAcross } from '../support/drag';
import { expect, test } from '../support/fixture';
import { openPage, slider, words } from './open';

test('a sideways window opens with the glyph that shows opening, and a new type changes the glyphs', async ({ page, home }) => {
  const [window] = placeDevices(home, ['Hatch', 'win_hor', { facts: { position: { min: 10, max: 90 } }, values: { position: '37.6' } }]);
  const sent = await openPage(page, home, window);
  await expect(words(page, 'Closed 37%')).toBeVisible();
  await expect(button(page, 'Open')).toHaveText(glyphOf('window_open'));
  await button(page, 'Open').click();
  await sent('status=1');
  await expect(words(page, 'Closed 10%')).toBeVisible();
  await (await dragAcross(slider(page, 'Closed'), 0, 0.99)).release();
  await sent('position=90');

  deviceChanged(home.simulation, home.world.homes[0]!, Object.assign(window, { pageType: 'win_ver' }));
  await expect(button(page, 'Open')).toHaveText(glyphOf('window_up'));
});

test('a door that reports its state has one key, and two when it does not', async ({ page, home }) => {
  const [door] = placeDevices(home, ['Gate', 'common_auto_door']);
  const sent = await openPage(page, home, door);
  await page.getByRole('switch', { name: 'Open' }).click();
  await sent('switch=true');
  await expect(page.getByRole('switch', { name: 'Open' })).not.toBeChecked();

  deviceChanged(home.simulation, home.world.homes[0]!, Object.assign(door, { funs: door.funs.map((fun) => ({ ...fun, canRead: false })) }));
  await button(page, 'Close').click();
  await sent('switch=false');
});
