import type { Page } from '@playwright/test';
import { mannersOf } from '../../simulator/music/host';
import { songOf } from '../../simulator/music/player';
import { shelfOf } from '../../simulator/music/shelf';
import { expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { requests } from '../support/tiles';
import { act, key, open, row } from './open';

const bar = (page: Page) => page.getByRole('link');
const heading = (page: Page, name: string) => page.getByText(name, { exact: true });

/** Plays the second song of the list that is open. */
async function playSecond(page: Page) {
  const song = row(page, '').nth(1);
  const title = (await song.innerText()).split('\n')[0]!;
  await song.click();
  await expect(bar(page).filter({ hasText: title })).toBeVisible();
}

test('every way through the library leads to something that plays', async ({ page, home }) => {
  test.slow();
  const [host] = placeDevices(home, ['Host', 'backaudio', { values: { switch: 'true' } }]);
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);

  await key(page, 'Cloud music').click();
  await key(page, /Chart$/)
    .first()
    .click();
  await playSecond(page);
  await key(page, 'Back').click();

  await page.getByRole('tab', { name: 'Singer' }).click();
  await row(page, 'Popular').click();
  await row(page, 'Otto Lind').click();
  await playSecond(page);
  await key(page, 'Back').click();
  await key(page, 'Back').click();

  await page.getByRole('tab', { name: 'Album' }).click();
  await row(page, /Nights/)
    .nth(2)
    .click();
  await playSecond(page);
  await key(page, 'Back').click();
  await key(page, 'Back').click();

  await key(page, 'News').click();
  await key(page, 'Culture').click();
  await playSecond(page);
  await key(page, 'Back').click();
  await key(page, 'Back').click();

  await key(page, 'Radio').click();
  await key(page, 'Valley One').click();
  await expect.poll(async () => (await requests(home, '/music/submitLargeDownCmdLog')).length).toBe(5);
});

test('a search from the page of the host finds songs to play and to keep', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'backaudio', { values: { switch: 'true' } }]);
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await page.getByRole('link', { name: 'Search' }).click();
  await page.getByRole('searchbox').fill('waltz');
  await page.getByRole('searchbox').press('Enter');
  await row(page, 'Kitchen Waltz').click();
  await expect.poll(() => songOf(host).title).toBe('Kitchen Waltz');

  const [, , party] = shelfOf(host).playLists;
  const isKept = () => party!.songs.some(({ title }) => title === 'Kitchen Waltz');
  expect(isKept()).toBe(false);
  await act(page, 'Kitchen Waltz', 'Add to Local List');
  await key(page, 'Party').click();
  await expectToast(page, 'Done');
  expect(isKept()).toBe(true);
});

test('folders are left the way they were entered, also after a failure', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'backaudio', { values: { switch: 'true' } }]);
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await key(page, 'Local music').click();
  await row(page, 'Concerts').click();
  await expect(page.getByText('File location: /Concerts')).toBeVisible();
  await home.fault({ path: '/music/getBSMusicPathDTO', kind: 'refuse', times: 1 });
  await row(page, 'Live').click();
  await expect(key(page, 'Retry')).toBeVisible();
  await key(page, 'Back').click();
  await row(page, /\.mp3/).first().click();
  await expect(page.getByRole('link')).toBeVisible();
  await key(page, 'Back').click();
  await expect(row(page, 'Albums')).toBeVisible();
});

test('favourite lists are made, renamed and deleted, and lose a song', async ({ page, home, clocks }) => {
  const [host] = placeDevices(home, ['Host', 'backaudio', { values: { switch: 'true' } }]);
  const names = () => shelfOf(host).playLists.map(({ name }) => name);
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await key(page, 'My favorites').click();
  await key(page, 'Create playlist').click();
  await page.getByRole('textbox').fill('Rainy days');
  await key(page, 'OK').click();
  await expect.poll(names).toContain('Rainy days');
  await clocks.advance(2000);
  await key(page, 'Rainy days').click({ delay: 800 });
  await expect(page.getByRole('textbox')).toHaveValue('');
  await page.getByRole('textbox').fill('Wet days');
  await key(page, 'OK').click();
  await expect.poll(names).toContain('Wet days');
  await expect(key(page, 'Wet days')).toBeVisible();
  // A host that can't answer now doesn't take the lists from the page.
  mannersOf(host).answers = 'error';
  const failure = page.waitForResponse('**/music/getResourceById*');
  await home.value({ deviceId: host.deviceId, funNo: 'musiclistop', funVal: '{}' });
  await (await failure).finished();
  await expect(key(page, 'Wet days')).toBeVisible();
  mannersOf(host).answers = 'fine';

  await key(page, 'Delete').click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: 'Delete', exact: true }).click();
  await expect(page.getByText('Please select songs to delete')).toBeVisible();
  await sheet.getByRole('button', { name: 'Long drives' }).click();
  await sheet.getByRole('button', { name: 'Delete', exact: true }).click();
  await expect.poll(names).toEqual(['Sunday breakfast', 'Party', 'Wet days']);
  await expect(sheet).toHaveCount(0);

  await key(page, 'Party').click();
  const songs = shelfOf(host).playLists[1]!.songs.map(({ title }) => title);
  await key(page, 'Edit').click();
  await row(page, songs[1]!).click();
  await key(page, 'Delete').click();
  await expect.poll(() => shelfOf(host).playLists[1]!.songs.map(({ title }) => title)).toEqual([songs[0], ...songs.slice(2)]);
});

test('a host that is off refuses all its keys', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'backaudio', { values: { switch: 'false' } }]);
  await open(page, home, `BackAudioPlayer?deviceId=${host.deviceId}`);
  const tip = page.getByText('Please turn the device on first');
  for (const name of ['Play', 'Next song', 'Playlist', 'Download', 'Favorites', /^Select source/, /^Sound effects/]) {
    await key(page, name).click();
    await expect(tip.last()).toBeVisible();
    await expect(tip).toHaveCount(0);
  }
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('only the newest text of a search counts', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'backaudio', { values: { switch: 'true' } }]);
  await open(page, home, `BSSearchScreen?deviceId=${host.deviceId}`);
  await page.getByRole('searchbox').pressSequentially('otto', { delay: 30 });
  await key(page, /Otto Lind -- Otto Lind/).click();
  await expect(heading(page, 'Otto Lind').first()).toBeVisible();
  await playSecond(page);
});
