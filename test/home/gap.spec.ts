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

test('a tile tells the position as another phone has set it during a gap', async ({ page, home }) => {
  const [curtain] = placeDevices(home, ['Drapes', 'defaulthorcurtain', { values: { position: '30' } }]);
  await signIn(page);
  await expect(tileOf(page, 'Drapes')).toContainText('Closed 30%');
  await missPushes(home, async () => void (curtain.properties = { ...curtain.properties, position_show_mode: '0' }));
  await expect(tileOf(page, 'Drapes')).toContainText('Open 70%');
});
