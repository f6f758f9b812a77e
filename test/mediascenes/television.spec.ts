import { pick, saveScene } from '../scenes/editor';
import { button, expectToast } from '../support/account';
import { expect, test } from '../support/fixture';
import { confirmPicker, confirmUntouched, openPicker, openSceneWith, picker, radio, saveAndRun, valueOf } from './media';

test('a file is chosen by its folder, and a folder as a whole', async ({ page, home }) => {
  const { device, scene } = await openSceneWith(page, home, 'teli_player');
  await openPicker(page, 'Play a file');
  await button(picker(page), 'OK').click();
  await expectToast(page, 'Please select a file');
  await button(picker(page), /^Select File/).click();
  await pick(page, 'Exhibition', 'south wing.mp4');
  await confirmPicker(page);
  await saveAndRun(page, home, scene);
  const value = '{"directory":"Exhibition","file":"south wing.mp4"}';
  await expect.poll(() => device.values.play_file).toBe(value);
  await confirmUntouched(page, scene, 'Play a file');
  expect(valueOf(scene)).toEqual({ value, name: 'List Exhibition File south wing.mp4' });

  await openAgain(page, scene.sceneId);
  await openPicker(page, 'Play a list');
  await button(picker(page), /^Select List/).click();
  await pick(page, 'Lobby');
  await confirmPicker(page);
  await saveScene(page);
  expect(valueOf(scene)).toEqual({ value: 'Lobby', name: 'List Lobby' });
});

const openAgain = (page: import('@playwright/test').Page, sceneId: string) => page.goto(`/phone/AddSceneScreen?sceneId=${sceneId}`);

for (const via of ['direct', 'relay'] as const)
  test(`the volume and the apps of a TV are read (${via})`, async ({ page, home }) => {
    if (via === 'relay') await home.phone({ network: 'mobile' });
    const { device, scene } = await openSceneWith(page, home, 'sonytv', { properties: { ip: '192.168.1.31' } });
    await openPicker(page, 'TV volume');
    await button(picker(page), 'OK').click();
    await expectToast(page, "The volume can't be changed");
    await page.getByRole('slider', { name: 'speaker Volume' }).press('ArrowUp');
    await confirmPicker(page);
    await saveAndRun(page, home, scene);
    await expect.poll(() => device.values.vol).toBe('{"target":"speaker","value":"25"}');
    expect(valueOf(scene).name).toBe('25');

    await openAgain(page, scene.sceneId);
    await openPicker(page, 'Start an app');
    await radio(page, 'Weather').click();
    await confirmPicker(page);
    await saveScene(page);
    expect(valueOf(scene)).toEqual({ value: '{"uri":"app://weather"}', name: 'Weather' });
    await confirmUntouched(page, scene, 'Start an app');
    expect(valueOf(scene)).toEqual({ value: '{"uri":"app://weather"}', name: 'Weather' });
    const used = (await home.log()).filter(({ kind }) => kind === 'lan').map((line) => line.via);
    expect(new Set(used)).toEqual(new Set([via]));
  });

test("a TV's apps can be asked for again when its address could not be loaded", async ({ page, home }) => {
  await openSceneWith(page, home, 'sonytv', { properties: { ip: '192.168.1.31' } });
  await home.fault({ path: '/device/getDeviceProperties', kind: 'refuse' });
  await openPicker(page, 'Start an app');
  await button(picker(page), 'Retry').click();
  await expect(radio(page, 'Weather')).toBeVisible();
});

test('a TV that is told its input by kind and number starts with the first HDMI input', async ({ page, home }) => {
  const { scene } = await openSceneWith(page, home, 'sonytv_tcp');
  await openPicker(page, 'Input');
  const index = page.getByRole('textbox', { name: 'Input source index' });
  await expect(index).toHaveValue('1');
  await index.fill('12a345');
  await expect(index).toHaveValue('9999');
  await index.fill('');
  await button(picker(page), 'OK').click();
  await expectToast(page, 'Please enter index');
  await index.fill('0');
  await confirmPicker(page);
  await saveScene(page);
  expect(valueOf(scene)).toEqual({ value: '{"sourcetype":"HDMI","sourceindex":"1"}', name: 'HDMI1' });
});
