import { intercomOf } from '../../simulator/lan/intercom';
import { words } from '../covers/open';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { follow } from '../support/follow';
import { expect, signIn, test } from '../support/fixture';
import { missPushes } from '../support/missPushes';

test('what can not be loaded again after a gap is neither waited for nor told, and what was there stays', async ({ page, home }) => {
  const properties = { ip: '192.168.1.77', login_name: 'admin', login_pwd: 'intercom' };
  const [panel, television] = placeDevices(home, ['Hall panel', 'panel_akuvox_rotate', { properties }], ['Screen', 'sonytv']);
  intercomOf(panel).deviceList = [{ uuid: 'a', deviceId: '00003', name: 'Door lamp', type: 'light', subType: 'light_only', location: '1' }];
  await home.phone({ network: 'mobile' });
  await signIn(page);
  await page.evaluate(() => {
    const seen = new Set<string>();
    const look = () =>
      document
        .querySelectorAll('[role=status], [role=progressbar]')
        .forEach((each) => seen.add(each.textContent || String(each.ariaLabel)));
    new MutationObserver(look).observe(document.body, { subtree: true, childList: true, characterData: true });
    Object.assign(window, { disturbances: seen });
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
    await page.evaluate(() => (window as unknown as { disturbances: Set<string> }).disturbances.clear());
    await home.fault({ path, kind: 'refuse', times: 99 });
    const refused = page.waitForResponse(`**${path}*`);
    await missPushes(home);
    await (await refused).finished();
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
    await expect(loaded).toBeVisible();
    await expect(button(page, 'Retry')).toHaveCount(0);
    expect.soft(await page.evaluate(() => [...(window as unknown as { disturbances: Set<string> }).disturbances]), route).toEqual([]);
    await home.fault();
  }
});
