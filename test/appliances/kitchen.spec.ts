import type { Page } from '@playwright/test';
import { closeSheet, open, radio, tip } from '../climate/support';
import { actionOn, openScene, pick, placeScene, row, saveScene, sheet, turnWheels } from '../scenes/editor';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';

const programme = (page: Page, name: string) => page.getByRole('radio', { name: new RegExp(`^${name}`) });

test('a programme with its wash region is started, paused and cancelled, and is still chosen the next time @quirks', async ({
  page,
  home,
}) => {
  const off = { work_status: 'power_off' };
  const { sent } = await open(page, home, 'DeviceDetail', ['Dishwasher', 'kavra_dish_washer', { values: off }]);
  await button(page, 'Power on').click();
  await sent('work_status=power_on');
  // It is on standby as soon as it says so.
  await button(page, 'More').click({ timeout: 5000 });
  await programme(page, 'Intensive wash').click();
  await button(page, 'Extra functions').click();
  await button(sheet(page), /^Layered wash/).click();
  await button(page, 'Both, intensive').click();
  await expect(page.getByRole('heading', { name: '3 h 15 min | 80°C' })).toBeVisible();
  // Nothing is sent before the start.
  await sent();
  await button(sheet(page), 'Start').dblclick();
  await sent('multi_start={"mode":"strong_wash","wash_region":"131","additional":"0","work_status":"work"}');
  await expect(page.getByText('3 h 15 min', { exact: true })).toHaveCount(0);
  await expect(tip(page, 'Washing | Super wash')).toBeVisible();

  await button(page, 'Pause').click();
  await expect(tip(page, 'Paused | Super wash')).toBeVisible();
  await button(page, 'Cancel').click();
  await sent('operator=pause', 'work_status=cancel');
  await page.reload();
  await expect(programme(page, 'Intensive wash 3 h 15 min')).toBeChecked();
});

test('a reservation starts at the chosen time, however long its page was open', async ({ page, home, clocks }) => {
  const { device } = await open(page, home, 'KavraDiashwasherReservationEdit', ['Dishwasher', 'kavra_dish_washer']);
  const later = new Date(await page.evaluate(() => Date.now() + 90 * 60_000));
  const two = (value: number) => String(value).padStart(2, '0');
  await expect(button(page, /^Layered wash Both racks/)).toBeVisible();
  await button(page, /^Start time/).click();
  await pick(page, `${two(later.getHours())} h`, `${two(later.getMinutes())} min`);
  await clocks.advance(30 * 60_000);
  await button(page, 'Start schedule').click();
  await expect.poll(() => device.values.work_status).toBe('order');
  const minutes = Number(device.values.order_left_hour) * 60 + Number(device.values.order_left_min);
  expect(minutes).toBeGreaterThanOrEqual(59);
  expect(minutes).toBeLessThanOrEqual(60);
  await clocks.advance(61 * 60_000);
  await expect.poll(() => device.values.work_status).toBe('work');
});

test('two taps start a dishwasher once', async ({ page, home }) => {
  await open(page, home, 'DeviceDetail', ['Dishwasher', 'kavra_dish_washer']);
  await programme(page, 'Disinfecting wash').click();
  await button(page, 'Start').dblclick();
  await expect(tip(page, /^Washing/)).toBeVisible();
  expect((await home.log()).filter(({ funNo }) => funNo === 'multi_start')).toHaveLength(1);
});

test('a dishwasher that has not started can be started again after five seconds', async ({ page, home, clocks }) => {
  await open(page, home, 'DeviceDetail', ['Dishwasher', 'kavra_dish_washer']);
  home.simulation.activity.echo.delayMs = 3_600_000;
  await programme(page, 'Disinfecting wash').click();
  const starts = async () => (await home.log()).filter(({ funNo }) => funNo === 'multi_start').length;
  await button(page, 'Start').dblclick();
  await expect.poll(starts).toBe(1);
  await clocks.advance(5100);
  await button(page, 'Start').click();
  await expect.poll(starts).toBe(2);
});

test('an oven counts down only after preheating, and a scene starts it by the same value', async ({ page, home, clocks }) => {
  test.slow();
  const baking =
    '{"status":"start","mode":"double_tube_1","temperature":180,"work_hour":0,"work_minute":30,"pre_heat":"on","steam_quantity":2}';
  async function setUp() {
    await page.getByRole('tab', { name: 'Baking' }).click();
    await button(page, /^Top and bottom heat /)
      .first()
      .click();
    await turnWheels(page, '180℃', '0 h', '30 min');
    const preheat = page.getByRole('switch', { name: 'Preheat' });
    await preheat.click();
    // A switch tells of a tap a tenth of a second later.
    await expect(preheat).toBeChecked();
    await radio(page, 'Medium').click();
    await button(sheet(page), 'Start').dblclick();
  }
  const locked = { child_lock: 'true' };
  const { device, sent } = await open(page, home, 'DeviceDetail', ['Oven', 'kavramicrowave', { values: locked }]);
  await page.getByRole('switch', { name: 'Child lock' }).click();
  await setUp();
  await sent('child_lock=false', `multi_start=${baking}`);
  await expect(page.getByText("Preheating, please don't put food in yet")).toBeVisible();
  const timer = page.getByRole('timer');
  await expect(timer).toHaveCount(0);
  for (let step = 0; step < 20 && device.values.pre_heat === 'work'; step++) await clocks.advance(10_000);
  await expect(timer).toContainText(/00:(30:00|29:[45]\d)/);
  await expect(timer).toContainText(/00:29:\d\d/);
  await button(page, 'Pause').click();
  await expect(tip(page, /^Paused/)).toBeVisible();
  await button(page, 'Cancel').click();
  await expect(tip(page, 'Standby')).toBeVisible();

  const scene = placeScene(home.world, { resultList: [actionOn(device, { funNo: 'multi_start', funVal: '' })] });
  await openScene(page, scene);
  await row(page, 'Oven').getByRole('button').last().click();
  await pick(page, 'Start');
  await setUp();
  await expect(page.getByRole('dialog', { includeHidden: true })).toHaveCount(0);
  await saveScene(page);
  expect(scene.resultList?.[0]).toMatchObject({ funNo: 'multi_start', funVal: baking });
});

test('a scene starts a dishwasher only once a programme is chosen', async ({ page, home }) => {
  const [device] = placeDevices(home, ['Dishwasher', 'kavra_dish_washer']);
  const scene = placeScene(home.world, { resultList: [actionOn(device, { funNo: 'multi_start', funVal: '' })] });
  await openScene(page, scene);
  await row(page, 'Dishwasher').getByRole('button').last().click();
  await pick(page, 'Start');
  await button(page, 'OK').click();
  await expect(tip(page, 'Please select a mode')).toBeVisible();
  await programme(page, 'Disinfecting wash').click();
  await programme(page, 'Quick wash').click();
  await button(page, 'OK').click();
  await expect(page.getByRole('dialog', { includeHidden: true })).toHaveCount(0);
  await saveScene(page);
  expect(scene.resultList?.[0]?.funVal).toBe('{"mode":"fast_wash","wash_region":"3","work_status":"work"}');
});

test('fridges are set by buttons within their range, and one without a range is only shown', async ({ page, home }) => {
  const facts = { cool_temp_set: { min: undefined, max: undefined } };
  const { sent } = await open(
    page,
    home,
    'DeviceDetail',
    ['Fridge', 'kavra_fridge', { values: { cold_temp_set: '-17' } }],
    ['Other fridge', 'homeconnect_fridge', { facts }],
  );
  await button(page, /^Freezer/).click();
  await button(sheet(page), 'Increase').click();
  await expect(button(sheet(page), 'Increase')).toBeDisabled();
  await sent('cold_temp_set=-16');

  const other = home.world.homes[0]!.devices.find(({ name }) => name === 'Other fridge')!;
  await signIn(page, undefined, `DeviceDetail?deviceId=${other.deviceId}`);
  await button(page, /^Freezer/).click();
  await expect(page.getByRole('slider')).toHaveCount(1);
  await closeSheet(page);
  await button(page, /^Cold storage/).click();
  await expect(page.getByRole('switch', { name: 'Fast cooling' })).toBeVisible();
  await expect(page.getByRole('slider')).toHaveCount(0);
});

test('the premium fridge takes its temperatures by slider, and ice with its speed in one command', async ({ page, home }) => {
  const { sent, report } = await open(page, home, 'DeviceDetail', ['Fridge', 'kavra_dorvo_fridge_double']);
  await button(page, /^Cold storage/).click();
  await page.getByRole('slider', { name: 'Cold storage' }).press('ArrowRight');
  await closeSheet(page);
  await button(page, /^Freezer/).click();
  await page.getByRole('slider', { name: 'Freezer' }).press('ArrowLeft');
  await closeSheet(page);
  await sent('temp_storage=5', 'temp_freeze=-19');
  await report('temp_storage', '3.5');
  await expect(button(page, /^Cold storage/)).toContainText('3.5℃');

  await button(page, /^Ice making/).click();
  await radio(page, 'Quick ice').click();
  await button(sheet(page), 'OK').click();
  const ice = page.getByRole('switch', { name: 'Ice making' });
  await expect(ice).toBeChecked();
  home.simulation.activity.echo.delayMs = 5000;
  await ice.click();
  await expect(ice).not.toBeChecked({ timeout: 2000 });
  await sent('multi_ice={"quick_ice_making":true,"ice_power":true}', 'multi_ice={"quick_ice_making":true,"ice_power":false}');
});
