import type { Page } from '@playwright/test';
import { button, openLanguages } from '../support/account';
import { demoAccounts, expect, signIn, test } from '../support/fixture';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const account = (page: Page) => page.getByRole('textbox').first();

async function typeLogin(page: Page) {
  await account(page).fill(demoAccounts[0].phone);
  await page.locator('input[type=password]').fill(demoAccounts[0].password);
  await page.getByRole('checkbox').click();
  await button(page, 'Sign in').click();
}

test('the tab bar shows without waiting for the service, and a reload keeps login and tab @quirks', async ({ page, home }) => {
  await home.fault({ path: '/member/getMemberInfo', kind: 'delay', ms: 9000, times: 1 });
  const answered: string[] = [];
  page.on('response', (response) => void answered.push(response.url()));
  await signIn(page);
  await expect(tab(page, 'Home')).toHaveAttribute('aria-selected', 'true');
  expect(answered.join()).not.toContain('getMemberInfo');

  await tab(page, 'Room').click();
  await expect(page).toHaveURL('/phone/Room');
  await page.reload();
  await expect(tab(page, 'Room')).toHaveAttribute('aria-selected', 'true');
});

test('an address waits for the sign-in, and keeps only what is no secret', async ({ page }) => {
  await page.goto('/phone/AddRoomScreen?title=Attic&roomId=7&password=hunter2');
  await typeLogin(page);
  await expect(page.getByRole('heading', { name: 'Attic' })).toBeVisible();
  await expect(page).toHaveURL('/phone/AddRoomScreen?roomId=7');
  await button(page, 'Back').click();
  await expect(tab(page, 'Home')).toBeVisible();
});

test('the link that the app is launched with waits for the sign-in', async ({ page }) => {
  await page.goto(`/phone/Main?pageUrl=${encodeURIComponent('zqv://AddRoomScreen?title=Top%20floor&roomId=7')}`);
  await typeLogin(page);
  await expect(page.getByRole('heading', { name: 'Top floor' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(tab(page, 'Home')).toBeVisible();
});

test('a 401 ends the login with one message, and takes open questions along', async ({ page, home }) => {
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/getMemberInfo*', (route) => held.then(() => route.continue()));
  await signIn(page, undefined, 'SystemSettingScreen');
  await openLanguages(page);

  await home.fault({ path: '/member/getMemberInfo', kind: 'unauthorized', times: 1 });
  release();
  await expect(page).toHaveURL('/phone/Login');
  await expect(page.getByText('Deutsch')).toBeHidden();
  await expect(page.getByRole('status')).toHaveCount(1);
  await typeLogin(page);
  await expect(tab(page, 'Home')).toHaveAttribute('aria-selected', 'true');
});

test('it starts with damaged settings, and without any storage', async ({ page }) => {
  await signIn(page);
  await page.evaluate(() => {
    const keys = ['themeMode', '@lng', 'homeId', 'memberId', 'installId', 'storageTest', 'demoMode'].map((key) => `settings.${key}`);
    for (const key of keys) localStorage.setItem(key, '{"损坏\n');
  });
  const member = page.waitForResponse(/getMemberInfo/);
  await page.reload();
  await expect(tab(page, 'Home')).toBeVisible();
  expect((await member).ok()).toBe(true);

  await page.evaluate(() => localStorage.setItem('secure.userToken', 'no.token'));
  await page.reload();
  await expect(button(page, 'Sign in')).toBeVisible();

  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new Error('forbidden');
      },
    }),
  );
  await page.reload();
  await typeLogin(page);
  await expect(tab(page, 'Home')).toBeVisible();
});

test('turning the window loses nothing that was typed', async ({ page }) => {
  await page.goto('/phone/Register');
  await account(page).fill('1380000');
  for (const size of [
    { width: 812, height: 375 },
    { width: 375, height: 400 },
  ]) {
    const before = await account(page).boundingBox();
    await page.setViewportSize(size);
    await expect.poll(() => account(page).boundingBox()).not.toEqual(before);
    await expect(account(page)).toHaveValue('1380000');
    await expect(account(page)).toBeFocused();
  }
});

test('tabs follow language and theme at once, and after a reload', async ({ page }) => {
  const bar = page.getByRole('tablist');
  const dark = 'rgb(29, 29, 31)';
  const light = 'rgb(255, 255, 255)';
  await signIn(page);
  await expect(bar).toHaveCSS('background-color', dark);
  await page.emulateMedia({ colorScheme: 'light' });
  await expect(bar).toHaveCSS('background-color', light);

  await page.goto('/phone/SystemSettingScreen');
  await page.getByRole('button', { name: /appearance/i }).click();
  await page.getByText('Dark mode').click();
  await openLanguages(page);
  await page.getByText('Deutsch').click();
  await button(page, 'Zurück').click();
  await expect(tab(page, 'Kategorie')).toBeVisible();
  // Screen readers choose their voice by it.
  await expect(page.locator('html')).toHaveAttribute('lang', 'de');
  await expect(bar).toHaveCSS('background-color', dark);

  await page.goto('/phone/DeviceSetting');
  await expect(page.getByRole('heading', { name: 'Einstellungen' })).toHaveCSS('color', 'rgb(221, 221, 221)');
});

test('the second window opens at the widget or at the device', async ({ page, home }) => {
  await signIn(page, undefined, 'DeviceConfigActivity?pageName=widgetConfigure&widgetType=group');
  await expect(button(page, 'Add card')).toBeVisible();
  await page.goto('/phone/DeviceConfigActivity?deviceId=7');
  await expect(page.getByRole('heading', { name: /Device ?Setting/i })).toBeVisible();
  await expect.poll(async () => (await home.log()).map(({ path }) => path)).toContain('/device/getDevicePageInfoV2');
  await button(page, 'Back').click();
  await expect(tab(page, 'Home')).toBeVisible();
});
