import type { FrameLocator, Page } from '@playwright/test';
import { widgetsOf } from '../../simulator/phone/facilities/widgets';
import { phoneOf } from '../../simulator/phone/phones';
import type { RunningHome } from '../../simulator/server';
import { actionOn, placeScene, row as itemRow, saveScene } from '../scenes/editor';
import { button, expectLogin, expectTabs, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { restOf, touch } from '../support/drag';
import { demoAccounts, expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';

const ids = { device: 1, scene: 2, group: 3 };
type Kind = keyof typeof ids;

const windowOf = (kind: Kind) => `DeviceConfigActivity?pageName=widgetConfigure&appWidgetId=${ids[kind]}&widgetType=${kind}`;
const widget = (home: RunningHome, kind: Kind) => widgetsOf(phoneOf(home.simulation)).find((each) => each.kind === kind)!;
const drawn = (home: RunningHome, kind: Kind): unknown => JSON.parse(widget(home, kind).drawn ?? 'null');
const argsOf = async (home: Operator, name: string) =>
  (await home.bridgeCalls()).filter(({ operation }) => operation === name).flatMap(({ args }) => Object.values(args));
const results = (home: Operator) => argsOf(home, 'finishWidgetConfigureActivity');

async function chooseHome(app: Page | FrameLocator, from: string, to: string) {
  await app.getByRole('button', { name: from, exact: true }).click();
  await app.getByRole('radio', { name: to }).click();
}

async function addCards(page: Page, kind: 'Scene' | 'Device', names: string[]) {
  await button(page, 'Add card').click();
  await button(page.getByRole('dialog'), kind).click();
  for (const name of names) await page.getByRole('checkbox', { name }).click();
  await button(page, 'OK').click();
}

test.describe('on the operator page', () => {
  test.use({ viewport: { width: 1440, height: 900 }, isMobile: false });

  test('a device widget of another home leaves the app in its own, and a tap on it opens the device', async ({ page, home }) => {
    const [own, villa] = home.world.homes;
    const lamp = villa!.devices.find(({ categoryId }) => categoryId === '10')!;
    const app = page.frameLocator('iframe');
    const onHomeScreen = page.getByRole('group', { name: 'Device widget' });
    await signIn(page);
    await page.goto('/');
    await button(onHomeScreen, 'Set up').click();

    await app.getByRole('radio').first().click();
    await chooseHome(app, 'Maple House', 'Lakeside Villa');
    const row = app.getByRole('radio', { name: lamp.name }).first();
    await expect(row).toBeVisible();
    await app.getByRole('button', { name: 'Save' }).click();
    await expect(app.getByRole('status')).toHaveText('Save failed');
    await row.click();
    await app.getByRole('button', { name: 'Filter' }).click();
    await app.getByRole('dialog').getByText('Roof terrace').click();
    await app.getByRole('button', { name: 'OK' }).click();
    await expect(app.getByRole('radio', { checked: true })).toHaveCount(0);
    await app.getByRole('button', { name: 'Save' }).click();

    await expect(app.getByRole('tab', { name: 'Mine' })).toBeVisible();
    await expect(app.getByRole('button', { name: own!.homeName })).toBeVisible();
    expect(await results(home)).toEqual(['1']);
    expect(await argsOf(home, 'saveHomeId')).not.toContain(villa!.homeId);
    const homeId = villa!.homeId;
    const uuid = lamp.deviceId;
    expect(drawn(home, 'device')).toMatchObject({
      homeId,
      uuid,
      memberId: demoAccounts[0].memberId,
      data: { uuid, homeId, selected: true },
    });

    await onHomeScreen.getByRole('button', { name: lamp.name }).click();
    await expect.poll(() => page.frames()[1]?.url()).toContain(`DeviceDetail?deviceId=${uuid}`);
  });
});

test('a group of eight keeps its order through a resize, a save and a reopening @quirks', async ({ page, home }) => {
  const lamps = ['Lamp A', 'Lamp B', 'Lamp C', 'Lamp D', 'Lamp E', 'Lamp F'];
  for (const name of [...lamps].reverse()) placeDevices(home, [name, 'templight']);
  const card = (name: string) => page.getByRole('slider', { name, exact: true });
  async function expectOrder(names: string[]) {
    await expect(page.getByRole('slider')).toHaveCount(names.length);
    for (const [index, name] of names.entries()) await expect(card(name)).toHaveAttribute('aria-valuenow', String(index + 1));
  }
  await signIn(page, undefined, windowOf('group'));
  await expect(button(page, 'Maple House')).toBeVisible();
  await button(page, 'Save').click();
  await expectToast(page, 'Save failed');

  await addCards(page, 'Device', lamps);
  await addCards(page, 'Scene', ['Good night', 'Read', 'Leave home']);
  await expect(page.getByRole('slider')).toHaveCount(9);
  await button(page, 'Save').click();
  await expectToast(page, 'You can add up to 8 cards');
  await button(page, 'Remove Leave home').click();
  await expectOrder([...lamps, 'Good night', 'Read']);

  const from = await restOf(card('Read'));
  const to = await restOf(card('Lamp A'));
  await page.mouse.move(from.x + 40, from.y + 30);
  await page.mouse.down();
  await expect.poll(async () => (await card('Read').boundingBox())!.width).toBeGreaterThan(from.width + 2);
  await page.mouse.move(to.x + 40, to.y + 30, { steps: 20 });
  await expect.poll(async () => (await card('Lamp A').boundingBox())!.x).toBeGreaterThan(to.x + 100);
  await page.mouse.up();
  const order = ['Read', ...lamps, 'Good night'];
  await expectOrder(order);

  await page.setViewportSize({ width: 600, height: 420 });
  await chooseHome(page, 'Maple House', 'Lakeside Villa');
  await button(page.getByRole('alertdialog'), 'Cancel').click();
  await expectOrder(order);
  await button(page, 'Save').click();
  await expectTabs(page);
  expect(drawn(home, 'group')).toMatchObject({ homeName: 'Maple House', uuid: null });

  await page.goto(`/phone/${windowOf('group')}`);
  await expectOrder(order);
  await chooseHome(page, 'Maple House', 'Lakeside Villa');
  await button(page.getByRole('alertdialog'), 'OK').click();
  await expectOrder([]);
  await button(page, 'Add card').click();
  await button(page.getByRole('dialog'), 'Scene').click();
  await expect(page.getByRole('checkbox', { name: 'All lights off' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Lakeside Villa')).toBeVisible();
  await button(page, 'Back').click();
  await expectTabs(page);
  await expect(button(page, 'Maple House')).toBeVisible();
  expect(await results(home)).toEqual(['1', '0']);
});

test('a stored scene is ticked in its home after failed loads, and a save keeps the record’s other fields', async ({ page, home }) => {
  const { homeId, scenes } = home.world.homes[1]!;
  widget(home, 'scene').stored = JSON.stringify({ homeId, uuid: scenes[1]!.sceneId, opacity: 80 });
  await home.fault({ path: '/card/getSceneList', kind: 'refuse', times: 99 });
  await signIn(page, undefined, windowOf('scene'));
  await expect(button(page, 'Retry')).toBeVisible();
  await button(page, 'Save').click();
  await expectToast(page, 'Save failed');
  await home.fault();
  await button(page, 'Retry').click();
  await expect(page.getByRole('radio', { name: 'All lights on' })).toBeChecked();
  await expect(page.getByPlaceholder('Please enter a scene name')).toBeVisible();
  await page.getByRole('radio', { name: 'All lights off' }).click();
  await button(page, 'Save').dblclick();
  await expectTabs(page);
  expect(await results(home)).toEqual(['1']);
  expect(drawn(home, 'scene')).toMatchObject({ homeId, uuid: scenes[0]!.sceneId, opacity: 80 });
});

test('another account’s group is not shown, and a write that the phone refuses ends nothing', async ({ page, home }) => {
  const configJson = JSON.stringify({
    memberId: 'other',
    homeId: '2002',
    uuids: ['1'],
    type: { 1: 'scene' },
    data: { 1: { name: 'Theirs' } },
  });
  const launch = new URLSearchParams({ pageName: 'widgetConfigure', appWidgetId: '99', type: 'group', configJson });
  await signIn(page, undefined, `DeviceConfigActivity?${launch.toString()}`);
  await expect(button(page, 'Maple House')).toBeVisible();
  await addCards(page, 'Scene', ['Good night']);
  await expect(page.getByRole('slider')).toHaveCount(1);
  await button(page, 'Save').click();
  await expectToast(page, 'Save failed');
  expect(await argsOf(home, 'updateWidgetConfig')).toContain(99);
  expect(await results(home)).toEqual([]);
});

test('signed out, the main app opens and the window ends without a result', async ({ page, home }) => {
  await page.goto(`/phone/${windowOf('device')}`);
  await expectLogin(page);
  const operations = (await home.bridgeCalls()).map(({ operation }) => operation);
  expect(operations.filter((name) => /Activity|Widget/.test(name))).toEqual(['openMainActivity', 'finishWidgetConfigureActivity']);
  expect(await results(home)).toEqual(['0']);
});

test('a device that is renamed in the second window has its new name in the main one', async ({ page, home, context }) => {
  const [lamp] = placeDevices(home, ['Lamp', 'templight']);
  await signIn(page);
  await expect(page.getByText('Lamp', { exact: true })).toBeVisible();
  const second = await context.newPage();
  await second.goto(`/phone/DeviceConfigActivity?deviceId=${lamp.deviceId}`);
  await button(second, /^Device name/).click();
  await second.getByRole('textbox').fill('Lantern');
  await button(second, /^(Save|OK)$/).click();
  await expect(button(second, /^Device name/)).toContainText('Lantern');
  await page.bringToFront();
  await expect(page.getByText('Lantern', { exact: true })).toBeVisible();
});

test('editing a group of another home asks that home for its lists alone, and the channel stays in the app’s', async ({ page, home }) => {
  const { homeId } = home.world.homes[1]!;
  const asked = new Set<string>();
  const frames: string[] = [];
  page.on('request', (request) => request.headers().homeid === homeId && asked.add(new URL(request.url()).pathname.split('/').at(-1)!));
  page.on('websocket', (socket) => socket.on('framesent', ({ payload }) => frames.push(String(payload))));
  await signIn(page, undefined, `${windowOf('group')}&homeId=${homeId}`);
  await expect(button(page, 'Lakeside Villa')).toBeVisible();
  await button(page, 'Add card').click();
  await button(page.getByRole('dialog'), 'Device').click();
  await button(page, 'Filter').click();
  await expect(page.getByRole('dialog').getByText('Roof terrace')).toBeVisible();
  expect([...asked]).toEqual(['getDeviceList', 'getLayerRoomBaseList']);
  const registrations = () => frames.filter((frame) => frame.includes('["reg",')).join();
  await expect.poll(registrations).toContain(`"${home.world.homes[0]!.homeId}"`);
  expect(registrations()).not.toContain(`"${homeId}"`);
});

test('a route that the second window lacks is not offered or opens nothing, and the open form stays', async ({ page, home }) => {
  const [speaker, lamp] = placeDevices(home, 'Speaker', ['Lamp', 'templight']);
  const scene = placeScene(home.world, { resultList: [actionOn(lamp), actionOn(speaker)] });
  await signIn(page, undefined, `DeviceConfigActivity?deviceId=${speaker.deviceId}`);
  await button(page, /^Room/).click();
  await expect(button(page.getByRole('dialog'), 'OK')).toBeVisible();
  await expect(button(page, 'Add Room')).toBeHidden();
  await page.keyboard.press('Escape');

  await button(page, 'Scene').click();
  const finger = await touch(button(page, scene.sceneName));
  await expect(page.getByRole('menu')).toBeVisible();
  await finger.release();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await page.getByRole('textbox').first().fill('Evening');
  // In the main window this opens the device's page.
  await button(itemRow(page, 'Lamp'), /^Lamp/).click();
  await saveScene(page);
  await expect(button(page, 'Evening')).toBeVisible();
  expect(await argsOf(home, 'finishDoorAccessConfigActivity')).toEqual([]);
});
