import type { Page } from '@playwright/test';
import { allRoutes, isLinkable, loginRoutes, mainRoutes } from '#/app/routes';
import { isTab } from '#/navigation/tabs';
import { button, field, openLanguages } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';

const junk = 'deviceId=%00%26&title=%3Cb%3E&backClick=x&onRight=x&rightBtn=x&url=javascript:1&screen=Nowhere&state=1&type=NaN&__proto__=1';

const signedOut = Object.keys(loginRoutes);
const signedIn = Object.keys(allRoutes).filter((name) => isLinkable(mainRoutes, name) || isTab(name));

async function neverBlank(page: Page, names: string[]) {
  for (const name of names) {
    await page.goto(`/phone/${name}?${junk}`);
    await expect(page, name).toHaveURL(new RegExp(`/phone/${name}(\\?deviceId=[^&]*(&title=[^&]*)?&type=NaN)?$`));
    const control = page.getByRole('button').or(page.getByRole('tab')).first();
    await expect(control, name).toBeVisible();
    await expect(page.getByRole('progressbar'), name).toHaveCount(0);
    await expect(control, name).toBeVisible();
  }
}

// Without a proven code, `ModifyPwd` hands over to another route.
test('junk parameters leave no route of the sign-in blank', ({ page }) =>
  neverBlank(
    page,
    signedOut.filter((name) => name !== 'ModifyPwd'),
  ));

const AT_ONCE = 8;
for (let at = 0; at < signedIn.length; at += AT_ONCE) {
  const names = signedIn.slice(at, at + AT_ONCE);
  test(`junk parameters leave no route blank, from ${names[0]} on`, async ({ page }) => {
    await signIn(page);
    await neverBlank(page, names);
  });
}

test('an address that names no route leads to the first screen', async ({ page }) => {
  await signIn(page);
  for (const name of ['Nowhere', 'constructor', 'TabStack?screen=Nowhere', 'Login']) {
    await page.goto(`/phone/${name}`);
    await expect(page).toHaveURL('/phone/Home');
  }
});

test('a screen whose code does not come says so, and comes at the second try', async ({ page }) => {
  await page.route('**/SystemSettingScreen-*.js', (route) => route.abort(), { times: 1 });
  await signIn(page, undefined, 'SystemSettingScreen');
  await expect(page.getByText('Loading failed')).toBeVisible();
  await expect(button(page, 'Back')).toBeVisible();
  await button(page, 'Retry').click();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
});

/** The service gets a new release while the page is open. It has its files under other names, which only its own page knows. */
async function releaseAnew(page: Page) {
  const old = '**/_expo/**/*.js';
  await page.route(old, (route) => route.fulfill({ status: 404 }));
  await page.route(/\/phone\/\w+$/, async (route) => {
    if (route.request().isNavigationRequest()) await page.unroute(old);
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replace(/index-\w+\.js/, '$&?next') });
  });
}

test('a page that is older than the release starts the new one when a screen is tried again', async ({ page }) => {
  await signIn(page, undefined, 'Mine');
  await releaseAnew(page);
  await button(page, 'Settings').click();
  await button(page, 'Retry').click();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
});

test('a new release takes no form away without asking', async ({ page }) => {
  await signIn(page, undefined, 'AddSceneScreen');
  await field(page, 'Scene Name').fill('Cabin');
  await releaseAnew(page);
  await button(page, 'Scene icon').click();
  await button(page, 'Retry').click();
  await button(page.getByRole('alertdialog'), 'Cancel').click();
  await button(page, 'Back').click();
  await expect(field(page, 'Scene Name')).toHaveValue('Cabin');
});

test('a screen whose code is slow to come can be left by its back button', async ({ page }) => {
  await page.route('**/SystemSettingScreen-*.js', () => {});
  await signIn(page, undefined, 'Mine');
  await button(page, 'Settings').click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('without a network a page says so with its picture, and loads by itself once there is one', async ({ page, context }) => {
  const picture = page.waitForResponse('**/empty/no_net_dark.svg');
  await signIn(page, undefined, 'Mine');
  await picture;
  await context.setOffline(true);
  await page.getByText('After-sale service').click();
  await expect(page.getByText('Loading failed')).toBeVisible();
  const drawn = page.locator('img[src*="no_net"]');
  await expect.poll(() => drawn.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  await context.setOffline(false);
  await expect(button(page, 'Submit')).toBeVisible();
});

test('a screen that throws takes only itself along', async ({ page }) => {
  await page.route('**/SystemSettingScreen-*.js', async (route) => {
    const code = await (await route.fetch()).text();
    const broken = '(_, ...rest) => define((g, r, i, a, module) => (module.exports = () => { throw new Error("broken"); }), ...rest)';
    await route.fulfill({ contentType: 'text/javascript', body: `{ const define = globalThis.__d, __d = ${broken};\n${code}\n}` });
  });
  const logged = page.waitForEvent('console', (line) => line.type() === 'error' && line.text().includes('broken'));
  await signIn(page, undefined, 'SystemSettingScreen');
  await logged;
  await expect(page.getByText('Loading failed')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test("the browser's Back closes the top layer, then the top screen, and at last leaves the app", async ({ page }) => {
  await page.addInitScript(() => {
    const push = history.pushState.bind(history);
    history.pushState = (state, ...rest) => push({ ...state, madeByClick: navigator.userActivation.isActive }, ...rest);
  });
  const back = () => page.evaluate(() => history.back());
  await signIn(page, undefined, 'Mine');
  await button(page, 'Settings').click();
  await expect(page).toHaveURL('/phone/SystemSettingScreen');
  // Safari's Back passes over other entries.
  expect(await page.evaluate(() => history.state.madeByClick)).toBe(true);
  await page.reload();
  await openLanguages(page);

  await back();
  await expect(page.getByText('Deutsch')).toBeHidden();
  await expect(page).toHaveURL('/phone/SystemSettingScreen');
  await back();
  await expect(page.getByRole('tablist')).toBeVisible();
  await expect(page).toHaveURL('/phone/Home');
  await back();
  await expect(page).not.toHaveURL(/\/phone\//);
});

test('Back asks before a form loses what was typed, and only then', async ({ page, home }) => {
  const [gateway] = placeDevices(home, ['Bed gateway', 'bed_gw', { wirelessTag: 1, lastTag: 0, instanceType: 1 }]);
  const question = page.getByRole('alertdialog').filter({ hasText: 'Leave without saving?' });
  for (const [route, name] of [
    ['AuthSaveScreen', 'Phone number'],
    ['FeedBackScreen', 'Problem description'],
    [`WirelessDeviceAddCombinationScreen?deviceId=${gateway.deviceId}`, 'Device name'],
    ['YsAuthAddView', 'Key'],
  ] as const) {
    await signIn(page, undefined, route);
    await field(page, name).fill('Garden');
    await button(page, 'Back').click();
    await button(question, 'Cancel').click();
    await expect(field(page, name)).toHaveValue('Garden');
    await field(page, name).fill('');
    await button(page, 'Back').click();
    await expect(page.getByRole('tablist')).toBeVisible();
  }
});

test('a covered screen is out of reach of keys and screen readers', async ({ page }) => {
  await signIn(page, undefined, 'AllScenePage');
  await button(page, 'Manage').click();
  await expect(page).toHaveURL('/phone/SceneSetting');
  await expect(page.getByRole('button')).toHaveCount(3);
  const focusedElsewhere = page.locator(':focus:not([aria-label=Back])').filter({ hasNotText: /^(Variable|Music fragment)/ });
  for (let presses = 0; presses < 8; presses++) {
    await page.keyboard.press('Tab');
    await expect(focusedElsewhere).toHaveCount(0);
  }
});

test('a page scrolls inside the window, and keeps its place while it is covered', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 220 });
  await signIn(page, undefined, 'Mine');
  const settings = button(page, 'Settings');
  await settings.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await expect(page.getByRole('tablist')).toBeInViewport({ ratio: 1 });
  const place = await settings.boundingBox();
  await settings.click();
  await button(page, 'Back').click();
  await expect.poll(() => settings.boundingBox()).toEqual(place);
});

test('two quick taps open a picker once', async ({ page }) => {
  await signIn(page, undefined, 'AddSceneScreen');
  // Both reach the button before the picker covers it, as on a slow phone, which takes its time for the first.
  await button(page, /^Scene icon/).evaluate((row: HTMLElement) => {
    row.click();
    for (const end = performance.now() + 1500; performance.now() < end;);
    row.click();
  });
  await page.getByRole('radio').first().click();
  await expect(button(page, /^Scene icon/)).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Create Scene' })).toBeVisible();
});

test('a reload leads from a picker back to the screen that opened it', async ({ page }) => {
  await signIn(page, undefined, 'AddSceneScreen');
  await button(page, /^Scene icon/).click();
  await expect(page.getByRole('heading', { name: 'Select icon' })).toBeVisible();
  await page.reload();
  await expect(button(page, /^Scene icon/)).toBeVisible();
  await expect(page).toHaveURL('/phone/AddSceneScreen');
});

test('a reload keeps what a screen was opened with, also what the address does not show', async ({ page }) => {
  await signIn(page, undefined, 'FloorManagementScreen');
  await button(page, 'More: Upstairs').press('Enter');
  await button(page, 'Edit').click();
  await expect(button(page, /^Floor name/)).toContainText('Upstairs');
  await page.reload();
  await expect(button(page, /^Floor name/)).toContainText('Upstairs');
  await expect(page).toHaveURL(/AddFloorScreen\?homeId=[^&]*$/);
});

test('pictures that failed to load come when the network is back', async ({ page, context }) => {
  await signIn(page);
  await page.route(/\/mine\/.*\.svg/, (route) => route.abort());
  await page.getByRole('tab', { name: 'Mine' }).click();
  const missing = page.locator('img[src*="missing"]');
  await expect(missing.first()).toBeAttached();
  await page.unroute(/\/mine\/.*\.svg/);
  await context.setOffline(true);
  // The app looks at the network once a frame, and would miss a shorter break.
  await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
  await context.setOffline(false);
  await expect(missing).toHaveCount(0);
});
