import type { Page } from '@playwright/test';
import { UnitType } from '#/service/main';
import { addInvitations } from '../../simulator/homes/invitations';
import { removeHome } from '../../simulator/world';
import { button, expectToast } from '../support/account';
import { signedIn } from '../support/browser';
import { expect, signIn, test } from '../support/fixture';
import { requests, tileOf } from '../support/tiles';

const MAIN_PAGE = '/main/getMainPageInfoV2';

const setUp = (page: Page) => page.getByRole('dialog', { name: 'Home page suggestions' });
const loaded = (page: Page) => page.waitForResponse(`**${MAIN_PAGE}*`);

async function switchHome(page: Page, from: string, to: string) {
  await button(page, from).click();
  await page.getByRole('radio', { name: to }).click();
}

test('the new home stays when the answer for the old one comes late', async ({ page }) => {
  await signIn(page);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route(`**${MAIN_PAGE}*`, async (route) => {
    if (route.request().headers().homeid === '2002') await held;
    await route.continue();
  });

  await switchHome(page, 'Maple House', 'Lakeside Villa');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(tileOf(page, 'Floor lamp')).toBeHidden();
  await Promise.all([loaded(page), switchHome(page, 'Lakeside Villa', 'Maple House')]);
  const late = page.waitForResponse((answer) => answer.url().includes(MAIN_PAGE) && answer.request().headers().homeid === '2002');
  release();
  expect(await (await late).text()).toContain('"homeName":"Lakeside Villa"');

  await page.getByRole('switch', { name: 'Floor lamp' }).click();
  await expect(page.getByRole('switch', { name: 'Floor lamp' })).not.toBeChecked();
  await expect(button(page, 'Maple House')).toBeVisible();
});

test('a stored list that was damaged is mended and downloaded again', async ({ page }) => {
  await signIn(page);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  await page.evaluate(() => {
    for (const [key, text] of Object.entries(localStorage) as [string, string][])
      if (/deviceListMapChunk_|sceneList_/.test(key))
        localStorage.setItem(key, text.replaceAll(/"(name|desc)":"[^"]*"/g, '"$1":{"cut":1}'));
  });
  await Promise.all([page.waitForResponse('**/getAllDeviceList*'), page.reload()]);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
});

test('invitations are accepted and declined, and going back puts one off', async ({ page, home }) => {
  addInvitations(home.world);
  await signIn(page, undefined, 'Home');
  const about = (name: string) => page.getByRole('alertdialog').filter({ hasText: name });
  await expect(about('Workshop')).toBeVisible();
  await page.keyboard.press('Escape');
  await Promise.all([loaded(page), button(about('Beach Hut'), 'Accept').click()]);
  expect(home.world.invitations).toHaveLength(1);

  await page.reload();
  await button(about('Workshop'), 'Decline').click();
  await expect.poll(() => home.world.invitations).toEqual([]);
  await button(page, 'Maple House').click();
  await expect(page.getByRole('radio')).toHaveText([/Maple House/, /Lakeside Villa/, /New Flat/, /Beach Hut/]);
});

test('an invitation that comes while the app is open is asked about on return, and marks the bell until it is answered', async ({
  page,
  home,
}) => {
  await signIn(page);
  const bell = (count: number) => button(page, `Notifications (${count})`);
  await expect(bell(1)).toBeVisible();
  addInvitations(home.world);
  await home.phone({ foreground: false });
  await home.phone({ foreground: true });
  const dialog = page.getByRole('alertdialog');
  // They lie on each other, and only the top one can be reached.
  for (const name of ['Workshop', 'Beach Hut']) {
    await expect(dialog).toContainText(name);
    await page.keyboard.press('Escape');
  }

  await bell(3).click();
  for (const name of ['Workshop', 'Beach Hut']) await button(dialog.filter({ hasText: name }), 'Decline').click();
  await expect(dialog).toBeHidden();
  await button(page, 'Back').click();
  await expect(bell(1)).toBeVisible();
});

test('an empty home is set up: gestures, a preview, the import @quirks', async ({ page }) => {
  await signIn(page);
  await switchHome(page, 'Maple House', 'New Flat');
  await expect(setUp(page)).toBeVisible();
  await page.keyboard.press('Escape');
  await switchHome(page, 'New Flat', 'New Flat');

  const gesture = (row: string, name: string) => page.getByRole('radiogroup', { name: row }).getByRole('radio', { name });
  await gesture('Control Device', 'Long press').click();
  await expect(page.getByText('The gesture for details was switched as well')).toBeVisible();
  await expect(gesture('Look up Detail', 'Click')).toBeChecked();
  await page.getByRole('switch', { name: 'Welcome message' }).click();
  await expect(page.getByRole('switch', { name: 'Welcome message' })).not.toBeChecked();

  await button(page, 'Preview').click();
  const preview = page.getByRole('dialog', { name: 'Home default config' });
  await expect(button(preview, 'Lighting')).toBeDisabled();
  await button(preview, 'OK').click();

  await button(setUp(page), 'OK').click();
  await button(page.getByRole('alertdialog'), 'Cancel').click();
  await button(setUp(page), 'OK').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expect(button(page, 'Lighting')).toBeEnabled();
  const stored = await page.evaluate(() => Object.entries(localStorage).find(([key]) => key.endsWith('allHomeState-2003'))?.[1]);
  expect(JSON.parse(stored)).toEqual({ controlMode: '2', detailMode: '1', homeState: '1', homeAiBanner: '0' });
});

test('the set-up waits for a late offer to import favourites', async ({ page, home }) => {
  await signIn(page);
  await home.fault({ path: '/main/getHomeFavConfigList', kind: 'delay', ms: 3000 });
  await switchHome(page, 'Maple House', 'New Flat');
  await button(setUp(page), 'OK').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expect(button(page, 'Lighting')).toBeEnabled();
});

test('who skipped the set-up adds favourites or imports them', async ({ page, home }) => {
  const family = home.world.homes[0]!;
  family.suggested = family.favourites.splice(0);
  // Until it comes, the phone knows only the devices that the home page names.
  await home.fault({ path: '/device/getAllDeviceList', kind: 'delay', ms: 4000 });
  await signIn(page, undefined, 'Home');
  await button(page, 'Skip').click();
  await button(page, 'Import recommended home page').click();
  const suggested = page.getByRole('dialog', { name: 'Home default config' });
  await expect(suggested.getByRole('switch', { name: 'Floor lamp' })).toBeDisabled();
  await page.keyboard.press('Escape');

  await button(page, 'Add Favorites').click();
  await button(page, 'Add Device').click();
  // The list begins with the devices that the app heard of first, which isn't the same at each start.
  await page.getByRole('searchbox').fill('Light strip');
  await page.keyboard.press('Enter');
  await page.getByRole('checkbox', { name: 'Light strip' }).click();
  await button(page, 'OK').click();
  await expect(tileOf(page, 'Light strip')).toBeVisible();

  family.favourites = [];
  await page.reload();
  // Whoever knows them needn't wait for the list.
  await home.fault({ path: '/main/getHomeFavConfigList', kind: 'delay', ms: 3000 });
  await button(page, 'Import recommended home page').click();
  await button(suggested, 'OK').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expect(button(page, 'Good night')).toBeVisible();
  await expect(setUp(page)).toBeHidden();
});

test("a home whose devices haven't come isn't taken for a new one", async ({ page, home }) => {
  home.world.homes[0]!.favourites = [];
  await home.fault({ path: '/device/getAllDeviceList', kind: 'refuse', times: 99 });
  await page.route(/\/app\/(room|category)\//, (route) => route.abort());
  await signedIn(page, home.url, undefined, 'Home');
  await button(page, 'Skip').click();
  await button(page, 'Add Favorites').click();
  await button(page, 'Add Device').click();
  await expectToast(page, 'The service refused the request.');
  await home.fault();
  await button(page, 'Add Favorites').click();
  await button(page, 'Add Device').click();
  await expect(page.getByRole('checkbox').first()).toBeVisible();
});

test('without the service the last page shows, and a home never seen offers another try', async ({ page, home }) => {
  // The page alone must do: the app may be closed before the list of scenes has come.
  await page.route('**/getSceneList*', (route) => route.abort());
  await signIn(page);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  await home.channel({ cloud: false });
  await page.route('**/app/**', (route) => route.abort());
  await page.reload();
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  await expect(button(page, 'Good night')).toBeVisible();

  await switchHome(page, 'Maple House', 'Lakeside Villa');
  await expect(button(page, 'Retry')).toBeVisible();
  // The app repeats a lost request by itself until it comes, and a refused one once. After that it is left to the button.
  const path = '/main/getMainPageInfoV2';
  const before = (await requests(home, path)).length;
  await home.fault({ path, kind: 'refuse', times: 2 });
  await page.unrouteAll();
  await expect.poll(() => requests(home, path), { timeout: 40_000 }).toHaveLength(before + 2);
  await button(page, 'Retry').click();
  await expect(button(page, 'All lights off')).toBeVisible();
});

test('no card moves when the answers come', async ({ page }) => {
  await signIn(page);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  await expect(button(page, 'Notifications (1)')).toBeVisible();
  await page.waitForLoadState('networkidle');
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/app/**', (route) => held.then(() => route.continue()));
  await page.reload();
  const before = await tileOf(page, 'Floor lamp').boundingBox();
  await expect(page.getByRole('progressbar')).toBeHidden();
  release();
  await expect(button(page, 'Notifications (1)')).toBeVisible();
  expect(await tileOf(page, 'Floor lamp').boundingBox()).toEqual(before);
});

test('of 250 favourites only those near the sight are drawn', async ({ page, home }) => {
  const villa = home.world.homes[1]!;
  villa.favourites = villa.devices.map(({ deviceId }) => ({ type: UnitType.device, uuid: deviceId }));
  const [first, last] = [villa.devices[0]!, villa.devices.at(-1)!].map(({ name }) => tileOf(page, name));
  await signIn(page);
  await switchHome(page, 'Maple House', 'Lakeside Villa');
  await expect(first!).toBeInViewport();
  await button(page, 'Edit').scrollIntoViewIfNeeded();
  await expect(last!).toBeInViewport();
  await expect(first!).toHaveCount(0);
  expect(await page.getByRole('group').count()).toBeLessThan(60);
});

test('cards out of sight are not drawn under another screen, whose slide they would hold up', async ({ page }) => {
  const card = (name: string) => page.getByRole('group', { name, exact: true, includeHidden: true });
  await signIn(page, undefined, 'SystemSettingScreen');
  await expect(card('Floor lamp')).toBeAttached();
  await page.waitForLoadState('networkidle');
  await expect(card('Front door')).toHaveCount(0);
  await button(page, 'Back').click();
  await expect(card('Front door')).toBeAttached();
});

test('when the current home is taken away, another one shows on the first tab', async ({ page, home }) => {
  await signIn(page);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual(['2001']);
  await page.getByRole('tab', { name: 'Room' }).click();
  await button(page, 'More').first().click();
  await expect(page.getByRole('menu')).toBeVisible();
  await home.push('home_auth_modify', { authModifyType: 2, homeId: '2001' });
  removeHome(home.world, home.world.homes[0]!);
  await expect(page.getByRole('menu')).toHaveCount(0);
  await expect(button(page, 'Lakeside Villa')).toBeVisible({ timeout: 15_000 });
  await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
});
