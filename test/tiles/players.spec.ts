import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { webFolders } from '../../tools/web';
import { dragAcross, touch } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { controls, deviceNamed, openTiles, requests, tileOf } from '../support/tiles';

function scriptsWith(word: string) {
  const folder = join(webFolders.everyday, '_expo/static/js/web');
  return readdirSync(folder).filter((file) => readFileSync(join(folder, file), 'utf8').includes(word));
}

test('a speaker shows song and cover, skips, pauses, and sends its volume once; a camera shows its picture', async ({ page, home }) => {
  await openTiles(page, home, 'Speaker', 'Porch camera');
  const speaker = tileOf(page, 'Speaker');
  await expect(speaker).toContainText('Morning Light-The Window Seats');
  await speaker.getByRole('button', { name: 'Next song' }).click();
  await expect(speaker).toContainText('Paper Boats');
  const cover = speaker.locator(`img[src="${home.url}/outside/pictures/cover-2.svg"]`).locator('..');
  await expect(cover).toHaveCSS('animation-play-state', 'running');
  await speaker.getByRole('button', { name: 'Pause' }).click();
  await expect(cover).toHaveCSS('animation-play-state', 'paused');
  await (await dragAcross(speaker.getByRole('slider'), 0.8, 0)).release();
  await expect.poll(() => controls(home)).toEqual(['next true', 'playstatus false', 'vol 0'].map((sent) => `Speaker ${sent}`));
  await expect(tileOf(page, 'Porch camera').locator(`img[src^="${home.url}/outside/pictures/"]`)).not.toHaveJSProperty('naturalWidth', 0);
});

test('a volume bar on the first screen needs no further code, follows a finger, and lets the page scroll', async ({ page, home }) => {
  // Blocked, because an idle tab loads the gesture library anyway, with its devices' pages.
  const gestureLibrary = scriptsWith('maxPointers');
  expect(gestureLibrary).not.toEqual([]);
  for (const file of gestureLibrary) await page.route(`**/${file}`, (route) => route.abort());
  await signIn(page);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  await tileOf(page, 'Air conditioner').scrollIntoViewIfNeeded();
  const bar = tileOf(page, 'Speaker').getByRole('slider');
  const sliding = await touch(bar);
  await sliding.move(-160, 6);
  expect(await controls(home)).toEqual([]);
  await sliding.release();
  await expect(bar).toHaveAttribute('aria-valuenow', '0');

  const scrolling = await touch(bar);
  const before = (await bar.boundingBox())!.y;
  await scrolling.move(110, 120);
  await scrolling.release();
  await expect.poll(async () => (await bar.boundingBox())!.y).toBeGreaterThan(before + 50);
  await bar.press('ArrowRight');
  await expect.poll(() => controls(home)).toEqual(['Speaker vol 0', 'Speaker vol 1']);
});

for (const [network, via] of [
  ['home', 'directly'],
  ['mobile', 'over the relay'],
] as const) {
  test(`a player that is asked ${via} shows its title only while a video is loaded`, async ({ page, home }) => {
    await home.phone({ network });
    await openTiles(page, home, 'Study cinema');
    const cinema = tileOf(page, 'Study cinema');
    await expect(cinema).toContainText('The Long Coast');
    await home.value({ deviceId: deviceNamed(home, 'Study cinema').deviceId, funNo: 'switch', funVal: 'false' });
    await expect(cinema).toContainText('No song');
    expect((await home.log()).some(({ path }) => String(path).endsWith('/downHttpCmd'))).toBe(network === 'mobile');
  });
}

test('a clip is named again after a file, and pushes ask the service nothing new', async ({ page, home }) => {
  const player = Object.assign(deviceNamed(home, 'Film player'), { pageType: 'wdplayer' });
  const report = (funNo: string, value: unknown) => home.value({ deviceId: player.deviceId, funNo, funVal: JSON.stringify(value) });
  const asked = async (path: string) => (await requests(home, path)).length;
  await openTiles(page, home, 'Film player');
  const tile = tileOf(page, 'Film player');
  await expect(tile.getByRole('slider')).toBeEnabled();
  await report('playinfo', { mgid: '11' });
  await expect(tile).toContainText('Low Tide');
  const before = await asked('/player/getPageInfoV2');

  await report('playinfo', { mgid: '11', position: 5 });
  await report('playstatus', 1);
  await expect(tile.getByRole('button', { name: 'Pause' })).toBeVisible();
  await report('playinfo', { fileName: 'Holiday.mkv' });
  await expect(tile).toContainText('Holiday.mkv');
  await report('playinfo', { mgid: '11' });
  await expect(tile).toContainText('Low Tide');
  // The name is still known, and shows before the service is asked.
  await expect.poll(() => asked('/dodad/getMoviePartDetail')).toBe(2);
  expect(await asked('/player/getPageInfoV2')).toBe(before);

  await tile.getByRole('switch', { name: 'Mute' }).click();
  await expect(tile.getByRole('slider')).toBeDisabled();
  await expect.poll(() => controls(home)).toEqual(['Amplifier mute true']);
});

test('a film is looked up by its id, and an amplifier without a level gets two keys', async ({ page, home }) => {
  Object.assign(deviceNamed(home, 'Film player'), { pageType: 'aimei_player' }).values.playinfo = '{"id":1,"playStatus":1}';
  deviceNamed(home, 'Amplifier').funs = [{ funNo: 'volplus' }, { funNo: 'volsub' }];
  await openTiles(page, home, 'Film player');
  const tile = tileOf(page, 'Film player');
  await expect(tile).toContainText('The Long Coast');
  await tile.getByRole('button', { name: 'Rewind' }).click();
  await tile.getByRole('button', { name: 'Volume up' }).click();
  await expect.poll(() => controls(home)).toEqual(['Film player keyclick 21', 'Amplifier volplus true']);
});
