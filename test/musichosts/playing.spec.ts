import type { Page } from '@playwright/test';
import { membersOf } from '../../simulator/device/behaviour';
import { directly } from '../../simulator/device/control';
import { cue } from '../../simulator/music/host';
import type { Device } from '../../simulator/world';
import { openFor, toast } from '../settings/helpers';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { dragAcross } from '../support/drag';
import { expect, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { controls } from '../support/tiles';

const on = { switch: 'true' };

async function open(page: Page, home: Operator, host: Device, route: string) {
  await openFor(page, host, route);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
}

/** The page below may name the song, too. */
const title = (page: Page, name: string) => page.getByText(name, { exact: true }).filter({ visible: true });

test('lyrics follow the song, rest while the user scrolls, and hold still under a drag', async ({ page, home, clocks }) => {
  const [host] = placeDevices(home, ['Host', 'pad_86', { values: on }]);
  cue(directly(home.simulation, home.world.homes[0]!, host), host, { sheet: 0, track: 0 }, 'false');
  await open(page, home, host, 'SmatekMusicDetail');
  await button(page, 'Lyrics').click();
  const lines = page.getByText(/^Down by the/);
  const current = page.locator('[aria-current=true]');
  await expect(lines).toHaveCount(21);
  const first = await lines.first().textContent();
  await expect(current).toHaveText(first!);

  const slider = page.getByRole('slider');
  const drag = await dragAcross(slider, 0.02, 0.5);
  await expect(current).toHaveText(first!);
  await drag.release();
  const middle = lines.nth(10);
  await expect(current).toHaveText((await middle.textContent())!);
  const top = async () => (await middle.boundingBox())!.y;
  let place = 0;
  await expect.poll(async () => Math.abs(place - (place = await top())), { message: 'the scroll has ended' }).toBe(0);

  await middle.hover();
  await page.mouse.wheel(0, 400);
  await expect.poll(top).toBeLessThan(place - 200);
  await clocks.advance(1900);
  await expect.poll(top).toBeLessThan(place - 200);
  await clocks.advance(200);
  await expect.poll(async () => Math.abs((await top()) - place)).toBeLessThan(3);
  await middle.click();
  await expect(lines).toHaveCount(0);
});

test('lyrics that never come end in a note, and raising the volume of a muted host brings its sound back', async ({
  page,
  home,
  clocks,
}) => {
  const [host] = placeDevices(home, ['Host', 'backaudio_new', { values: { ...on, mute: 'true' } }]);
  await home.fault({ path: '/music/downGetResource', kind: 'refuse', times: 9 });
  await open(page, home, host, 'BackMusicDetail');
  await button(page, 'Lyrics').click();
  await expect(page.getByText('No lyrics')).toBeVisible();
  await button(page, 'Volume').click();
  await clocks.advance(400);
  await page.getByRole('dialog', { name: 'Volume' }).getByRole('slider').press('ArrowRight');
  await expect.poll(() => host.values.mute).toBe('false');
});

test('a Yodar host joins a party and leaves it, and has neither favourites nor a queue for its radio', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'defaultmusic2', { values: { ...on, chsameplay: '1', source: '5' } }]);
  await open(page, home, host, 'YodarMusicDetail');
  const heart = button(page, /^(Favorites|Cancel Fav)$/);
  await button(page, 'Party').click();
  await button(page, 'Join Party').click();
  await expect(button(page, 'Exit Party')).toBeVisible();
  await expect(button(page, 'Join Party')).toHaveCount(0);
  await page.mouse.click(180, 100);
  await heart.click();
  await expect(toast(page)).toHaveText('Not available for this source');
  expect(await controls(home)).toEqual(['Host switch true', 'Host chsameplay 4']);

  await home.value({ deviceId: host.deviceId, funNo: 'source', funVal: '1' });
  await expect(heart).toHaveCount(0);
  await button(page, 'Playlist').click();
  await expect(toast(page)).toHaveText('This source has no playlist');
});

for (const [kind, route] of [
  ['backaudio_new', 'BackMusicDetail'],
  ['pad_86', 'SmatekMusicDetail'],
  ['defaultmusic2', 'YodarMusicDetail'],
] as const) {
  test(`${kind}: the heart follows what the host reports`, async ({ page, home }) => {
    const [host] = placeDevices(home, ['Host', kind, { values: on }]);
    await open(page, home, host, route);
    await button(page, 'Cancel Fav').click();
    await button(page, 'Favorites').click();
    await expect(button(page, 'Cancel Fav')).toBeVisible();
  });
}

test.describe('players that go on beside the sought position', () => {
  test.use({ quirks: 'roughSeek' });

  for (const [kind, route] of [
    ['hope', 'MusicDetailNew'],
    ['defaultmusic2', 'YodarMusicDetail'],
  ] as const)
    test(`${kind}: a seek to the end begins the next song at its beginning`, async ({ page, home }) => {
      const [host] = placeDevices(home, ['Host', kind, { values: { ...on, playmode: '0' } }]);
      cue(directly(home.simulation, home.world.homes[0]!, host), host, { sheet: 0, track: 0 });
      await open(page, home, host, route);
      await expect(title(page, 'Morning Light')).toBeVisible();
      const drag = await dragAcross(page.getByRole('slider'), 0.1, 1);
      await drag.release();
      await expect
        .poll(async () => Number(await page.getByRole('slider').getAttribute('aria-valuenow')), { timeout: 4000 })
        .toBeLessThan(8);
    });
});

test('a Smatek host is asked for its song again if that follows one of the same length at the same position', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'pad_86', { values: on }]);
  cue(directly(home.simulation, home.world.homes[0]!, host), host, { sheet: 0, track: 0 }, 'false');
  await open(page, home, host, 'SmatekMusicDetail');
  await expect(title(page, 'Morning Light')).toBeVisible();
  const song = { ...membersOf(host.values.playinfo), songId: 77, songName: 'Evening Light' };
  await home.value({ deviceId: host.deviceId, funNo: 'playinfo', funVal: JSON.stringify(song) });
  await expect(title(page, 'Evening Light')).toBeVisible();
  await expect.poll(() => controls(home)).toEqual(['Host syncposition true', 'Host syncsong ', 'Host syncposition true']);
});
