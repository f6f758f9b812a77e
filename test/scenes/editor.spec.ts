import type { Page, Route } from '@playwright/test';
import { zoneClock } from '#/core/format/zone';
import { removeDevice, removeScene, sceneChanged } from '../../simulator/changes';
import { DAY, HOUR, MINUTE } from '../../simulator/cloud/calendar';
import { formOf, REFUSED_NAME } from '../../simulator/scene/form';
import { clockOf } from '../../simulator/scene/times';
import { now } from '../../simulator/world';
import { button, expectToast, field, fillLogin } from '../support/account';
import { addressOf, signedIn } from '../support/browser';
import { placeDevices } from '../support/devices';
import { restOf, touch } from '../support/drag';
import { demoAccounts, expect, signIn, test } from '../support/fixture';
import { loseAnswer } from '../support/loseAnswer';
import { addRoomElsewhere } from '../support/otherPhone';
import {
  actionOn,
  addDevices,
  openScene,
  pick,
  placeScene,
  row,
  saveScene,
  sceneNamed,
  section,
  triggerOf,
  turnWheels,
  useKey,
} from './editor';
import { watchRows } from './redrawn';

function countRequests(page: Page, path: string) {
  const sent: string[] = [];
  page.on('request', (request) => request.url().includes(path) && sent.push(request.url()));
  return sent;
}

test('an automation is made from a device page, reads the same when opened again, and runs @quirks', async ({ page, home }) => {
  test.slow();
  const [lamp, sensor] = placeDevices(home, ['Hall lamp', 'defaultlight', { values: { switch: 'true' } }], ['Hall sensor', 'movesensor']);
  const saves = countRequests(page, '/saveScene');
  await signIn(page, undefined, `DeviceDetail?deviceId=${lamp.deviceId}`);
  await page.getByRole('tab', { name: 'Scene' }).click();
  await restOf(page.getByRole('tab', { name: 'Auto' }));
  await page.getByRole('tab', { name: 'Auto' }).click();
  await button(page, 'Add scene').click();
  await field(page, 'Scene Name').fill('Empty hall');
  await button(page, /^Room/).click();
  await pick(page);

  await addDevices(page, 'Add Trigger Condition', /Device Changes/, 'Hall sensor');
  await addDevices(page, 'Add Action', /Control Device/, 'Hall lamp');
  await button(page, 'Save').click();
  await expectToast(page, 'Please select an action');
  await button(page, 'Select action').click();
  await pick(page, 'Power', 'Off');
  await button(page, 'Run at once').click();
  await pick(page, '0 min', '10 s');
  await button(page, 'Set conditions').click();
  await pick(page, 'Status', 'Lasts', 'On');
  await button(page, 'Save').click();
  await expectToast(page, 'Please select a duration');
  await button(page, 'Lasts Select').click();
  await pick(page, '0 h', '5 min');

  await button(page, 'Add Additional condition').click();
  await button(page, /Effective time/).click();
  await row(page, 'Start time').getByLabel('Sunrise').click();
  await button(row(page, 'Start time'), /Sunrise/).click();
  await pick(page, 'Sunset');
  for (const day of ['Sat', 'Sun']) await page.getByRole('checkbox', { name: day }).click();
  await button(page, 'OK').click();
  await expect(row(page, 'Sunset - 00:00')).toContainText('Mon Tue Wed Thu Fri');
  const rows = await page.getByRole('region').allInnerTexts();

  expect(saves).toEqual([]);
  await button(page, 'Save').evaluate((save: HTMLElement) => Array.from({ length: 5 }, () => save.click()));
  await page.getByText('Empty hall').waitFor();
  expect(saves).toHaveLength(1);
  const scene = sceneNamed(home.world, 'Empty hall');
  await page.goto(addressOf(home.url, `AddSceneScreen?sceneId=${scene.sceneId}`));
  await expect.poll(() => page.getByRole('region').allInnerTexts()).toEqual(rows);
  // The wheels stand at what was chosen.
  for (const chosen of [/^Lasts \d/, /^Status/]) {
    await button(page, chosen).click();
    await pick(page);
  }
  expect(await page.getByRole('region').allInnerTexts()).toEqual(rows);

  const { advanceClock } = home.simulation;
  async function tripAt(weekday: number, hour: number) {
    // The first Monday of 1970 was its fifth day.
    const clock = zoneClock(clockOf(scene).zone, now(home.world));
    advanceClock((((4 + weekday) * DAY + hour * HOUR - clock) % (7 * DAY)) + 7 * DAY);
    for (const funVal of ['false', 'true']) await home.value({ deviceId: sensor.deviceId, funNo: 'status', funVal });
  }
  for (const [weekday, hour] of [
    [5, 20],
    [0, 12],
  ] as const) {
    await tripAt(weekday, hour);
    advanceClock(6 * MINUTE);
    expect(lamp.values.switch).toBe('true');
  }
  await tripAt(0, 20);
  advanceClock(5 * MINUTE);
  expect(lamp.values.switch).toBe('true');
  advanceClock(15_000);
  expect(lamp.values.switch).toBe('false');
});

test('every demo scene, opened and saved untouched, is stored as it was', async ({ page, home }) => {
  test.slow();
  const family = home.world.homes[0]!;
  Object.assign(family.scenes[0]!, { unknown: { kept: true } });
  Object.assign(family.scenes[0]!.resultList[0]!, { unknown: 7, delayType: 3 });
  await signIn(page);
  for (const scene of family.scenes) {
    const before = JSON.parse(JSON.stringify(formOf(family, scene))) as Record<string, unknown>;
    await page.goto(addressOf(home.url, `AddSceneScreen?sceneId=${scene.sceneId}`));
    await saveScene(page);
    expect(formOf(family, scene)).toMatchObject(before);
  }
});

test('what another phone changes meanwhile is told, and replaced only when the user wants that', async ({ page, home }) => {
  const [lamp, blind] = placeDevices(home, ['Old lamp', 'defaultlight'], ['Blind', 'defaultlight']);
  const scene = placeScene(home.world, { resultList: [actionOn(lamp), actionOn(blind)] });
  const maple = home.world.homes[0]!;
  await openScene(page, scene);
  await field(page, 'Scene Name').fill('Mine');
  removeDevice(home.simulation, maple, lamp);
  await expect(row(page, 'Old lamp')).toContainText('Deleted');
  await useKey(page, 'Old lamp', 'Delete');

  const ask = page.getByRole('alertdialog', { name: /^Another phone has changed this scene/ });
  await button(page, 'Save').click();
  await button(ask, 'Cancel').click();
  await expect(field(page, 'Scene Name')).toHaveValue('Mine');
  expect(scene.sceneName).toBe('Walk');
  await button(page, 'Save').click();
  await button(ask, 'Save').click();
  await expect(field(page, 'Scene Name')).toBeHidden();
  expect(scene).toMatchObject({ sceneName: 'Mine', resultList: [{ resultId: blind.deviceId }] });

  // The phone hears nothing of a change while its channel is down.
  await openScene(page, scene);
  await field(page, 'Scene Name').fill('Mine again');
  const isRegistered = async () => (await home.channel()).cloud.phones.length > 0;
  await expect.poll(isRegistered).toBe(true);
  await home.channel({ cloud: false });
  scene.resultList = [actionOn(blind, { funVal: 'false' })];
  await home.channel({ cloud: true });
  await expect.poll(isRegistered, { timeout: 30_000 }).toBe(true);
  await home.fault({ path: '/ai/getSceneFormV2', kind: 'drop', times: 1 });
  await button(page, 'Save').click();
  await expectToast(page, 'Network error, please check the connection');
  await button(page, 'Save').click();
  await button(ask, 'Cancel').click();
  expect(scene).toMatchObject({ sceneName: 'Mine', resultList: [{ funVal: 'false' }] });

  // What this phone has saved itself is no other version, also when the answer never came.
  await openScene(page, scene);
  await field(page, 'Scene Name').fill('Ours');
  await home.fault({ path: '/ai/saveScene', kind: 'lose' });
  let isSent = false;
  page.on('request', (request) => (isSent ||= request.url().includes('/ai/saveScene')));
  await page.route(/getSceneFormV2/, (route) => (isSent ? route.abort() : route.continue()));
  await button(page, 'Save').click();
  await expectToast(page, 'No answer came, but it may have worked. Check the connection');
  await page.unroute(/getSceneFormV2/);
  await field(page, 'Scene Name').fill('Ours, too');
  await saveScene(page);
  expect(scene.sceneName).toBe('Ours, too');
});

test("what another phone has saved stays its own when the editor loads again, and a lost answer doesn't keep one from trying again", async ({
  page,
  home,
}) => {
  const [lamp] = placeDevices(home, 'Floor lamp');
  const scene = placeScene(home.world, { resultList: [actionOn(lamp)] });
  await openScene(page, scene);
  await field(page, 'Scene Name').fill('Mine');
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  sceneChanged(home.simulation, home.world.homes[0]!, Object.assign(scene, { resultList: [actionOn(lamp, { funVal: 'false' })] }));
  await addRoomElsewhere(page, home, '/getSceneFormV2');
  await button(page, 'Save').click();
  const ask = page.getByRole('alertdialog', { name: /^Another phone has changed this scene/ });
  await button(ask, 'Save').click();
  await expect(field(page, 'Scene Name')).toBeHidden();

  await openScene(page, scene);
  await field(page, 'Scene Name').fill('Ours');
  await home.fault({ path: '/ai/saveScene', kind: 'drop', times: 1 });
  await page.route('**/getSceneDetail*', () => {});
  await button(page, 'Save').click();
  await expectToast(page, 'Network error, please check the connection');
  await expect(button(page, 'Save')).toBeEnabled({ timeout: 3000 });
  await saveScene(page);
  expect(scene.sceneName).toBe('Ours');
});

test('an edited scene whose answer was lost counts as saved, also where the service leaves out what is usual', async ({ page, home }) => {
  const [lamp] = placeDevices(home, ['Lamp', 'defaultlight'], ['Blind', 'defaultlight']);
  const scene = placeScene(home.world, { resultList: [actionOn(lamp)] });
  home.world.quirks.add('noDefaults');
  await openScene(page, scene);
  await field(page, 'Scene Name').fill('Ours');
  await addDevices(page, 'Add Action', /Control Device/, 'Blind');
  await button(page, 'Select action').click();
  await pick(page, 'Power', 'Off');
  await home.fault({ path: '/ai/saveScene', kind: 'lose' });
  await saveScene(page);
  expect(scene).toMatchObject({ sceneName: 'Ours', resultList: [{}, { funVal: 'false' }] });
});

test('a row whose device was deleted says so after a restart, too, and has to go before the scene is saved', async ({ page, home }) => {
  const [sensor, lamp] = placeDevices(home, ['Old sensor', 'movesensor'], 'Floor lamp');
  const scene = placeScene(home.world, { triggerList: [triggerOf(sensor)], resultList: [actionOn(lamp)] });
  const lost = { ...actionOn(lamp), resultId: '404', name: 'Lost lamp' };
  const gone = placeScene(home.world, { sceneId: '88002', resultList: [lost] });
  // The list of devices comes after the scene.
  await home.fault({ path: '/device/getAllDeviceList', kind: 'delay', ms: 3000 });
  await openScene(page, gone);
  await expect(row(page, 'Lost lamp')).toContainText('Deleted');
  await openScene(page, scene);
  await expect(row(page, 'Floor lamp')).toBeVisible();
  await page.goto('about:blank');
  removeDevice(home.simulation, home.world.homes[0]!, sensor);
  for (let start = 0; start < 2; start++) {
    await page.goto(addressOf(home.url, `AddSceneScreen?sceneId=${scene.sceneId}`));
    await expect(row(page, 'Old sensor')).toContainText('Deleted');
  }
  await button(page, 'Save').click();
  await expectToast(page, 'Please remove the rows marked "Deleted" first');
  await useKey(page, 'Old sensor', 'Delete');
  await saveScene(page);
  expect(scene.triggerList).toEqual([]);
});

test('changes that are not saved are asked about, and survive an expired login or a scene that is gone', async ({ page, home }) => {
  const [lamp] = placeDevices(home, 'Floor lamp');
  const maple = home.world.homes[0]!;
  const scene = placeScene(home.world, { resultList: [actionOn(lamp)] });
  const ask = page.getByRole('alertdialog');
  const name = field(page, 'Scene Name');
  await openScene(page, sceneNamed(home.world, 'Dinner'));
  // Looking at what a state does changes nothing.
  await section(page, 'Status 2').getByRole('tab', { name: 'Actions' }).click();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Mine' })).toBeVisible();

  await signIn(page, undefined, `AddSceneScreen?sceneId=${scene.sceneId}`);
  await name.fill('Stroll');
  await home.fault({ path: '/ai/saveScene', kind: 'refuse' });
  // The last time while a save is under way, which fails.
  for (const back of [
    () => button(page, 'Back').click(),
    () => page.goBack(),
    () =>
      button(page, 'Save')
        .click()
        .then(() => page.goBack()),
  ]) {
    await back();
    await expect(ask).toContainText('Leave without saving?');
    await button(ask, 'Cancel').click();
  }
  await expectToast(page, 'The service refused the request.');

  await home.fault({ path: '/ai/getDeviceActFunInfoV2', kind: 'unauthorized' });
  await row(page, 'Floor lamp').getByRole('button').last().click();
  await fillLogin(page, demoAccounts[0].phone, demoAccounts[0].password);
  await button(page, 'Sign in').click();
  await expect(ask).toContainText('Your changes to the scene "Stroll"');
  await button(ask, 'Edit').click();
  await expect(name).toHaveValue('Stroll');

  removeScene(home.simulation, maple, scene);
  await button(page, 'Save').click();
  await button(ask.filter({ hasText: 'deleted in the meantime' }), 'Save').click();
  await expect(name).toBeHidden();
  const stroll = sceneNamed(home.world, 'Stroll');
  expect(stroll).toMatchObject({ resultList: [{ resultId: lamp.deviceId }] });

  await page.goto(addressOf(home.url, `AddSceneScreen?sceneId=${stroll.sceneId}`));
  await name.fill('March');
  // This phone hears nothing of the deletion.
  maple.scenes.splice(maple.scenes.indexOf(stroll), 1);
  await button(page, 'Save').click();
  await button(ask.filter({ hasText: 'deleted in the meantime' }), 'Save').click();
  await expect(name).toBeHidden();
  expect(sceneNamed(home.world, 'March')).toMatchObject({ resultList: [{ resultId: lamp.deviceId }] });
});

test("a key's scene can't be saved before it has loaded, and goes once with its last action", async ({ page, home }) => {
  const [lamp] = placeDevices(home, 'Floor lamp');
  const scene = placeScene(home.world, { sceneType: 6, sceneName: '', resultList: [actionOn(lamp)] });
  const deletions = countRequests(page, '/delScene');
  // One that failed in transport would be repeated once the push channel is up.
  await home.fault({ path: '/ai/getSceneFormV2', kind: 'refuse', times: 99 });
  await openScene(page, scene);
  await button(page, 'Retry').waitFor();
  await expect(button(page, 'Save')).toBeHidden();
  await home.fault();
  // An answer without the scene would be taken for one without actions, and saving that deletes it.
  await home.fault({ path: '/ai/getSceneFormV2', kind: 'alter', set: { obj: null } });
  const answered = page.waitForResponse(/getSceneFormV2/);
  await button(page, 'Retry').click();
  await answered;
  await button(page, 'Retry').click();
  await expect(field(page, 'Scene Name')).toBeHidden();

  await useKey(page, 'Floor lamp', 'Delete');
  await home.fault({ path: '/ai/delScene', kind: 'delay', ms: HOUR });
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await expect.poll(() => home.simulation.operator.faults).toEqual([]);
  home.simulation.advanceClock(HOUR);
  await expect(button(page, 'Save')).toBeHidden();
  expect([deletions.length, home.world.homes[0]!.scenes.includes(scene)]).toEqual([1, false]);
});

test('a multi-state scene opened by its id alone keeps both states, also through a refused save', async ({ page, home }) => {
  const scene = sceneNamed(home.world, 'Dinner');
  const ids = scene.children.map(({ sceneId }) => sceneId);
  await openScene(page, scene);
  const second = section(page, 'Status 2');
  await second.getByRole('tab', { name: 'Actions' }).click();
  await button(second, 'Add Action').click();
  await button(page, /Send notification/).click();
  await expect(button(page, 'OK')).toBeDisabled();
  await page.getByRole('textbox').fill('Dinner is over');
  await button(page, 'OK').click();
  await button(row(second, 'Send'), 'Change').click();
  await page.getByRole('textbox', { name: /message/ }).fill('Dinner has ended');
  await button(page, 'OK').click();

  await button(page, '+ Add Status').click();
  await button(section(page, 'Status 3'), 'Delete').click();
  await button(page, 'OK').click();
  await field(page, 'Scene Name').fill(REFUSED_NAME);
  await button(page, 'Save').click();
  await expectToast(page, 'A scene cannot have this name.');
  await field(page, 'Scene Name').fill('Supper');
  await saveScene(page);
  expect(scene.children.map(({ sceneId }) => sceneId)).toEqual(ids);
  expect(scene).toMatchObject({
    sceneName: 'Supper',
    children: [
      { resultList: [{}, {}] },
      { resultList: [{}, {}, { resultType: 5, funNo: 'notice', funVal: '{"text":"Dinner has ended"}' }] },
    ],
  });
});

test('icon, weather, an annual date and a location are edited, and a dragged action changes the order', async ({ page, home }) => {
  const lamps = placeDevices(home, 'Floor lamp', 'Wall light', 'Desk lamp');
  const locationList = [{ uuid: 'place', type: 1, latitude: 30, longitude: 120, radius: 200, address: 'Home' }];
  const scene = Object.assign(placeScene(home.world, { resultList: lamps.map((lamp) => actionOn(lamp)) }), { locationList });
  await openScene(page, scene);
  await button(page, /^Scene icon/).click();
  await page.getByRole('radio', { name: 'Games' }).click();

  await button(row(page, 'Arrive'), /Home/).click();
  await field(page, 'Latitude').fill('91');
  await button(page, 'OK').click();
  await expectToast(page, 'Please check this value: Latitude');
  await field(page, 'Latitude').fill('48,5');
  await button(page, 'OK').click();

  await button(page, 'Add Additional condition').click();
  await button(page, /Weather conditions/).click();
  await button(page, 'Humidity').click();
  await pick(page, 'Greater than', '10%');
  await expect(row(section(page, 'Additional condition'), 'Humidity')).toContainText('Greater than 10%');

  await button(page, 'Add Trigger Condition').click();
  await button(page, /Schedule/).click();
  await button(page, /^Repeat/).click();
  await button(page, 'Annually').click();
  await button(page, 'OK').click();
  await expectToast(page, 'Please choose the days to repeat on');
  await button(page, 'Add').click();
  await button(page, 'Start Date').click();
  await pick(page, 'Lunar', '1', '2');
  await button(page, 'OK').click();
  await expect(row(page, '00:00')).toContainText('Lunar 01-02');
  await row(page, '00:00').getByRole('switch').click();
  await expect(row(page, '00:00').getByRole('switch')).not.toBeChecked();

  const dragged = row(page, 'Floor lamp');
  await button(page, 'Save').scrollIntoViewIfNeeded();
  const finger = await touch(dragged);
  await expect(page.getByRole('slider', { name: 'Floor lamp' }).locator('..')).toHaveCSS('z-index', '1');
  await finger.move(0, 115);
  await finger.release();
  await expect(section(page, 'Actions').getByRole('group').last()).toHaveAccessibleName('Floor lamp');
  await saveScene(page);
  expect(scene).toMatchObject({
    iconIndex: 'game',
    locationList: [{ uuid: 'place', latitude: 48.5 }],
    statusList: [{ conditionType: 5, funNo: 'humidity', compareType: 1, funVal: '10' }],
    timeList: [{ timeStatus: 0, assignDates: [{ timeStart: `${new Date().getFullYear()}-01-02`, lunarTag: 1 }] }],
    resultList: [1, 2, 0].map((index) => ({ resultId: lamps[index]!.deviceId })),
  });
});

test("a scene's card opens a copy, which is saved as a scene of its own", async ({ page, home }) => {
  const original = sceneNamed(home.world, 'Party colours');
  await signIn(page, undefined, `DeviceScene?deviceId=${original.resultList[0]!.resultId}`);
  const finger = await touch(button(page, 'Party colours'));
  await expect(page.getByRole('menu')).toBeVisible();
  await finger.release();
  await page.getByRole('menuitem', { name: 'Copy' }).click();
  await expect(page.getByRole('heading', { name: 'Copy Scene' })).toBeVisible();
  // They would be those of the original.
  await expect(button(page, 'Settings')).toHaveCount(0);
  await field(page, 'Scene Name').fill('Slow party');
  await button(page, /^Number of cycles/).click();
  await pick(page, '12×');
  await loseAnswer(page, home, '/ai/saveScene', '/ai/getSceneList');
  await button(page, 'Save').click();
  await expectToast(page, 'No answer came, but it may have worked. Check the connection');
  await home.fault();
  await button(page, /^Number of cycles/).click();
  await pick(page, '14×');
  await button(page, 'Save').click();
  await expectToast(page, 'It seems that the first try worked. Save again to make another one');
  await saveScene(page);
  await expect(page.getByText('Slow party')).toHaveCount(2);
  const copy = home.world.homes[0]!.scenes.filter(({ sceneName }) => sceneName === 'Slow party').at(-1)!;
  expect([original.sceneName, original.loopCount, copy.loopCount]).toEqual(['Party colours', 10, 14]);
  expect(copy.resultList[0]?.uuid).not.toBe(original.resultList[0]?.uuid);
});

test('a late list of functions leaves the open wheels alone', async ({ page, home }) => {
  const [lamp] = placeDevices(home, 'Floor lamp');
  await openScene(page, placeScene(home.world, { resultList: [actionOn(lamp)] }));
  const held: Route[] = [];
  await page.route(/getDeviceActFunInfo/, (route) => void held.push(route));
  await row(page, 'Floor lamp').getByRole('button').last().click();
  await button(page, 'Run at once').click();
  await turnWheels(page, '2 min');
  await Promise.all([page.waitForEvent('requestfinished', (request) => request === held[0]!.request()), held[0]!.continue()]);
  await pick(page, '2 min', '3 s');
  await expect(button(page, 'After 2 min 3 s')).toBeVisible();
});

test('in a scene of a hundred actions, changing one row renders only that row', async ({ page, home }) => {
  const [lamp] = placeDevices(home, 'Floor lamp');
  await openScene(
    page,
    placeScene(home.world, { resultList: Array.from({ length: 100 }, (_, index) => actionOn(lamp, { uuid: `a${index}` })) }),
  );
  await expect(row(page, 'Floor lamp')).toHaveCount(100, { timeout: 20_000 });
  const redrawn = await watchRows(page);
  await field(page, 'Scene Name').fill('Long');
  // By keyboard, because a button under the mouse renders too.
  await button(page, 'Run at once').nth(1).press('Enter');
  await turnWheels(page, '1 min');
  await button(page, 'OK').press('Enter');
  await expect(button(page, 'After 1 min')).toBeVisible();
  expect(await redrawn()).toEqual([1]);
});

test('what was typed in the editor before the home is known stays', async ({ page, home }) => {
  await home.fault({ path: '/main/getMainPageInfoV2', kind: 'delay', ms: 60_000, times: 9 });
  await signedIn(page, home.url, undefined, 'AddSceneScreen');
  await field(page, 'Scene Name').fill('Evening');
  await home.fault();
  home.simulation.advanceClock(60_000);
  await expect(page.getByRole('switch', { name: 'Floor lamp', includeHidden: true })).toBeAttached();
  await expect(field(page, 'Scene Name')).toHaveValue('Evening');
});
