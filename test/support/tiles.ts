import type { Page } from '@playwright/test';
import { UnitType } from '#/service/main';
import { roomsOf, type World } from '../../simulator/world';
import { placeDevices, type WantedDevice } from './devices';
import { expect, signIn } from './fixture';
import type { Operator } from './operator';

export const tileOf = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
export const faceOf = (page: Page, name: string) => tileOf(page, name).getByText(name, { exact: true });

/** Opens the gallery's list of all tiles, with the wanted devices at its top. */
export async function openTiles(page: Page, home: Operator & { world: World }, ...wanted: WantedDevice[]) {
  placeDevices(home, ...wanted);
  // The Home tab lies under the gallery. Tiles there would repeat the requests, and without any card it opens its set-up dialog.
  const first = home.world.homes[0]!;
  first.favourites = [{ type: UnitType.room, uuid: roomsOf(first)[0]!.structId }];
  await signIn(page, undefined, 'Gallery?section=tiles');
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
}

export async function controls(home: Operator) {
  const names = new Map((await home.state()).homes[0]!.devices.map(({ deviceId, name }) => [deviceId, name]));
  const sent = (await home.log()).filter(({ kind }) => kind === 'control');
  return sent.map(({ deviceId, funNo, funVal }) => [names.get(String(deviceId)), funNo, funVal].join(' '));
}

/** The first home's device of that name, as the simulated home holds it. */
export const deviceNamed = ({ world }: { world: World }, name: string) => world.homes[0]!.devices.find((device) => device.name === name)!;

export const requests = async (home: Operator, path: string) => (await home.log()).filter((entry) => entry.path === path);
