import { shareRooms } from '../../simulator/homes/shares';
import { leaveHome, roomsOf } from '../../simulator/world';
import { button, expectToast } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { loseAnswer } from '../support/loseAnswer';
import { requests, tileOf } from '../support/tiles';
import { answer, dragOnto, jonas, MAPLE, swipeAction, typeName, VILLA } from './support';

test('an account without a home creates one in the district that it picked, and deletes it again', async ({ page, home }) => {
  leaveHome(home.world, home.world.homes[0]!, jonas.memberId);
  await signIn(page, jonas, 'HomeListScreen');
  await expect(page.getByText('No data yet')).toBeVisible();
  await button(page, 'Create Home').click();
  await typeName(page, /^Home name/, 'Cabin');
  await button(page, 'Create').click();
  await expectToast(page, "Please select the home's location");

  // The first of two provinces with a Taizhou.
  await button(page, /^Home location/).click();
  const wheels = page.getByRole('spinbutton');
  for (const [wheel, to] of [
    [0, 'Shanghai'],
    [0, 'Jiangsu'],
    [1, 'Taizhou'],
  ] as const) {
    await wheels.nth(wheel).press('ArrowUp');
    await expect(wheels.nth(wheel)).toHaveAttribute('aria-valuetext', to);
  }
  await answer(page, 'OK');
  await expect(button(page, /^Home location/)).toContainText('Taizhou·Hailing');
  await loseAnswer(page, home, '/home/addHome', '/home/getFamilyHomeManageList');
  await button(page, 'Create').dblclick();
  await expectToast(page, 'No answer came, but it may have worked. Check the connection');
  await home.fault();
  await typeName(page, /^Home name/, 'Cabin');
  await button(page, 'Create').click();
  await expect(button(page, /^Cabin/)).toContainText('Current home');
  expect(home.world.homes.filter(({ homeName }) => homeName === 'Cabin')).toMatchObject([{ cityId: '321202' }]);

  await button(page, /^Cabin/).click();
  await button(page, 'Delete home').click();
  await answer(page, 'OK');
  await expect(page.getByText('No data yet')).toBeVisible();
  await expect(page.getByText(/no longer a member/)).toHaveCount(0);
});

test('a new account is led to a home of its own, and a new home to its first device', async ({ page, home }) => {
  const family = home.world.homes[0]!;
  leaveHome(home.world, family, jonas.memberId);
  await signIn(page, jonas);
  for (const name of ['Home', 'Room', 'Category']) {
    await page.getByRole('tab', { name }).click();
    await expect(button(page, 'Create Home')).toBeVisible();
  }
  await page.getByRole('tab', { name: 'Mine' }).click();
  // A guest accepts here what was shared, also without a home of their own.
  await button(page, 'Sharing').click();
  await expect(page.getByRole('tab', { name: 'Accept' })).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Wireless devices').click();
  await button(page.getByRole('alertdialog'), 'Create Home').click();
  await expect(page.getByRole('heading', { name: 'Create Home' })).toBeVisible();

  family.devices = [];
  family.favourites = [];
  // The question about the home page may hide the tabs at once.
  await signIn(page, undefined, 'Home');
  await button(page, 'Skip').click();
  await button(page, 'Add Device').click();
  await button(page, 'Add device').click();
  await expect(page).toHaveURL(/FindDeviceScreen/);

  await signIn(page);
  await page.getByRole('tab', { name: 'Category' }).click();
  await button(page, 'Add Device').click();
  await expect(button(page, 'Add device')).toBeVisible();

  await signIn(page);
  await page.getByRole('tab', { name: 'Room' }).click();
  await button(page, 'Kitchen').click();
  await button(page, 'Add Device').click();
  await expect(button(page, 'Add device')).toBeVisible();

  // Somebody shares a room while the app is away.
  await signIn(page, jonas);
  await expect(button(page, 'Create Home')).toBeVisible();
  const villa = home.world.homes[1]!;
  shareRooms(home.world, villa, jonas.memberId, [roomsOf(villa)[0]!.structId]).accepted = false;
  await home.phone({ foreground: false });
  await home.phone({ foreground: true });
  await expect(page.getByText('Somebody has shared a home with you')).toContainText('Lakeside Villa');
  await button(page, 'View').click();
  await button(page, /^Lakeside Villa.*Pending/).click();
  await answer(page, 'Accept');
  await button(page, 'Back').click();
  await expect(button(page, 'Lakeside Villa')).toBeVisible();
});

test('floors and rooms are added, dragged, edited and deleted, and the list of homes and the Room tab follow @quirks', async ({
  page,
  home,
}) => {
  test.slow();
  const floors = () => home.world.homes[0]!.floors;
  await signIn(page, undefined, 'HomeListScreen');
  await expect(button(page, /^Maple House/)).toContainText('7 rooms');
  await button(page, /^Maple House/).click();
  await button(page, 'Rooms and devices').click();
  await button(page, 'Add floor').click();
  await page.getByRole('radio', { name: 'Basement' }).click();
  await button(page, 'OK').click();
  await button(page, /^Basement/).click();
  for (const room of ['Gym', 'Garage']) {
    await button(page, 'Add Room').click();
    await page.getByRole('radio', { name: room }).click();
    await home.fault({ path: '/home/addOrUpdateRoom', kind: 'lose' });
    await button(page, 'OK').click();
    await expect(button(page, `More: ${room}`)).toHaveCount(1);
  }
  const place = (name: string) => page.getByRole('slider', { name, exact: true });
  await dragOnto(place('Gym'), place('Garage'));
  await expect.poll(() => floors()[3]?.rooms).toMatchObject([{ structName: 'Garage', bgIndex: 'car' }, { structName: 'Gym' }]);

  await home.fault({ path: '/room/sortStruct', kind: 'refuse' });
  await place('Gym').press('ArrowUp');
  await expect(page.getByRole('status')).toBeVisible();
  await expect(place('Gym')).toHaveAttribute('aria-valuenow', '2');
  await home.fault();

  await button(page, 'Back').click();
  await button(page, 'All').click();
  await swipeAction(page, 'Study', 'Edit');
  await typeName(page, /^Room name/, 'Office');
  await button(page, 'OK').click();
  await expect(button(page, 'More: Office')).toBeAttached();
  expect(floors()[1]!.rooms.map(({ structName }) => structName)).toContain('Office');

  await button(page, 'Back').click();
  await swipeAction(page, 'Attic', 'Delete');
  await answer(page, 'OK');
  await expect(button(page, /^Attic/)).toBeHidden();
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  await expect(button(page, /^Maple House/)).toContainText('9 rooms');
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Room', exact: true }).click();
  await expect(page.getByRole('tab', { name: 'Attic' })).toBeHidden();
  await page.getByRole('tab', { name: 'Basement' }).click();
  await expect(page.getByText(/^(Gym|Garage)$/).last()).toHaveText('Gym');
});

test('a room is renamed in its settings, one that failed to load cannot be saved, and a save keeps a name given elsewhere', async ({
  page,
  home,
}) => {
  const room = home.world.homes[0]!.floors[0]!.rooms[0]!;
  await signIn(page, undefined, `RoomSetting?roomId=${room.structId}`);
  await typeName(page, /^Room name/, 'Parlour');
  await button(page, /^Room Type/).click();
  await page.getByRole('spinbutton').press('ArrowUp');
  await answer(page, 'OK');
  await expect(button(page, /^Room Type/)).toContainText('Bedroom');
  expect(room).toMatchObject({ structName: 'Parlour', propertyId: '202' });

  await home.fault({ path: '/home/getRoomManageList', kind: 'refuse', times: 99 });
  await page.goto(`/phone/AddRoomScreen?roomId=${room.structId}&refresh=text`);
  await expect(button(page, 'Retry')).toBeVisible();
  await expect(button(page, 'OK')).toBeHidden();
  await home.fault();
  await button(page, 'Retry').click();
  await button(page, /^Room background/).click();
  await button(page, 'Back').click();
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([MAPLE]);
  room.structName = 'Salon';
  await home.push('struct_modify', { structId: room.structId }, MAPLE);
  await expect(button(page, /^Room name/)).toContainText('Salon');
  await button(page, 'OK').click();
  await expect(page.getByRole('tab', { name: 'Mine' })).toBeVisible();
  expect(room).toMatchObject({ structName: 'Salon', bgIndex: 'hall' });
});

test('a refused change of a home is not shown, and deleting one home leaves the other for an offline start', async ({ page, home }) => {
  await signIn(page);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  const storedKeys = (homeId: string) =>
    page.evaluate((id) => Object.keys(localStorage).filter((key) => key.includes(`deviceListMapChunk_${id}`)), homeId);
  await expect.poll(() => storedKeys(MAPLE)).not.toEqual([]);
  for (const [name, homeId] of [
    ['Lakeside Villa', VILLA],
    ['Maple House', MAPLE],
  ] as const) {
    await page.goto('/phone/HomeListSelectScreen');
    await button(page, `Enter: ${name}`).click();
    await answer(page, 'OK');
    await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([homeId]);
    await expect.poll(() => storedKeys(homeId)).not.toEqual([]);
  }

  await page.goto('/phone/HomeListScreen');
  await button(page, /^Lakeside Villa/).click();
  const lock = page.getByRole('switch', { name: 'Block debugging' });
  await home.fault({ path: '/home/setHomeForbidDebugStatus', kind: 'refuse' });
  await lock.click();
  await expect(page.getByRole('status')).toBeVisible();
  await expect(lock).not.toBeChecked();
  await home.fault();
  await lock.click();
  await expect(lock).toBeChecked();

  await home.fault({ path: '/home/modifyCityId', kind: 'refuse' });
  await button(page, /^Home location/).click();
  await page.getByRole('spinbutton').last().press('ArrowUp');
  await answer(page, 'OK');
  await expect.poll(() => requests(home, '/home/modifyCityId')).toMatchObject([{ outcome: 'refused', fields: { cityId: '320508' } }]);
  await expect(button(page, /^Home location/)).toContainText('Suzhou·Wuzhong');

  await button(page, 'Delete home').click();
  await answer(page, 'OK');
  await expect(button(page, /^Maple House/)).toBeVisible();
  await expect(button(page, /^Lakeside Villa/)).toBeHidden();
  expect(await storedKeys(VILLA)).toEqual([]);
  expect(await storedKeys(MAPLE)).not.toEqual([]);
  await home.phone({ network: 'none' });
  await page.goto('/phone/');
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
});
