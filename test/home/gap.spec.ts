import { intercomOf } from '../../simulator/lan/intercom';
import { words } from '../covers/open';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { follow } from '../support/follow';
import { expect, signIn, test } from '../support/fixture';
import { missPushes } from '../support/missPushes';
import { tileOf } from '../support/tiles';

test('what can not be loaded again after a gap is neither waited for nor told, and what was there stays', async ({ page, home }) => {
  const properties = { ip: '192.168.1.77', login_name: 'admin', login_pwd: 'intercom' };
  const [panel, television] = placeDevices(home, ['Hall panel', 'panel_akuvox_rotate', { properties }], ['Screen', 'sonytv']);
  intercomOf(panel).deviceList = [{ uuid: 'a', deviceId: '00003', name: 'Door lamp', type: 'light', subType: 'light_only', location: '1' }];
  await home.phone({ network: 'mobile' });
  await signIn(page);
  const disturbances: string[] = [];
  await page.exposeFunction('disturb', (text: string) => disturbances.push(text));
  await page.evaluate(() => {
    const { disturb } = window as unknown as { disturb: (text: string) => void };
    const look = () =>
      document.querySelectorAll('[role=status], [role=progressbar]').forEach((each) => disturb(each.textContent || each.role || ''));
    new MutationObserver(look).observe(document.body, { subtree: true, childList: true, characterData: true });
  });

  const pages = [
    [`Manage?deviceId=${panel.deviceId}&type=0`, 'Door lamp', '/device/downHttpCmd'],
    [`DeviceDetail?deviceId=${television.deviceId}`, 'Volume+', '/device/getSelfBtns'],
    ['NoticeSettingScreen', 'Quiet hours', '/notify/getNotifyMsgConfigV2'],
  ] as const;
  for (const [route, name, path] of pages) {
    await follow(page, route);
    const loaded = words(page, name).or(button(page, name)).first();
    await expect(loaded).toBeVisible();
    disturbances.length = 0;
    await home.fault({ path, kind: 'refuse', times: 99 });
    const refused = page.waitForResponse(`**${path}*`);
    await missPushes(home);
    await (await refused).finished();
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
    await expect(loaded).toBeVisible();
    await expect(button(page, 'Retry')).toHaveCount(0);
    expect.soft(disturbances, route).toEqual([]);
    await home.fault();
  }
});

test('who opens the app in a cellar is told nothing of the home, and upstairs all that has happened @quirks', async ({
  page,
  home,
  clocks,
}) => {
  const [alarm, door, lamp] = placeDevices(home, 'Alarm', 'Front door', 'Floor lamp');
  alarm.values.status = '{"status":2,"type":2}';
  await signIn(page);
  await expect(tileOf(page, 'Alarm')).toContainText('Armed away');
  await expect(page.getByRole('switch', { name: /Lighting$/ })).toBeVisible();

  await home.phone({ foreground: false, network: 'none' });
  await clocks.advance(600_000);
  alarm.values.status = '{"status":0,"type":2}';
  door.values.status = 'true';
  await home.phone({ foreground: true });
  await clocks.advance(2000);
  for (const { name } of [alarm, door, lamp]) await expect(tileOf(page, name)).toContainText('Offline');
  await expect(page.getByRole('switch', { name: /Lighting$/ })).toHaveCount(0);
  await expect(page.getByText('Nothing is running')).toHaveCount(0);
  await follow(page, `DeviceDetail?deviceId=${door.deviceId}`);
  await expect(page.getByRole('img', { name: 'Offline' })).toHaveCount(2);
  await page.goBack();

  await home.phone({ network: 'home' });
  await expect(tileOf(page, 'Alarm')).toContainText('Disarmed');
  await expect(tileOf(page, 'Front door')).toContainText('Unlocked');
  await expect(page.getByRole('switch', { name: /Lighting$/ })).toBeVisible();
});

test('an alarm stays on its tile when the phone loses its line', async ({ page, home, clocks }) => {
  const [gas, alarm] = placeDevices(home, ['Gas', 'gassensor', { values: { status: 'true' } }], 'Alarm', 'Front door');
  alarm.values.alarm = JSON.stringify({ level: 2, deviceId: gas.deviceId });
  await signIn(page);
  await expect(tileOf(page, 'Gas')).toContainText('Triggered');
  await home.phone({ network: 'none' });
  await clocks.advance(20_000);
  await expect(tileOf(page, 'Front door')).toContainText('Offline');
  await expect(tileOf(page, 'Gas')).toContainText('Triggered · Offline');
  await expect(tileOf(page, 'Alarm')).toContainText('Alarm triggered · Offline');
});

test('a tile tells the position as another phone has set it during a gap', async ({ page, home }) => {
  const [curtain] = placeDevices(home, ['Drapes', 'defaulthorcurtain', { values: { position: '30' } }]);
  await signIn(page);
  await expect(tileOf(page, 'Drapes')).toContainText('Closed 30%');
  await missPushes(home, async () => void (curtain.properties = { ...curtain.properties, position_show_mode: '0' }));
  await expect(tileOf(page, 'Drapes')).toContainText('Open 70%');
});
