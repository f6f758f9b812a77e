import type { Locator } from '@playwright/test';
import { button, expectToast } from '../support/account';
import { restOf, swipe } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { otherPhone } from '../support/otherPhone';
import { watchTiles } from '../support/redraws';
import { deviceNamed, requests } from '../support/tiles';
import { card, chooseFromMenu, expectNames, hold, openTab, roomNamed, section, tab } from './support';

test('the room page opens at a category, shows hidden devices on demand, and follows the home @quirks', async ({ page, home }) => {
  await openTab(page, 'Room');
  await card(page, 'Kitchen').getByRole('button', { name: 'Music' }).tap();
  await expect(page.getByRole('button', { name: 'Music' })).toHaveAttribute('aria-current', 'true');
  await expect(section(page, 'Lighting').getByRole('heading')).not.toBeInViewport();
  await expect(card(page, 'Speaker')).toBeInViewport({ ratio: 1 });
  await expect(tab(page, 'Scene')).toBeInViewport();

  await expect(card(page, 'Leak sensor')).toBeHidden();
  await button(page, 'Show hidden devices').tap();
  await expect(card(page, 'Leak sensor')).toBeVisible();
  const { deviceId } = deviceNamed(home, 'Leak sensor');
  await (
    await otherPhone(home)
  )('modifyDeviceStructId', { deviceId, structId: '' });
  await expect(card(page, 'Leak sensor'), 'a device that another phone took out of the room').toBeHidden();

  const operator = (call: string, data: object) => page.request.post(`/operator/${call}`, { data });
  await operator('remove', { deviceId: deviceNamed(home, 'Speaker').deviceId });
  await expect(section(page, 'Background Music')).toBeHidden();
  await operator('device', { kind: 'defaultaircon', name: 'Cooler', roomId: roomNamed(home, 'Kitchen').structId });
  await expect(button(page, 'Air Conditioning')).toBeVisible();
});

test('the room page, opened by a link, shows stored devices when its load fails, retries, and runs and deletes a scene', async ({
  page,
  home,
}) => {
  await home.fault({ path: '/room/getRoomDetailV2', kind: 'refuse', times: 99 });
  await signIn(page, undefined, `RoomDetailScreen?roomId=${roomNamed(home, 'Lounge').structId}`);
  await expect(page.getByRole('heading', { name: 'Lounge' })).toBeVisible();
  // The page loads again by itself when the start has found the home.
  await expect.poll(async () => (await home.log()).some(({ path }) => path === '/main/getMainPageInfoV2')).toBe(true);
  await expect(card(page, 'Floor lamp')).toBeVisible();
  await expect(card(page, 'Fireplace'), 'a device without a category').toBeAttached();
  await tab(page, 'Scene').tap();
  await expect(button(page, 'Retry')).toBeVisible();
  await home.fault();
  await button(page, 'Retry').tap();
  await tab(page, 'Device').tap();
  await swipe(section(page, 'Lighting').getByRole('heading'), -260, 12);
  await expect(tab(page, 'Scene')).toHaveAttribute('aria-selected', 'true');

  await button(page, 'Film night').tap();
  await expect.poll(async () => (await home.log()).filter(({ kind }) => kind === 'scene')).toHaveLength(1);
  // The scene opens its device when it has run.
  await expect(page.getByRole('heading', { name: 'Film player' })).toBeVisible();
  await button(page, 'Back').last().tap();
  await hold(button(page, 'Party colours'), page.getByRole('menu'));
  await page.getByRole('menuitem', { name: 'Delete' }).tap();
  await button(page, 'OK').tap();
  await expect(button(page, 'Party colours')).toBeHidden();
  expect(home.world.homes[0]!.scenes.map(({ sceneName }) => sceneName)).not.toContain('Party colours');

  // What was made automatic stays in sight.
  await hold(button(page, 'Film night'), page.getByRole('menu'));
  await page.getByRole('menuitem', { name: 'Edit' }).tap();
  await button(page, /^Trigger Type/).tap();
  await button(page, 'Automatic Trigger').tap();
  await button(page, 'Save').tap();
  await expect(tab(page, 'Auto')).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, 'Film night')).toBeInViewport();
});

test('each tab of a category page keeps its own rooms when a floor is deleted elsewhere', async ({ page, home }) => {
  const maple = home.world.homes[0]!;
  await openTab(page, 'Category');
  await button(page, 'Lighting').tap();
  await expectNames(page.getByRole('region'), ['Lounge', 'Kitchen', 'Hall', 'Bathroom']);
  // While the page slides in, a tap would scroll its floors.
  await restOf(button(page, 'Hall'));
  await button(page, 'Hall').tap();
  await expect(card(page, 'Porch light')).toBeInViewport();
  await tab(page, 'Upstairs').tap();
  await expectNames(page.getByRole('region'), ['Bedroom', 'Study', 'Bathroom']);

  const deleteFloor = async (place: number) => {
    maple.floors.splice(place, 1);
    await home.push('struct_modify', {}, maple.homeId);
  };
  await deleteFloor(0);
  await expect(page.getByRole('tab')).toHaveText(['Upstairs', 'Attic']);
  await expect(tab(page, 'Upstairs')).toHaveAttribute('aria-selected', 'true');
  await expect(card(page, 'Bedside lamp')).toBeInViewport();
  await tab(page, 'Attic').tap();
  await expect(page.getByText('No data yet')).toBeInViewport();
  await deleteFloor(1);
  await expect(card(page, 'Bedside lamp')).toBeInViewport();
});

test('a pushed value redraws only its own disc, and only its own tile', async ({ page, home }) => {
  const { deviceId } = deviceNamed(home, 'Mirror light');
  await openTab(page, 'Room');
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  await expect(button(card(page, 'Bathroom'), 'Lighting')).toBeVisible();
  // Loading redraws too, so a round is repeated until it falls into a quiet moment.
  const expectRedrawn = (selector: string, shown: (on: boolean) => Locator, names: string[]) =>
    expect(async () => {
      const redrawn = await watchTiles(page, `${selector}:not([inert] *)`);
      for (const on of [true, false]) {
        await home.value({ deviceId, funNo: 'switch', funVal: String(on) });
        await expect(shown(on)).toBeVisible();
      }
      expect(await redrawn()).toEqual(names);
    }).toPass({ timeout: 15_000 });

  await expectRedrawn('[role=group] [role=button]', (on) => button(card(page, 'Bathroom'), on ? 'Lighting, On' : 'Lighting'), ['Lighting']);
  await tab(page, 'Category').tap();
  await button(page, 'Lighting').tap();
  await expect(card(page, 'Mirror light')).toBeAttached();
  await expectRedrawn('[role=group]', (checked) => card(page, 'Mirror light').getByRole('switch', { checked }), ['Mirror light']);
});

test('a floor with only hidden devices offers them', async ({ page, home }) => {
  deviceNamed(home, 'Floor heating').hideStatus = true;
  await signIn(page, undefined, 'CategoryDetail?id=7');
  await button(page, 'Show hidden devices').tap();
  await expect(card(page, 'Floor heating')).toBeVisible();
});

test("an uploaded picture becomes the room's background, and a refused choice loses its tick", async ({ page, home }) => {
  const { structId, bgIndex } = roomNamed(home, 'Lounge');
  await home.phone({ photo: 'garden' });
  await signIn(page, undefined, `RoomBackground?roomId=${structId}&bgIndex=${bgIndex}&change=text`);
  const first = page.getByRole('radio').first();
  await tab(page, 'Custom pictures').tap();
  await button(page, 'Add custom background').tap();
  await button(page, /album/i).tap();
  await first.tap();
  await button(page, 'OK').tap();
  await expect.poll(() => roomNamed(home, 'Lounge').bgFileId).toBeTruthy();

  await home.fault({ path: '/room/modifyStructBgImgV2', kind: 'refuse' });
  await tab(page, 'Recommended pictures').tap();
  await first.tap();
  const refused = page.waitForResponse('**/modifyStructBgImgV2*');
  await button(page, 'OK').tap();
  await refused;
  await expect(first).not.toBeChecked();
  await tab(page, 'Custom pictures').tap();
  await expect(first).toBeChecked();

  await button(page, 'Back').tap();
  await tab(page, 'Room').tap();
  await button(page, 'Lounge').tap();
  await expect(card(page, 'Floor lamp')).toBeVisible();
  await expect(page.locator(`img[src$="${roomNamed(home, 'Lounge').bgFileId}"]:not([inert] *)`)).toBeVisible();
});

test("a category's background is uploaded, chosen and deleted", async ({ page, home }) => {
  await home.phone({ photo: 'pool' });
  await openTab(page, 'Category');
  await chooseFromMenu(page, 'Lighting', 'Background setting');
  await tab(page, 'Custom pictures').tap();
  await button(page, 'Add custom background').tap();
  await button(page, /album/i).tap();
  await page.getByRole('radio').tap();
  await button(page, 'OK').tap();
  await expect(button(page, 'Lighting').locator('img')).toHaveAttribute('src', /\/files\//);

  await chooseFromMenu(page, 'Lighting', 'Background setting');
  await tab(page, 'Custom pictures').tap();
  await button(page, 'More: Custom pictures 1').press('Enter');
  await expect(button(page, 'Delete')).toBeInViewport({ ratio: 0.9 });
  await button(page, 'Delete').click();
  await button(page, 'OK').click();
  await expectToast(page, 'Deleted');
  await expect(page.getByRole('radio')).toHaveCount(0);
});

test('a refused camera, a cancelled album and a failed picker upload nothing', async ({ page, home }) => {
  const uploads = () => requests(home, '/room/uploadStructImgBig');
  async function pick(source: RegExp) {
    await button(page, 'Add custom background').press('Enter');
    await button(page, source).press('Enter');
    await expect(button(page, source)).toBeHidden();
  }
  await home.phone({ os: 'android', photo: 'garden', camera: 'refused' });
  await signIn(page, undefined, `RoomBackground?roomId=${roomNamed(home, 'Lounge').structId}`);
  await tab(page, 'Custom pictures').tap();
  await pick(/^take/i);
  await expect(page.getByRole('alertdialog')).toContainText('Camera permission');
  await page.keyboard.press('Escape');
  for (const photo of ['cancel', 'fail'] as const) {
    await home.phone({ photo });
    await pick(/album/i);
  }
  await home.phone({ photo: 'garden', camera: 'granted' });
  await pick(/^take/i);
  await expect(page.getByRole('radio')).toHaveCount(1);
  expect(await uploads()).toMatchObject([{ fields: { fileName: 'garden', suffix: 'jpg' } }]);
});
