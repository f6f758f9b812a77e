import type { Page } from '@playwright/test';
import { button, expectLogin, expectToast, expectTabs, fillLogin } from '../support/account';
import { placeDevices } from '../support/devices';
import { demoAccounts, expect, signIn, test } from '../support/fixture';

async function openSettings(page: Page) {
  await page.getByRole('tab', { name: 'Mine' }).click();
  await button(page, 'Settings').click();
}

async function backToHomeTab(page: Page) {
  await page.getByRole('heading', { name: 'Settings', exact: true }).waitFor();
  await button(page, 'Back').last().click();
  await page.getByRole('tab', { name: 'Home', exact: true }).click();
}

test('controls take the local host while local control is on', async ({ page, home }) => {
  async function switchLamp(channel: string) {
    const controls = async () => (await home.log()).filter(({ kind }) => kind === 'control');
    const before = (await controls()).length;
    await backToHomeTab(page);
    await page.getByRole('switch', { name: 'Lamp' }).click();
    await expect.poll(async () => (await controls())[before]).toMatchObject({ channel });
  }
  placeDevices(home, ['Lamp', 'templight']);
  await signIn(page);
  await openSettings(page);
  await expect(page.getByRole('img', { name: 'Connected', exact: true })).toBeVisible();
  await page.getByRole('switch', { name: 'Local control (Not connected)' }).click();
  await expect(page.getByRole('switch', { name: 'Local control (Connected)' })).toBeChecked();
  await switchLamp('local');

  await openSettings(page);
  await page.getByRole('switch', { name: /^Local control/ }).click();
  await expect(page.getByRole('switch', { name: 'Local control (Not connected)' })).not.toBeChecked();
  await switchLamp('cloud');
});

test('the app follows the tab order, the gestures and the welcome message', async ({ page }) => {
  const greeting = page.getByText(/^Good (morning|afternoon|evening)/i);
  await signIn(page);
  await expect(greeting).toBeVisible();
  await openSettings(page);
  await button(page, 'Room page order').click();
  await button(page, 'HomeSetting').click();
  await page.getByRole('switch', { name: 'Welcome message' }).click();
  await button(page, /^Control Device ?Click/).click();
  await button(page, 'Long press').click();
  await expectToast(page, 'The gesture for details was switched as well');
  await expect(button(page, /^Look up Detail ?Click/)).toBeVisible();
  await button(page, 'Back').last().click();
  await backToHomeTab(page);

  await expect(greeting).toHaveCount(0);
  await button(page, /^\d+ Lighting$/).click();
  await expect(page.getByRole('group', { name: / - Kitchen$/ })).toContainText('Dining light');
  await button(page, 'Close').last().click();

  await page.getByRole('tab', { name: 'Room' }).click();
  await button(page, /^Lounge/).click();
  await expect(page.getByRole('tab', { name: /^(Device|Scene)$/ })).toHaveText([/Scene/, /Device/]);
});

test('eleven taps on the title sign out and change the service, which never sees the old token', async ({ page, home, clocks }) => {
  const tokens: (string | undefined)[] = [];
  page.on('request', (request) => request.url().startsWith(`${home.url}/test/`) && tokens.push(request.headers().token));
  const tap = (clickCount: number) => page.getByRole('heading', { name: 'Settings' }).click({ clickCount });
  await signIn(page, undefined, 'SystemSettingScreen');
  const [session] = home.world.sessions;
  await tap(10);
  await clocks.advance(2000);
  await tap(1);
  await clocks.advance(2000);
  expect(home.world.sessions).toContain(session);

  await tap(11);
  await expectToast(page, 'Switched to the test service. Going to sign-in');
  await expectLogin(page);
  await expect.poll(() => home.world.sessions).not.toContain(session);
  await fillLogin(page, demoAccounts[0].phone, demoAccounts[0].password);
  await button(page, 'Sign in').click();
  await expectTabs(page);
  await openSettings(page);
  await expect(page.getByRole('heading', { name: 'Settings (test)' })).toBeVisible();
  expect(tokens).toContain(home.world.sessions.at(-1)?.token);
  expect(tokens).not.toContain(session?.token);
});
