import { UnitType } from '#/service/main';
import { sharesOf } from '../../simulator/cloud/guests';
import { leaveHome } from '../../simulator/world';
import { answer, jonas, secondPhone, swipeAction, typeName } from '../homes/support';
import { button, expectToast } from '../support/account';
import { signedIn } from '../support/browser';
import { restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed, faceOf, requests } from '../support/tiles';
import { card, expectNames, hold, roomNamed, tab } from './support';

for (const [name, first] of [
  ['Room', 'Lounge'],
  ['Category', 'Lighting'],
] as const)
  test(`a first start on the ${name} tab says that it is loading or has failed, and then finds the home`, async ({ page, home }) => {
    const path = '/main/getMainPageInfoV2';
    await home.fault({ path, kind: 'refuse', ms: 2000, times: 99 });
    let refusals = 0;
    page.on('response', (response) => void (refusals += Number(response.url().includes(path))));
    await signedIn(page, home.url, undefined, name);
    await expect(page.getByRole('switch', { name: 'Grid layout' })).toBeVisible();
    await expect(page.getByRole('progressbar')).toBeVisible();
    await expect(page.getByText('Loading failed')).toBeVisible();
    // The app asks again by itself. After that it is left to the button.
    async function askedMeanwhile() {
      const before = refusals;
      await page.waitForTimeout(3000);
      return refusals - before;
    }
    await expect.poll(askedMeanwhile).toBe(0);
    await home.fault();
    await button(page, 'Retry').tap();
    await expect(card(page, first)).toBeVisible();
  });

test('a start on the Room tab loads the devices too', async ({ page }) => {
  await signIn(page, undefined, 'Room');
  await expect(button(card(page, 'Lounge'), 'Lighting, On')).toBeVisible();
});

test('a room that another phone renames and deletes changes on its page and on the Home tab', async ({ page, home, browser }) => {
  const maple = home.world.homes[0]!;
  maple.members.find(({ memberId }) => memberId === jonas.memberId)!.authLevel = 1;
  maple.favourites = ['Study', 'Hall'].map((name) => ({ type: UnitType.room, uuid: roomNamed(home, name).structId }));
  await signIn(page);
  await button(page, 'Study').tap();
  await expect(page.getByRole('heading', { name: 'Study' })).toBeVisible();

  const other = await secondPhone(browser, home.url, 'RoomManagementScreen');
  await swipeAction(other, 'Study', 'Edit');
  await typeName(other, /^Room name/, 'Office');
  await button(other, 'OK').click();
  await expect(page.getByRole('heading', { name: 'Office' })).toBeVisible();
  await button(page, 'Back').tap();
  await button(page, 'Office').tap();

  await swipeAction(other, 'Office', 'Delete');
  await answer(other, 'OK');
  await expect(button(page, 'Hall')).toBeVisible();
  await expect(button(page, 'Office')).toBeHidden();
  await expect(page.getByRole('status')).toBeHidden();
  await other.context().close();
});

test("a guest's tabs hold only the shared room, and a category's button leaves the other rooms alone", async ({ page, home }) => {
  const maple = home.world.homes[0]!;
  leaveHome(home.world, maple, jonas.memberId);
  sharesOf(home.world).add({
    shareId: 'stay',
    homeId: maple.homeId,
    from: maple.ownerId,
    to: jonas.memberId,
    tel: jonas.phone,
    startTime: 0,
    endTime: 0,
    forever: true,
    admin: false,
    accepted: true,
    floorIds: [],
    roomIds: [roomNamed(home, 'Study').structId],
    categoryIds: ['10'],
  });
  await signIn(page, jonas, 'Room');
  await expectNames(page.getByRole('group'), ['Study']);
  await expect(page.getByRole('heading', { name: 'My Room' })).toBeVisible();
  await tab(page, 'Category').tap();
  await expectNames(page.getByRole('group'), ['Lighting']);
  await button(page, 'All off').tap();
  await answer(page, 'OK');
  await expectToast(page, 'Done');
  expect(await requests(home, '/category/triggerBtn')).toHaveLength(1);
  expect(deviceNamed(home, 'Floor lamp').values.switch).toBe('true');
});

test("a category's rooms and tiles are ordered, and a room's scene is deleted, on the sorting screens", async ({ page, home }) => {
  await signIn(page, undefined, 'CategoryDetail?id=10');
  const place = (name: string) => page.getByRole('slider', { name, exact: true });
  await restOf(button(page, 'Kitchen'));
  await hold(button(page, 'Kitchen'), place('Kitchen'));
  await place('Kitchen').press('ArrowUp');
  await button(page, 'Done').click();
  await expectNames(page.getByRole('region'), ['Kitchen', 'Lounge', 'Hall', 'Bathroom']);

  await hold(faceOf(page, 'Worktop light'), page.getByRole('checkbox', { name: 'Worktop light' }));
  await place('Worktop light').press('ArrowUp');
  await button(page, 'Done').click();
  await expect(page.getByRole('group').first()).toHaveAccessibleName('Worktop light');

  await page.goto(`/phone/RoomDetailScreen?roomId=${roomNamed(home, 'Lounge').structId}`);
  await tab(page, 'Scene').click();
  await restOf(button(page, 'Film night'));
  await hold(button(page, 'Film night'), page.getByRole('menu'));
  await page.getByRole('menuitem', { name: 'More' }).click();
  await page.getByRole('checkbox', { name: 'Film night' }).click();
  await button(page, 'Delete').click();
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expect(button(page, 'Party colours')).toBeVisible();
  await expect(button(page, 'Film night')).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Lounge' })).toBeVisible();
});
