import { directly } from '../../simulator/device/control';
import { cue, mannersOf } from '../../simulator/music/host';
import { queueOf, songOf } from '../../simulator/music/player';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { controls, requests } from '../support/tiles';
import { act, key, open, row, scrollTo } from './open';

test('a MiYue host loads five lists at once, and plays by place', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'miyue']);
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await row(page, /Kitchen Waltz/).click();
  await expect(page.getByText('Preparing to play: Kitchen Waltz...')).toBeVisible();
  await expect(page.getByRole('link', { name: /Kitchen Waltz/ })).toBeVisible();
  await act(page, 'Night Ferry', 'Add to next track');
  await expect.poll(() => queueOf(host).songs[queueOf(host).songs.indexOf(songOf(host)) + 1]?.title).toBe('Night Ferry');

  await page.getByRole('tab', { name: 'Mine' }).click();
  await row(page, 'Concerts').click();
  await page.getByRole('listitem').nth(2).getByRole('button').first().click();
  await expect.poll(() => controls(home)).toContain('Host selectsong {"action":"classifiedLocalmusicc","musicIndex":2,"name":"Concerts"}');
  await key(page, 'Playlist').click();
  await expect(page.getByRole('dialog').locator('[aria-current=true]')).toBeVisible();
  // Another phone plays something else.
  cue(directly(home.simulation, home.world.homes[0]!, host), host, { sheet: 50, track: 0 });
  await expect(page.getByRole('dialog').getByRole('listitem').first()).toContainText(queueOf(host).songs[0]!.title);
  const kinds = (await requests(home, '/music/downGetResource'))
    .slice(0, 5)
    .map((entry) => /"type\W+(\w+)/.exec(JSON.stringify(entry))?.[1]);
  expect(new Set(kinds)).toEqual(new Set(['list', 'localsonglist', 'radiostation', 'singlecollection', 'songsheet']));
});

test('a MiYue host that reports an error or stays silent for ten seconds offers a retry', async ({ page, home, clocks }) => {
  const [host] = placeDevices(home, ['Host', 'miyue']);
  mannersOf(host).answers = 'error';
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await expect(page.getByRole('tab', { name: 'Songs' })).toBeVisible();
  await expect(key(page, 'Retry')).toBeVisible();
  mannersOf(host).answers = 'never';
  await key(page, 'Retry').click();
  await expect.poll(async () => (await requests(home, '/music/downGetResource')).length).toBe(6);
  await expect(key(page, 'Retry')).toHaveCount(0);
  await clocks.advance(10_000);
  mannersOf(host).answers = 'fine';
  await key(page, 'Retry').click();
  await expect(row(page, /Kitchen Waltz/)).toBeVisible();
});

test('a Wise host keeps all its zones when one is moved @quirks', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'wise', { values: { source: '3' } }]);
  mannersOf(host).localSongs = 250;
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await row(page, /Kitchen Waltz/).click();
  await expect.poll(() => controls(home)).toEqual(['Host source 0', 'Host musicselect 3']);
  await page.getByRole('link', { name: /Kitchen Waltz/ }).click();
  await expect(page.getByText('04:03')).toBeVisible();
  await page.getByRole('radio', { name: 'Garden' }).click();
  await page.getByRole('slider', { name: 'Garden' }).press('ArrowRight');
  await expect.poll(() => controls(home)).toContain('Host regionvol {"Garden":"8"}');
  await expect(page.getByRole('radio')).toHaveText(['Kitchen', 'Garden', 'Terrace']);

  await key(page, 'Sound effects, General').click();
  await page.getByRole('dialog').getByRole('spinbutton').press('ArrowUp');
  await key(page, 'OK').click();
  await expect.poll(() => host.values.soundeffects).toBe('1');

  await key(page, 'Back').click();
  await scrollTo(page, page.getByText('No more music'));
  const pages = (await requests(home, '/wise/getLocalMusicList')).map((entry) => /pageNo\W+(\d+)/.exec(JSON.stringify(entry))?.[1]);
  expect(pages).toEqual(['1', '2', '3']);
});

test('a Yodaar host has its player on its page', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'defaultmusic', { values: { switch: 'true', mute: 'false', vol: '200' } }]);
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await expect(page.getByText('Morning Light', { exact: true })).toBeVisible();
  await expect(page.getByRole('slider', { name: 'Volume' })).toHaveAttribute('aria-valuenow', '200');
  await key(page, 'Next song').click();
  await expect(page.getByText('Paper Boats', { exact: true })).toBeVisible();
  await key(page, 'Mute').click();
  await expect(page.getByRole('slider', { name: 'Volume' })).toHaveCount(0);
});
