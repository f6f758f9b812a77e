import type { Page } from '@playwright/test';
import { button, expectLogin, expectTabs, expectToast, field, fillLogin } from '../support/account';
import { demoAccounts, expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { requests } from '../support/tiles';

const [mara] = demoAccounts;

/** Asks for a code, and types the one that the service sent. */
async function enterCode(page: Page, home: Operator, name: string) {
  await field(page, 'Phone number or email').fill(name);
  await button(page, 'Get code').click();
  await expect(button(page, /^\d+s$/)).toBeDisabled();
  const { codes } = (await home.state()) as { codes: { to: string; code: string }[] };
  const { code } = codes.find(({ to }) => to === name)!;
  await field(page, 'Enter verification code').fill(code);
  return code;
}

async function choosePassword(page: Page, password: string) {
  await field(page, 'Please enter your password').fill(password);
  await field(page, 'Please enter the password again').fill(password);
  await page.keyboard.press('Enter');
}

async function signOut(page: Page) {
  await page.getByRole('tab', { name: 'Mine' }).click();
  await button(page, /\d{11}/).click();
  await button(page, 'Sign out').click();
  await expectLogin(page);
}

test('signs in once the papers are accepted, stays in over a reload, and signs out @quirks', async ({ page, home }) => {
  await page.goto('/phone/');
  await button(page, 'Sign in').click();
  await expectToast(page, 'Please enter your account');

  await field(page, 'Phone number or email').fill(mara.phone);
  await field(page, 'Enter password').fill(mara.password);
  await page.keyboard.press('Enter');
  await button(page, 'Cancel').click();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(page.getByRole('checkbox')).not.toBeChecked();
  expect(await requests(home, '/login/loginIn')).toEqual([]);

  await button(page, 'Sign in').click();
  await button(page, 'OK').click();
  await expectTabs(page);
  await page.reload();
  await signOut(page);
  await expect.poll(async () => ((await home.state()) as { sessions: unknown[] }).sessions).toEqual([]);
  await page.reload();
  await expectLogin(page);
});

test('a refusal and a missing network are told, and nothing typed is lost', async ({ page, context }) => {
  await page.goto('/phone/');
  await fillLogin(page, mara.phone, 'not hers');
  await button(page, 'Sign in').click();
  await expectToast(page, 'Wrong account or password.');

  await page.setViewportSize({ width: 812, height: 375 });
  await page.getByRole('link', { name: 'Privacy policy' }).click();
  await expect(page.frameLocator('iframe').getByText('What is kept')).toBeVisible();
  await button(page, 'Back').click();

  await context.setOffline(true);
  await button(page, 'Sign in').click();
  await expectToast(page, 'Network error, please check the connection');
  await expect(field(page, 'Enter password')).toHaveValue('not hers');
});

test('an impatient user signs in once', async ({ page, home }) => {
  await home.fault({ path: '/login/loginIn', kind: 'delay', ms: 1000 });
  await page.goto('/phone/');
  await fillLogin(page, mara.phone, mara.password);
  await button(page, 'Sign in').evaluate((element: HTMLElement) => [element.click(), element.click()]);
  await expectTabs(page);
  expect(await requests(home, '/login/loginIn')).toHaveLength(1);
});

test('signs out while the service does not answer', async ({ page }) => {
  await signIn(page);
  await page.route('**/login/loginOut*', () => undefined);
  await signOut(page);
});

test('registers, resets the password and signs in with it, and no secret reaches an address or a log', async ({ page, home }) => {
  const name = '13900000007';
  const seen: string[] = [];
  page.on('framenavigated', (frame) => seen.push(frame.url()));
  page.on('request', (request) => seen.push(request.url().replace(/_t=[\d.]+/, '')));
  page.on('console', (message) => seen.push(message.text()));
  page.on('websocket', (socket) => socket.on('framesent', ({ payload }) => seen.push(String(payload))));

  await page.goto('/phone/');
  await button(page, 'Register').click();
  const firstCode = await enterCode(page, home, name);
  await button(page, 'Next').click();
  await expectToast(page, 'Please read and accept the service agreement and the privacy policy first');
  await page.getByRole('checkbox').check();
  await button(page, 'Next').click();
  await expect(page.getByRole('heading', { name: 'Set Password' })).toBeVisible();
  await choosePassword(page, 'short');
  await expectToast(page, 'A password needs at least 6 characters.');
  await choosePassword(page, 'first-lamp');
  await signOut(page);

  await button(page, 'Forgot password').click();
  const secondCode = await enterCode(page, home, name);
  await page.keyboard.press('Enter');
  await choosePassword(page, 'second-lamp');
  await expectLogin(page);
  await fillLogin(page, name, 'second-lamp');
  await button(page, 'Sign in').click();
  await expectTabs(page);

  const traces = JSON.stringify([seen, await home.log(), await page.evaluate(() => [history.state, Object.entries(localStorage)])]);
  for (const secret of [firstCode, secondCode, 'first-lamp', 'second-lamp']) expect(traces).not.toMatch(new RegExp(`\\b${secret}\\b`));
});

test('a new account is asked for a password, also after a code went to a known one', async ({ page, home }) => {
  await page.clock.install();
  await page.goto('/phone/Register');
  await enterCode(page, home, mara.phone);
  await page.clock.fastForward(61_000);
  await enterCode(page, home, 'nora@maple.house');
  await page.getByRole('checkbox').check();
  await button(page, 'Next').click();
  await expect(field(page, 'Please enter your password')).toBeVisible();

  await page.reload();
  await choosePassword(page, 'first-lamp');
  await expectToast(page, 'Please go back to sign-in and try again');
});

test('a known account is signed in by its code, also when a second code could not be sent', async ({ page, home }) => {
  await page.clock.install();
  await page.goto('/phone/Register');
  await enterCode(page, home, mara.phone);
  await page.clock.fastForward(61_000);
  await home.fault({ path: '/login/sendVerifyCode', kind: 'refuse', times: 1 });
  await button(page, 'Get code').click();
  await expect(page.getByRole('status')).toBeVisible();
  await page.getByRole('checkbox').check();
  await button(page, 'Next').click();
  await expectTabs(page);
});

for (const way of ['WeChat', 'Apple']) {
  test(`${way} is bound to an account by a code, and then signs in at once`, async ({ page, home }) => {
    await home.phone({ os: 'ios' });
    await page.goto('/phone/');
    await button(page, way).click();
    await button(page, 'OK').click();
    await expect(page.getByRole('heading', { name: 'Bind Account' })).toBeVisible();
    expect(page.url()).not.toContain('bindId');
    await enterCode(page, home, mara.phone);
    await page.getByRole('checkbox').check();
    await button(page, 'Next').click();
    await signOut(page);

    await page.getByRole('checkbox').check();
    await button(page, way).click();
    await expectTabs(page);
  });
}

test("a link can't bind a stranger's WeChat to the account", async ({ page }) => {
  await page.goto('/phone/Register?bindId=planted&bindTag=wechat');
  await expect(page.getByRole('heading', { name: 'Register' })).toBeVisible();
});

test("WeChat's answer to another question signs nobody in", async ({ page, home }) => {
  await page.route('**/wechat/authorize', (route) => route.fulfill({ json: { code: 'planted', state: 'another' } }), { times: 1 });
  await page.goto('/phone/');
  await page.getByRole('checkbox').check();
  // The first press gets the planted answer and shows nothing; one while another is under way is ignored.
  const press = () =>
    button(page, 'WeChat')
      .click({ timeout: 1000 })
      .catch(() => {});
  const binding = page.getByRole('heading', { name: 'Bind Account' });
  await expect.poll(() => press().then(() => binding.isVisible()), { timeout: 30_000 }).toBe(true);
  expect(await requests(home, '/login/loginInByWxCode')).toHaveLength(1);
});

test('changing the password while signed in ends the login', async ({ page }) => {
  await signIn(page, mara, 'PersonInfoScreen');
  await button(page, 'Change password').click();
  await choosePassword(page, 'third-lamp');
  await expectLogin(page);
  await fillLogin(page, mara.phone, 'third-lamp');
  await button(page, 'Sign in').click();
  await expectTabs(page);
});
