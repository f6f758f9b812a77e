import { phoneOf } from '../../simulator/phone/phones';
import { pushTokensOf } from '../../simulator/service/push';
import { button, expectLogin, field, fillLogin } from '../support/account';
import { placeDevices } from '../support/devices';
import { demoAccounts, expect, signIn, test } from '../support/fixture';
import { callsOf, expectPushStarted, expectRoute } from './support';

for (const os of ['android', 'ios'] as const) {
  test(`on ${os} a push message opens a device of another home, also from a cold start`, async ({ page, home }) => {
    async function push(index: number) {
      const { homeId, devices } = home.world.homes[index]!;
      const { deviceId, name } = devices.find(({ pageType }) => pageType.endsWith('light'))!;
      await home.phoneAction('push', { link: `zqv://device/info?dId=${deviceId}`, homeId });
      return async () => {
        await expect(page).toHaveURL(new RegExp(`DeviceDetail\\?.*deviceId=${deviceId}`));
        await expect(page.getByRole('heading', { name })).toBeVisible();
        await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([homeId]);
      };
    }

    await home.phone({ os });
    await signIn(page);
    await expectPushStarted(home);
    const tokens = () => [...pushTokensOf(home.world.accounts[0]!).values()];
    await expect.poll(tokens).toEqual([os === 'ios' ? 'simulated-apns-token' : 'simulated-push-token']);
    const expectVillaLight = await push(1);
    await expectVillaLight();

    await page.goto('about:blank');
    await expect.poll(() => phoneOf(home.simulation).pages.size).toBe(0);
    const expectFirstLight = await push(0);
    await page.goto('/phone/');
    await expectFirstLight();
  });
}

test("a link into another home leaves none of the old home's forms and questions open", async ({ page, home }) => {
  await signIn(page, undefined, 'AddFloorScreen');
  await expectPushStarted(home);
  await button(page, /^Floor name/i).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await home.phoneAction('link', { link: `zqv://systemnotice?hId=${home.world.homes[1]!.homeId}` });
  await expectRoute(page, 'SystemNoticeScreen');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Back').click();
  await expectRoute(page, 'Home');
});

test("a link into another home asks before a scene's changes are lost", async ({ page, home }) => {
  await signIn(page, undefined, 'AddSceneScreen');
  await expectPushStarted(home);
  const name = field(page, 'Scene Name');
  await name.fill('Stroll');
  const ask = page.getByRole('alertdialog').filter({ hasText: 'Leave without saving?' });
  const follow = () => home.phoneAction('link', { link: `zqv://systemnotice?hId=${home.world.homes[1]!.homeId}` });
  await follow();
  await button(ask, 'Cancel').click();
  await expect(ask).toHaveCount(0);
  await expectRoute(page, 'AddSceneScreen');
  await expect(name).toHaveValue('Stroll');
  expect((await home.channel()).cloud.phones).toEqual([home.world.homes[0]!.homeId]);

  await follow();
  await button(ask, 'Exit').click();
  await expectRoute(page, 'SystemNoticeScreen');
  await expect.poll(async () => (await home.channel()).cloud.phones).toEqual([home.world.homes[1]!.homeId]);
  await button(page, 'Back').click();
  await expectRoute(page, 'Home');
});

test('a link to a form of the same kind leaves changes alone, and one that closes several forms asks once', async ({ page, home }) => {
  await signIn(page, undefined, 'AddSceneScreen');
  await expectPushStarted(home);
  const name = field(page, 'Scene Name').last();
  const ask = page.getByRole('alertdialog').filter({ hasText: 'Leave without saving?' });
  const follow = (link: string) => home.phoneAction('link', { link: `zqv://${link}` });
  await name.fill('Stroll');
  const { sceneId, sceneName } = home.world.homes[0]!.scenes[0]!;
  await follow(`AddSceneScreen?sceneId=${sceneId}`);
  await expect(name).toHaveValue(sceneName);
  await button(page, 'Back').last().click();
  await expect(name).toHaveValue('Stroll');

  await follow(`AddSceneScreen?sceneId=${sceneId}`);
  await expect(name).toHaveValue(sceneName);
  await name.fill('March');
  await follow('Home');
  await button(ask, 'Exit').click();
  await expectRoute(page, 'Home');
  await expect(ask).toHaveCount(0);
});

test('the notice of a received share shows the received ones, also on the open list of shares', async ({ page, home }) => {
  await signIn(page, undefined, 'AuthListScreen');
  await expectPushStarted(home);
  const received = page.getByRole('tab', { name: 'Accept', selected: true });
  for (let notice = 0; notice < 2; notice++) {
    await page.getByRole('tab').first().click();
    await expect(received).toHaveCount(0);
    await home.phoneAction('link', { link: 'zqv://authlist' });
    await expect(received).toBeVisible();
  }
});

test('every fixed target opens, and of a burst only the last link is followed @quirks', async ({ page, home }) => {
  await signIn(page);
  await expectPushStarted(home);
  for (const [link, route] of [
    ['HomeList', 'HomeListScreen'],
    ['systemnotice', 'SystemNoticeScreen'],
    ['authlist', 'AuthListScreen'],
    ['scene/trigger', 'SceneLogScreen'],
    [`widget/device?dId=${home.world.homes[0]!.devices[0]!.deviceId}`, 'DeviceDetail'],
    [`webview?title=Help&url=${encodeURIComponent(`${home.url}/operator/log`)}`, 'WebViewScreen'],
  ] as const) {
    await home.phoneAction('link', { link: `zqv://${link}` });
    await expectRoute(page, route);
  }
  await expect(page.locator('iframe')).toHaveAttribute('src', /operator\/log/);
  const posing = encodeURIComponent('https://bank.example@evil.example/');
  await home.phoneAction('link', { link: `zqv://webview?title=Your+bank&url=${posing}` });
  await expect(page.getByText('evil.example', { exact: true })).toBeVisible();

  for (const route of ['AddHomeScreen', 'PersonInfoScreen']) phoneOf(home.simulation).sendEvent('url', `zqv://${route}`);
  await expectRoute(page, 'PersonInfoScreen');
  await button(page, 'Back').click();
  await expectRoute(page, 'WebViewScreen');
});

test('a call that a link would start is asked about', async ({ page, home }) => {
  const [hall] = placeDevices(home, ['Hall station', 'akuvoxin']);
  await signIn(page);
  await expectPushStarted(home);
  for (const answer of ['Cancel', 'OK']) {
    expect(await callsOf(home, 'makeCall')).toEqual([]);
    await home.phoneAction('link', { link: `zqv://device/info?dId=${hall.deviceId}` });
    await expect(page.getByRole('alertdialog')).toContainText('Call “Hall station”?');
    await button(page, answer).click();
  }
  await expect.poll(() => callsOf(home, 'makeCall')).toHaveLength(1);
});

test('a link that comes while nobody is signed in is opened after the sign-in, and only once', async ({ page, home }) => {
  const submit = async () => {
    await fillLogin(page, demoAccounts[0].phone, demoAccounts[0].password);
    await button(page, 'Sign in').click();
  };
  await page.goto('/phone/');
  await expectLogin(page);
  await home.phoneAction('link', { link: 'zqv://PersonInfoScreen' });
  await submit();
  await expectRoute(page, 'PersonInfoScreen');
  await button(page, 'Sign out').click();
  await expectLogin(page);
  await submit();
  await expectPushStarted(home);
  await page.waitForTimeout(1500);
  await expectRoute(page, 'Home');
});

test('a link crashes nothing, switches to no foreign home, opens no picker, and starts no firmware change, pairing or Wi-Fi setup', async ({
  page,
  home,
}) => {
  const open = (link: string) => home.phoneAction('link', { link: `zqv://${link}` });
  await signIn(page, undefined, 'HostUpdateScreen?deviceId=1');
  await expectRoute(page, 'Home');
  await expectPushStarted(home);

  const updates = ['HostUpdateScreen', 'WirelessUpdateScreen'];
  // The link would choose the device that gets the home's Wi-Fi password, or the gateway that joins its network.
  const setups = ['HostChoose', 'AddWifiDeviceScreen', 'WifiConnectScreen', 'WirelessQelGatewaySelectWifi', 'ConfigThreadNetwork'];
  for (const route of [...updates, ...setups, 'AddWirelessDeviceScreen', 'ModifyParamScreen', 'constructor']) {
    const refused = page.waitForEvent('console', (message) => message.text() === `No link opens "${route}".`);
    await open(`${route}?deviceId=1&upgradeVer=0.1`);
    await refused;
    await expectRoute(page, 'Home');
  }

  for (const [link, route] of [
    ['PersonInfoScreen?type=junk&deviceId=%E0%&hId=999', 'PersonInfoScreen'],
    ['AddFloorScreen?title=1&title=2&refresh=x&backClick=x', 'AddFloorScreen'],
    ['webview?url=javascript:alert(1)', 'WebViewScreen'],
  ] as const) {
    await open(link);
    await expectRoute(page, route);
    await expect(button(page, 'Back')).toBeVisible();
    await expect(page.getByText('Loading failed')).toHaveCount(0);
  }
  await expect(page.locator('iframe')).toHaveCount(0);
  await open('TabStack?state=junk&screen=Mine');
  await expectRoute(page, 'Mine');
  expect(await callsOf(home, 'saveHomeId')).not.toContainEqual({ homeId: '999' });
});

test('a question is hidden while a message of the same home is open, comes back, and closes when its device is deleted', async ({
  page,
  home,
}) => {
  const [lamp] = placeDevices(home, ['Lamp', 'ajustlight']);
  await signIn(page, undefined, `DeviceSetting?deviceId=${lamp.deviceId}`);
  await expectPushStarted(home);
  const dialog = page.getByRole('dialog').or(page.getByRole('alertdialog'));
  const hide = button(page, /^Hide device/);
  await hide.click();
  await expect(dialog).toBeVisible();

  await home.phoneAction('push', { link: 'zqv://systemnotice', homeId: home.world.homes[0]!.homeId });
  await expect(page).toHaveURL(/SystemNoticeScreen/);
  await expect(dialog).toBeHidden();
  await button(page, 'Back').last().click();
  await dialog.getByRole('radio', { name: /^Scenes only/ }).click();
  await button(dialog, 'OK').click();
  await expect(hide).toContainText('Scenes only');

  await hide.click();
  await expect(dialog).toBeVisible();
  await page.request.post('/operator/remove', { data: { deviceId: lamp.deviceId } });
  await expect(dialog).toHaveCount(0);
});
