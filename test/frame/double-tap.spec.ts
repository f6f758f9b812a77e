import type { Page } from '@playwright/test';
import { UnitType } from '#/service/main';
import { addInvitations } from '../../simulator/homes/invitations';
import { button } from '../support/account';
import { placeDevices, type WantedDevice } from '../support/devices';
import { restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { controls, requests, tileOf } from '../support/tiles';

type Place = { x: number; y: number };

const middleOf = ({ x, y, width, height }: Awaited<ReturnType<typeof restOf>>): Place => ({ x: x + width / 2, y: y + height / 2 });

/** Moves the app's clock on, and stops it. It may be ahead of ours already. */
const stopClock = async (page: Page) => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 20_000);

/** The app's clock stands, so the taps are 250 ms apart on a busy machine too. */
async function doubleTap(page: Page, { x, y }: Place) {
  await stopClock(page);
  await page.mouse.click(x, y);
  await page.clock.runFor(250);
  await page.mouse.click(x, y);
  await page.clock.resume();
}

test('on the tile of a gate it shows the page and does not open the gate', async ({ page, home }) => {
  const [gate] = placeDevices(home, ...Array.from({ length: 10 }, (_, at): WantedDevice => [`Gate ${at}`, 'auto_door_hor']));
  await page.clock.install();
  await signIn(page, undefined, `DeviceDetail?deviceId=${gate!.deviceId}`);
  // On its left half, where one of the tiles stands, too.
  const { x, y, width, height } = await restOf(button(page, 'Open'));
  const key = { x: x + width / 4, y: y + height / 2 };
  await button(page, 'Back').click();
  await expect(button(page, 'Open')).toHaveCount(0);
  await restOf(tileOf(page, 'Gate 0'));
  await doubleTap(page, key);

  await button(page, 'Open').click();
  await expect.poll(() => controls(home)).toHaveLength(1);
});

test('but a page that a click has opened can be scrolled by the mouse wheel at once', async ({ page }) => {
  await page.clock.install();
  await signIn(page, undefined, 'SystemSettingScreen');
  const row = middleOf(await restOf(button(page, /^Language/)));
  const session = await page.context().newCDPSession(page);
  await stopClock(page);
  await page.mouse.click(row.x, row.y);
  await page.clock.runFor(250);
  const first = page.getByText('简体中文');
  await expect(first).toBeInViewport();
  // One turn, of which the browser gives the whole to what lies there as it begins.
  const turn = session.send('Input.synthesizeScrollGesture', { ...row, yDistance: -300, speed: 150, gestureSourceType: 'mouse' });
  await page.clock.resume();
  await turn;
  await expect(first).not.toBeInViewport();
});

test('on a name it opens the field, which takes what is typed', async ({ page, home }) => {
  const [gate] = placeDevices(home, ['Gate', 'auto_door_hor']);
  await page.clock.install();
  await signIn(page, undefined, `DeviceSetting?deviceId=${gate.deviceId}`);
  await doubleTap(page, middleOf(await restOf(button(page, /^Device name/))));
  const name = page.getByRole('dialog').getByRole('textbox');
  await expect(name).toBeFocused();
  await page.keyboard.type('way');
  await expect(name).toHaveValue('Gateway');
});

test('taps that go on in one place answer no question that comes meanwhile', async ({ page, home }) => {
  addInvitations(home.world);
  await page.clock.install();
  await signIn(page, undefined, 'Home');
  const dialog = page.getByRole('alertdialog');
  const { x, y } = middleOf(await restOf(button(dialog, 'Decline')));
  for (const name of ['Workshop', 'Beach Hut']) {
    await expect(dialog).toContainText(name);
    await page.keyboard.press('Escape');
  }
  // The app asks by itself only once about each.
  for (const invitation of home.world.invitations) invitation.shareId += '-again';
  await stopClock(page);
  async function tap() {
    await page.mouse.click(x, y);
    await page.clock.runFor(250);
  }
  await tap();
  await tap();
  await home.phone({ foreground: false });
  await home.phone({ foreground: true });
  while ((await dialog.count()) === 0) await tap();
  for (let more = 0; more < 6; more++) await tap();
  await expect(dialog).toContainText('Workshop');

  await page.clock.runFor(250);
  await tap();
  await page.clock.resume();
  await expect(dialog).toContainText('Beach Hut');
});

test('on "Delete" it asks, and does not answer', async ({ page, home }) => {
  const [gate] = placeDevices(home, ['Gate', 'auto_door_hor']);
  await page.clock.install();
  // On a phone of this height "OK" covers "Delete".
  await page.setViewportSize({ width: 375, height: 700 });
  await signIn(page, undefined, `DeviceSetting?deviceId=${gate.deviceId}`);
  await button(page, 'Delete').click();
  const { x, y, height } = await restOf(button(page, 'OK'));
  await page.keyboard.press('Escape');
  await restOf(button(page, 'Delete'));
  await doubleTap(page, { x: x + 40, y: y + height - 10 });

  await expect(button(page, 'OK')).toBeVisible();
  expect(home.world.homes[0]!.devices).toContainEqual(expect.objectContaining({ deviceId: gate.deviceId }));
});

test('on an answer it neither answers the question below nor runs the scene below', async ({ page, home }) => {
  addInvitations(home.world);
  const first = home.world.homes[0]!;
  first.favourites = first.scenes.map(({ sceneId }) => ({ type: UnitType.scene, uuid: sceneId }));
  await page.clock.install();
  await signIn(page, undefined, 'Home');
  const dialog = page.getByRole('alertdialog');
  const refused = () => requests(home, '/auth/refuseShare');
  const answer = middleOf(await restOf(button(dialog, 'Decline')));
  await doubleTap(page, answer);
  await expect(dialog).toContainText('Beach Hut');
  expect(await refused()).toHaveLength(1);

  await restOf(button(dialog, 'Decline'));
  await doubleTap(page, answer);
  await expect.poll(refused).toHaveLength(2);
  const [scene] = first.scenes;
  await page.getByText(scene!.sceneName, { exact: true }).click();
  const runs = async () => (await home.log()).filter(({ kind }) => kind === 'scene');
  await expect.poll(runs).toEqual([expect.objectContaining({ sceneId: scene!.sceneId })]);
});
