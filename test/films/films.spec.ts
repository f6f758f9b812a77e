import type { Locator, Page } from '@playwright/test';
import type { PageType } from '#/device/kinds';
import { films } from '../../simulator/films/catalogue';
import type { Variant } from '../../simulator/device/make';
import { placeDevices } from '../support/devices';
import { swipe } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { controls, requests } from '../support/tiles';

type Home = Parameters<typeof placeDevices>[0] & Operator;

const key = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
const chip = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).filter({ visible: true });
const bar = (page: Page) => page.getByTestId('player-bar').filter({ visible: true });
const atHome = { properties: { ip: '192.168.1.45' }, values: { switch: 'true' } };
const sent = async (home: Operator) => (await controls(home)).map((line) => line.replace(/^Player /, ''));

async function open(page: Page, home: Home, kind: PageType, variant?: Variant, route = 'DeviceDetail') {
  const [player] = placeDevices(home, ['Player', kind, variant]);
  await signIn(page, undefined, `${route}${route.includes('?') ? '&' : '?'}deviceId=${player.deviceId}`);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  return player;
}

/** Scrolls a wall to its end, and gives every film that came into sight. */
async function namesOn(page: Page, last: Locator) {
  const names = new Set<string>();
  await page.mouse.move(180, 500);
  const cards = page.getByRole('list').getByRole('button').filter({ hasText: 'Details' });
  const collect = async () => {
    for (const name of await cards.evaluateAll((all) => all.map((each) => each.getAttribute('aria-label')))) names.add(name ?? '');
  };
  await expect(async () => {
    await collect();
    await page.mouse.wheel(0, 350);
    await expect(last).toBeInViewport({ timeout: 200 });
  }).toPass({ timeout: 30_000 });
  await collect();
  return names;
}

test('a wall that loses a page loads it again, and leaves no gap', async ({ page, home }) => {
  await open(page, home, 'defaultplayer');
  await expect(key(page, films[0]!.name)).toBeVisible();
  await home.fault({ path: '/player/getPosters', kind: 'refuse', times: 99 });
  await page.mouse.move(180, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 800);
    await expect(key(page, 'Retry')).toBeInViewport({ timeout: 500 });
  }).toPass();
  await home.fault();
  await key(page, 'Retry').click();
  await page.mouse.wheel(0, -9000);
  const names = await namesOn(page, key(page, films[45]!.name));
  expect([...names]).toEqual(expect.arrayContaining(films.slice(0, 45).map(({ name }) => name)));
});

test('a search shows every film that fits, and no other', async ({ page, home }) => {
  await open(page, home, 'defaultplayer');
  const found = films.slice(0, 300).filter(({ name }) => name.includes('Lighthouse'));
  await page.getByRole('searchbox').fill('lighthouse');
  await page.getByRole('searchbox').press('Enter');
  await expect(key(page, found[0]!.name)).toBeVisible();
  await expect(key(page, 'The Long Coast')).toHaveCount(0);
  const names = await namesOn(page, key(page, found.at(-1)!.name));
  expect([...names].sort()).toEqual(found.map(({ name }) => name).sort());
});

test('pulling the list down searches for what was typed, and a tap on the chosen kind does nothing', async ({ page, home }) => {
  await open(page, home, 'defaultplayer');
  await expect(key(page, 'The Long Coast')).toBeVisible();
  await page.getByRole('searchbox').fill('lighthouse');
  const asked = (await requests(home, '/player/getPosters')).length;
  await chip(page, 'Local resources').click();
  await page.waitForLoadState('networkidle');
  expect(await requests(home, '/player/getPosters')).toHaveLength(asked);
  await swipe(key(page, 'The Long Coast'), 0, 300);
  await expect(key(page, films.find(({ name }) => name.includes('Lighthouse'))!.name)).toBeVisible();
  await expect(key(page, 'The Long Coast')).toHaveCount(0);
});

test('the last chosen category wins, and a title plays in its third version', async ({ page, home }) => {
  const player = await open(page, home, 'zdplayer', atHome);
  await expect(key(page, 'The Long Coast')).toBeVisible();
  player.commands = { manner: 'slow' };
  await chip(page, 'Movies').click();
  player.commands = {};
  await chip(page, 'TV series').click();
  const series = films.find(({ kind }) => kind === 'series')!;
  await expect(key(page, series.name)).toBeVisible();
  await page.waitForTimeout(4500);
  await expect(key(page, 'The Long Coast')).toHaveCount(0);

  await chip(page, 'All').click();
  await key(page, 'Three Lanterns').click();
  await chip(page, '3').click();
  await expect(page.getByText(/3 Three Lanterns\.mkv/)).toBeVisible();
  await key(page, 'Watch now').click();
  await expect.poll(() => sent(home)).toEqual(['localposter {"id":2003,"type":1}']);
  await expect(bar(page)).toContainText('Three Lanterns');
});

test("a link can't choose the address that a film page asks, and a retry finds the player's own", async ({ page, home }) => {
  await home.fault({ path: '/device/getDeviceProperties', kind: 'refuse', times: 99 });
  await open(page, home, 'zdplayer', atHome, 'ZdFilmDetail?movieId=3&ip=203.0.113.9');
  await expect(key(page, 'Retry')).toBeVisible();
  await home.fault();
  await key(page, 'Retry').click();
  await expect(page.getByRole('heading', { name: 'Three Lanterns' })).toBeVisible();
  expect(JSON.stringify(await home.log())).not.toContain('203.0.113.9:');
});

test('a film goes on where it was stopped, and is a favourite until its page says otherwise @quirks', async ({ page, home }) => {
  const player = await open(page, home, 'aimei_player', { properties: { sn: 'A1' } }, 'VideoDetail?movieId=2');
  const heart = page.getByRole('switch', { name: 'Favorites', exact: true });
  await heart.click();
  await expect(heart).toBeChecked();
  await key(page, 'Watch now').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Continue playing' }).click();
  await expect.poll(() => sent(home)).toEqual(['localposter {"movieId":2,"position":754}']);
  await expect(bar(page)).toContainText('Night Train');

  await key(page, 'The Long Coast').click();
  await expect(page.getByRole('heading', { name: 'The Long Coast' })).toBeVisible();
  await key(page, 'Back').click();
  await expect(page.getByRole('heading', { name: 'The Long Coast' })).toHaveCount(0);

  await page.goto(`/phone/DeviceDetail?deviceId=${player.deviceId}`);
  await chip(page, 'Favorites').click();
  const kept = page.getByRole('listitem').filter({ hasText: 'Night Train' });
  await kept.getByText(/Night Train/).click();
  await expect(heart).toBeChecked();
  await heart.click();
  await expect(heart).not.toBeChecked();
  await key(page, 'Back').click();
  await expect(page.getByRole('listitem').filter({ hasText: 'The Long Coast' })).toBeVisible();
  await expect(kept).toHaveCount(0);
});

test('a search goes on to its last film, and a channel that is complete offers no more', async ({ page, home }) => {
  const player = await open(page, home, 'aimei_player', { properties: { sn: 'A1' } }, 'VideoSearch');
  const found = films.filter(({ genre }) => genre === films[0]!.genre);
  expect(found.length).toBeGreaterThan(60);
  await chip(page, films[0]!.genre).click();
  await expect(key(page, films.find(({ genre }) => genre !== films[0]!.genre)!.name)).toHaveCount(0);
  await namesOn(page, key(page, found.at(-1)!.name));

  await page.goto(`/phone/VideoChannel?chanId=nature&range=2&deviceId=${player.deviceId}`);
  await namesOn(page, key(page, films[29]!.name));
  await expect(key(page, 'Next page')).toHaveCount(0);
});

test('downloads begin, pause, go on and finish, and a refused one says so', async ({ page, home, clocks }) => {
  const player = await open(page, home, 'aimei_player', { properties: { sn: 'A1' } }, 'VideoDetail?movieId=500');
  await key(page, 'Download now').click();
  await expect(page.getByText('Download failed')).toBeVisible();

  await page.goto(`/phone/VideoDetail?movieId=400&deviceId=${player.deviceId}`);
  await key(page, 'Download now').click();
  await expect(key(page, 'Downloading')).toBeVisible();

  await page.goto(`/phone/DeviceDetail?deviceId=${player.deviceId}`);
  await chip(page, 'Downloads').click();
  const running = page.getByRole('listitem').filter({ hasText: films[300]!.name });
  await running.getByRole('button', { name: /%$/ }).click();
  await expect(running.getByRole('button', { name: 'Continue' })).toBeVisible();
  await running.getByRole('button', { name: 'Continue' }).click();
  await expect(running.getByRole('button', { name: /%$|Waiting/ })).toBeVisible();
  await expect(async () => {
    await clocks.advance(30_000);
    await expect(running).toHaveCount(0, { timeout: 1000 });
  }).toPass();
  await page.getByRole('tab', { name: 'Downloaded' }).click();
  await expect(page.getByRole('listitem').filter({ hasText: films[300]!.name })).toBeVisible();
});

test('an episode is found by a search, and one press of a volume key there moves one step', async ({ page, home }) => {
  const player = await open(page, home, 'wdplayer', { values: { vol: '20' } });
  await chip(page, 'Mango TV').click();
  await chip(page, 'TV series').click();
  await page.getByRole('link', { name: 'Search' }).click();
  await page.getByRole('searchbox').fill('broken');
  const [series] = films.filter(({ name, kind }) => kind === 'series' && name.startsWith('Broken'));
  await key(page, series!.name).first().click();
  await key(page, `${series!.name} 3`).click();
  const part = JSON.stringify({ cp_id: String(series!.id), cp_partid: String(series!.id + 2000) });
  await expect.poll(() => sent(home)).toEqual([`MGTVPLAY ${part}`]);
  await expect(bar(page)).toContainText(`${series!.name} 3`);
  await home.phoneAction('volumeUp');
  await expect.poll(() => player.values.vol).toBe('21');
  await expect(page.getByRole('dialog')).toHaveCount(1);
  expect((await sent(home)).slice(1)).toEqual(['vol 21']);
  expect(await requests(home, '/dodad/getMoviePart4Page')).toHaveLength(1);
});
