import type { Page } from '@playwright/test';
import { button } from '../support/account';
import { namePhone, signedIn } from '../support/browser';
import { expect, signIn, test } from '../support/fixture';

const lampIn = (page: Page) => page.getByRole('switch', { name: 'Floor lamp' });

test.describe('on the operator page', () => {
  test.use({ viewport: { width: 1440, height: 900 }, isMobile: false });

  test('the phone becomes an iPhone on mobile data with the camera refused, and the app behaves so', async ({ page, home }) => {
    const app = page.frameLocator('iframe');
    const phone = page.getByRole('region', { name: 'Phone' });
    const updateRow = app.getByRole('button', { name: /V1\.\d/ });
    const localPhones = async () => (await home.channel()).local.phones;
    const nextAppType = async () => (await page.waitForRequest(/\/app\/.*[mM]ain/)).headers().apptype;

    await signIn(page);
    await page.goto('/');
    await page.getByRole('button', { name: 'Switch on: local control' }).click();
    await expect.poll(localPhones).toHaveLength(1);
    await app.getByRole('tab', { name: 'Mine' }).click();
    await expect(updateRow).toBeVisible();

    await phone.getByLabel('System').selectOption('iOS');
    await expect.poll(nextAppType).toBe('1');
    await expect(phone).toContainText('HostBridge.resetSocket');
    await expect(phone).toContainText('token=•••');
    await expect.poll(localPhones).toHaveLength(1);

    await phone.getByLabel('Network').selectOption('Mobile data');
    await expect(phone.getByLabel('Wi-Fi name')).toHaveValue('');
    await expect.poll(localPhones).toHaveLength(0);
    await phone.getByLabel('Camera', { exact: true }).selectOption('Refused');
    await phone.getByLabel('Microphone').selectOption('Granted');
    await expect.poll(() => home.phone()).toMatchObject({ camera: 'refused', microphone: 'granted' });

    await app.getByRole('tab', { name: 'Mine' }).click();
    await expect(app.getByRole('button', { name: 'Settings', exact: true })).toBeVisible();
    await expect(updateRow).toHaveCount(0);
    await app.getByRole('button', { name: 'Scan', exact: true }).click();
    await expect(app.getByRole('alertdialog')).toContainText('Camera permission not opened');
    expect(await localPhones()).toEqual([]);
    for (const { token } of home.world.sessions) expect(JSON.stringify(await home.bridgeCalls())).not.toContain(token);
  });
});

test('of two phones one loses its network, and catches up when it returns', async ({ page, browser, home }) => {
  const second = await browser.newContext();
  await namePhone(second, home.url, 'second');
  const other = await second.newPage();
  await signIn(page);
  await signedIn(other, home.url);
  await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(2);

  await home.phone({ network: 'none' }, 'second');
  await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(1);
  await lampIn(page).click();
  await expect(lampIn(page)).not.toBeChecked();
  await expect(other.evaluate(() => fetch('/app/main/getSocketUrl'))).rejects.toThrow('Failed to fetch');
  await expect(lampIn(other)).toBeChecked();

  await home.phone({ network: 'other' }, 'second');
  await expect(lampIn(other)).not.toBeChecked();
  await second.close();
});

test('the app loads the weather when it returns to the foreground, and hears native events', async ({ page, home }) => {
  await signIn(page);
  await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(1);
  const weatherRequests = async () => (await home.log()).filter(({ path }) => /weather/i.test(String(path))).length;
  const before = await weatherRequests();
  // The app takes the first return for its own launch.
  for (const foreground of [false, true, false, true]) await home.phone({ foreground });
  await expect.poll(weatherRequests).toBeGreaterThan(before);

  await home.phoneAction('event', { name: 'modeChange', payload: { isDark: 0 } });
  await expect(page.locator('html')).toHaveCSS('color-scheme', 'light');
});

test('the camera reads the code that is held in front of it', async ({ page, home }) => {
  await home.phone({ camera: 'granted', code: '</script>first' });
  await signIn(page, undefined, 'Gallery?section=scanner');
  await expect(page.getByText('Read: </script>first')).toBeVisible();
  await home.phone({ code: 'second' });
  await expect(page.getByText('Read: second')).toBeVisible();
});

test('a page that was served without a simulated phone works as Android, and offers no sign-in that nobody would answer', async ({
  page,
  home,
}) => {
  await home.phone({ os: 'ios' });
  await page.addInitScript(() => Object.defineProperty(globalThis, 'simulatedPhone', { get: () => undefined, set() {} }));
  await page.goto('/phone/');
  await expect(button(page, 'Register')).toBeVisible();
  await expect(button(page, 'WeChat')).toHaveCount(0);
  await expect(button(page, 'Apple')).toHaveCount(0);
  await signIn(page);
  await expect(lampIn(page)).toBeChecked();
  expect(await home.bridgeCalls()).toEqual([]);
});
