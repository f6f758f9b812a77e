import type { Page } from '@playwright/test';
import type { SceneResultItem } from '#/service/ai.types';
import type { PageType } from '#/device/kinds';
import type { Variant } from '../../simulator/device/make';
import { runScene } from '../../simulator/scene/run';
import type { RunningHome } from '../../simulator/server';
import type { Device, Scene } from '../../simulator/world';
import { actionOn, openScene, pick, placeScene, row, saveScene } from '../scenes/editor';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect } from '../support/fixture';

type Home = Pick<RunningHome, 'world' | 'simulation'>;

/** The value editor, whichever header it has. */
export const picker = (page: Page) => page.getByRole('dialog').first();
export const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name }).filter({ visible: true }).first();
export const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** A scene with one action on a new device, in the editor. */
export async function openSceneWith(page: Page, home: Home, kind: PageType, variant?: Variant, fields = {}) {
  const [device] = placeDevices(home, ['Player', kind, variant]);
  const scene = placeScene(home.world, { resultList: [actionOn(device, fields)] });
  await openScene(page, scene);
  return { device, scene };
}

export async function openPicker(page: Page, ...fun: string[]) {
  await row(page, 'Player').getByRole('button').last().click();
  await pick(page, ...fun);
}

export async function confirmPicker(page: Page) {
  await button(picker(page), /^(Save|OK)$/).click();
  await expect(page.getByRole('dialog', { includeHidden: true })).toHaveCount(0);
}

export async function saveAndRun(page: Page, home: Home, scene: Scene) {
  await saveScene(page);
  runScene(home.simulation, home.world.homes[0]!, scene.sceneId);
}

export function valueOf({ resultList: [action] }: Scene) {
  const { funVal, funValName } = action as SceneResultItem;
  return { value: funVal, name: funValName };
}
/** What it says that it plays. */
export const says = ({ values }: Device) => values.playinfo ?? values.currentmusic ?? '';

/** Opens a saved scene's picker again, and confirms what it holds. */
export async function confirmUntouched(page: Page, scene: Scene, ...fun: string[]) {
  await page.goto(`/phone/AddSceneScreen?sceneId=${scene.sceneId}`);
  await openPicker(page, ...fun);
  await confirmPicker(page);
  await saveScene(page);
}
