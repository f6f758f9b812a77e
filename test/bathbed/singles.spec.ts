import { openPage, slider, tab, words } from '../covers/open';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { dragAcross } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { missPushes } from '../support/missPushes';
import { otherPhone } from '../support/otherPhone';
import { requests } from '../support/tiles';

const HOUR = 3_600_000;

test('a vehicle wakes at the third call, and what was unlocked stays so on the other tab', async ({ page, home, clocks }) => {
  const [car] = placeDevices(home, ['Car', 'tesla']);
  await signIn(page, undefined, `DeviceDetail?deviceId=${car.deviceId}`);
  await expect(words(page, 'Awaking vehicle')).toBeVisible();
  const lock = page.getByRole('switch', { name: 'Lock' });
  await expect(async () => {
    await clocks.advance(5000);
    await tab(page, 'Control').click({ timeout: 1000 });
  }).toPass();
  await lock.click();
  await expect(lock).not.toBeChecked();

  await tab(page, 'Temperature').click();
  await button(page, /^Heat: Front Left/).click();
  await expect(page.getByRole('status').filter({ hasText: 'turn on the air' })).toBeVisible();
  await button(page, 'Turn on').click();
  await button(page, 'Heat: Front Left, 0').click();
  await expect(button(page, 'Heat: Front Left, 1')).toBeVisible();
  await button(page, 'Increase').click();
  await expect(words(page, '21.5')).toBeVisible();
  // A key says what it does next.
  await button(page, 'Ventilate').click();
  await expect(button(page, 'Close')).toBeVisible();
  await expect(button(page, 'Turn off')).toBeVisible();

  await tab(page, 'Control').click();
  await expect(lock).not.toBeChecked();

  // It sleeps again after a quarter of an hour, and is woken by the next tap.
  await clocks.advance(20 * 60_000);
  await lock.click();
  await expect(words(page, 'Awaking vehicle')).toBeVisible();
  await expect(async () => {
    await clocks.advance(5000);
    await expect(lock).toBeChecked({ timeout: 1000 });
  }).toPass();

  // Whoever wanted to unlock it has long gone when the app is opened again and wakes it.
  await clocks.advance(20 * 60_000);
  await lock.click();
  await expect(words(page, 'Awaking vehicle')).toBeVisible();
  await home.phone({ foreground: false });
  await clocks.advance(3 * HOUR);
  await home.phone({ foreground: true });
  await expect(async () => {
    await clocks.advance(5000);
    await expect(lock).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(lock).toBeChecked();
  expect(await requests(home, '/tesla/changeLockStatus')).toHaveLength(2);
});

test('a car is shown as it is after a lost answer and after somebody else has locked it, or as unknown', async ({ page, home, clocks }) => {
  const [{ deviceId: uuid }] = placeDevices(home, ['Car', 'tesla']);
  await signIn(page, undefined, `DeviceDetail?deviceId=${uuid}`);
  await expect(async () => {
    await clocks.advance(5000);
    await tab(page, 'Control').click({ timeout: 1000 });
  }).toPass();
  const lock = page.getByRole('switch', { name: 'Lock' });
  await expect(lock).toBeChecked();
  await home.fault({ path: '/tesla/changeLockStatus', kind: 'lose' });
  await lock.click();
  await expect(lock).not.toBeChecked();

  await home.phone({ foreground: false });
  const other = await otherPhone(home);
  await other('changeLockStatus', { uuid, status: true });
  await home.phone({ foreground: true });
  await expect(lock).toBeChecked();

  await home.phone({ foreground: false });
  await home.fault({ path: '/tesla/getAllState', kind: 'refuse', times: 99 });
  await home.phone({ foreground: true });
  await expect(button(page, 'Retry')).toBeVisible();
  await expect(lock).toHaveCount(0);
  await home.fault();
  await button(page, 'Retry').click();
  await expect(lock).toBeChecked();
});

test('a window of another cloud is set by its slider, and its cloud is asked after each command and after a gap', async ({
  page,
  home,
  clocks,
}) => {
  const sent = await openPage(page, home, ...placeDevices(home, ['Window', 'yhj_win']));
  await (await dragAcross(slider(page, 'Closed'), 0, 0.5)).release();
  await sent('position=50');
  const asked = async () => (await home.log()).filter(({ path }) => String(path).includes('/yhj/syncDeviceFuns')).length;
  const before = await asked();
  await button(page, 'Close').click();
  await sent('status=2');
  await clocks.advance(2000);
  await expect.poll(asked).toBe(before + 1);
  // Somebody may have opened it while the phone slept.
  await missPushes(home);
  await expect.poll(asked).toBe(before + 2);
});

test('a switch that reports nothing has two keys, and a mist unit tells its hours', async ({ page, home }) => {
  const [outlet, mist] = placeDevices(
    home,
    ['Outlet', 'common_switch', { facts: { switch: { access: 'w' } } }],
    ['Mist', 'zy_water_mist', { values: { total_used_time: '799' } }],
  );
  const sent = await openPage(page, home, outlet);
  await button(page, 'OFF').click();
  await sent('switch=false');

  await page.goto(`/phone/DeviceDetail?deviceId=${mist.deviceId}`);
  await expect(words(page, 'Used for 799 hours so far')).toBeVisible();
  await page.getByRole('radio', { name: 'Interval mist' }).click();
  await expect.poll(() => mist.values.switch).toBe('2');
});

test('a dehumidifier steps its target within its range', async ({ page, home }) => {
  const values = { switch: 'true', dehumidify_set_value: '79' };
  const sent = await openPage(page, home, ...placeDevices(home, ['Dryer', 'sj_dehumidifier', { values }]));
  await button(page, 'Increase').click();
  await button(page, 'Increase').click();
  await page.getByRole('switch', { name: 'Ventilate' }).click();
  await sent('dehumidify_set_value=80', 'mode=1');
});
