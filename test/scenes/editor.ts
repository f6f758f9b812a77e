import type { Locator, Page } from '@playwright/test';
import type { SceneResultItem } from '#/service/ai.types';
import type { Device, Scene, World } from '../../simulator/world';
import { button } from '../support/account';
import { expect, signIn } from '../support/fixture';

export const row = (page: Page | Locator, name: string) => page.getByRole('group', { name, exact: true });
export const section = (page: Page, name: string) => page.getByRole('region', { name, exact: true });
export const sheet = (page: Page) => page.getByRole('dialog').last();
export const sceneNamed = (world: World, name: string) => world.homes[0]!.scenes.find(({ sceneName }) => sceneName === name)!;
export const openScene = (page: Page, { sceneId }: Scene) => signIn(page, undefined, `AddSceneScreen?sceneId=${sceneId}`);

export const actionOn = ({ deviceId }: Device, fields: Partial<SceneResultItem> = {}) => ({
  uuid: `action-${deviceId}-${fields.funNo}`,
  resultType: 1,
  resultId: deviceId,
  funNo: 'switch',
  funVal: 'true',
  delayTime: 0,
  ...fields,
});

export const triggerOf = ({ deviceId, name }: Device) => ({
  name,
  uuid: 't',
  conditionType: 1,
  conditionId: deviceId,
  compareType: 0,
  funNo: 'status',
  funVal: 'true',
});

/** Adds a manual scene to the first home, unless `fields` say otherwise. */
export function placeScene({ homes: [home] }: World, fields: Partial<Scene>) {
  const scene = { ...structuredClone(home!.scenes[0]!), sceneId: '88001', sceneName: 'Walk', ...fields };
  home!.scenes.push(scene);
  return scene;
}

/** Turns the open wheels, from left to right, to the rows with these texts. */
export async function turnWheels(page: Page, ...texts: string[]) {
  for (const [index, text] of texts.entries()) {
    const wheel = page.getByRole('spinbutton').nth(index);
    const read = async () => ({ text: await wheel.getAttribute('aria-valuetext'), at: Number(await wheel.getAttribute('aria-valuenow')) });
    const last = Number(await wheel.getAttribute('aria-valuemax'));
    for (let now = await read(), step = 1; now.text !== text; now = await read()) {
      if (now.at === last) step = -1;
      if (now.at + step < 0) throw new Error(`The wheel has no row "${text}".`);
      await wheel.press(step > 0 ? 'ArrowUp' : 'ArrowDown');
      await expect(wheel).toHaveAttribute('aria-valuenow', String(now.at + step));
    }
  }
}

/** Turns the wheels, confirms, and waits until they have gone. */
export async function pick(page: Page, ...texts: string[]) {
  await expect(page.getByRole('spinbutton').first()).toBeVisible();
  await turnWheels(page, ...texts);
  await button(sheet(page), 'OK').click();
  await expect(page.getByRole('spinbutton', { includeHidden: true })).toHaveCount(0);
}

export async function useKey(page: Page, name: string, key: string) {
  await button(page, `More: ${name}`).first().press('Enter');
  await button(page, key).click();
}

export async function addDevices(page: Page, add: string, kind: RegExp, ...names: string[]) {
  await button(page, add).click();
  await button(page, kind).click();
  for (const name of names) await page.getByRole('checkbox', { name }).click();
  await button(page, 'OK').click();
  await expect(button(page, add)).toBeVisible();
}

/** Saves, and waits until the editor has closed. */
export async function saveScene(page: Page) {
  await button(page, 'Save').click();
  await expect(page.getByRole('status')).toHaveText('Saved');
  await expect(button(page, 'Save')).toBeHidden();
}
