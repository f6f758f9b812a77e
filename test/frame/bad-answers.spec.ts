import { addInvitations } from '../../simulator/homes/invitations';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { swipe } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { tileOf } from '../support/tiles';

const MAIN_PAGE = '/main/getMainPageInfoV2';
const DEVICES = '/device/getAllDeviceList';
/** Until the test ends the fault. */
const times = 100;

test.use({ hasTouch: true });

test('with malformed answers the Home tab shows what it can, and is whole after the next good ones', async ({ page, home }) => {
  await home.fault({ path: MAIN_PAGE, kind: 'alter', times, set: { 'obj.weather': null, 'obj.banners': [null], 'obj.homeName': {} } });
  await home.fault({ path: DEVICES, kind: 'alter', times, set: { 'obj.*.name': { en: 'Lamp' } } });
  const downloads = async () => (await home.log()).filter(({ path }) => path === DEVICES).length;
  await signIn(page);
  const lamp = tileOf(page, 'Floor lamp');
  const weather = page.getByText(`${home.world.weather.temp}°C`).first();
  await expect.poll(downloads).toBeGreaterThan(1);
  await expect(page.getByRole('switch').first()).toBeVisible();
  await expect(page.getByText('[object Object]')).toBeHidden();

  await home.fault();
  const before = await downloads();
  await page.reload();
  await expect(lamp).toBeVisible();
  await expect(weather).toBeVisible();
  await expect(button(page, 'Maple House')).toBeVisible();
  await expect.poll(downloads).toBeGreaterThan(before);
});

test('pull-to-refresh downloads the devices although their timestamp is unchanged', async ({ page, home }) => {
  const stored = () => page.evaluate(() => Object.keys(localStorage).some((key) => key.includes('deviceListLastTime_')));
  await signIn(page);
  await expect.poll(stored).toBe(true);
  const download = page.waitForRequest(`**${DEVICES}*`);
  await swipe(page.getByText(`${home.world.weather.temp}°C`).first(), 0, 260);
  await download;
});

test('a dialog that fails to render is removed, and the app stays usable', async ({ page, home }) => {
  addInvitations(home.world);
  // The dialog's title becomes an object, which can't be drawn.
  await page.route('**/index-*.js', async (route) => {
    const response = await route.fetch();
    const code = await response.text();
    await route.fulfill({ response, body: code.replace(/title:\(0,\w+\.textNow\)\('combined_accept_invite'\)/, 'title:{}') });
  });
  const invitations = home.world.invitations.length;
  await signIn(page, undefined, 'Home');
  await expect(page.getByRole('status').filter({ hasText: 'Request failed' })).toBeVisible();
  await page.getByRole('switch', { name: 'Floor lamp' }).click();
  await expect(page.getByRole('switch', { name: 'Floor lamp' })).not.toBeChecked();
  expect(home.world.invitations).toHaveLength(invitations);
});

test('a part of a screen whose request is refused at first comes by itself', async ({ page, home }) => {
  test.slow();
  const [curtain, lamp, player] = placeDevices(home, 'Curtains', ['Lamp', 'templight'], ['Player', 'wdplayer']);
  const settings = ({ deviceId }: { deviceId: string }) => `DeviceSetting?deviceId=${deviceId}`;
  const parts = [
    ['/auth/getInviteMemberForm', `HomeManageScreen?homeId=${home.world.homes[0]!.homeId}`, /ownership/],
    ['/curtain/getCurtainConfigDTO', settings(curtain), /^Reverse direction/],
    ['/light/getLightConfigDTO', settings(lamp), /^Minimum.*\d/],
    ['/player/getPlayerConfigDTO', settings(player), /^Bind amplifier/],
    ['/main/showSecurityBotton', 'VoiceManageScreen', '添加安防'],
  ] as const;
  for (const [path, route, part] of parts) {
    await home.fault({ path, kind: 'refuse', times: 1 });
    await signIn(page, undefined, route);
    await expect(button(page, part).first(), route).toBeVisible();
    await expect.poll(async () => (await home.log()).filter((entry) => entry.path === path).length, 'requests').toBeGreaterThan(1);
  }
});
