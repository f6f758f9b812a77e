import { queueOf } from '../../simulator/music/player';
import { shelfOf } from '../../simulator/music/shelf';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { controls } from '../support/tiles';
import { act, key, open, row, scrollTo } from './open';

test('favourites come in pages, and a song plays from them', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'hope']);
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await page.getByRole('tab', { name: 'Favorites' }).click();
  await expect(key(page, 'Play all (20)')).toBeVisible();
  await scrollTo(page, page.getByText('No more music'));
  await expect(key(page, 'Play all (45)')).toBeVisible();
  await key(page, 'Play all (45)').click();
  await expect(page.getByRole('link', { name: /Morning Light/ })).toBeVisible();
  await expect.poll(() => controls(home)).toEqual(['Host musicselect {"type":"curSong","songId":"1"}']);
});

test('play lists are made, filled and deleted, and the queue takes a song', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'hope']);
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await act(page, 'Amber Garden', 'Add to playlist');
  await page.getByRole('dialog').getByRole('button', { name: 'Long drives' }).click();
  await expect.poll(() => shelfOf(host).playLists[1]?.songs.at(-1)?.title).toBe('Amber Garden');

  await page.getByRole('tab', { name: 'My playlists' }).click();
  await key(page, 'Create playlist').click();
  await page.getByRole('textbox').fill('Rainy days');
  await page.getByRole('dialog').getByRole('button', { name: 'OK', exact: true }).click();
  await expect(row(page, 'Rainy days')).toBeVisible();

  // Refused, it claims no success.
  await home.fault({ path: '/music/submitLargeDownCmdLog', kind: 'refuse', times: 1 });
  await act(page, 'Rainy days', 'Delete');
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByText("That didn't work")).toBeVisible();
  await act(page, 'Rainy days', 'Delete');
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK', exact: true }).click();
  await expect(row(page, 'Rainy days')).toHaveCount(0);

  await row(page, 'Long drives').click();
  await expect(key(page, 'Play all (13)')).toBeVisible();
  const [first, second] = shelfOf(host).playLists[1]!.songs.map(({ title }) => title);
  await act(page, first!, 'Add to current list');
  await expect.poll(() => queueOf(host).songs.map(({ title }) => title)).toContain(first);
  await key(page, 'Bulk operation').click();
  await key(page, 'Delete').click();
  await expect(page.getByText('Please select a song')).toBeVisible();
  await page.getByRole('checkbox', { name: first }).click();
  await page.getByRole('checkbox', { name: second }).click();
  await key(page, 'Delete').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByRole('checkbox', { name: first })).toHaveCount(0);
  await key(page, 'Back').click();
  await expect(key(page, 'Play all (11)')).toBeVisible();
});

test("a link opens the music service's charts and account", async ({ page, home }) => {
  const [host, lamp] = placeDevices(home, ['Host', 'hope'], ['Lamp', 'templight']);
  await open(page, home, `HopeQQRankList?deviceId=${host.deviceId}&title=Charts`);
  await expect(page.getByText('Charts', { exact: true })).toBeVisible();
  await row(page, /Chart/).nth(1).click();
  const song = row(page, '').first();
  const title = (await song.innerText()).split('\n')[0]!;
  await song.click();
  await expect(page.getByRole('link', { name: title })).toBeVisible();

  await home.phoneAction('link', { link: `thinkhome://HopeQQMine?deviceId=${host.deviceId}` });
  await expect(page.getByRole('tab', { name: 'Local favorites' })).toBeVisible();
  await expect.poll(() => controls(home)).toContain('Host qqmusic_vip true');
  await home.phoneAction('link', { link: `thinkhome://HopeQQMine?deviceId=${lamp.deviceId}` });
  await expect(page.getByRole('tab', { name: 'Local favorites' })).toHaveCount(0);
  expect((await controls(home)).filter((sent) => sent.startsWith('Lamp'))).toEqual([]);
});
