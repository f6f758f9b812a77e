import type { Page } from '@playwright/test';
import { answer, openFor, swipeAction, toast } from '../settings/helpers';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import type { Operator } from '../support/operator';

const on = { switch: 'true' };
const signedOut = {
  backaudio_new: { ...on, qqmusic_status: 'false' },
  pad_86: { ...on, isLogin: 'false' },
  defaultmusic2: { ...on, qqmusic_vip: '{"userLogin":0}', qqmusic_status: '0', qqmusic_login: '{"qrCodeUrl":"https://music.example/old"}' },
};
const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name });
const code = (page: Page) => page.getByRole('img', { name: 'Sign in to QQ Music' });

const account = (page: Page, home: Operator & { url: string }, deviceId: string, signedIn: boolean) =>
  page.request.post(`${home.url}/operator/musicAccount`, { data: { deviceId, signedIn } });

for (const kind of ['backaudio_new', 'pad_86', 'defaultmusic2'] as const) {
  test(`${kind}: a scanned code brings the library, and signing out elsewhere brings back the card`, async ({ page, home, clocks }) => {
    const [host] = placeDevices(home, ['Host', kind, { values: signedOut[kind] }]);
    await openFor(page, host, 'DeviceDetail');
    await button(page, 'Sign in to QQ Music').click();
    await expect(code(page)).toBeVisible();
    await account(page, home, host.deviceId, true);
    await clocks.advance(2100);
    await expect(page.getByRole('heading', { name: 'Top lists' })).toBeVisible();
    await expect(page.getByRole('listitem').nth(7)).toBeVisible();
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/sign-in\/|sesame|token-/);

    await link(page, /^More: Top lists/).click();
    await expect(page).toHaveURL(/SheetPage/);
    await account(page, home, host.deviceId, false);
    await expect(button(page, 'Sign in to QQ Music')).toBeVisible();
    await expect(page).toHaveURL(/DeviceDetail/);
  });
}

test("a Yodar host's storage stays open when its account is signed out elsewhere", async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'defaultmusic2', { values: on }]);
  await openFor(page, host, 'DeviceDetail');
  await page.getByRole('tab', { name: 'Local', exact: true }).click();
  await button(page, 'Concerts').click();
  await account(page, home, host.deviceId, false);
  await expect.poll(() => host.values.qqmusic_status).toBe('0');
  await button(page, 'Live').click();
  await expect(page).toHaveURL(/LocalSong/);
});

test('a Yodar host may show the same code again, and one that gives none leaves the button', async ({ page, home, clocks }) => {
  const qqmusic_login = '{"qrCodeUrl":"https://music.example/sign-in/1"}';
  const values = { ...signedOut.defaultmusic2, qqmusic_login };
  const [host, silent] = placeDevices(home, ['Host', 'defaultmusic2', { values }], ['Silent', 'defaultmusic2', { values }]);
  await openFor(page, host, 'DeviceDetail');
  await button(page, 'Sign in to QQ Music').click();
  await expect(code(page)).toBeVisible();
  silent.online = false;
  await openFor(page, silent, 'DeviceDetail');
  await button(page, 'Sign in to QQ Music').click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await clocks.advance(10_100);
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await expect(button(page, 'Sign in to QQ Music')).toBeVisible();
});

test('a Yodar host that cannot name its folders leaves no empty cards, but a retry', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'defaultmusic2', { values: on }]);
  const give = (answers: string) => page.request.post(`${home.url}/operator/music`, { data: { deviceId: host.deviceId, answers } });
  await give('error');
  await openFor(page, host, 'DeviceDetail');
  await expect(button(page, 'Retry')).toBeVisible();
  await give('fine');
  await button(page, 'Retry').click();
  await expect(page.getByRole('listitem').nth(7)).toBeVisible();
});

test('a card plays its song, and a source opens its own page', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'backaudio_new', { values: on }]);
  await openFor(page, host, 'DeviceDetail');
  await page.getByRole('listitem').filter({ hasText: 'Kitchen Waltz' }).getByRole('button').click();
  await expect(link(page, /Kitchen Waltz/)).toBeVisible();
  await page.getByRole('tab', { name: 'Radio 1' }).click();
  await expect(page).toHaveURL(/BackFmPage/);
  await expect.poll(() => host.values.source).toBe('10');
});

for (const [kind, route, source, frequency, name] of [
  ['backaudio_new', 'BackFmPage', '10', '99.5', 'Night Signal'],
  ['defaultmusic2', 'FmPage', '1', '99.5 MHz', 'Night Signal'],
] as const) {
  test(`${kind}: stations are found, played and deleted`, async ({ page, home, clocks }) => {
    const [host] = placeDevices(home, ['Host', kind, { values: { ...on, source } }]);
    await openFor(page, host, route);
    const station = page.getByRole('listitem').filter({ hasText: name });
    await expect(page.getByRole('listitem')).toHaveCount(2);
    await button(page, 'Search').click();
    await expect(toast(page)).toHaveText('Searching');
    await clocks.advance(3000);
    await expect(toast(page)).toHaveText('Search finished');
    await station.click();
    await expect(station).toHaveAttribute('aria-current', 'true');
    await link(page, new RegExp(frequency)).click();
    await expect(button(page, 'Next song')).toBeVisible();
    await button(page, 'Back').click();
    await swipeAction(page, kind === 'defaultmusic2' ? name : frequency, 'Delete');
    await answer(page);
    await expect(page.getByRole('listitem')).toHaveCount(2);
    await expect(station).toHaveCount(0);
  });
}
