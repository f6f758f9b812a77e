import { control } from '../../simulator/device/control';
import { expectToast } from '../support/account';
import { expect, test } from '../support/fixture';
import { missPushes } from '../support/missPushes';
import { controls, deviceNamed, openTiles, requests, tileOf } from '../support/tiles';

test('a lock asks for its password, keeps a wrong one to be corrected, and opens with the right one', async ({ page, home }) => {
  await home.fault({ path: '/gatelock/getPageInfoV2', kind: 'refuse', times: 99 });
  // The door stays open for as long as the test needs.
  await page.request.post('/operator/echo', { data: { speed: 0.05 } });
  await openTiles(page, home, 'Front door');
  await expect.poll(() => requests(home, '/gatelock/getPageInfoV2')).not.toEqual([]);
  await home.fault();

  const key = tileOf(page, 'Front door').getByRole('switch');
  const box = page.getByRole('dialog', { name: 'Enter password' });
  const field = box.getByLabel('Password', { exact: true });
  await key.click();
  await expect(field).toHaveAttribute('type', 'password');
  await field.fill('99');
  await box.getByRole('button', { name: 'Cancel' }).click();
  await expect(box).toBeHidden();

  await key.click();
  await expect(field).toHaveValue('');
  await field.fill('24681');
  await box.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('The password is wrong.')).toBeVisible();
  await expect(field).toHaveValue('24681');
  await field.fill('246810');
  await field.press('Enter');
  await expectToast(page, 'Unlocked');
  await expect(key).toBeChecked();
  await expect(box).toBeHidden();

  await key.click();
  await field.fill('246810');
  await field.press('Enter');
  await expect(page.getByText('Locked', { exact: true })).toBeVisible();
  await expect(key).not.toBeChecked();
  expect(JSON.stringify([await home.log(), await home.state()])).not.toContain('"24681');
});

test('a paired lock counts as open only when it says so', async ({ page, home, clocks }) => {
  await openTiles(page, home, 'Cellar door');
  const key = tileOf(page, 'Cellar door').getByRole('switch');
  await expect
    .poll(async () => JSON.stringify(await requests(home, '/device/getDeviceProperties')))
    .toContain(deviceNamed(home, 'Cellar door').deviceId);
  await key.click();
  await expect.poll(() => controls(home)).toEqual(['Cellar door lock_state true', 'Cellar door status true']);
  await expect(key).toBeDisabled();
  await expect(key).not.toBeChecked();
  await clocks.advance(10_000);
  await expect(page.getByText("That didn't work")).toBeVisible();
  await expect(key).not.toBeChecked();

  await key.click();
  await expect(key).toBeDisabled();
  const { deviceId } = deviceNamed(home, 'Cellar door');
  await expect.poll(async () => (await controls(home)).length === 4 && home.simulation.activity.writes.length).toBe(0);
  await home.value({ deviceId, funNo: 'lock_state', funVal: 'true' });
  await expectToast(page, 'Unlocked');
  await expect(key).toBeChecked();
  await home.value({ deviceId, funNo: 'lock_state', funVal: 'false' });
  await expect(key).not.toBeChecked();
  expect(await requests(home, '/gatelock/openGateLockByPassword')).toEqual([]);
});

test('a paired lock that repeats that it is released has opened', async ({ page, home }) => {
  const { deviceId, values } = deviceNamed(home, 'Cellar door');
  values.lock_state = 'true';
  await openTiles(page, home, 'Cellar door');
  await tileOf(page, 'Cellar door').getByRole('switch').click();
  await expect.poll(() => controls(home)).toHaveLength(2);
  await home.push('deviceFunChange', { deviceId, funs: { lock_state: 'true' } });
  await expectToast(page, 'Unlocked');
});

test('a door whose lock answers long after the tap stays shut', async ({ page, home, clocks }) => {
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/gatelock/getPageInfoV2*', (route) => held.then(() => route.continue()));
  await openTiles(page, home, 'Front door');
  const key = tileOf(page, 'Front door').getByRole('switch');
  await key.click();
  await expect(key).toBeDisabled();
  await clocks.advance(8000);
  release();
  await expectToast(page, 'Control failed, please check the network');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(key).toBeEnabled();
});

test('a lock about which the service has no information refuses to open', async ({ page, home }) => {
  await page.route('**/gatelock/getPageInfoV2*', (route) => route.fulfill({ json: { code: '200', obj: null } }));
  await openTiles(page, home, 'Front door');
  await tileOf(page, 'Front door').getByRole('switch').click();
  await expect(page.getByText("You don't have permission to unlock")).toBeVisible();
});

test('the alarm counts 30 down while another value changes, is silenced and disarmed', async ({ page, home, clocks }) => {
  // The simulated alarm runs slowly, so that also a busy machine still sees it arming.
  await page.request.post('/operator/echo', { data: { speed: 0.05 } });
  await openTiles(page, home, 'Alarm');
  await expect.poll(() => requests(home, '/security/syncTime')).not.toEqual([]);
  const alarm = tileOf(page, 'Alarm');
  const { deviceId } = deviceNamed(home, 'Alarm');
  const left = async () => Number(await alarm.getByRole('timer').textContent());
  await alarm.getByRole('switch').click();
  await expect(alarm).toContainText('Arming');
  expect(await left()).toBeGreaterThan(20);
  await clocks.advance(4000);
  await expect.poll(left).toBeLessThan(27);

  const before = await left();
  await home.value({ deviceId, funNo: 'signal', funVal: 3 });
  await expect.poll(left, { intervals: [50] }).not.toBe(before);
  expect(await left()).toBeLessThan(before);

  await home.value({ deviceId, funNo: 'alarm', funVal: '{"level":2,"deviceId":"7"}' });
  await expect(alarm).toContainText('Alarm triggered');
  await alarm.getByRole('button', { name: 'Stop alarm' }).click();
  await alarm.getByRole('switch').click();
  await expect(alarm).toContainText('Disarmed');
  await expect
    .poll(() => controls(home))
    .toEqual(['Alarm status {"status":1,"type":2}', 'Alarm alarm {"level":0,"deviceId":""}', 'Alarm status {"status":0,"type":2}']);
});

test('an alarm that somebody has armed while the phone heard nothing tells the seconds that are left', async ({ page, home, clocks }) => {
  await openTiles(page, home, 'Alarm');
  const alarm = tileOf(page, 'Alarm');
  const { deviceId } = deviceNamed(home, 'Alarm');
  await expect.poll(() => requests(home, '/security/syncTime')).not.toEqual([]);
  await missPushes(home, async () => {
    control(home.simulation, home.world.homes[0]!, deviceId, 'status', '{"status":1,"type":2}');
    await clocks.advance(1000);
    await clocks.advance(17_000);
  });
  await expect(alarm).toContainText('Arming');
  await expect(alarm.getByRole('timer')).toHaveText(/^(1[0-2]|\d)$/);
});
