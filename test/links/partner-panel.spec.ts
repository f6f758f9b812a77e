import { removeDevice } from '../../simulator/changes';
import { button, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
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
  removeDevice(home.simulation, home.world.homes[0]!, fireplace);
  await expect(panel).toHaveCount(0);
  await expect(faceOf(page, 'Floor lamp')).toBeVisible();
});
