import type { Page } from '@playwright/test';
import { openPage, words } from '../covers/open';
import { answer, row, swipeAction } from '../settings/helpers';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { restOf, swipe, touch } from '../support/drag';
import { expect, test } from '../support/fixture';
import { missPushes } from '../support/missPushes';
import { requests } from '../support/tiles';

const OPEN = '/gatelock/openGateLockByPassword';
const INFO = '/gatelock/getPageInfoV2';
const VALUES = '/device/getAllDeviceFunValMap';
const CAUSE = '/security/getSecurityAlarmInfo';

const knob = (page: Page, name: 'Locked' | 'Unlocked') => page.getByRole('img', { name, exact: true });
const keypad = (page: Page) => page.getByRole('dialog', { name: 'Enter password' });

async function enter(page: Page, digits: string) {
  for (const digit of digits) await button(keypad(page), digit).click();
}

test('a slide asks for the password, a wrong one is cleared, and locking stays locking @quirks', async ({ page, home }) => {
  const [door] = placeDevices(home, 'Front door');
  await openPage(page, home, door);
  home.simulation.activity.echo.speed = 0.01;
  await expect(button(page, 'Unlock')).toBeVisible();
  await swipe(knob(page, 'Locked'), 0, 50);
  await knob(page, 'Locked').click();
  await swipe(knob(page, 'Locked'), 0, 150);

  // The seventh digit comes while the lock is still asked.
  let release = () => {};
  const held = new Promise<void>((done) => (release = done));
  await page.route(`**${OPEN}*`, (route) => held.then(() => route.continue()));
  await enter(page, '1357913');
  release();
  await expect(words(page, 'The password is wrong.')).toBeVisible();
  await expect(keypad(page).getByRole('progressbar')).toHaveAttribute('aria-valuenow', '0');
  await enter(page, '249');
  await button(keypad(page), 'Delete').click();
  // The lock's own report stands for the lost answer: nobody is asked to open a door twice.
  await home.fault({ path: OPEN, kind: 'lose' });
  await enter(page, '6810');
  await expect(knob(page, 'Unlocked')).toBeVisible();
  await expect(keypad(page)).toBeHidden();

  await button(page, 'Lock').click();
  await enter(page, '24681');
  await home.value({ deviceId: door.deviceId, funNo: 'status', funVal: 'false' });
  await expect(page.locator('[role=img][aria-label=Locked]')).toBeAttached();
  await enter(page, '0');
  await expect(keypad(page)).toBeHidden();
  expect(await requests(home, '/gatelock/closeGateLockByPassword')).toHaveLength(1);
  expect(await requests(home, OPEN)).toHaveLength(2);
  const traces = JSON.stringify([await home.log(), page.url(), await page.evaluate(() => JSON.stringify(localStorage))]);
  // A time may have the same digits.
  expect(traces).not.toMatch(/(?<!\d)246810(?!\d)/);
});

test("the knob's glow goes with it when the window gets lower, and when the phone is turned and back", async ({ page, home }) => {
  await openPage(page, home, ...placeDevices(home, 'Front door'));
  const glow = page.locator('[style*="closest-side"]').last();
  async function distance() {
    const places = [await restOf(knob(page, 'Locked')), await restOf(glow)];
    const [one, other] = places.map(({ x, y, width, height }) => ({ x: x + width / 2, y: y + height / 2 }));
    return Math.hypot(one!.x - other!.x, one!.y - other!.y);
  }
  for (const [width, height] of [
    [375, 812],
    [375, 640],
    [812, 375],
    [375, 812],
  ] as const) {
    await page.setViewportSize({ width, height });
    await expect.poll(distance, `${width}x${height}`).toBeLessThan(3);
  }
});

test('a door that opens under the finger is not locked by that slide', async ({ page, home }) => {
  const [door] = placeDevices(home, ['Gate', 'defaultlock', { door: { canClose: true } }]);
  await openPage(page, home, door);
  home.simulation.activity.echo.speed = 0.01;
  await expect(button(page, 'Unlock')).toBeVisible();
  const finger = await touch(knob(page, 'Locked'));
  await finger.move(0, 30);
  await home.value({ deviceId: door.deviceId, funNo: 'status', funVal: 'true' });
  await expect(knob(page, 'Unlocked')).toBeVisible();
  await finger.release();

  await swipe(knob(page, 'Unlocked'), 0, -150);
  await expect(knob(page, 'Locked')).toBeVisible();
  expect(await requests(home, '/gatelock/closeGateLockByPassword')).toHaveLength(1);
});

test('a door that the service calls open is drawn locked once the lock says so, and not because the home knows nothing of it', async ({
  page,
  home,
}) => {
  const [door] = placeDevices(home, ['Gate', 'defaultlock']);
  delete door.values.status;
  await openPage(page, home, door);
  await page.route(`**${OPEN}*`, (route) => route.fulfill({ json: { code: '200' } }));
  await button(page, 'Unlock').click();
  await expect(knob(page, 'Unlocked')).toBeVisible();
  await missPushes(home, async () => void (door.values.power = '41'));
  await expect(page.getByText('41%')).toBeVisible();
  await expect(knob(page, 'Unlocked')).toBeVisible();
  await home.value({ deviceId: door.deviceId, funNo: 'status', funVal: 'false' });
  await expect(knob(page, 'Locked')).toBeVisible();
});

test('a door that was locked from here, and opened while the phone heard nothing, is drawn open as soon as its values are there', async ({
  page,
  home,
}) => {
  const [door] = placeDevices(home, ['Gate', 'defaultlock', { values: { status: 'true' }, door: { canClose: true } }]);
  await openPage(page, home, door);
  await page.route('**/gatelock/closeGateLockByPassword*', (route) => route.fulfill({ json: { code: '200' } }));
  await button(page, 'Lock').click();
  await expect(knob(page, 'Locked')).toBeVisible();

  // Until the home's values are there, nothing is newer than what the service said.
  let release = () => {};
  const held = new Promise<void>((done) => (release = done));
  await page.route(`**${VALUES}*`, (route) => held.then(() => route.continue()));
  // The page asks for this after the gap, too, once it has drawn what it knows of the gap.
  const asksAgain = page.waitForRequest(`**${INFO}*`);
  await missPushes(home);
  await asksAgain;
  expect(await knob(page, 'Locked').isVisible()).toBe(true);
  release();
  await expect(knob(page, 'Unlocked')).toBeVisible();
});

test('a paired lock that never opens reports a failure, and has a temporary password', async ({ page, home, clocks, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const [door] = placeDevices(home, 'Cellar door');
  const sent = await openPage(page, home, door);
  await expect(words(page, 'Connected')).toBeVisible();
  await button(page, 'Unlock').click();
  await sent('lock_state=true', 'status=true');
  await clocks.advance(10_000);
  await expect(words(page, "That didn't work")).toBeVisible();
  await expect(knob(page, 'Locked')).toHaveAttribute('aria-busy', 'false');

  await button(page, 'Door password').click();
  const digits = page.getByRole('dialog').getByText(/^\d{6}$/);
  const first = await digits.innerText();
  await button(page, 'Generate again').click();
  await expect(digits).not.toHaveText(first);
  const second = await digits.innerText();
  await button(page, 'Copy').click();
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(second);
  await button(page, 'Generate again').click();
  await expect(page.getByText('Too many requests')).toBeVisible();
  await expect(digits).toHaveText(second);
  await clocks.advance(60_000);
  await button(page, 'Generate again').click();
  await expect(digits).not.toHaveText(second);
});

test('a temporary password is asked for each time, and is not shown without a network', async ({ page, home, clocks, context }) => {
  const [door] = placeDevices(home, 'Cellar door');
  await openPage(page, home, door);
  await button(page, 'Door password').click();
  const digits = page.getByRole('dialog').getByText(/^\d{6}$/);
  const first = await digits.innerText();
  await page.keyboard.press('Escape');
  await expect(digits).toBeHidden();

  // It has ended by then.
  await clocks.advance(31 * 60_000);
  await button(page, 'Door password').click();
  await expect(digits).toBeVisible();
  await expect(digits).not.toHaveText(first);
  await page.keyboard.press('Escape');
  await expect(digits).toBeHidden();

  await context.setOffline(true);
  await button(page, 'Door password').click();
  await expect(page.getByRole('dialog').getByText('Loading failed')).toBeVisible();
  await expect(digits).toHaveCount(0);
  await expect(page.getByText(/30 minutes/)).toHaveCount(0);
});

test('a refused door password says why, an accepted one is asked for and deleted only on purpose, and the code is masked until tapped', async ({
  page,
  home,
}) => {
  const [door] = placeDevices(home, ['Gate', 'defaultlock']);
  await openPage(page, home, door);
  await button(page, 'User settings').click();
  async function setPassword(password: string) {
    await row(page, 'Door password').click();
    await page.locator('input[type=password]').fill(password);
    await page.keyboard.press('Enter');
    await expect(page.locator('input[type=password]')).toHaveCount(0);
  }
  await setPassword('12345a');
  await expect(words(page, 'The password could not be saved')).toBeVisible();
  await setPassword('111111');
  await expect(words(page, 'This password is too easy to guess.')).toBeVisible();
  await expect(row(page, 'Door password')).toContainText('Not set');
  // Without one there is nothing to delete.
  await setPassword('');
  await setPassword('135790');
  await expect(row(page, 'Door password')).not.toContainText('Not set');
  await setPassword('');
  await answer(page, 'Cancel');
  expect(await requests(home, '/gatelock/modifyOpenPassword')).toHaveLength(2);

  await page.getByRole('switch', { name: 'Open door remotely' }).click();
  await expect(row(page, 'Authorization code')).toContainText('••••••••');
  await row(page, 'Authorization code').click();
  await expect(row(page, 'Authorization code')).toContainText(/[\da-f]{8}/);
  await expect(button(page, 'More: Mara')).toHaveCount(0);

  await page.goBack();
  await button(page, 'Unlock').click();
  await expect(keypad(page)).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'User settings').click();
  await setPassword('');
  await answer(page);
  await expect(row(page, 'Door password')).toContainText('Not set');
});

test('the users of a paired lock are renamed and deleted', async ({ page, home }) => {
  const [door] = placeDevices(home, 'Cellar door');
  await openPage(page, home, door, `GateLockConfigScreen?deviceId=${door.deviceId}&isDsm=true`);
  await row(page, 'Cleaner').click();
  await page.getByRole('textbox').fill('Gardener');
  await page.keyboard.press('Enter');
  await expect(row(page, 'Gardener')).toBeVisible();
  await swipeAction(page, 'Mara', 'Delete');
  await answer(page);
  await expect(row(page, 'Mara')).toHaveCount(0);
});

test('the sensor that set off an alarm stays named when it can no longer be asked for, and a missed one replaces it', async ({
  page,
  home,
}) => {
  const [alarm, terrace, cellar] = placeDevices(home, 'Alarm', ['Terrace door', 'doorsensor'], ['Cellar hatch', 'doorsensor']);
  const { deviceId } = alarm;
  const trip = (by: string) => home.value({ deviceId, funNo: 'alarm', funVal: JSON.stringify({ level: 2, deviceId: by }) });
  const asked = async () => (await requests(home, CAUSE)).length;
  await openPage(page, home, alarm);
  await trip(terrace.deviceId);
  const cause = page.getByRole('alert').filter({ hasText: 'Triggered sensors' });
  await expect(cause).toContainText('Terrace door');
  const before = await asked();
  await home.fault({ path: CAUSE, kind: 'refuse', times: 99 });
  await home.value({ deviceId, funNo: 'time', funVal: '{"defence":0,"alarm":99}' });
  // It is asked for again by itself.
  await expect.poll(asked).toBeGreaterThan(before + 1);
  await expect(cause).toContainText('Terrace door');
  await home.fault();
  await missPushes(home, () => trip(cellar.deviceId));
  await expect(cause).toContainText('Cellar hatch');
});

test('the alarm counts down undisturbed, names the sensor that trips it, and asks for that only when it reports @quirks', async ({
  page,
  home,
  clocks,
  quirks,
}) => {
  const [alarm, terrace] = placeDevices(home, 'Alarm', ['Terrace door', 'doorsensor']);
  const { deviceId } = alarm;
  const sent = await openPage(page, home, alarm);
  home.simulation.activity.echo.speed = 0.1;
  await page.getByRole('switch', { name: 'Armed away' }).click();
  await sent('status={"status":1,"type":2}');
  await expect(page.getByRole('switch', { name: 'Armed at home' })).toBeHidden();
  await expect.poll(() => alarm.values.time).toContain('30');

  const left = async () => parseInt(await page.getByRole('timer').innerText());
  await expect(async () => {
    await clocks.advance(3000);
    expect(await left()).toBeLessThan(25);
  }).toPass();
  const before = await left();
  await home.value({ deviceId, funNo: 'signal', funVal: 3 });
  await expect.poll(left, { intervals: [50] }).not.toBe(before);
  expect(await left()).toBeLessThan(before);

  home.simulation.advanceClock(300_000);
  await expect(words(page, 'Armed')).toBeVisible();
  await home.value({ deviceId: terrace.deviceId, funNo: 'status', funVal: 'true' });
  await expect(page.getByRole('alert').filter({ hasText: 'Triggered sensors' })).toContainText('Terrace door');
  await home.value({ deviceId, funNo: 'time', funVal: '{"defence":0,"alarm":99}' });
  await expect(page.getByText(/Alarm after 9\d seconds/)).toBeVisible();
  await button(page, 'Stop alarm').click();
  await sent('alarm={"level":0,"deviceId":""}');
  await page.getByRole('switch', { name: 'Armed away' }).click();
  await sent('status={"status":0,"type":2}');
  await expect(words(page, 'Disarmed')).toBeVisible();
  // With the alarm, and with the countdown above. An alarm that learns its cause late reports once more.
  expect(await requests(home, CAUSE)).toHaveLength(quirks ? 3 : 2);
  // On opening, when it was armed and with the alarm; its tile on the Home tab may have asked too.
  expect((await requests(home, '/security/syncTime')).length).toBeLessThanOrEqual(5);
});
