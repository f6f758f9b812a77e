import type { Page } from '@playwright/test';
import { mannersOf } from '../../simulator/music/host';
import { categoryGroups, sheetsOf } from '../../simulator/music/library';
import { queueOf, songOf } from '../../simulator/music/player';
import { shelfOf } from '../../simulator/music/shelf';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { requests } from '../support/tiles';

/** A host of each family, and where its screens are. The sheets with the ids 2 and 3 have 40 and 1000 songs. */
const families = [
  {
    kind: 'backaudio_new',
    sheet: 'BackSongPage?type=1&id=',
    own: 'BackMineMusic',
    category: 'BackCategorySheet',
    storage: 'BackLocalPage',
    search: 'BackSearch',
  },
  { kind: 'pad_86', sheet: 'SmatekSongPage?type=1&id=', own: 'SmatekMineMusic', category: 'SmatekCategorySheet', search: 'SmatekSearch' },
  {
    kind: 'defaultmusic2',
    sheet: 'SongPage?type=1&id=sheet-',
    own: 'MineMusic',
    category: 'CategorySheet?id=categories',
    storage: 'LocalSong',
    search: 'Search',
  },
] as const;

/** The first sheet of a category. */
const sheetIn = (category: string) =>
  sheetsOf(categoryGroups.flatMap(({ items }) => items).find(({ name }) => name === category)!.id)[0]!.name;

const key = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const row = (page: Page, name: string | RegExp) => page.getByRole('listitem').getByRole('button', { name }).first();

async function open(
  page: Page,
  home: Parameters<typeof placeDevices>[0] & Operator,
  kind: (typeof families)[number]['kind'],
  route: string,
) {
  const [host] = placeDevices(home, ['Host', kind]);
  await signIn(page, undefined, `${route}${route.includes('?') ? '&' : '?'}deviceId=${host.deviceId}`);
  return host;
}

const menuOf = (page: Page, name: string) => key(page, `More, ${name}`);

/** Starts the app anew at another route. */
const goToRoute = async (page: Page, route: string) => page.goto(`${new URL(page.url()).origin}/phone/${route}`);

/** What the host was asked, each as its JSON. */
const asked = async (home: Operator) =>
  (await requests(home, '/music/downGetResource')).map((entry) => JSON.stringify(entry).replaceAll('\\', ''));

async function scrollTo(page: Page, target: ReturnType<typeof row>) {
  await page.mouse.move(180, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(target).toBeInViewport({ timeout: 300 });
  }).toPass();
}

for (const { kind, sheet, category, own, search } of families) {
  test(`${kind}: a category's sheets come in pages, and only the last chosen category is shown`, async ({ page, home }) => {
    await open(page, home, kind, category);
    await scrollTo(page, row(page, 'Blue Lantern Mix'));
    const choose = async (name: string) => {
      await key(page, 'All Category').click();
      await page.getByRole('dialog').getByRole('radio', { name }).click();
    };
    await home.fault({ path: '/music/getResourceByIdNew', kind: 'delay', ms: 1500 });
    const late = page.waitForResponse('**/music/getResourceByIdNew*');
    await choose('Happy');
    await choose('Winter');
    await expect(row(page, sheetIn('Winter'))).toBeVisible();
    await (await late).finished();
    await expect(row(page, sheetIn('Happy'))).toHaveCount(0);
  });

  test(`${kind}: a song plays within its list, and the whole list plays`, async ({ page, home }) => {
    const host = await open(page, home, kind, `${sheet}2&title=Long`);
    await row(page, /^Night Ferry/).click();
    await expect.poll(() => songOf(host).title).toBe('Night Ferry');
    expect(queueOf(host).songs.length).toBeGreaterThan(10);
    await key(page, /^Play all/).click();
    await expect.poll(() => songOf(host).title).toBe('Morning Light');
    // Back in the list, its cover is gone and its name has moved to the top.
    await scrollTo(page, row(page, /^Blue Letter/));
    await expect(page.getByRole('heading', { name: 'Long' })).toHaveCSS('opacity', '1');
  });

  test(`${kind}: own lists are made, filled, renamed and deleted @quirks`, async ({ page, home }) => {
    const host = await open(page, home, kind, own);
    if (kind !== 'pad_86') {
      await key(page, 'Add').click();
      await page.getByRole('textbox').fill('Picnic');
      await key(page, 'OK').click();
      if (kind === 'defaultmusic2') await page.getByRole('tab', { name: 'Local playlists' }).click();
      await expect(row(page, 'Picnic')).toBeVisible();
    }
    await goToRoute(page, `${sheet}2&deviceId=${host.deviceId}`);
    await menuOf(page, 'Kitchen Waltz').click();
    await page.getByRole('menuitem', { name: /list$/i }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Long drives' }).click();
    await expect(page.getByText(/Done|Added/)).toBeVisible();
    await expect.poll(() => shelfOf(host).playLists[1]!.songs.at(-1)?.title).toBe('Kitchen Waltz');

    await goToRoute(page, `${own}?deviceId=${host.deviceId}`);
    await page.getByRole('tab', { name: kind === 'pad_86' ? 'Custom playlists' : 'Local playlists' }).click();
    if (kind !== 'pad_86') {
      await menuOf(page, 'Long drives').click();
      await page.getByRole('menuitem', { name: 'Edit Playlist' }).click();
      await page.getByRole('textbox').fill('Coast roads');
      await key(page, 'OK').click();
      await menuOf(page, 'Sunday breakfast').click();
      await page.getByRole('menuitem', { name: 'Delete Playlist' }).click();
      await key(page, 'OK').click();
      await expect(row(page, 'Sunday breakfast')).toHaveCount(0);
    }
    await row(page, kind === 'pad_86' ? 'Long drives' : 'Coast roads').click();
    await menuOf(page, 'Kitchen Waltz').click();
    await page.getByRole('menuitem', { name: 'Delete Song' }).click();
    await expect(row(page, /^Kitchen Waltz/)).toHaveCount(0);
  });

  test(`${kind}: what is found belongs to the submitted text`, async ({ page, home }) => {
    const host = await open(page, home, kind, search);
    const field = page.getByRole('searchbox');
    await field.fill('harbour');
    await field.press('Enter');
    await expect(row(page, /^Hidden Harbour/)).toBeVisible();
    await field.fill('zzz');
    await scrollTo(page, row(page, /^Copper Harbour 5/));
    const searches = (await asked(home)).filter((each) => /search/i.test(each));
    expect(searches.length).toBeGreaterThan(1);
    expect(searches.filter((each) => each.includes('zzz'))).toEqual([]);
    await row(page, /^Copper Harbour 5/).click();
    await expect.poll(() => songOf(host).title).toBe('Copper Harbour 5');
  });
}

test('a host that reports an error or stays silent offers a retry', async ({ page, home, clocks }) => {
  const host = await open(page, home, 'pad_86', 'SmatekSheetPage?type=2');
  await expect(row(page, /Chart$/)).toBeVisible();
  mannersOf(host).answers = 'error';
  await goToRoute(page, `SmatekNewSong?deviceId=${host.deviceId}`);
  await expect(key(page, 'Retry')).toBeVisible();
  mannersOf(host).answers = 'never';
  await key(page, 'Retry').click();
  await expect(key(page, 'Retry')).toHaveCount(0);
  await clocks.advance(10_000);
  mannersOf(host).answers = 'fine';
  await key(page, 'Retry').click();
  await expect(row(page, /./)).toBeVisible();
});

test('a song that cannot be played says why', async ({ page, home }) => {
  const host = await open(page, home, 'pad_86', 'SmatekSongPage?type=1&id=2');
  await row(page, /^Distant Letter/).click();
  await expect(page.getByText('This song is for members only.')).toBeVisible();
  expect(songOf(host).title).toBe('Morning Light');
});

test('a chart opens with its picture; a sheet becomes a favourite and is found among them', async ({ page, home }) => {
  const host = await open(page, home, 'backaudio_new', 'BackSheetPage?type=1');
  const pictures = page.locator('img[src*="cover-2"]');
  await expect(pictures.first()).toBeVisible();
  const inList = await pictures.count();
  await page.getByRole('button', { name: 'Quiet Letter Chart' }).click();
  await expect(pictures).toHaveCount(inList + 1);
  await goToRoute(page, `BackSongPage?type=1&id=30&title=Far&deviceId=${host.deviceId}`);
  await key(page, 'Favorites').click();
  await expect(key(page, 'Cancel Fav')).toBeVisible();
  expect(shelfOf(host).collected.sheets).toContain(30);
  await goToRoute(page, `BackMineMusic?deviceId=${host.deviceId}`);
  await expect(row(page, 'Winter Orchard Mix')).toBeVisible();
});

for (const { kind, storage } of families.filter((family) => 'storage' in family))
  test(`${kind}: folders open three deep, and the path leads back`, async ({ page, home }) => {
    const host = await open(page, home, kind, storage);
    for (const name of ['Concerts', 'Live', 'Encores']) await row(page, name).click();
    await expect(row(page, 'Live')).toHaveCount(0);
    const song = (await row(page, /./).innerText()).split('\n').at(-1);
    await row(page, /./).click();
    await expect.poll(() => songOf(host).title).toBe(song);
    await page.getByRole('tab', { name: 'Concerts' }).click();
    await expect(row(page, 'Live')).toBeVisible();
    await expect(page.getByRole('tab')).toHaveText(['Main folder', 'Concerts']);
    await page.getByRole('tab', { name: 'Main folder' }).click();
    await scrollTo(page, row(page, 'Pale Meadow'));
  });

for (const { kind } of families)
  test(`${kind}: the account signs out from its own page`, async ({ page, home }) => {
    const host = await open(page, home, kind, 'DeviceDetail');
    await page.request.post(`${home.url}/operator/musicAccount`, { data: { deviceId: host.deviceId, signedIn: true } });
    await page.getByRole('link', { name: 'Mine' }).click();
    await expect(page.getByText('Mira')).toBeVisible();
    await key(page, 'Sign out').click();
    await expect(key(page, 'Sign in to QQ Music')).toBeVisible();
  });

test('an answer stays on the tab that asked for it', async ({ page, home }) => {
  await open(page, home, 'pad_86', 'SmatekMineMusic');
  await row(page, /^Paper Boats/).waitFor();
  await home.fault({ path: '/music/getResourceByIdNew', kind: 'delay', ms: 2000 });
  await page.getByRole('tab', { name: 'Favorite playlists' }).click();
  await page.getByRole('tab', { name: 'Custom playlists' }).click();
  await expect(row(page, 'Long drives')).toBeVisible();
  await expect(page.getByRole('listitem')).toHaveCount(3);
  await page.getByRole('tab', { name: 'Favorite playlists' }).click();
  await expect(page.getByRole('listitem')).toHaveText([/Early Harbour Mix/, /Silver Garden Mix/]);
});

test('known playlists can still be chosen when the host fails to tell them again', async ({ page, home }) => {
  const host = await open(page, home, 'pad_86', 'SmatekSongPage?type=1&id=2');
  const choose = async () => {
    await menuOf(page, 'Kitchen Waltz').click();
    await page.getByRole('menuitem', { name: 'Add to custom playlist' }).click();
  };
  const list = page.getByRole('dialog').getByRole('button', { name: 'Long drives' });
  await choose();
  await list.waitFor();
  await page.keyboard.press('Escape');
  await expect(list).toHaveCount(0);
  mannersOf(host).answers = 'error';
  const failed = page.waitForResponse('**/music/getResourceByIdNew*');
  await choose();
  await (await failed).finished();
  await expect(list).toBeVisible();
});

test('a searched text that comes into the first line when the phone is turned can be tapped', async ({ page, home }) => {
  await open(page, home, 'pad_86', 'SmatekSearch');
  const texts = ['harbour lights of the north', 'kitchen waltz', 'night ferry'];
  for (const text of texts) {
    await page.getByRole('searchbox').fill(text);
    await page.getByRole('searchbox').press('Enter');
    await page.getByRole('searchbox').fill('');
  }
  await expect(key(page, 'Expand')).toBeVisible();
  await page.setViewportSize({ width: 812, height: 375 });
  await expect(key(page, 'Expand')).toHaveCount(0);
  await key(page, texts[0]!).click();
  await expect(page.getByRole('searchbox')).toHaveValue(texts[0]!);
});

test('a search history that was unfolded stays so when the songs below it come, and scrolls before', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'pad_86']);
  const texts = Array.from({ length: 40 }, (_, index) => `harbour lights ${index}`);
  await page.addInitScript(
    ([name, value]) => localStorage.setItem(name!, value!),
    [`settings.searchHistory-${host.deviceId}`, JSON.stringify(texts)],
  );
  let answer = () => {};
  const asked = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/music/getResourceByIdNew*', async (route) => asked.then(() => route.continue()));
  await signIn(page, undefined, `SmatekSearch?deviceId=${host.deviceId}`);
  await key(page, 'Expand').click();
  await expect(page.getByRole('progressbar')).toHaveCount(1);
  await scrollTo(page, key(page, texts.at(-1)!));
  answer();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await expect(key(page, texts.at(-1)!)).toBeInViewport();
  await scrollTo(page, row(page, /./));
});

test('the answer about the account, which may hold a sign-in code, is not stored', async ({ page, home }) => {
  await open(page, home, 'backaudio_new', 'BackMineMusic');
  await row(page, /Mix$/).waitFor();
  await expect.poll(async () => (await asked(home)).some((each) => each.includes('LoginState'))).toBe(true);
  const stored = async (request: string) => page.evaluate((text) => Object.keys(localStorage).some((key) => key.includes(text)), request);
  await expect.poll(() => stored('FavoriteSet')).toBe(true);
  expect(await stored('LoginState')).toBe(false);
});

test('what was searched for can be cleared, and the page stays', async ({ page, home }) => {
  await open(page, home, 'pad_86', 'SmatekSearch');
  const field = page.getByRole('searchbox');
  await field.fill('harbour');
  await field.press('Enter');
  await field.fill('');
  await expect(key(page, 'harbour')).toBeVisible();
  await key(page, 'Clear').click();
  await key(page, 'OK').click();
  await expect(key(page, 'harbour')).toHaveCount(0);
  await expect(field).toBeVisible();
});
