import { accountAt, link } from '../../simulator/outside/clouds/accounts';
import { vehicleCodesOf } from '../../simulator/outside/clouds/signIn';
import { button, expectToast, field } from '../support/account';
import { restOf, swipe } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed, faceOf, tileOf } from '../support/tiles';
import { agree, allow, back, pick, register, row, sentTo } from './steps';

test('a linked lamp becomes a working tile, and goes when it is deleted @quirks', async ({ page, home }) => {
  await signIn(page, undefined, 'ThirdCloudDeviceSelectAddScreen');
  await row(page, 'Lumen').click();
  await expect(page.getByText('Not authorized')).toBeVisible();
  await button(page, 'Authorize again').click();
  await allow(page);
  await expect.poll(() => sentTo(home, '/lumen/getDeviceAddListDTO')).toEqual([{ init: 'false' }, { init: 'true' }]);
  await back(page);
  await register(page, 'Paper lamp');
  const lamp = deviceNamed(home, 'Paper lamp');
  const wasOn = lamp.values.switch;

  await home.phoneAction('link', { link: 'zqv://Room' });
  await page
    .getByRole('button', { name: /^Lounge/ })
    .first()
    .click();
  await restOf(page.getByRole('tab', { name: 'Device' }));
  await tileOf(page, 'Paper lamp').getByRole('switch').click();
  await expect.poll(() => lamp.values.switch).not.toBe(wasOn);

  await home.phoneAction('link', { link: 'zqv://ThirdCloudDeviceSetScreen?urlPrefix=lumen&uuid=lamp' });
  await button(page, 'Delete Device').click();
  await agree(page);
  await expect(tileOf(page, 'Floor lamp')).toBeAttached();
  await expect(faceOf(page, 'Paper lamp')).toHaveCount(0);
  expect(deviceNamed(home, 'Paper lamp')).toBeUndefined();
});

test('the devices of a slow cloud come, although the user is back from its sign-in before them', async ({ page }) => {
  await signIn(page, undefined, 'ThirdCloudDeviceAddScreen?type=aqara');
  await button(page, 'Authorize again').click();
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  // Some services know of new devices only once they have been told to ask that cloud.
  await page.route('**/aqara/getDeviceAddListDTO*', (route) =>
    route.request().url().includes('init=true')
      ? held.then(() => route.continue())
      : route.fulfill({ json: { code: '200', obj: { canDel: true } } }),
  );
  const asked = page.waitForRequest(/getDeviceAddListDTO\?init=true/);
  await allow(page);
  await asked;
  await back(page);
  await expect(page.locator('iframe')).toHaveCount(0);
  release();
  await expect(row(page, 'Hub')).toBeVisible();
});

test('children register under their hubs; after revoking, only a pull opens the sign-in page', async ({ page, home }) => {
  link(home.simulation, home.world.homes[0]!, 'aqara');
  await signIn(page, undefined, 'ThirdCloudDeviceAddScreen?type=aqara');
  await register(page, 'Hub');
  await row(page, 'Hub').click();
  await expect(row(page, 'Hub plug').getByRole('img', { name: 'Offline' })).toBeVisible();
  await register(page, 'Attic hub');
  await row(page, 'Attic hub').click();
  await register(page, 'Attic lamp');
  await button(page, 'Settings').click();
  await expect(field(page, 'Device name')).toHaveValue('Attic hub');
  await back(page);
  await expect(row(page, 'Attic lamp')).toBeVisible();
  await back(page);
  await expect(row(page, 'Hub plug')).toBeVisible();
  await back(page);

  await button(page, 'Revoke Auth').click();
  await agree(page);
  await expect(page.getByText('Not authorized')).toBeVisible();
  await expect(button(page, 'Revoke Auth')).toBeHidden();
  await expect(page.locator('iframe')).toHaveCount(0);
  await swipe(page.getByRole('heading', { name: 'Select devices to add' }), 0, 260);
  await expect(page.locator('iframe')).toBeVisible();
});

test('a double tap opens a hub once, and an answer without a body keeps the list', async ({ page, home }) => {
  link(home.simulation, home.world.homes[0]!, 'aqara');
  await signIn(page, undefined, 'ThirdCloudDeviceAddScreen?type=aqara');
  await register(page, 'Hub');
  await row(page, 'Hub').evaluate((hub: HTMLElement) => {
    hub.click();
    setTimeout(() => hub.click(), 60);
  });
  await expect(row(page, 'Hub plug')).toBeVisible();

  await home.fault({ path: '/aqara/getDeviceAddListDTO', kind: 'alter', set: { obj: null } });
  const reloaded = page.waitForResponse('**/aqara/getDeviceAddListDTO*');
  await back(page);
  await reloaded;
  await row(page, 'Paper lamp').click();
  await expect(field(page, 'Device name')).toHaveValue('Paper lamp');
  expect(await sentTo(home, '/aqara/getChildDevices')).toHaveLength(1);
});

test('a refused form keeps its values, and the second of two types named alike is registered', async ({ page, home }) => {
  link(home.simulation, home.world.homes[0]!, 'orvibo');
  await signIn(page, undefined, 'ThirdCloudDeviceAddScreen?type=orvibo');
  await row(page, 'Smart relay').click();
  await pick(page, /^Room/);
  await pick(page, /^Select Type/, 1);
  await button(page, 'Add Device').click();
  await expectToast(page, 'The authorization code is wrong.');
  await field(page, 'Authorization code').fill('4711');
  await button(page, 'Add Device').click();
  await expect(row(page, 'Smart relay')).toContainText('Lounge');
  expect(deviceNamed(home, 'Smart relay').pageType).toBe('templight');
});

test('a link neither hands in a vehicle code nor chooses a path; the real sign-in links the vehicle', async ({ page, home }) => {
  // The list may come without the address of the sign-in page, and the service may have none.
  await home.fault({ path: '/tesla/getDeviceAddListDTO', kind: 'alter', set: { 'obj.authUrl': null } });
  await home.fault({ path: '/tesla/getAuthRedirectUri', kind: 'alter', set: { obj: null } });
  await signIn(page, undefined, 'ThirdCloudDeviceAddScreen?type=tesla');
  await button(page, 'Authorize again').click();
  await expectToast(page, 'Auth Failed');
  await button(page, 'Authorize again').click();
  await allow(page);
  await expect(row(page, 'Family car')).toBeVisible();

  vehicleCodesOf(home.world).add('stranger');
  const url = encodeURIComponent(`${home.url}/outside/clouds/redirected?code=stranger`);
  const refused = page.waitForEvent('console', (message) => message.text().includes('No link opens "TeslaAuthLoginScreen"'));
  await home.phoneAction('link', { link: `zqv://TeslaAuthLoginScreen?url=${url}&onCode=x` });
  await refused;
  await home.phoneAction('link', { link: 'zqv://ThirdCloudDeviceSetScreen?urlPrefix=..%2Fmember&uuid=lamp&title=Foreign' });
  await expect(page.getByRole('heading', { name: 'Foreign' })).toBeVisible();
  await back(page);
  await expect(row(page, 'Family car')).toBeVisible();
  expect(await sentTo(home, '/tesla/initTeslaToken')).toHaveLength(1);
  expect((await home.log()).filter(({ path }) => String(path).includes('getRegDeviceForm'))).toEqual([]);
});

test('EVECCA asks for its sign-in by itself, and a repeated success closes only that page', async ({ page, home }) => {
  await signIn(page, undefined, 'ThirdCloudDeviceAddScreen?type=yhj');
  await expect(page.locator('iframe')).toBeVisible();
  await back(page);
  await expect(page.locator('iframe')).toHaveCount(0);
  await button(page, 'Auth').click();
  const signInPage = page.locator('iframe').contentFrame();
  await expect(signInPage.getByRole('button')).toBeVisible();
  link(home.simulation, home.world.homes[0]!, 'yhj');
  await signInPage.locator('body').evaluate(() => ['AUTHSUCC', 'authsucc'].forEach((word) => parent.postMessage(word, '*')));
  await register(page, 'Paper lamp');

  await button(page, 'Cancel Auth').click();
  await agree(page);
  await expectToast(page, 'Cancelled');
  await expect(button(page, 'Cancel Auth')).toBeHidden();
  expect(accountAt(home.world.homes[0]!, 'yhj').linked).toBe(false);
});

test('a ThinkHome gateway is added by its address, and binds a panel', async ({ page, home }) => {
  await signIn(page, undefined, 'ThirdCloudDeviceAddScreen?type=thinkhome');
  await button(page, 'Add Gateway').click();
  await field(page, 'Add Gateway').fill('aa:bb:cc:00:12:34');
  await button(page, 'Save').click();
  await row(page, 'Gateway 1234').click();
  await expect(row(page, 'Stair light')).toBeHidden();
  await button(page, 'Add Panel').click();
  await button(page, 'Start').click();
  await expect.poll(() => sentTo(home, '/thinkhome/ready4BindPanel')).toEqual([{ gateDeviceId: 'AABBCC001234' }]);
  await back(page);
  await register(page, 'Wall panel');
});
