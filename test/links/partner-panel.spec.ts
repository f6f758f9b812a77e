import { removeDevice } from '../../simulator/changes';
import { phoneOf } from '../../simulator/phone/phones';
import { button, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { faceOf } from '../support/tiles';

test('the sample panel and the home agree, and the panel closes when its device is deleted', async ({ page, home }) => {
  const [fireplace] = placeDevices(home, 'Fireplace', 'Floor lamp');
  const panel = page.getByRole('dialog', { name: 'Fireplace' });
  await signIn(page);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);

  await home.fault({ path: '/device/getOpenPanelVersionInfo', kind: 'alter', times: 1, set: { 'obj.sha256Android': 'f'.repeat(64) } });
  await faceOf(page, 'Fireplace').click();
  await expectToast(page, "That didn't work");
  await expect(panel).toHaveCount(0);

  await faceOf(page, 'Fireplace').click();
  await expect(panel.getByRole('status')).toHaveText('Off');
  await button(panel, 'Power').click();
  await expect(panel.getByText('Power: On')).toBeVisible();
  await button(panel, 'Embers').click();
  await expect(panel.getByText('Effect: Embers')).toBeVisible();
  expect(fireplace.values).toMatchObject({ switch: 'true', fire_effect: '0' });
  await home.value({ deviceId: fireplace.deviceId, funNo: 'switch', funVal: 'false' });
  await expect(panel.getByRole('status')).toHaveText('Off');

  await button(panel, 'Back').click();
  await expect(panel).toHaveCount(0);
  await faceOf(page, 'Fireplace').click();
  await expect(panel).toBeVisible();
  await home.phoneAction('link', { link: 'zqv://systemnotice' });
  await expect(panel).toHaveCount(0);
  await button(page, 'Back').click();
  await faceOf(page, 'Fireplace').click();
  await expect(panel).toBeVisible();
  removeDevice(home.simulation, home.world.homes[0]!, fireplace);
  await expect(panel).toHaveCount(0);
  await expect(faceOf(page, 'Floor lamp')).toBeVisible();
});

test("the SDK's list, pictures, sub-device values and error fallback work in a page", async ({ page, home }) => {
  const sample = (name: string | RegExp) => page.getByRole('group', { name });
  const [lamp] = placeDevices(home, 'Floor lamp');
  await signIn(page);
  await expect(faceOf(page, lamp.name)).toBeVisible();
  await home.phoneAction('link', { link: 'zqv://Gallery?section=partner' });

  // The list takes in its new rows once the page is idle. An end that is reached earlier doesn't count.
  await restOf(page.getByText('Page 1, row 2'));
  await page.evaluate(() => new Promise((idle) => setTimeout(() => requestIdleCallback(idle), 50)));
  // It loads more only after a drag.
  const touches = [{ identifier: 0 }];
  await page.getByText('Page 1, row 2').dispatchEvent('touchmove', { touches, changedTouches: touches });
  await page.getByText('Page 1, row 6').scrollIntoViewIfNeeded();
  await expect(page.getByText('Page 2, row 2')).toBeAttached();

  await expect(sample(/^CompressImage/).locator('img[src^="data:image/jpeg"]')).toHaveCount(2);
  await expect(sample(/^CompressImage/).locator('img[src*="no_data"]')).toHaveCount(1);
  await button(page, 'ImageButton').click();
  await expectToast(page, 'pressed');
  await expect(sample('NoData').locator('img')).toHaveAttribute('src', /no_common/);

  await expect(sample('useSubDeviceFunValMap')).toContainText(/switch: "(true|false)"/);
  phoneOf(home.simulation).sendEvent('subDeviceFunChange', JSON.stringify({ switch: 'pushed' }));
  await expect(sample('useSubDeviceFunValMap')).toContainText('switch: "pushed"');

  await button(page, 'Break the panel').click();
  await expect(button(sample('ErrorBoundary'), 'Back')).toBeVisible();
});
