import type { Page } from '@playwright/test';
import { directly } from '../../simulator/device/control';
import { cue, mannersOf } from '../../simulator/music/host';
import { placeDevices } from '../support/devices';
import { dragAcross } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { controls, openTiles, requests, tileOf } from '../support/tiles';

const HOUR = 3_600_000;
const atHome = { cloudId: 'RINCON_1', properties: { ip: '192.168.1.60' } };

const key = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const row = (page: Page, name: string | RegExp) => page.getByRole('listitem').getByRole('button', { name });

/** What the player was asked, each with its values. */
const soap = async (home: Operator) =>
  (await home.log()).filter(({ kind }) => kind === 'soap').map(({ action, args }) => [action, ...Object.values(Object(args))].join(' '));

async function open(page: Page, home: Operator, route: string) {
  await signIn(page, undefined, route);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
}

async function scrollTo(page: Page, target: ReturnType<typeof row>) {
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(target).toBeInViewport({ timeout: 300 });
  }).toPass();
}

test('every kind of host plays, steps, pauses and takes a volume from its tile', async ({ page, home }) => {
  test.slow();
  const kinds = [
    'sonos',
    'sbk',
    'wise',
    'backaudio',
    'backaudio_new',
    'hope',
    'miyue',
    'defaultmusic',
    'defaultmusic2',
    'pad_86',
    'zxf_music',
  ] as const;
  await openTiles(page, home, ...kinds.map((kind): [string, typeof kind, object] => [kind, kind, { values: { switch: 'true' } }]));
  for (const kind of kinds) {
    const tile = tileOf(page, kind);
    const device = home.world.homes[0]!.devices.find(({ name }) => name === kind)!;
    await tile.getByRole('button', { name: 'Play', exact: true }).click();
    await expect.poll(() => device.values.playstatus).toBe('true');
    await tile.getByRole('button', { name: 'Next song' }).click();
    await expect(tile).toContainText('Paper Boats');
    // A Wise host knows no covers.
    await expect(tile.locator('img[src*="cover-2"]')).toHaveCount(kind === 'wise' ? 0 : 1);
    await tile.getByRole('button', { name: 'Pause' }).click();
    const louder = String(Number(device.values.vol) + 1);
    await tile.getByRole('slider').press('ArrowRight');
    await expect.poll(() => [device.values.playstatus, device.values.vol], { message: kind }).toEqual(['false', louder]);
  }
});

test('a Sonos player is driven at home, and through the cloud once it stops answering @quirks', async ({ page, home }) => {
  const [sonos] = placeDevices(home, ['Sonos', 'sonos', atHome]);
  await open(page, home, `MusicDetail?deviceId=${sonos.deviceId}`);
  await key(page, 'Playlist').click();
  await row(page, /Rock & Roll/).click();
  await expect(page.getByRole('heading', { name: 'Rock & Roll' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await key(page, 'Pause').click();
  await expect(key(page, 'Play')).toBeVisible();
  await key(page, 'Next song').click();
  await expect(page.getByText('90:00')).toBeVisible();

  await home.value({ deviceId: sonos.deviceId, funNo: 'timeposition', funVal: '4499000' });
  await page.reload();
  await expect(page.getByText('74:59')).toBeVisible();
  await expect(key(page, 'Playlist')).toBeVisible();
  await page.getByRole('slider').press('ArrowRight');
  await expect.poll(() => soap(home)).toContain('Seek 0 REL_TIME 01:15:00');
  await expect(page.getByText('75:00')).toBeVisible();
  expect(await controls(home)).toEqual([]);

  delete sonos.properties.ip;
  await key(page, 'Play').click();
  await expect(key(page, 'Pause')).toBeVisible();
  await key(page, 'Previous song').click();
  await expect.poll(() => controls(home)).toEqual(['Sonos playstatus true', 'Sonos skip 1']);
  await key(page, 'Playlist').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await home.phone({ network: 'mobile' });
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(key(page, 'Playlist')).toHaveCount(0);
  await home.phone({ network: 'home' });
  await expect(key(page, 'Playlist')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('what a Sonos player was asked to play before the phone slept does not begin hours later', async ({ page, home, clocks }) => {
  const [sonos] = placeDevices(home, ['Sonos', 'sonos', atHome]);
  await open(page, home, `MusicDetail?deviceId=${sonos.deviceId}`);
  await expect(key(page, 'Playlist')).toBeVisible();
  await page.route('**/AVTransport/**', () => {});
  await key(page, 'Play').click();
  await expect(key(page, 'Pause')).toBeVisible();
  await clocks.advance(HOUR);
  await expect(key(page, 'Play')).toBeVisible();
  expect(await controls(home)).toEqual([]);
});

test('favourites come from the player in pages of 50, and one that it refuses is played by the cloud', async ({ page, home }) => {
  await home.phone({ os: 'ios' });
  const [sonos] = placeDevices(home, ['Sonos', 'sonos', atHome]);
  await open(page, home, `DeviceDetail?deviceId=${sonos.deviceId}`);
  await row(page, /Mix/).nth(3).click();
  await expect(page.getByRole('link', { name: /Rock & Roll/ })).toBeVisible();
  await expect(key(page, 'Pause')).toBeVisible();
  expect(await requests(home, '/sonos/playFav')).toEqual([]);

  mannersOf(sonos).refusesQueue = true;
  await row(page, /Mix/).nth(4).click();
  await expect(page.getByRole('link', { name: /Night Ferry/ })).toBeVisible();
  expect(await requests(home, '/sonos/playFav')).toHaveLength(1);

  await scrollTo(page, row(page, 'Blue Meadow Mix'));
  const starts = (await soap(home)).filter((call) => call.startsWith('Browse')).map((call) => call.split(' ').slice(4, 6).join('+'));
  expect(starts).toEqual(['0+50', '50+50', '100+50']);
  expect(await requests(home, '/sonos/getFavList')).toEqual([]);
  expect(await requests(home, '/sonos/updateFavLocalMap')).not.toEqual([]);
});

test('a late page of favourites does not land among the play lists', async ({ page, home }) => {
  await home.phone({ network: 'mobile' });
  const [sonos] = placeDevices(home, ['Sonos', 'sonos', atHome]);
  const { promise: released, resolve: release } = deferred();
  await page.route('**/sonos/getFavList*', (route) => released.then(() => route.continue()));
  const asked = page.waitForRequest('**/sonos/getFavList*');
  await open(page, home, `DeviceDetail?deviceId=${sonos.deviceId}`);
  const request = await asked;
  await page.getByRole('tab', { name: 'Playlist', exact: true }).click();
  await expect(row(page, /List/)).toHaveCount(8);
  release();
  await (await request.response())?.finished();
  await row(page, /List/).nth(3).click();
  await expect(page.getByRole('link', { name: /Rock & Roll/ })).toBeVisible();
  await expect(row(page, /Mix/)).toHaveCount(0);
  expect(await requests(home, '/sonos/playPlayList')).toHaveLength(1);
});

function deferred() {
  let resolve = () => {};
  const promise = new Promise<void>((done) => (resolve = done));
  return { promise, resolve };
}

test('the now-playing page seeks by a drag, and record and time stand still in a pause', async ({ page, home, clocks }) => {
  const [sbk] = placeDevices(home, ['Host', 'sbk', { values: { switch: 'true' } }]);
  cue(directly(home.simulation, home.world.homes[0]!, sbk), sbk, { sheet: 0, track: 3 }, 'false');
  await open(page, home, `MusicDetail?deviceId=${sbk.deviceId}`);
  const slider = page.getByRole('slider');
  const record = page.locator('img[src*="/cd."], img[src*="record."]').locator('..').last();
  await expect(page.getByText('03:20')).toBeVisible();
  const drag = await dragAcross(slider, 0.1, 0.5);
  await expect(page.getByText('01:40')).toHaveCount(2);
  await drag.release();
  await expect.poll(() => controls(home)).toEqual(['Host position 100']);
  await clocks.advance(3000);
  await expect(slider).toHaveAttribute('aria-valuenow', '100');

  await key(page, 'Play').click();
  await expect(record).toHaveCSS('animation-play-state', 'running');
  await expect.poll(async () => Number(await slider.getAttribute('aria-valuenow'))).toBeGreaterThan(100);
  await key(page, 'Pause').click();
  await expect(record).toHaveCSS('animation-play-state', 'paused');
});

test('an SBK host plays from its lists, and the volume keys move one zone of the screen in front', async ({ page, home, clocks }) => {
  const [sbk] = placeDevices(home, ['Host', 'sbk']);
  sbk.values.regionvol = '{"1":"30","2":"20"}';
  await open(page, home, `DeviceDetail?deviceId=${sbk.deviceId}`);
  await page.getByRole('tab', { name: 'Local Song' }).click();
  await row(page, /Kitchen Waltz/).click();
  await page.getByRole('link', { name: /Kitchen Waltz/ }).click();
  const sent = async () => (await controls(home)).slice(1);

  await page.getByRole('button', { name: /^Select source/ }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await home.phoneAction('volumeUp');
  await page.mouse.click(180, 100);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await home.phoneAction('volumeUp');
  const sheet = page.getByRole('dialog', { name: 'Volume' });
  await expect(sheet).toHaveCount(1);
  await clocks.advance(400);
  await sheet.getByRole('tab', { name: 'Zone 2' }).click();
  await expect(sheet.getByRole('slider')).toHaveAttribute('aria-valuenow', '20');
  await home.phoneAction('volumeDown');
  await expect.poll(sent).toEqual(['Host regionvol {"1":"33"}', 'Host regionvol {"2":"17"}']);
  await expect.poll(() => sbk.values.regionvol).toBe('{"1":"33","2":"17"}');
  await clocks.advance(3000);
  await expect(sheet).toHaveCount(0);

  await page.request.post(`${home.url}/operator/remove`, { data: { deviceId: sbk.deviceId } });
  await expect(key(page, 'Next song')).toHaveCount(0);
});

test('sound settings send once, at release', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'backaudio_new']);
  await open(page, home, `VoiceSetting?deviceId=${host.deviceId}`);
  const drag = await dragAcross(page.getByRole('slider', { name: 'Bass' }), 0.2, 1);
  expect(await controls(home)).toEqual([]);
  await drag.release();
  await expect.poll(() => controls(home)).toEqual(['Host low_vol 15']);
});
