import { films } from '../../simulator/films/catalogue';
import { button, expectToast } from '../support/account';
import { expect, test } from '../support/fixture';
import { confirmPicker, confirmUntouched, openPicker, openSceneWith, picker, radio, saveAndRun, says, valueOf } from './media';

const atHome = { properties: { ip: '192.168.1.45' } };

for (const [kind, variant, value, plays] of [
  ['defaultplayer', {}, '3', 'Three Lanterns'],
  ['aimei_player', { properties: { sn: 'A1' } }, '{"movieId":3,"position":0}', '"id":3'],
  ['zdplayer', atHome, '{"id":3,"type":0}', 'Three Lanterns'],
] as const)
  test(`${kind}: a chosen film is kept, starts when the scene runs, and stays when confirmed untouched`, async ({ page, home }) => {
    const { device, scene } = await openSceneWith(page, home, kind, variant);
    await openPicker(page, 'Play a film');
    await radio(page, 'Three Lanterns').click();
    if (kind === 'zdplayer') await button(page.getByRole('alertdialog'), 'OK').click();
    await expect(radio(page, 'Three Lanterns')).toBeChecked();
    await confirmPicker(page);
    await saveAndRun(page, home, scene);
    await expect.poll(() => says(device)).toContain(plays);
    expect(valueOf(scene)).toEqual({ value, name: 'Three Lanterns' });
    await confirmUntouched(page, scene, 'Play a film');
    expect(valueOf(scene)).toEqual({ value, name: 'Three Lanterns' });
  });

test('an episode is chosen from the sheet of its series @quirks', async ({ page, home }) => {
  const series = films.find((film) => film.kind === 'series')!;
  const { device, scene } = await openSceneWith(page, home, 'wdplayer');
  await openPicker(page, 'Play an episode');
  await button(picker(page), 'OK').click();
  await expectToast(page, 'Please select');
  await radio(page, 'TV series').click();
  await page.getByRole('searchbox').fill(series.name);
  await radio(page, series.name).click();
  await button(page, `${series.name} 2`).click();
  await expect(radio(page, series.name)).toBeChecked();
  await confirmPicker(page);
  await saveAndRun(page, home, scene);
  await expect.poll(() => says(device)).toContain('mgtv');
  expect(valueOf(scene).name).toBe(series.name);
});

test('an app and a file are kept with the names of their own', async ({ page, home }) => {
  const { scene } = await openSceneWith(page, home, 'wdplayer');
  await openPicker(page, 'Start an app');
  await radio(page, 'Weather Wall').click();
  await confirmPicker(page);
  await saveAndRun(page, home, scene);
  expect(valueOf(scene)).toEqual({ value: 'home.demo.app3', name: 'Weather Wall' });
  await confirmUntouched(page, scene, 'Start an app');
  expect(valueOf(scene)).toEqual({ value: 'home.demo.app3', name: 'Weather Wall' });
});
