import { roomsOf } from '../../simulator/world';
import { placeScene, actionOn, addDevices, openScene, pick, row, saveScene, sceneNamed, useKey } from '../scenes/editor';
import { button, expectToast, field } from '../support/account';
import { restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { follow } from '../support/follow';
import { addRoomElsewhere } from '../support/otherPhone';
import { deviceNamed } from '../support/tiles';

test('an automatic template becomes a scene once its required device is chosen @quirks', async ({ page, home }) => {
  await signIn(page, undefined, 'AllScenePage');
  await page.getByRole('tab', { name: 'Auto' }).click();
  await button(page, 'Add').click();
  await button(page, 'Add: Wake with the day').click();
  await expect(row(page, 'Schedule')).toContainText('07:00');
  await button(page, 'Add').click();
  await expectToast(page, 'Please select a device');
  await button(page, 'Select device (Curtains)').click();
  await page.getByRole('checkbox', { name: /^Curtains/ }).click();
  await page.getByRole('checkbox', { name: /^Blinds/ }).click();
  await button(page, 'OK').click();
  await expect(button(page, 'Expand')).toBeVisible();
  const ask = page.getByRole('alertdialog').filter({ hasText: 'Leave without saving?' });
  await page.goBack();
  await button(ask, 'Cancel').click();
  await addRoomElsewhere(page, home, '/getSceneTemplateDetailDTO');
  await button(page, 'Expand').click();
  await useKey(page, 'Blinds', 'Delete');
  await button(page, 'Add').click();
  await expect(button(page, 'Wake with the day')).toBeVisible();
  // It was begun in no room, and takes that of its device.
  const { roomId: structId } = deviceNamed(home, 'Curtains');
  expect(sceneNamed(home.world, 'Wake with the day')).toMatchObject({ clientClick: 0, structId, resultList: [{ name: 'Curtains' }] });
});

test('a scene from a template is in a room, also when its first device stands in none', async ({ page, home }) => {
  const { scenes } = home.world.homes[0]!;
  const lamp = deviceNamed(home, 'Floor lamp');
  const worktop = deviceNamed(home, 'Worktop light');
  lamp.roomId = '';
  await signIn(page);
  for (const [lights, structId] of [
    [[lamp], roomsOf(home.world.homes[0]!)[0]!.structId],
    [[lamp, worktop], worktop.roomId],
  ] as const) {
    await follow(page, 'AddTempleteScreen?clientClick=1');
    await button(page, 'Add: Dinner').click();
    await button(page, 'Select device (Lights)').click();
    for (const { name } of lights) await page.getByRole('checkbox', { name }).click();
    await button(page, 'OK').click();
    const before = scenes.length;
    await button(page, 'Add').click();
    await expect.poll(() => scenes.slice(before)).toMatchObject([{ sceneName: 'Dinner', structId }]);
  }
});

test('a new scene that is begun above an open editor leaves that alone, and is in sight once it is saved', async ({ page, home }) => {
  await openScene(page, sceneNamed(home.world, 'Read'));
  const name = field(page, 'Scene Name');
  await name.fill('Read on');
  async function fillAndSave(title: string) {
    await name.fill(title);
    await button(page, /^Trigger Type/).click();
    await button(page, 'Automatic Trigger').click();
    await button(page, /^Room/).click();
    await pick(page);
    await addDevices(page, 'Add Action', /Control Device/, 'Floor lamp');
    await button(page, 'Select action').click();
    await pick(page);
    await button(page, 'Save').click();
    await expectToast(page, 'Saved');
  }
  await home.phoneAction('link', { link: 'zqv://AddSceneScreen?sceneType=1' });
  await expect(page.getByRole('heading', { name: 'Create Scene' })).toBeVisible();
  await fillAndSave('At noon');
  await expect(name).toHaveValue('Read on');

  await home.phoneAction('link', { link: 'zqv://AllScenePage' });
  await button(page, 'Add').click();
  await button(page, /^Scene Several actions/).click();
  await fillAndSave('At dawn');
  await expect(page.getByRole('tab', { name: 'Auto' })).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, 'At dawn')).toBeInViewport();
  await home.phoneAction('link', { link: 'zqv://LogicDistributeSceneSetting' });
  await page.getByRole('group', { name: 'Dinner' }).getByText('Dinner').click();
  await expect(name).toHaveValue('Dinner');
  for (const title of ['Edit Scene', 'Local scenes', 'Scene']) {
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    await button(page, 'Back').click();
  }
  await expect(name).toHaveValue('Read on');
});

test("all templates and a gateway's own scene can be reached from the scene list", async ({ page }) => {
  await signIn(page, undefined, 'AllScenePage');
  await button(page, 'Add').click();
  await expect(button(page, 'Add: Hot day')).toBeHidden();
  await button(page, 'More').click();
  await expect(button(page, 'Add: Hot day')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, /^Local scene/).click();
  await expect(button(page, /^Gateway/)).toBeVisible();
});

test('a scene is hidden and brought back, and search and room filter work together', async ({ page }) => {
  await signIn(page, undefined, 'AllScenePage');
  const film = button(page, 'Film night');
  const hidden = page.getByRole('checkbox', { name: 'Hidden scenes' });
  for (const entry of [/^Hide$/, /^(Unhide|Show)/]) {
    await film.click({ delay: 900 });
    await page.getByRole('menuitem', { name: entry }).click();
    await expect(film).toBeHidden();
    await hidden.click();
    await expect(film).toBeVisible();
  }
  await page.getByPlaceholder('Please enter a scene name').fill('night');
  await page.keyboard.press('Enter');
  await expect(button(page, 'Read')).toBeHidden();
  await expect(button(page, 'Good night')).toBeVisible();
  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: 'Lounge' }).click();
  await button(page, 'OK').click();
  await expect(button(page, 'Good night')).toBeHidden();
  await expect(film).toBeVisible();
});

test('a capture brings the lights back, and the chosen page opens after the run', async ({ page, home }) => {
  const lamp = home.world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!;
  const scene = placeScene(home.world, { structId: lamp.roomId, resultList: [actionOn(lamp)] });
  await signIn(page, undefined, 'AllScenePage');
  await button(page, 'Walk').click({ delay: 900 });
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await button(page, 'Add Action').click();
  await button(page, /Device capture/).click();
  await page.getByRole('checkbox', { name: /^Light/ }).click();
  await button(page, 'OK').click();
  await expect(page.getByRole('checkbox', { name: 'Lounge' })).toBeChecked();
  await button(page, 'OK').click();
  await button(page, /^Settings?$/).click();
  await button(page, /^Open page/).click();
  await page.getByRole('radio', { name: /^Floor lamp/ }).click();
  await button(page, 'OK').click();
  await expect(button(page, /^Open page/)).toContainText('Floor lamp');
  await button(page, 'Back').click();
  await saveScene(page);

  await home.value({ deviceId: lamp.deviceId, funNo: 'bright', funVal: 10 });
  await restOf(button(page, scene.sceneName));
  await button(page, scene.sceneName).click();
  await expect.poll(() => lamp.values.bright).toBe('90');
  await expect(page).toHaveURL(/DeviceDetail/);
});

test('the voice switch shows what the service holds after quick taps and after a refusal', async ({ page, home }) => {
  const scene = sceneNamed(home.world, 'Read');
  await openScene(page, scene);
  await button(page, /^Settings?$/).click();
  const voice = page.getByRole('switch', { name: 'Turn off voice control' });
  await home.fault({ path: '/ai/setSceneForbidVoiceStatus', kind: 'delay', ms: 1000, times: 1 });
  await voice.click();
  await expect(voice).toBeChecked();
  await voice.click();
  await expect.poll(() => scene.forbidVoice).toBe(false);
  await expect(voice).not.toBeChecked();
  await home.fault({ path: '/ai/setSceneForbidVoiceStatus', kind: 'refuse' });
  await voice.click();
  await expect(page.getByRole('status')).not.toBeEmpty();
  await expect(voice).not.toBeChecked();
});
