import type { Page } from '@playwright/test';
import { openPage, words } from '../covers/open';
import { addDevices, pick, saveScene } from '../scenes/editor';
import { answer, openFor, row, toast } from '../settings/helpers';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { restOf } from '../support/drag';
import { expect, test } from '../support/fixture';
import { requests } from '../support/tiles';

test('the keys of an infrared remote write what its kind understands', async ({ page, home }) => {
  const [tv] = placeDevices(home, ['Old TV', 'bolian_tv']);
  const sent = await openPage(page, home, tv);
  for (const key of ['Switch', 'Up', 'Right', 'OK', 'Volume+', 'Volume-', 'Page+', 'Page-']) await button(page, key).click();
  await sent(
    'switch=true',
    'Directional_Keys=1',
    'Directional_Keys=4',
    'ok=true',
    'increment_volume=true',
    'decrement_volume=true',
    'Navigation_Keys=2',
    'Navigation_Keys=1',
  );
  await button(page, 'Numbers').click();
  await button(page, '0').click();
  await sent('number_key=0');
});

test('a TV without names for its inputs offers none, and one with names sends the chosen one', async ({ page, home }) => {
  const [tv] = placeDevices(home, ['TV', 'hisense_tv']);
  const sent = await openPage(page, home, tv);
  await button(page, 'Switch').click();
  await button(page, 'Volume-').click();
  await sent('switch=true', 'decrement_volume=false');
  await button(page, 'More').click();
  await button(page, 'TV source').click();
  await page.getByRole('spinbutton').press('ArrowUp');
  await answer(page);
  await sent('source=1');
});

test('a key without a scene begins one; two ways of pressing a key are offered', async ({ page, home }) => {
  const [remote] = placeDevices(home, ['Remote', 'gyremote']);
  await openFor(page, remote, 'DeviceDetail');
  await button(page, 'Play').dblclick();
  await expect(page).toHaveURL(/AddSceneScreen/);
  await page.goBack();
  await expect(page).toHaveURL(/DeviceDetail/);
  await button(page, 'Key 5').click();
  await button(page, 'Power').click();
  const sheet = page.getByRole('dialog', { name: 'Bound' });
  await expect(sheet.getByRole('button', { name: 'Key 1 held: Not bound' })).toBeVisible();
  expect(await requests(home, '/device/getRemoteKeyBindDTO')).toHaveLength(4);
});

test('the scene of a key must say what to do, and the key then runs it', async ({ page, home }) => {
  const [remote, candle] = placeDevices(home, ['Remote', 'wd_remote'], ['Candle', 'defaultlight', { values: { switch: 'false' } }]);
  await openFor(page, remote, 'DeviceDetail');
  await button(page, 'Light').click({ delay: 800 });
  await button(page, 'Key light: Not bound').click();
  await addDevices(page, 'Add Action', /Control Device/, 'Candle');
  await button(page, 'Save').click();
  await expect(toast(page)).toHaveText('Please select an action');
  await button(page, 'Select action').click();
  await pick(page, 'Power', 'On');
  // The home's list of scenes lacks it, so the key tells that it was saved.
  await home.fault({ path: '/ai/saveScene', kind: 'lose' });
  await saveScene(page);
  await expect(button(page, 'Key light: Bound')).toBeVisible();
  await page.goBack();
  await button(page, 'Light').click();
  await expect.poll(() => candle.values.switch).toBe('true');
});

test('a scene remote controls only what is bound to it, and the controlled device stays bound', async ({ page, home }) => {
  const [remote] = placeDevices(home, ['Remote', 'wd_remote'], ['Lamp A', 'defaultlight'], ['Lamp B', 'defaultlight']);
  await openFor(page, remote);
  await row(page, 'Bind Device List').click();
  await button(page, 'Bind: Lamp A').click();
  await button(page, 'Bind: Lamp B').click();
  await expect(button(page, 'Remove: Lamp B')).toBeVisible();
  await page.goBack();
  await expect(row(page, 'Bind Device List')).toContainText('2 devices');
  await row(page, 'Controlled device').click();
  await page.getByRole('radio', { name: 'Lamp A' }).click();
  await button(page, 'OK').click();
  await expect(row(page, 'Controlled device')).toContainText('Lamp A');
  await row(page, 'Bind Device List').click();
  await button(page, 'Remove: Lamp A').click();
  await expect(page.getByRole('status')).toContainText('in use');
  await button(page, 'Remove: Lamp B').click();
  await expect(button(page, 'Bind: Lamp B')).toBeVisible();
});

async function dragOnto(page: Page, input: string, output: string) {
  const from = await restOf(button(page, input));
  const to = await restOf(page.getByRole('button', { name: new RegExp(`^${output}`) }));
  await page.mouse.move(from.x + from.width / 2, from.y + from.height / 2);
  await page.mouse.down();
  await page.mouse.move(to.x + to.width / 2, to.y + to.height / 2, { steps: 5 });
  await page.mouse.up();
}

test('an input is dragged onto the output of either matrix, and one that is dropped beside them goes nowhere', async ({ page, home }) => {
  const [common, reporting, silent] = placeDevices(
    home,
    ['Matrix', 'common_vm'],
    ['Large matrix', 'videomatrix'],
    ['New matrix', 'videomatrix'],
  );
  let sent = await openPage(page, home, common);
  await expect(button(page, 'Video input 3')).toBeVisible();
  const answered = page.waitForResponse('**/getVideoMatrixConfigDTO*');
  await home.fault({ path: '/videoMatrix/getVideoMatrixConfigDTO', kind: 'alter', times: 1, set: { obj: {} } });
  await home.phoneAction('event', { name: 'DeviceConfigScreen', payload: '' });
  await (await answered).finished();
  await dragOnto(page, 'Video input 3', 'Cinema');
  await sent('output2=3');
  await dragOnto(page, 'Video input 3', 'Laptop');
  await page.getByRole('switch', { name: 'Cinema' }).click();
  await sent('switch_output2=true');

  sent = await openPage(page, home, reporting);
  await dragOnto(page, 'Video input 3', 'Cinema');
  await page.getByRole('switch', { name: 'Switch' }).click();
  await sent('Matrix: output2=3', 'Matrix: switch_output2=true', 'changeio={"2":"3"}', 'switch={"0":"false"}');
  await expect(button(page, 'Cinema: Video input 3')).toBeVisible();

  silent.values = {};
  await openPage(page, home, silent);
  await expect(button(page, 'Laptop')).toBeHidden();
  await home.value({ deviceId: silent.deviceId, funNo: 'switch', funVal: JSON.stringify({ 1: 'true', 2: 'false', 3: 'false' }) });
  await home.value({ deviceId: silent.deviceId, funNo: 'changeio', funVal: JSON.stringify({ 1: '2', 3: '1' }) });
  await expect(page.getByRole('button', { name: '1: Video input 2', exact: true })).toBeVisible();
});

test('a button is learned after a while, and is then sent', async ({ page, home, clocks }) => {
  const [remote] = placeDevices(home, ['Learner', 'gy_self']);
  const sent = await openPage(page, home, remote);
  await button(page, 'Fan speed').click();
  await expect(page.getByRole('status')).toContainText("hasn't been learned");
  await button(page, 'Fan speed').click({ delay: 800 });
  await button(page, 'Start learning').click();
  await expect(words(page, 'Press the key on your remote')).toBeVisible();
  await clocks.advance(6000);
  await expect(words(page, 'Learned').first()).toBeVisible();
  await clocks.advance(2000);
  await expect(button(page, 'Learn again')).toBeVisible();
  await page.goBack();
  await button(page, 'Fan speed').click();
  await sent('study=2');
});

test('a new button is made once, also when the service says no more than that it is saved', async ({ page, home, clocks }) => {
  const [remote] = placeDevices(home, ['Learner', 'gy_self']);
  await openPage(page, home, remote);
  for (const operation of ['saveCommonFun', 'studyCommonFun'])
    await home.fault({ path: `/studyDevice/${operation}`, kind: 'alter', set: { obj: null } });
  await button(page, 'Add function').click();
  await page.getByRole('textbox').fill('Swing');
  await button(page, 'OK').click();
  await button(page, 'Start learning').click();
  await clocks.advance(6000);
  await clocks.advance(2000);
  await expect(button(page, 'Learn again')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Swing')).toHaveCount(1);
});

test('a display plays programme 255', async ({ page, home }) => {
  const [display] = placeDevices(home, ['Poster', 'adplayer']);
  const sent = await openPage(page, home, display);
  await button(page, 'Pause').click();
  await sent('playstatus=3');
  await button(page, /^Go to program/).click();
  const wheels = page.getByRole('dialog').getByRole('spinbutton');
  for (let group = 1; group < 5; group++) await wheels.first().press('ArrowUp');
  await expect(wheels.last()).toHaveAttribute('aria-valuetext', '201');
  for (let programme = 201; programme < 255; programme++) await wheels.last().press('ArrowUp');
  await expect(wheels.last()).toHaveAttribute('aria-valuetext', '255');
  await button(page, 'OK').click();
  await sent('playspecifyprogram=255');
});
