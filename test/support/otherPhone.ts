import type { Page } from '@playwright/test';
import { callerOf, tokenOf } from '../../simulator/caller';
import type { RunningHome } from '../../simulator/server';
import { expect } from './fixture';

/** Another phone of the same person, without a screen: `await other('favDevice', { ids })`. */
export const otherPhone = async ({ url }: { url: string }) => callerOf(url, { token: await tokenOf(url) });

/** Another phone adds a room to the home that is open. This one then asks anew for all that it has loaded: `path` is one such request. */
export async function addRoomElsewhere(page: Page, home: RunningHome, path: string) {
  const other = await otherPhone(home);
  const isAskedAgain = page.waitForResponse((response) => response.url().includes(path));
  const { homeId } = home.world.homes[0]!;
  const room = { structName: 'Attic', homeId, parentId: '', structId: '', structPropertyId: '', bgImgPath: '', bgIndex: '' };
  expect(await other('addOrUpdateRoom', room)).toMatchObject({ code: '200' });
  await isAskedAgain;
}
