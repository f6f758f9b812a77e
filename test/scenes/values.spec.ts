import type { Page } from '@playwright/test';
import { hex2Hsv } from '#/core/format/color';
import { deviceChanged } from '../../simulator/changes';
import { runScene } from '../../simulator/scene/run';
import { button, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { restOf } from '../support/drag';
import { expect, test } from '../support/fixture';
import { actionOn, openScene, pick, placeScene, row, saveScene, useKey } from './editor';

const editor = (page: Page) => page.getByRole('dialog', { name: 'Add Function value' });
const having = (sceneFunction: string) => ({ properties: { sceneFunction } });

async function openEditor(page: Page, name: string, ...fun: string[]) {
  await row(page, name).getByRole('button').last().click();
  await pick(page, ...fun);
}

async function confirmEditor(page: Page) {
  await button(editor(page), /^(Save|OK)$/).click();
  await expect(page.getByRole('dialog', { includeHidden: true })).toHaveCount(0);
}

test('every value editor, opened and confirmed untouched, leaves its value as it was', async ({ page, home }) => {
  test.slow();
  const devices = placeDevices(
    home,
    ['Colour', 'colorlight'],
    ['Hue', 'hsvlight', { funs: 'switch bright hue sat', facts: { hue: { min: 0x100, max: 0x1000 } } }],
    ['White', 'templight'],
    ['Fade', 'ajustlight'],
    ['Siren', 'common_switch', having('alarm')],
    ['Display', 'common_switch', having('text')],
    ['Guard', 'common_switch', having('band')],
  );
  const values = [
    ['rgb', '#12ab34'],
    ['hsv', '{"s":80,"v":60,"h":"#000601"}'],
    ['white', '{"t":4000,"l":30}'],
    ['fade', '{"bright":20,"fadetime":125,"curve":0,"note":"","version":1}'],
    ['alarm', '{"alertLv":"2","isStrobe":"1","alertMode":"3","alertDur":"30","strobeCycle":"35","strobeLv":"0","more":1}'],
    ['text', 'Welcome'],
    ['band', '-10--5'],
  ];
  const scene = placeScene(home.world, {
    resultList: values.map(([funNo, funVal], index) => actionOn(devices[index]!, { funNo, funVal })),
  });
  await openScene(page, scene);
  for (const { name } of devices) {
    await openEditor(page, name);
    if (name === 'Fade') await expect(button(page, 'Fade time 2 min 5 s')).toBeVisible();
    await confirmEditor(page);
  }
  await saveScene(page);
  // Only an editor's result has a `nameI18nKey`.
  expect(scene.resultList).toMatchObject(values.map(([funNo, funVal]) => ({ funNo, funVal, nameI18nKey: '' })));
});

test('a light follows the colour wheel with sync ticked, and the colour is copied to two of three lights of its type', async ({
  page,
  home,
}) => {
  const lights = placeDevices(
    home,
    ['One', 'colorlight'],
    ['Two', 'colorlight'],
    ['Three', 'colorlight'],
    ['Four', 'colorlight'],
    ['Other', 'templight'],
  );
  const scene = placeScene(home.world, { resultList: lights.map((light) => actionOn(light)) });
  await openScene(page, scene);
  await openEditor(page, 'One', 'Colour');
  const wheel = editor(page).getByRole('slider').first();
  const { x, y, width } = await restOf(wheel);
  await page.mouse.click(x + width * 0.9, y + width / 2);
  await expect(wheel).not.toHaveAttribute('aria-valuetext', '#FFFFFF');
  const shown = async () => (await wheel.getAttribute('aria-valuetext')) ?? '';
  for (let color = await shown(); Math.abs(hex2Hsv(color).h - 120) > 25; color = await shown()) {
    await wheel.press('PageUp');
    await expect(wheel).not.toHaveAttribute('aria-valuetext', color);
  }
  expect(lights[0].values.rgb).toBe('#000000');
  await page.getByRole('checkbox', { name: 'Control the device too' }).click();
  await wheel.press('ArrowUp');
  await expect.poll(async () => lights[0].values.rgb === (await shown())).toBe(true);
  const green = await shown();
  await confirmEditor(page);

  await useKey(page, 'One', 'Sync');
  await expect(page.getByRole('checkbox')).toHaveCount(3);
  for (const name of ['Two', 'Four']) await page.getByRole('checkbox', { name }).click();
  await button(page, 'OK').click();
  await expect(page.getByRole('img', { name: green })).toHaveCount(3);
  await saveScene(page);

  lights[0].values.rgb = '#FF0000';
  runScene(home.simulation, home.world.homes[0]!, scene.sceneId);
  await expect.poll(() => lights.map(({ values }) => values.rgb === green)).toEqual([true, true, false, true, false]);
});

test('a field form is saved only with its configuration and all values, and keeps its input through a device update', async ({
  page,
  home,
}) => {
  const [lamp, siren] = placeDevices(home, ['Fade', 'ajustlight'], ['Siren', 'common_switch', having('alarm')]);
  const scene = placeScene(home.world, { resultList: [actionOn(lamp), actionOn(siren)] });
  await home.fault({ path: '/ai/getDeviceActFunJsonConfig', kind: 'refuse' });
  await openScene(page, scene);
  await openEditor(page, 'Fade', 'Fade');
  await expect(button(page, 'Retry')).toBeVisible();
  await button(editor(page), 'Save').click();
  await button(page, 'Retry').click();
  await page.getByRole('textbox', { name: 'Note' }).fill('Evening');
  await button(page, /^Fade time/).click();
  await pick(page, '2 min', '3 s');

  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  lamp.name = 'Renamed lamp';
  deviceChanged(home.simulation, home.world.homes[0]!, lamp);
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage).includes('Renamed lamp'))).toBe(true);
  await button(editor(page), 'Save').click();
  await expectToast(page, 'Please select a function');
  await button(page, /^Curve/).click();
  await pick(page, 'Soft');
  await confirmEditor(page);
  await expect(row(page, 'Fade')).toContainText('50% Soft');

  await openEditor(page, 'Siren', 'Alarm');
  await button(page, /^Strobe cycle/).click();
  await pick(page, '20');
  await button(editor(page), 'OK').click();
  await expectToast(page, 'Please complete all settings first');
  await button(editor(page), 'Back').click();
  await saveScene(page);
  expect(scene.resultList).toMatchObject([
    { funVal: '{"bright":50,"fadetime":123,"curve":"1","note":"Evening","version":1}', valI18nKey: 'fade%{"bright":50,"fadetime":123}' },
    { funNo: 'switch' },
  ]);
});
