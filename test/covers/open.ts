import type { Page } from '@playwright/test';
import type { RunningHome } from '../../simulator/server';
import type { Device } from '../../simulator/world';
import { expect, signIn } from '../support/fixture';
import type { Operator } from '../support/operator';

export const slider = (page: Page, name: string) => page.getByRole('slider', { name, exact: true });
export const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
export const words = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

/** Opens a device's page. Returns a check for exactly these commands since the last one; those to other devices begin with their name. */
export async function openPage(
  page: Page,
  home: RunningHome & Operator,
  { deviceId }: Device,
  route = `DeviceDetail?deviceId=${deviceId}`,
) {
  home.simulation.activity.echo.speed = 10;
  await signIn(page, undefined, route);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  const nameOf = (id: unknown) => (id === deviceId ? '' : `${home.world.homes[0]!.devices.find((each) => each.deviceId === id)?.name}: `);
  const commands = async () =>
    (await home.log()).filter(({ kind }) => kind === 'control').map((each) => nameOf(each.deviceId) + [each.funNo, each.funVal].join('='));
  let seen = 0;
  return async function sent(...expected: unknown[]) {
    await expect.poll(async () => (await commands()).slice(seen)).toEqual(expected);
    seen += expected.length;
  };
}
