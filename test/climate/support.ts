import type { Page } from '@playwright/test';
import type { RunningHome } from '../../simulator/server';
import { placeDevices, type WantedDevice } from '../support/devices';
import { expect, signIn } from '../support/fixture';
import type { Operator } from '../support/operator';

export const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
export const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });
export const tip = (page: Page, text: string | RegExp) => page.getByRole('status').filter({ hasText: text });

/** Closes the sheet on top, and waits until it has left. */
export async function closeSheet(page: Page) {
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/** Opens a route of the first device. `sent` expects exactly these commands since it was last called. */
export async function open(page: Page, home: RunningHome & Operator, route: string, wanted: WantedDevice, ...others: WantedDevice[]) {
  const [device] = placeDevices(home, wanted, ...others);
  const { deviceId } = device;
  await signIn(page, undefined, `${route}${route.includes('?') ? '&' : '?'}deviceId=${deviceId}`);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  let seen = 0;
  async function sent(...commands: string[]) {
    const all = async () =>
      (await home.log()).filter(({ kind }) => kind === 'control').map(({ funNo, funVal }) => [funNo, funVal].join('='));
    await expect.poll(async () => (await all()).slice(seen)).toEqual(commands);
    seen += commands.length;
    await expect.poll(() => home.simulation.activity.writes.length).toBe(0);
  }
  return { device, sent, report: (funNo: string, funVal: string) => home.value({ deviceId, funNo, funVal }) };
}
