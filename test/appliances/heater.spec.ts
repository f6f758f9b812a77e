import { freeSlot, newTimer, readSlots } from '#/device/appliance/gasHeaterTimers';
import { open, tip } from '../climate/support';
import { pick, useKey } from '../scenes/editor';
import { button } from '../support/account';
import { expect, test } from '../support/fixture';
import { missPushes } from '../support/missPushes';
import { otherPhone } from '../support/otherPhone';
import { deviceNamed, requests } from '../support/tiles';

test('a heater that heats takes no more than 50 degrees, and no other mode', async ({ page, home }) => {
  const values = { switch: 'true', temp_set: '50', cloud_mode: '2' };
  const { sent, report } = await open(page, home, 'DeviceDetail', ['Boiler', 'kavra_gasheater', { values }]);
  await report('work_state', '2');
  await expect(tip(page, 'Heating')).toBeVisible();
  await button(page, 'Increase').click();
  await expect(tip(page, '50')).toBeVisible();
  await button(page, /^Cloud Custom/).click();
  await sent();

  await report('work_state', '1');
  await expect(tip(page, 'Standby')).toBeVisible();
  await button(page, 'Increase').click();
  await button(page, /^Cloud Custom/).click();
  await sent('temp_set=50.5', 'cloud_mode=8');
  // The mode was left: now another can be chosen.
  await expect(button(page, 'Baby bath')).toHaveCount(0);
  await button(page, /^Cloud Custom/).click();
  await page.getByRole('radio', { name: /^Pet wash/ }).click();
  await sent('cloud_mode=4');

  // It tells everything only when it is asked, and the phone may have slept.
  const asked = async () => (await requests(home, '/kavra/getAllProp')).length;
  const before = await asked();
  await missPushes(home);
  await expect.poll(asked).toBe(before + 1);
});

test('once a mode was left the next tap offers the others, though the heater is slow to answer', async ({ page, home }) => {
  home.world.quirks.add('lateEcho');
  const values = { switch: 'true', cloud_mode: '2', mode: '6' };
  await open(page, home, 'DeviceDetail', ['Boiler', 'kavra_gasheater', { values }]);
  await button(page, /^Cloud Custom/).click();
  await expect(button(page, 'Baby bath')).toHaveCount(0);
  await button(page, /^Cloud Custom/).click();
  await expect(page.getByRole('radio', { name: /^Pet wash/ })).toBeVisible({ timeout: 3000 });
});

test('timers that touch conflict, and a fifth is refused', async ({ page, home }) => {
  await open(page, home, 'GasHeaterTiming', ['Boiler', 'kavra_gasheater']);
  await button(page, /^06:30 ~ 08:00/).click();
  await expect(button(page, /^Start time ?06:30/i)).toBeVisible();
  await page.goBack();
  async function add(from: [string, string], to: [string, string], meanwhile = async () => {}) {
    await button(page, 'Add').click();
    await button(page, /^Start time/i).click();
    await pick(page, ...from);
    await button(page, /^End time/i).click();
    await pick(page, ...to);
    await button(page, /^Repeat/).click();
    await button(page, 'Every day').click();
    await meanwhile();
    await button(page, 'Save').click();
  }
  await add(['08 h', '00 min'], ['09 h', '00 min']);
  await expect(tip(page, /./)).toBeVisible();
  await button(page, /^Start time/i).click();
  await pick(page, '08 h', '01 min');
  await button(page, 'Save').click();
  await expect(page.getByText('08:01 ~ 09:00')).toBeVisible();
  const other = await otherPhone(home);
  const { deviceId } = deviceNamed(home, 'Boiler');
  // Another phone takes the slot that was free.
  await add(['12 h', '00 min'], ['13 h', '00 min'], async () => {
    const slot = freeSlot(readSlots((await other('queryTimedConfig', { deviceId, number: 0 })).obj))!;
    await other('setTimedConfig', { deviceId, operation: 1, config: { ...newTimer(slot), startTimeHour: 10, endTimeHour: 11 } });
  });
  await expect(page.getByText('10:00 ~ 11:00')).toBeVisible();
  await expect(page.getByText('12:00 ~ 13:00')).toBeVisible();
  await button(page, 'Add').click();
  await expect(tip(page, /./)).toBeVisible();
  await expect(page.getByText('12:00 ~ 13:00')).toBeVisible();
});

test.describe("while the maker's cloud still tells the old timers", () => {
  test.use({ quirks: 'lateCloud' });

  test('a timer that is switched off right after an edit keeps what was edited here and elsewhere', async ({ page, home }) => {
    const { device } = await open(page, home, 'GasHeaterTiming', ['Boiler', 'kavra_gasheater']);
    const other = await otherPhone(home);
    const stored = async () => (await other('queryTimedConfig', { deviceId: device.deviceId, number: 0 })).obj![0]!;
    await useKey(page, '06:30 ~ 08:00', 'Edit');
    await button(page, /^End time/i).click();
    await pick(page, '09 h', '15 min');
    const repeatDays = [false, false, false, false, false, true, true];
    await other('setTimedConfig', { deviceId: device.deviceId, operation: 1, config: { ...(await stored()), repeatDays } });
    await expect.poll(stored).toMatchObject({ repeatDays });
    await button(page, 'Save').click();
    await page.getByRole('switch', { name: '06:30 ~ 09:15' }).click();
    await expect.poll(stored).toMatchObject({ enable: false, endTimeHour: 9, endTimeMin: 15, repeatDays });
  });
});
