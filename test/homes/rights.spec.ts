import type { Page } from '@playwright/test';
import { accessChanged, stamp } from '../../simulator/changes';
import { sharesOf } from '../../simulator/cloud/guests';
import { shareRooms } from '../../simulator/homes/shares';
import { chooseFromMenu } from '../rooms/support';
import { button, expectToast } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { otherPhone } from '../support/otherPhone';
import { deviceNamed, requests, tileOf } from '../support/tiles';
import { answer, jonas, lena, MAPLE, secondPhone, swipeAction, typeName, VILLA } from './support';

type Home = Parameters<typeof otherPhone>[0];

async function setAdmin(home: Home, authLevel: 0 | 1) {
  const owner = await otherPhone(home);
  await owner('setFamilyMemberAuthLevel', { homeId: MAPLE, memberId: jonas.memberId, authLevel });
}

const sceneKeys = (page: Page) => page.getByRole('menuitem').filter({ hasText: /^(Edit|Copy|Delete)$/ });

async function expectSceneKeys(page: Page, count: number) {
  await button(page, 'Good night').click({ delay: 900 });
  await expect(page.getByRole('menuitem').first()).toBeVisible();
  await expect(sceneKeys(page)).toHaveCount(count);
  await page.keyboard.press('Escape');
}

test('a right that is taken while the phone is out of reach, and given back while it is awake, shows at once', async ({
  home,
  browser,
}) => {
  await setAdmin(home, 1);
  const page = await secondPhone(browser, home.url, 'AllScenePage');
  await expect.poll(async () => (await home.channel()).cloud.phones).toContain(MAPLE);
  await expectSceneKeys(page, 3);

  for (const scenesChange of [false, true]) {
    await home.phone({ network: 'none' }, 'second');
    await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([]);
    await setAdmin(home, 0);
    if (scenesChange) stamp(home.world.homes[0]!, 'scene');
    await home.phone({ network: 'home' }, 'second');
    await expect(button(page, 'Add')).toBeHidden();
    await expectSceneKeys(page, 0);

    await setAdmin(home, 1);
    await expect(button(page, 'Add')).toBeVisible();
    await expectSceneKeys(page, 3);
  }
  await page.context().close();
});

test('open screens lose the controls of a right that is taken', async ({ home, browser }) => {
  const { deviceId } = deviceNamed(home, 'Floor lamp');
  const page = await secondPhone(browser, home.url);
  for (const [route, control] of [
    [`DeviceSetting?deviceId=${deviceId}`, 'Delete'],
    ['CircRhythmScreen', 'Add'],
    [`HomeInviteMemberScreen?homeId=${MAPLE}`, 'Refresh'],
  ] as const) {
    await setAdmin(home, 1);
    // Otherwise the last page's registration would be taken for the new one's.
    await page.goto('about:blank');
    await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([]);
    await page.goto(`/phone/${route}`);
    await expect(button(page, control)).toBeVisible();
    await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([MAPLE]);
    await setAdmin(home, 0);
    await expect(button(page, control)).toBeHidden();
  }
  await page.context().close();
});

test("a share that ends while the guest's phone is out of reach: all of that home closes and is forgotten, and the next one shows", async ({
  home,
  browser,
}) => {
  const villa = home.world.homes[1]!;
  const rooms = villa.floors.flatMap((floor) => floor.rooms.map(({ structId }) => structId));
  const share = shareRooms(home.world, villa, jonas.memberId, rooms, true);
  const page = await secondPhone(browser, home.url);
  await button(page, 'Maple House').click();
  await page.getByRole('radio', { name: 'Lakeside Villa' }).click();
  await expect(button(page, 'All lights off')).toBeVisible();
  await page.goto(`/phone/DeviceSetting?deviceId=${villa.devices[0]!.deviceId}`);
  await button(page, /^Device name/).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([VILLA]);

  await home.phone({ network: 'none' }, 'second');
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([]);
  sharesOf(home.world).delete(share);
  await home.phone({ network: 'home' }, 'second');
  await expectToast(page, 'You no longer have access to "Lakeside Villa"');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(button(page, 'Maple House')).toBeVisible();
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  const stored = await page.evaluate((homeId) => Object.keys(localStorage).filter((key) => key.includes(homeId)), VILLA);
  expect(stored).toEqual([]);
  await page.context().close();
});

test('a room that is no longer shared, while the phone is awake or out of reach, goes from search results and an open log', async ({
  home,
  browser,
}) => {
  const maple = home.world.homes[0]!;
  maple.members = maple.members.filter(({ memberId }) => memberId !== jonas.memberId);
  const [lounge, , hall] = maple.floors[0]!.rooms.map(({ structId }) => structId) as [string, string, string];
  const share = shareRooms(home.world, maple, jonas.memberId, [lounge, hall]);
  const page = await secondPhone(browser, home.url, 'SceneLogScreen');
  const isRegistered = () => expect.poll(async () => (await home.channel()).cloud.phones).toEqual([MAPLE]);

  await expect(page.getByText(/^Film night/).first()).toBeVisible();
  await isRegistered();
  // The scenes are an administrator's to edit. Runs with photos, further down, show those to everybody.
  await expect(page.getByText('Look up Detail').first()).not.toBeInViewport();
  share.roomIds = [hall];
  accessChanged(home.simulation, maple, jonas.memberId, 'changed');
  await expect(page.getByText(/^Film night/)).toHaveCount(0);
  await expect(page.getByText(/^Light on the stairs/).first()).toBeVisible();

  share.roomIds = [lounge, hall];
  await page.goto('/phone/SearchScreen');
  await page.getByRole('searchbox').fill('l');
  await page.getByRole('searchbox').press('Enter');
  await expect(page.getByText('Lounge', { exact: true }).last()).toBeVisible();
  await isRegistered();
  await home.phone({ network: 'none' }, 'second');
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([]);
  share.roomIds = [hall];
  await home.phone({ network: 'home' }, 'second');
  await expect(page.getByText(/Lounge/)).toHaveCount(0);
  await expect(page.getByText('Hall', { exact: true }).last()).toBeVisible();
  await page.context().close();
});

test('a control that is refused because the share has ended, of which no push told, leaves the home', async ({ home, browser }) => {
  const maple = home.world.homes[0]!;
  maple.members = maple.members.filter(({ memberId }) => memberId !== jonas.memberId);
  const lamp = deviceNamed(home, 'Floor lamp');
  const share = shareRooms(home.world, maple, jonas.memberId, [lamp.roomId!]);
  const page = await secondPhone(browser, home.url, `DeviceDetail?deviceId=${lamp.deviceId}`);
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([MAPLE]);
  await expect(button(page, 'Turn off')).toBeVisible();
  sharesOf(home.world).delete(share);
  await button(page, 'Turn off').click();
  await expectToast(page, 'You no longer have access to "Maple House"');
  await expect(button(page, 'Create Home')).toBeVisible();
  await page.context().close();
});

test("on the home's page a member is told before anything opens, only the creator hands the home over, and a guest sees no people", async ({
  home,
  browser,
}) => {
  const page = await secondPhone(browser, home.url, `HomeManageScreen?homeId=${MAPLE}`);
  const name = button(page, /^Home name/);
  const handOver = button(page, 'transfer home ownership');
  await name.click();
  await expectToast(page, 'You need admin rights for this');
  await button(page, 'Invite members').click();
  await expectToast(page, "You don't have permission to invite members");
  await expect(page.getByRole('dialog')).toBeHidden();

  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([MAPLE]);
  await setAdmin(home, 1);
  await expect(button(page, /^Members/)).toContainText('Manage');
  await expect(handOver).toBeHidden();
  await name.click();
  await expect(page.getByRole('dialog')).toBeVisible();

  const villa = home.world.homes[1]!;
  shareRooms(home.world, villa, jonas.memberId, [villa.floors[0]!.rooms[0]!.structId]);
  await page.goto(`/phone/HomeManageScreen?homeId=${VILLA}`);
  await expect(button(page, 'Leave this home')).toBeVisible();
  await expect(button(page, 'Invite members')).toBeHidden();
  await expect(page.getByText(/^Members/)).toHaveCount(0);
  await page.context().close();
});

test('"Leave this home" never deletes the home: if it was handed over meanwhile the user is asked anew, and if nobody knows nothing is sent', async ({
  home,
  browser,
}) => {
  await setAdmin(home, 1);
  const page = await secondPhone(browser, home.url, `HomeManageScreen?homeId=${MAPLE}`);
  const question = page.getByRole('alertdialog');
  await button(page, 'Leave this home').click();
  await expect(question).toContainText('Leave this home?');
  const owner = await otherPhone(home);
  await owner('changeHomeAdmin', { homeId: MAPLE, memberId: jonas.memberId });
  await answer(page, 'OK');
  await expect(question).toContainText('Delete it?');
  await answer(page, 'Cancel');

  await home.fault({ path: '/home/getHomeForm', kind: 'refuse' });
  await button(page, 'Delete home').click();
  await answer(page, 'OK');
  await expect(page.getByRole('status')).toBeVisible();
  expect(await requests(home, '/home/delHome')).toEqual([]);
  await home.fault();
  await page.context().close();
});

test('a home that was handed over says only that it is done, also when its former owner manages nothing there any more', async ({
  page,
  home,
}) => {
  const maple = home.world.homes[0]!;
  maple.members.find(({ memberId }) => memberId === maple.ownerId)!.authLevel = 0;
  // An owner needs no other right for it.
  await home.fault({ path: '/auth/getInviteMemberForm', kind: 'alter', times: 99, set: { 'obj.canManageMember': null } });
  await signIn(page, undefined, `HomeManageScreen?homeId=${MAPLE}`);
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([MAPLE]);
  await button(page, 'transfer home ownership').click();
  await button(page, 'Jonas').click();
  // Messages replace each other, so all of them are collected.
  await page.evaluate(() => {
    // On a slow phone the list is still sliding away when the right is lost.
    const frame = requestAnimationFrame;
    window.requestAnimationFrame = (draw) => window.setTimeout(() => frame(draw), 1000);
    const said: string[] = [];
    const read = () => document.querySelectorAll('[role=status]').forEach(({ textContent }) => said.push(textContent ?? ''));
    new MutationObserver(read).observe(document.body, { childList: true, subtree: true });
    Object.assign(window, { said });
  });
  await answer(page, 'OK');
  await expect(button(page, 'Leave this home')).toBeVisible();
  await expect(page.getByRole('status')).toBeHidden();
  expect(await page.evaluate(() => [...new Set((window as unknown as { said: string[] }).said)])).toEqual(['Done']);
});

const NEEDS_ADMIN = 'You need admin rights for this';

/** The kinds of controls that begin a change of the home. */
const edits: [what: string, route: string, tap: (page: Page, home: Operator) => Promise<unknown>][] = [
  ['a text row', 'DeviceSetting', (page) => button(page, /^Device name/).click()],
  ['a picker', 'DeviceSetting', (page) => button(page, /^Room/).click()],
  ['a switch', 'DeviceSetting', (page) => page.getByRole('switch', { name: 'Turn off voice control' }).click()],
  ['a row that opens a screen', 'DeviceSetting', (page) => button(page, /^Device icon/).click()],
  [
    "a player's amplifier",
    'DeviceSetting',
    async (page, home) => {
      const player = (await home.state()).homes[0]!.devices.find(({ name }) => name === 'Film player')!;
      await page.goto(`/phone/DeviceSetting?deviceId=${player.deviceId}`);
      await button(page, /^Bind amplifier/).click();
    },
  ],
  ['an add button', 'VoiceName', (page) => button(page, 'Add').click()],
  ['a swipe key', 'VoiceName', (page) => swipeAction(page, 'Big lamp', 'Edit')],
  [
    "a card's menu",
    'AllScenePage',
    async (page) => {
      await button(page, 'Good night').click({ delay: 900 });
      await page.getByRole('menuitem', { name: 'Hide' }).click();
    },
  ],
  ['the devices that Apple Home shows', 'VoiceManageScreen', (page) => button(page, /^Gateway/).click()],
  ['the security device in Apple Home', 'VoiceManageScreen', (page) => button(page, '添加安防').first().click()],
  ['the link to Apple Home', 'VoiceSettingScreen', (page) => button(page, /^HomeKit/).click()],
  ['the log of all scenes', 'SceneLogScreen', (page) => button(page, 'Clear').click()],
  ['the order of the categories', 'Category', (page) => chooseFromMenu(page, 'Lighting', 'Pin to top')],
  ['a link', 'SearchScreen', (_, home) => home.phoneAction('link', { link: 'zqv://AddSceneScreen' }, 'second')],
];

test('whoever may not change the home is told at the tap, and nothing is sent that would be refused', async ({ home, browser }) => {
  const lamp = deviceNamed(home, 'Floor lamp');
  lamp.aliases = ['Big lamp'];
  const page = await secondPhone(browser, home.url);
  // The right comes with the list of scenes. Until then everybody may edit.
  await expect.poll(() => page.evaluate(() => Object.keys(localStorage).some((key) => key.includes('sceneListFlags')))).toBe(true);
  const open = (route: string) => page.goto(`/phone/${route}?deviceId=${lamp.deviceId}`);
  for (const [what, route, tap] of edits)
    await test.step(what, async () => {
      await open(route);
      await tap(page, home);
      await expectToast(page, NEEDS_ADMIN);
      await expect(page.getByRole('dialog')).toBeHidden();
      await expect(page).toHaveURL(new RegExp(`/${route}\\?`));
    });
  expect((await home.log()).filter(({ outcome }) => outcome === 'refused')).toEqual([]);

  await open('DeviceSetting');
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([MAPLE]);
  await setAdmin(home, 1);
  await expect(button(page, 'Delete')).toBeVisible();
  await button(page, /^Device name/).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.context().close();
});

test('the first screen of a start counts the right as it is now, not as it was when the app was closed', async ({ home, browser }) => {
  const page = await secondPhone(browser, home.url);
  const close = async () => {
    await page.goto('about:blank');
    await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([]);
  };
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([MAPLE]);
  await close();
  await setAdmin(home, 1);
  await page.goto('/phone/FindDsmBlueScreen');
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([MAPLE]);
  await expect(page).toHaveURL(/FindDsmBlueScreen/);
  await expect(page.getByText('Search devices')).toBeVisible();
  await close();
  await setAdmin(home, 0);
  await page.goto('/phone/FindDsmBlueScreen');
  await expectToast(page, NEEDS_ADMIN);
  await expect(page).not.toHaveURL(/FindDsmBlueScreen/);
  await page.context().close();
});

test("only a home's own administrators get to its floors, rooms and people: a guest with admin rights is told before typing", async ({
  home,
  browser,
}) => {
  const maple = home.world.homes[0]!;
  maple.members = maple.members.filter(({ memberId }) => memberId !== jonas.memberId);
  const lamp = deviceNamed(home, 'Floor lamp');
  shareRooms(home.world, maple, jonas.memberId, [lamp.roomId!], true);
  const page = await secondPhone(browser, home.url, `DeviceSetting?deviceId=${lamp.deviceId}`);
  for (const add of ['Add floor', 'Add Room']) {
    await button(page, /^Room/).click();
    await button(page.getByRole('dialog'), add).click();
    await expectToast(page, NEEDS_ADMIN);
    // The question is asked again.
    await expect(button(page.getByRole('dialog'), add)).toBeVisible();
    await page.keyboard.press('Escape');
  }
  for (const route of [`HomeMemberManageScreen?homeId=${MAPLE}`, `HomeMemberDetailScreen?homeId=${MAPLE}&memberId=${jonas.memberId}`]) {
    await page.goto(`/phone/${route}`);
    await expectToast(page, NEEDS_ADMIN);
    await expect(page).not.toHaveURL(/HomeMember/);
  }
  expect((await home.log()).filter(({ outcome }) => outcome === 'refused')).toEqual([]);
  await page.context().close();
});

test('whoever manages the people of a home and not its rooms gets to the people, and the other way round', async ({ home, browser }) => {
  const mill = home.world.homes.find(({ homeName }) => homeName === 'Old Mill')!;
  const page = await secondPhone(browser, home.url, `HomeManageScreen?homeId=${mill.homeId}`, lena);
  await button(page, /^Members/).click();
  await button(page, /^Noor/).click();
  await typeName(page, /^Note/, 'Landlady');
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([mill.homeId]);
  const self = mill.members.find(({ memberId }) => memberId === lena.memberId)!;
  self.manages = 'rooms';
  accessChanged(home.simulation, mill, lena.memberId, 'changed');
  await expectToast(page, NEEDS_ADMIN);
  await expect(button(page, 'Rooms and devices')).toBeVisible();
  await button(page, /^Home name/).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');

  self.manages = 'people';
  accessChanged(home.simulation, mill, lena.memberId, 'changed');
  await expect(button(page, 'Rooms and devices')).toBeHidden();
  // The service alone knows whether she may rename the home, also while it can't say what she manages.
  for (const path of [undefined, '/auth/getInviteMemberForm']) {
    if (path) await home.fault({ path, kind: 'refuse', times: 99 });
    await page.reload();
    await expect(async () => {
      await button(page, /^Home name.*Mill/).click();
      await expect(page.getByRole('dialog')).toBeVisible({ timeout: 1000 });
    }).toPass();
  }
  await home.fault();
  await page.goto(`/phone/AddRoomScreen?homeId=${mill.homeId}`);
  await expectToast(page, NEEDS_ADMIN);
  await expect(page).not.toHaveURL(/AddRoomScreen/);
  await page.context().close();
});

test('a home without devices offers a first one only to whoever may add it', async ({ home, browser }) => {
  const empty = home.world.homes.find(({ devices }) => devices.length === 0)!;
  empty.members.push({ memberId: jonas.memberId, authLevel: 0, joinDate: '2025-12-01' });
  home.world.homes = [empty];
  const page = await secondPhone(browser, home.url, 'Category');
  await expect(button(page, 'Refresh')).toBeVisible();
  await expect(button(page, 'Add Device')).toBeHidden();
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([empty.homeId]);
  const owner = await otherPhone(home);
  await owner('setFamilyMemberAuthLevel', { homeId: empty.homeId, memberId: jonas.memberId, authLevel: 1 });
  await expect(button(page, 'Add Device')).toBeVisible();
  await page.context().close();
});
