import type { Locator, Page } from '@playwright/test';
import type { PageType } from '#/device/kinds';
import { kindsOf } from '../../simulator/device/family';
import { players as family } from '../../simulator/device/families/players';
import type { Variant } from '../../simulator/device/make';
import { control } from '../../simulator/device/control';
import { mannersOf } from '../../simulator/music/host';
import { playerTabs } from '#/device/playerPanel';
import { placeDevices } from '../support/devices';
import { dragAcross, restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { controls, requests } from '../support/tiles';

const key = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const bar = (page: Page) => page.getByTestId('player-bar');

type Home = Parameters<typeof placeDevices>[0] & Operator;

async function openPlayer(page: Page, home: Home, kind: PageType, variant?: Variant) {
  const [player] = placeDevices(home, ['Player', kind, variant]);
  await signIn(page, undefined, `DeviceDetail?deviceId=${player.deviceId}`);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  return player;
}

const sent = async (home: Operator) => (await controls(home)).map((line) => line.replace(/^\w+ /, ''));

test('every kind of player opens with its pages and its own first shortcuts', async ({ page, home }) => {
  test.slow();
  const kinds = kindsOf(family);
  const players = placeDevices(home, ...kinds.map((kind): [string, PageType] => [kind, kind]));
  await signIn(page);
  for (const player of players) {
    await page.goto(`/phone/DeviceDetail?deviceId=${player.deviceId}`);
    const tabs = playerTabs({ ...player, funList: [...player.funs] });
    await expect(page.getByRole('tab')).toHaveCount(tabs.length);
    await page
      .getByRole('tab')
      .nth(Math.max(0, tabs.indexOf('control')))
      .click();
    await expect(key(page, player.pageType === 'teli_player' ? 'Restart' : 'Home')).toBeVisible();
  }
  expect(await requests(home, '/device/addSelfBtns')).toHaveLength(kinds.length);
});

test('a held key winds until it is let go, also when the app leaves meanwhile', async ({ page, home }) => {
  await openPlayer(page, home, 'oppoplayer', undefined);
  await key(page, 'Right').click();
  await expect.poll(() => sent(home)).toEqual(['keyclick 13']);

  const player = await openPlayerAgain(page, home, 'ygplayer', { properties: { ip: '192.168.1.46' } });
  const right = (await key(page, 'Right').boundingBox())!;
  // Off the centre key, which covers the corner of the quarter.
  await page.mouse.move(right.x + right.width * 0.7, right.y + right.height / 2);
  await page.mouse.down();
  await expect.poll(() => sent(home)).toContain('keyclick 33');
  await home.phone({ foreground: false });
  await expect.poll(() => sent(home)).toEqual(['keyclick 13', 'keyclick 33', 'keyclick 34']);
  await page.mouse.up();
  await expect.poll(() => player.inner.winding).toBe(0);
});

async function openPlayerAgain(page: Page, home: Home, kind: PageType, variant?: Variant) {
  home.world.homes[0]!.devices.find(({ name }) => name === 'Player')!.name = 'First';
  const [player] = placeDevices(home, ['Player', kind, variant]);
  await page.goto(`/phone/DeviceDetail?deviceId=${player.deviceId}`);
  return player;
}

for (const [network, via] of [
  ['home', 'directly'],
  ['mobile', 'over the relay'],
] as const) {
  test(`a film is paused and moved on a player that is asked ${via}, and the bar goes when that stops answering @quirks`, async ({
    page,
    home,
  }) => {
    await home.phone({ network });
    const playinfo = JSON.stringify({ title: 'The Long Coast', status: true, duration: 4_800_000 });
    const player = await openPlayer(page, home, 'zdplayer', {
      properties: { ip: '192.168.1.45' },
      values: { switch: 'true', playstatus: 'true', playinfo, playpos: '60000' },
    });
    // Until the service has named its relay, the player is asked directly, and that takes ten seconds to fail.
    await expect(bar(page)).toContainText('The Long Coast', { timeout: 15_000 });
    await tab(page, 'Playing').click();
    const position = page.getByRole('slider', { name: 'Position' });
    await expect(position).toHaveAttribute('aria-valuetext', /^01:0\d$/);
    await (await dragAcross(position, 0.1, 0.5)).release();
    await expect.poll(() => Math.round(Number(player.values.playpos) / 600_000)).toBe(4);
    await bar(page).getByRole('button', { name: 'Pause' }).click();
    await expect.poll(() => player.values.playstatus).toBe('false');

    player.online = false;
    await expect(page.getByText('Nothing is playing')).toBeVisible({ timeout: 25_000 });
    await expect(bar(page)).toHaveCount(0);
  });
}

test('a film can be sent back to its beginning again and again', async ({ page, home, clocks }) => {
  await openPlayer(page, home, 'aimei_player', {
    values: { playstatus: 'true', playinfo: JSON.stringify({ id: 2, playStatus: 1, duration: 5220 }), playpos: '0' },
  });
  await tab(page, 'Playing').click();
  const position = page.getByRole('slider', { name: 'Position' });
  for (const _ of [1, 2]) {
    await clocks.advance(3_000_000);
    // At 50 minutes, or further on if the player's report came before the page's own step.
    await expect(position).not.toHaveAttribute('aria-valuetext', /^00:/);
    await (await dragAcross(position, 0.5, 0)).release();
    await expect(position).toHaveAttribute('aria-valuetext', /^00:/);
  }
});

test("a film's time stands still while its player is offline, and has gone on when that is back", async ({ page, home, clocks }) => {
  const { deviceId } = await openPlayer(page, home, 'aimei_player', {
    values: { playstatus: 'true', playinfo: JSON.stringify({ id: 2, playStatus: 1, duration: 5220 }), playpos: '60' },
  });
  await tab(page, 'Playing').click();
  const seconds = async () => Number(await page.getByRole('slider', { name: 'Position' }).getAttribute('aria-valuenow'));
  await clocks.advance(10_000);
  await expect.poll(seconds).toBeGreaterThan(65);
  await page.request.post('/operator/online', { data: { deviceId, online: false } });
  await expect(page.getByRole('img', { name: 'Offline' })).toBeVisible();
  const last = await seconds();
  await clocks.advance(600_000);
  expect(await seconds()).toBe(last);
  await page.request.post('/operator/online', { data: { deviceId, online: true } });
  await expect(page.getByRole('img', { name: 'Online' })).toBeVisible();
  await clocks.advance(1000);
  await expect.poll(seconds).toBeGreaterThan(last + 600);
});

test.describe('a player that goes on beside the sought position', () => {
  test.use({ quirks: 'roughSeek' });

  test('is believed at once, so that the time never runs back', async ({ page, home, clocks }) => {
    const { deviceId, values } = await openPlayer(page, home, 'aimei_player', {
      values: { playstatus: 'true', playinfo: JSON.stringify({ id: 2, playStatus: 1, duration: 5220 }), playpos: '0', vol: '40' },
    });
    await tab(page, 'Playing').click();
    const position = page.getByRole('slider', { name: 'Position' });
    await (await dragAcross(position, 0, 0.5)).release();
    const seconds = async () => Number(await position.getAttribute('aria-valuenow'));
    await expect.poll(seconds).toBeGreaterThan(1000);
    const sought = await seconds();
    await expect.poll(() => Number(values.playpos)).toBeGreaterThan(1000);
    /** Reports arrive in order: once the page shows this volume, it also shows all that the player reported before. */
    async function hear(vol: string) {
      await home.value({ deviceId, funNo: 'vol', funVal: vol });
      await expect(page.getByRole('slider', { name: 'Volume' })).toHaveAttribute('aria-valuenow', vol);
    }
    await hear('41');
    for (const _ of [1, 2, 3]) await clocks.advance(4000);
    await hear('42');
    expect(await seconds()).toBeGreaterThanOrEqual(sought + 11);
  });
});

test('the next film begins at its own beginning, and its captions show which are in use', async ({ page, home, clocks }) => {
  const film = { id: 2, playStatus: 1, duration: 5220, playPosition: 0 };
  const { deviceId } = await openPlayer(page, home, 'aimei_player', {
    values: { playstatus: 'true', playinfo: JSON.stringify(film), playpos: '0' },
  });
  await tab(page, 'Playing').click();
  const position = page.getByRole('slider', { name: 'Position' });
  await clocks.advance(3_000_000);
  await expect(position).not.toHaveAttribute('aria-valuetext', /^00:/);
  // It is as long as the first.
  control(home.simulation, home.world.homes[0]!, deviceId, 'localposter', '67');
  await expect(position).toHaveAttribute('aria-valuetext', /^00:/);

  // The first one is a shortcut, which only has the player show its own list.
  await key(page, 'Captions').last().click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(1);
});

test("a volume key steps the player's own level once, also while its amplifier can't be asked for", async ({ page, home }) => {
  await home.fault({ path: '/player/getPageInfoV2', kind: 'refuse', times: 9 });
  const player = await openPlayer(page, home, 'defaultplayer', { values: { vol: '40' } });
  await tab(page, 'Remote control').click();
  await expect(key(page, 'Volume')).toBeVisible();
  await home.phoneAction('volumeUp');
  await expect.poll(() => player.values.vol).toBe('41');
  await expect(page.getByRole('dialog').getByRole('slider', { name: 'Volume' })).toHaveAttribute('aria-valuenow', '41');
  expect(await sent(home)).toEqual(['vol 41']);
});

test('an amplifier takes the volume keys in place of its player', async ({ page, home }) => {
  const amplifier = { funs: 'switch volplus volsub' };
  placeDevices(home, ['Steps', 'commonpoweramp', amplifier]);
  await openPlayer(page, home, 'zdplayer', { properties: { amplifier: 'Steps' } });
  await expect(page.getByRole('tab')).toHaveCount(3);
  await home.phoneAction('volumeDown');
  await expect.poll(() => controls(home)).toEqual(['Steps volsub true']);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

/** While pages slide, a click would scroll its key into sight, and the panel past that key's page. */
async function pressAtRest(control: Locator) {
  await expect(control).toBeInViewport({ ratio: 1 });
  await restOf(control);
  await control.click();
}

test('a player starts an app from its list, and shows a message', async ({ page, home, clocks }) => {
  const player = await openPlayer(page, home, 'wdplayer');
  await tab(page, 'Remote control').click();
  await pressAtRest(key(page, 'Add'));
  await key(page, 'Add function').click();
  for (const name of ['Home', 'Menu', 'Start app', 'Send message']) await page.getByRole('checkbox', { name }).click();
  await key(page, 'Save').click();

  mannersOf(player).answers = 'never';
  await pressAtRest(key(page, 'Start app'));
  await expect.poll(async () => (await requests(home, '/music/downGetResource')).length).toBe(1);
  await clocks.advance(10_000);
  mannersOf(player).answers = 'fine';
  await key(page, 'Retry').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Garden Radio' }).click();
  await expect.poll(() => sent(home)).toEqual(['app home.demo.app2']);
  await page.keyboard.press('Escape');
  await key(page, 'Send message').click();
  await page.getByRole('textbox').fill('Dinner is ready');
  await key(page, 'OK').click();
  await expect.poll(() => sent(home)).toEqual(['app home.demo.app2', 'NOTIFYMSG Dinner is ready']);
  expect(player.online).toBe(true);
});

test('a player that is slow to name its apps shows those that it named before', async ({ page, home }) => {
  const AppList = '[{"appName":"Cinema","packeName":"home.demo.cinema"}]';
  home.simulation.activity.echo.delayMs = 60_000;
  await openPlayer(page, home, 'ygplayer', { properties: { ip: '192.168.1.46' }, values: { AppList } });
  await tab(page, 'Playing').click();
  await key(page, 'Start app').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Cinema' }).click();
  await expect.poll(() => sent(home)).toEqual(['AppList {"getAppInfo":true}', 'app home.demo.cinema']);
});

test('a Teli player plays a file of a folder, and nothing from an empty one', async ({ page, home }) => {
  await openPlayer(page, home, 'teli_player');
  await tab(page, 'Play a chosen file').click();
  const open = async () => {
    await expect(async () => {
      await page.getByRole('button', { name: 'Play a chosen file', exact: true }).click();
      await expect(page.getByRole('dialog')).toBeVisible({ timeout: 500 });
    }).toPass();
  };
  await open();
  await page.getByRole('dialog').getByRole('spinbutton').first().press('ArrowUp');
  await key(page, 'OK').click();
  await expect.poll(() => sent(home)).toEqual(['play_file {"directory":"Exhibition","file":"north wing.mp4"}']);
  await open();
  for (const _ of [1, 2]) await page.getByRole('dialog').getByRole('spinbutton').first().press('ArrowUp');
  await key(page, 'OK').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await sent(home)).toHaveLength(1);
});
