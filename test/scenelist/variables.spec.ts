import type { Page } from '@playwright/test';
import { makeVariable } from '../../simulator/scene/variables';
import { actionOn, openScene, pick, placeScene, row, saveScene } from '../scenes/editor';
import { button, field } from '../support/account';
import { restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';

async function type(page: Page, opener: RegExp, name: string, text: string, shown = text) {
  await button(page, opener).click();
  await field(page, name).fill(text);
  await page.keyboard.press('Enter');
  await expect(button(page, opener)).toContainText(shown);
}

test('a new variable is listed', async ({ page }) => {
  await signIn(page, undefined, 'SceneSetting');
  await button(page, 'Variable').click();
  await button(page, 'Add').click();
  await type(page, /^Variable name/, 'Variable name', 'Visits');
  await button(page, /^Variable type/).click();
  await pick(page, 'Number');
  await button(page, 'Save').click();
  await expect(button(page, 'Visits Number 0')).toBeVisible();
});

test('a scene adds to a variable, and the sum starts another scene', async ({ page, home }) => {
  const { devices } = home.world.homes[0]!;
  const visits = makeVariable(home.world, 'Visits', 2);
  devices.push(visits);
  const lamp = devices.find(({ name }) => name === 'Floor lamp')!;
  placeScene(home.world, { resultList: [] });
  const funVal = JSON.stringify({ oper_method: '0', val: '7' });
  placeScene(home.world, {
    sceneId: '88002',
    sceneName: 'Follower',
    triggerList: [{ uuid: '1', conditionType: 1, conditionId: visits.deviceId, funNo: 'current_val', compareType: 1, funVal }],
    resultList: [actionOn(lamp, { funNo: 'bright', funVal: '33' })],
  });
  await signIn(page, undefined, 'AllScenePage');
  await button(page, 'Walk').click({ delay: 900 });
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await button(page, 'Add Action').click();
  await button(page, /^Variable/).click();
  await button(page, /^Visits/).click();
  await button(page, 'Select action').click();
  await pick(page);
  await button(page, /No operation/).click();
  await pick(page, 'Add');
  // Many languages' number keys have a comma and no point.
  await type(page, /^Value/, 'Number', '5,0', '5.0');
  await button(page, 'Save').click();
  await expect(row(page, 'Visits')).toContainText('Add 5');
  await row(page, 'Visits').getByText('Visits').click();
  await expect(page.getByRole('heading', { name: 'Visits' })).toBeVisible();
  await button(page, 'Back').last().click();
  await saveScene(page);

  await restOf(button(page, 'Walk'));
  for (const sum of ['5', '10']) {
    expect(lamp.values.bright).toBe('90');
    await expect(button(page, 'Walk')).toHaveAttribute('aria-busy', 'false');
    await button(page, 'Walk').click();
    await expect.poll(() => visits.values.current_val).toBe(sum);
  }
  await expect.poll(() => lamp.values.bright).toBe('33');
});

test('a wake phrase keeps a device that is gone, and members that the editor does not know', async ({ page, home }) => {
  const device = home.world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!;
  const gone = { epTag: 'switch', epVal: 'true', tagName: 'Power', valName: 'On' };
  const value = { text: 'Hello', voice: 2, process: { respType: 2, triggerDevices: { 404: [gone] }, triggerScenes: ['405'] } };
  const scene = placeScene(home.world, { resultList: [actionOn(device, { funNo: 'awake', funVal: JSON.stringify(value) })] });
  const set = { 'obj.lstFun': [{ funNo: 'awake', funNoName: 'Wake', funShowType: 'awake' }] };
  await home.fault({ path: '/ai/getDeviceActFunInfoV2', kind: 'alter', set });
  await openScene(page, scene);
  await button(row(page, 'Floor lamp'), 'Select action').click();
  await pick(page);
  await expect(row(page, '404')).toBeVisible();
  await page.getByPlaceholder('Please enter a wake phrase').fill('Good day');
  await button(page, 'Save').click();
  await expect(row(page, 'Floor lamp')).toContainText('Good day');
  await saveScene(page);
  expect(JSON.parse(scene.resultList[0]!.funVal)).toEqual({ ...value, text: 'Good day' });
});

test('a device that follows a new wake phrase can have a phrase of its own', async ({ page, home }) => {
  const device = home.world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!;
  const scene = placeScene(home.world, { resultList: [actionOn(device, { funNo: '', funVal: '' })] });
  const set = { 'obj.lstFun': [{ funNo: 'awake', funNoName: 'Wake', funShowType: 'awake' }] };
  await home.fault({ path: '/ai/getDeviceActFunInfoV2', kind: 'alter', set, times: 2 });
  const phrase = page.getByPlaceholder('Please enter a wake phrase').last();
  await openScene(page, scene);
  for (const text of ['Good day', 'Good night']) {
    await button(page, 'Select action').click();
    await pick(page);
    await expect(phrase).toHaveValue('');
    await phrase.fill(text);
    await button(page, 'Add').click();
    await button(page, 'Select device').click();
    await page.getByRole('checkbox', { name: /^Floor lamp/ }).click();
    await button(page, 'OK').click();
  }
});
