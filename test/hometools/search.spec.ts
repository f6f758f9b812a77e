import { button, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { tileOf } from '../support/tiles';

test('the last text wins, a quick result searches for its name, and clearing brings the suggestions back', async ({ page, home }) => {
  await signIn(page);
  await button(page, 'Search').click();
  const field = page.getByRole('searchbox');

  await home.fault({ path: '/main/searchUnits', kind: 'delay', ms: 1500, times: 1 });
  const slow = page.waitForResponse(/searchUnits\?key=l&/);
  const sent = page.waitForRequest(/searchUnits/);
  await field.fill('l');
  await sent;
  await field.fill('floor la');
  await (await slow).finished();
  await expect(page.getByRole('menuitem')).toHaveText([/Floor lamp/]);

  await page.getByRole('menuitem').click();
  await expect(field).toHaveValue('Floor lamp');
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();

  await field.fill('Bedroom');
  await field.press('Enter');
  await expect(button(page, 'Bedroom')).toBeVisible();
  // The home has two of that name.
  await field.fill('bathroom');
  await expect(page.getByRole('menuitem')).toHaveText([/^Bathroom\s*Ground floor$/, /^Bathroom\s*Upstairs$/]);
  await field.press('Enter');
  await button(page, 'Bathroom Upstairs').click();
  await expect(tileOf(page, 'Shower light')).toBeVisible();
  await button(page, 'Back').click();
  await field.fill('nothing like it');
  await expect(page.getByText('No data yet')).toBeVisible();
  await button(page, 'Clear').click();
  await button(page, 'Collapse').click();
  await expect(button(page, 'Expand')).toBeVisible();
});

test('a suggested camera opens the camera, and a suggested scene runs only with the right', async ({ page, home }) => {
  const house = home.world.homes[0]!;
  placeDevices(home, ['Yard camera', 'yscamera'], 'Floor lamp');
  house.favourites.shift();
  const [allowed, forbidden] = house.scenes.filter(({ hideStatus }) => !hideStatus);
  const place = house.scenes.indexOf(forbidden!);
  await home.fault({ path: '/ai/getSceneList', kind: 'alter', times: 99, set: { [`obj.lstScene.${place}.canControl`]: false } });
  await home.fault({ path: '/main/getSuggestSearchUnits', kind: 'alter', times: 99, set: { 'obj.list.1.unit.canControl': false } });
  await signIn(page, undefined, 'SearchScreen');
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);

  await button(page, forbidden!.sceneName).click();
  await expect(page.getByRole('status')).toBeHidden();
  await button(page, allowed!.sceneName).dblclick();
  await expectToast(page, 'Scene started');
  await expect
    .poll(async () => (await home.log()).flatMap(({ kind, sceneId }) => (kind === 'scene' ? [sceneId] : [])))
    .toEqual([allowed!.sceneId]);

  await button(page, 'Yard camera').click();
  await expect.poll(async () => (await home.bridgeCalls()).map(({ operation }) => operation)).toContain('initLibAndTokenAndPreview');
});
