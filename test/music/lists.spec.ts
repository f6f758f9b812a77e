import { directly } from '../../simulator/device/control';
import { sheets } from '../../simulator/music/catalogue';
import { cue, mannersOf } from '../../simulator/music/host';
import { shelfOf } from '../../simulator/music/shelf';
import { act, key, open, row, scrollTo } from '../simplemusic/open';
import { placeDevices } from '../support/devices';
import { restOf } from '../support/drag';
import { expect, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { requests } from '../support/tiles';

const asked = async (home: Operator) => (await requests(home, '/music/downGetResource')).length;

test('favourites that are scrolled far stay there when other songs follow, and when they change on the host', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'defaultmusic2', { values: { switch: 'true' } }]);
  const shelf = shelfOf(host);
  const songs = (shelf.liked = sheets[2]!.songs.slice(0, 70));
  await open(page, home, `MineMusic?deviceId=${host.deviceId}`);
  // To the end, so that no further page is on its way while the requests are counted.
  await scrollTo(page, row(page, songs[69]!.title));
  const before = await asked(home);
  const direct = directly(home.simulation, home.world.homes[0]!, host);
  cue(direct, host, { sheet: 2, track: 100 });
  cue(direct, host, { sheet: 2, track: 1 });

  shelf.liked = songs.filter((song) => song !== songs[68]);
  await home.value({ deviceId: host.deviceId, funNo: 'musiclistop', funVal: '{}' });
  await expect(row(page, songs[68]!.title)).toHaveCount(0);
  await expect(row(page, songs[69]!.title)).toBeInViewport();
  // One request for each page that is shown, and none for the songs that followed.
  expect((await asked(home)) - before).toBeLessThanOrEqual(4);

  await act(page, songs[69]!.title, 'Cancel Fav');
  await expect(row(page, songs[69]!.title)).toHaveCount(0);
  await expect(row(page, songs[67]!.title)).toBeInViewport();
});

test('favourites follow what is marked when a song has just begun, by another phone and on the page of that song', async ({
  page,
  home,
  clocks,
}) => {
  const [host] = placeDevices(home, ['Host', 'defaultmusic2', { values: { switch: 'true', source: '5' } }]);
  const [kept, removed, next] = sheets[2]!.songs;
  shelfOf(host).liked = [kept!, removed!];
  await open(page, home, `MineMusic?deviceId=${host.deviceId}`);
  await expect(row(page, removed!.title)).toBeVisible();
  const direct = directly(home.simulation, home.world.homes[0]!, host);
  cue(direct, host, { sheet: 2, track: 2 });
  const playing = page.getByRole('link', { name: next!.title });
  await expect(playing).toBeVisible();
  await clocks.advance(1000);
  direct.write({ funNo: 'playfav', funVal: JSON.stringify({ like: 'false', id: removed!.id }) });
  await expect(row(page, removed!.title)).toHaveCount(0);

  await playing.click();
  await key(page, 'Favorites').click();
  await expect.poll(() => shelfOf(host).liked).toContain(next);
  await key(page, 'Back').click();
  await expect(row(page, next!.title)).toBeVisible();
});

test('a song from far down is added to a play list, and stays in sight; a list that is gone is not offered', async ({
  page,
  home,
  clocks,
}) => {
  const [host] = placeDevices(home, ['Host', 'hope']);
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  await scrollTo(page, page.getByText('No more music'));
  const song = row(page, '').last();
  const title = (await song.innerText()).split('\n')[0]!;
  const add = () => act(page, title, 'Add to playlist');
  const lists = page.getByRole('dialog').getByRole('listitem');
  await add();
  await lists.getByRole('button', { name: 'Long drives' }).click();
  await expect.poll(() => shelfOf(host).playLists[1]?.songs.at(-1)?.title).toBe(title);
  await clocks.advance(3000);
  await expect(page.getByText('Added successfully')).toHaveCount(0);
  await expect(song).toBeInViewport();

  shelfOf(host).playLists.splice(1, 1);
  mannersOf(host).answers = 'never';
  await add();
  await expect(page.getByRole('dialog')).toBeVisible();
  await expect(lists).toHaveCount(0);
});

test('a queue that is opened again offers no rows of the last one, and stays where it is when the next song begins', async ({
  page,
  home,
}) => {
  const [host] = placeDevices(home, ['Host', 'miyue']);
  const play = (sheet: number, track: number) => cue(directly(home.simulation, home.world.homes[0]!, host), host, { sheet, track }, 'true');
  const rows = page.getByRole('dialog').getByRole('listitem');
  const first = rows.filter({ hasText: sheets[1]!.songs[0]!.title });
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  play(1, 12);
  await key(page, 'Playlist').click();
  const playing = page.getByRole('dialog').locator('[aria-current=true]');
  await expect(playing).toBeInViewport();
  await page.mouse.move(180, 600);
  await expect(async () => {
    await page.mouse.wheel(0, -3000);
    await expect(first).toBeInViewport({ timeout: 300 });
  }).toPass();
  // Some hosts play nothing for a moment between two songs.
  await home.value({ deviceId: host.deviceId, funNo: 'playinfo', funVal: '{}' });
  await expect(playing).toHaveCount(0);
  play(1, 13);
  await expect(playing).toContainText(sheets[1]!.songs[13]!.title);
  await restOf(first);
  await expect(playing).not.toBeInViewport();
  await expect(first).toBeInViewport();

  await page.mouse.click(180, 60);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  play(50, 0);
  mannersOf(host).answers = 'never';
  await key(page, 'Playlist').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await expect(rows).toHaveCount(0);

  // Without internet the local host still takes commands. A queue that was stored earlier would have it play another song.
  await page.mouse.click(180, 60);
  await home.channel({ cloud: false });
  await home.fault({ path: '/music/downGetResource', kind: 'refuse', times: 99 });
  await key(page, 'Playlist').click();
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Retry' })).toBeVisible();
  await expect(rows).toHaveCount(0);
});

test('a long queue whose host no longer answers offers no rows once another song plays', async ({ page, home, clocks }) => {
  const [host] = placeDevices(home, ['Host', 'miyue']);
  const play = (sheet: number) => cue(directly(home.simulation, home.world.homes[0]!, host), host, { sheet, track: 0 }, 'true');
  await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
  play(2);
  await key(page, 'Playlist').click();
  const rows = page.getByRole('dialog').getByRole('listitem');
  await expect(rows.first()).toContainText(sheets[2]!.songs[0]!.title);
  mannersOf(host).answers = 'never';
  play(50);
  await expect(async () => {
    await clocks.advance(5000);
    await expect(rows).toHaveCount(0, { timeout: 500 });
  }).toPass();
});

test('a queue that is open follows when another phone plays another list', async ({ page, home }) => {
  const atHome = { cloudId: 'RINCON_1', properties: { ip: '192.168.1.60' } };
  for (const [name, kind, variant] of [
    ['Player', 'sonos', atHome],
    ['Host', 'miyue', {}],
  ] as const) {
    const [host] = placeDevices(home, [name, kind, variant]);
    const play = (sheet: number) => cue(directly(home.simulation, home.world.homes[0]!, host), host, { sheet, track: 0 }, 'true');
    await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
    play(2);
    await key(page, 'Playlist').click();
    const rows = page.getByRole('dialog').getByRole('listitem');
    await expect(rows.first()).toContainText(sheets[2]!.songs[0]!.title);
    await page.mouse.move(180, 600);
    await expect(async () => {
      await page.mouse.wheel(0, 400);
      await expect(rows.filter({ hasText: sheets[2]!.songs[25]!.title })).toBeInViewport({ timeout: 300 });
    }).toPass();
    play(50);
    await page.mouse.wheel(0, -3000);
    await expect(rows.first()).toContainText(sheets[50]!.songs[0]!.title);
  }
});
