import type { Page } from '@playwright/test';
import { shortcutsOf } from '../../simulator/service/shortcuts';
import { roomsOf, type World } from '../../simulator/world';
import { button, expectToast } from '../support/account';
import { placeDevices, type WantedDevice } from '../support/devices';
import { restOf, touch } from '../support/drag';
import { demoAccounts, expect, signIn, test } from '../support/fixture';
import { otherPhone } from '../support/otherPhone';
import { deviceNamed, faceOf, requests, tileOf } from '../support/tiles';
import { card, cardNames, lift } from './cards';

const lamps = (count: number) => Array.from({ length: count }, (_, index): WantedDevice => [`Lamp ${index + 1}`, 'templight']);

function favourites({ world }: { world: World }) {
  const home = world.homes[0]!;
  return home.favourites.map(({ uuid }) => home.devices.find(({ deviceId }) => deviceId === uuid)?.name);
}

async function openEditor(page: Page, device: string) {
  const finger = await touch(faceOf(page, device));
  await expect(card(page, device)).toBeVisible();
  await finger.release();
}

for (const by of ['mouse', 'touch'] as const)
  test(`a card dragged past the lower edge by ${by} scrolls the list, and the order holds after a reload`, async ({ page, home }) => {
    placeDevices(home, ...lamps(4), 'Air conditioner', 'Curtains', ...lamps(12).slice(4));
    await signIn(page);
    await (by === 'mouse' ? button(page, 'Edit').click() : openEditor(page, 'Lamp 1'));

    const pointer = await lift(page, 'Lamp 1', by);
    await pointer.move(0, 540);
    await expect(card(page, 'Lamp 12')).toBeInViewport();
    await expect(card(page, 'Lamp 2')).not.toBeInViewport();
    await expect
      .poll(async () => (await card(page, 'Lamp 1').boundingBox())!.y - (await card(page, 'Lamp 8').boundingBox())!.y)
      .toBeGreaterThan(50);
    expect(await requests(home, '/main/sortUnit')).toHaveLength(0);
    await pointer.release();

    await expect.poll(() => favourites(home).indexOf('Lamp 1')).toBeGreaterThan(8);
    expect(await cardNames(page)).toEqual(favourites(home));
    await expect(page.getByRole('heading', { name: '0 selected' })).toBeVisible();
    await button(page, 'Done').click();
    await expect(page.getByRole('group').first()).toHaveAccessibleName('Lamp 2');
    await page.reload();
    await expect(page.getByRole('group').first()).toHaveAccessibleName('Lamp 2');
  });

test('ticked favourites go to the top or are removed, and the Home tab follows after going back, also from a slow service', async ({
  page,
  home,
}) => {
  const [, , , , fifth] = placeDevices(home, ...lamps(6));
  await signIn(page);
  await openEditor(page, 'Lamp 1');
  await expect(page.getByText('Please select')).toBeVisible();

  for (const name of ['Lamp 6', 'Lamp 3', 'Lamp 4']) await card(page, name).click();
  await expect(page.getByRole('heading', { name: '3 selected' })).toBeVisible();
  await button(page, 'Pin to top').click();
  await expect.poll(() => favourites(home)).toEqual(['Lamp 3', 'Lamp 4', 'Lamp 6', 'Lamp 1', 'Lamp 2', 'Lamp 5']);

  await card(page, 'Lamp 4').click();
  await home.fault({ path: '/main/unFavUnit', kind: 'refuse', times: 1 });
  await button(page, 'Remove from Favorites').click();
  await expect(page.getByRole('status')).toBeVisible();
  await expect(card(page, 'Lamp 4')).toBeChecked();
  await button(page, 'Remove from Favorites').click();
  await expect(card(page, 'Lamp 4')).toBeHidden();

  await page.request.post('/operator/remove', { data: { deviceId: fifth!.deviceId } });
  await expect(card(page, 'Lamp 5')).toBeHidden();

  await home.fault({ path: '/main/sortUnit', kind: 'delay', ms: 1500, times: 1 });
  await page.getByRole('slider', { name: 'Lamp 6' }).press('ArrowUp');
  await page.goBack();
  await expect(page.getByRole('group').first()).toHaveAccessibleName('Lamp 6');
  await expect(tileOf(page, 'Lamp 4')).toBeHidden();
});

test('adding favourites brings back none that was removed, here or on another phone, and unticking one removes it', async ({
  page,
  home,
}) => {
  const [, , third] = placeDevices(home, ...lamps(4));
  await signIn(page);
  await button(page, 'Edit').click();
  await card(page, 'Lamp 4').click();
  await button(page, 'Remove from Favorites').click();
  await expect(card(page, 'Lamp 4')).toBeHidden();
  await (
    await otherPhone(home)
  )('unFavDevice', { ids: third!.deviceId });

  await button(page, 'Add Favorites').click();
  await button(page, 'Add Device').click();
  const box = (name: string) => page.getByRole('checkbox', { name });
  await expect(box('Lamp 4')).not.toBeChecked();
  await box('Lamp 2').click();
  await box('Light strip').click();
  await button(page, 'OK').click();
  await expect(tileOf(page, 'Light strip')).toBeVisible();
  expect(favourites(home)).toEqual(['Lamp 1', 'Light strip']);
});

test("a room's devices are ordered, kept from voice control and hidden, and its categories ordered", async ({ page, home }) => {
  const room = roomsOf(home.world.homes[0]!)[0]!;
  const placed = placeDevices(home, ...lamps(2));
  room.deviceOrder = placed.map(({ deviceId }) => deviceId);
  await signIn(page, undefined, `RoomDetailScreen?roomId=${room.structId}`);
  await openEditor(page, 'Lamp 1');
  const finger = await lift(page, 'Lamp 1');
  await finger.move(178, 0);
  await expect.poll(async () => (await card(page, 'Lamp 2').boundingBox())!.x).toBeLessThan(50);
  await finger.release();
  await expect.poll(() => room.deviceOrder?.[0]).toBe(placed[1]!.deviceId);

  await card(page, 'Lamp 1').click();
  await button(page, 'Disable Voice').click();
  await expect(card(page, 'Lamp 1')).toBeHidden();
  expect(deviceNamed(home, 'Lamp 1').forbidVoice).toBeTruthy();

  await openEditor(page, 'Lamp 1');
  await card(page, 'Lamp 1').click();
  await expect(button(page, 'Enable Voice')).toBeVisible();
  await card(page, 'Lamp 2').click();
  await expect(button(page, 'Enable Voice')).toBeHidden();
  await button(page, 'Add to Favorites').click();
  await expectToast(page, 'Done');
  await button(page, 'Hide').click();
  await expect(card(page, 'Lamp 1')).toBeHidden();
  await expect(tileOf(page, 'Lamp 2')).toBeHidden();

  const chip = await touch(page.getByText('Lighting', { exact: true }).first());
  await expect(page.getByRole('heading', { name: /^Sort categories/ })).toBeVisible();
  await chip.release();
  const second = page.getByRole('slider').nth(1);
  await restOf(second);
  const name = (await second.getAttribute('aria-label'))!;
  await second.press('ArrowUp');
  await expect.poll(() => room.categoryOrder).toBeDefined();
  await button(page, 'Done').click();
  await expect(page.getByRole('region').first()).toHaveAccessibleName(name);
});

test("a room's scenes are deleted together, but not while one of them belongs to a device", async ({ page, home }) => {
  const house = home.world.homes[0]!;
  const { structId } = roomsOf(house)[0]!;
  const exists = (name: string) => house.scenes.some(({ sceneName }) => sceneName === name);
  house.scenes.find(({ sceneName }) => sceneName === 'Party colours')!.sceneType = 5;
  await signIn(page, undefined, `RoomDetailScreen?roomId=${structId}`);
  await page.getByRole('tab', { name: 'Scene' }).click();
  await restOf(button(page, 'Film night'));
  await button(page, 'Film night').hover();
  await page.mouse.down();
  await expect(page.getByRole('menu')).toBeVisible();
  await page.mouse.up();
  await page.getByRole('menuitem', { name: 'More' }).click();

  await card(page, 'Film night').click();
  await expect(button(page, 'Copy')).toBeVisible();
  await card(page, 'Party colours').click();
  await button(page, 'Delete').click();
  await expectToast(page, "This scene can't be deleted");
  expect(exists('Film night')).toBe(true);

  await card(page, 'Party colours').click();
  await card(page, 'Next mood').click();
  for (const answer of ['Cancel', 'OK']) {
    expect(exists('Film night')).toBe(true);
    await button(page, 'Delete').click();
    await expect(page.getByRole('alertdialog')).toContainText('2 selected');
    await button(page.getByRole('alertdialog'), answer).click();
  }
  await expect(page).toHaveURL(/RoomDetailScreen/);
  await expect(button(page, 'Film night')).toBeHidden();
  expect(['Film night', 'Party colours', 'Next mood'].filter(exists)).toEqual(['Party colours']);
});

test("a category's rooms and a room's devices in it are ordered from the Category tab", async ({ page, home }) => {
  placeDevices(home, ...lamps(2));
  await signIn(page);
  await page.getByRole('tab', { name: 'Category' }).click();
  await button(page, 'Lighting').click();
  await openEditor(page, 'Lamp 1');
  await card(page, 'Lamp 2').click();
  await button(page, 'Pin to top').click();
  await button(page, 'Done').click();
  await expect(page.getByRole('region').getByRole('group').first()).toHaveAccessibleName('Lamp 2');

  const name = (await page.getByRole('region').nth(1).getAttribute('aria-label'))!;
  const finger = await touch(button(page, name).first());
  await expect(page.getByRole('heading', { name: 'Sort rooms' })).toBeVisible();
  await finger.release();
  await page.getByRole('slider', { name, exact: true }).press('ArrowUp');
  await button(page, 'Done').click();
  await expect(page.getByRole('region').first()).toHaveAccessibleName(name);
});

test("a player's shortcuts are dragged into an order that its page shows, also after a reload", async ({ page, home }) => {
  const [player] = placeDevices(home, ['Cinema player', 'defaultplayer']);
  shortcutsOf(player).list = ['First', 'Second', 'Third'].map((btnName, index) => ({
    btnKey: 'play',
    btnVal: `${index}`,
    btnName,
    btnType: 1,
  }));
  await signIn(page, undefined, `DeviceDetail?deviceId=${player.deviceId}`);
  await page.getByRole('tab', { name: 'Remote control' }).click();
  await button(page, 'First').click({ delay: 800 });
  const finger = await lift(page, 'First');
  await finger.move(178, 0);
  await expect.poll(async () => (await card(page, 'Second').boundingBox())!.x).toBeLessThan(50);
  await finger.release();
  await expect.poll(() => shortcutsOf(player).list[0]?.btnName).toBe('Second');
  await button(page, 'Done').click();
  const shortcuts = button(page, /^(First|Second|Third)$/);
  await expect(shortcuts).toHaveText(['Second', 'First', 'Third']);
  await page.reload();
  await page.getByRole('tab', { name: 'Remote control' }).click();
  await expect(shortcuts).toHaveText(['Second', 'First', 'Third']);
});

test('a wide kind without a tile of its own fills its slot, and covers no other card', async ({ page, home }) => {
  placeDevices(home, ['Split unit', 'tuyaaircon'], 'Air conditioner');
  await signIn(page);
  const own = await restOf(tileOf(page, 'Split unit'));
  const usual = await restOf(tileOf(page, 'Air conditioner'));
  expect([own.width, own.height]).toEqual([usual.width, usual.height]);
});

test('a member who may not order a room sees the dragged card go back, and is told why', async ({ page, home }) => {
  const lamp = deviceNamed(home, 'Floor lamp');
  await signIn(page, demoAccounts[1], `RoomDetailScreen?roomId=${lamp.roomId}`);
  await openEditor(page, 'Floor lamp');
  const placeOf = () => restOf(card(page, 'Floor lamp'));
  const before = await placeOf();

  const finger = await lift(page, 'Floor lamp');
  await finger.move(0, 200);
  await expect.poll(async () => (await card(page, 'Floor lamp').last().boundingBox())!.y).not.toBe(before.y);
  await finger.release();
  await expectToast(page, 'You need admin rights for this');
  expect(await placeOf()).toEqual(before);
  expect(await requests(home, '/device/sortRoomDevices')).toHaveLength(0);
});
