import type { Page } from '@playwright/test';
import { note } from '../../simulator/history/journal';
import type { RunningHome } from '../../simulator/server';
import type { Device } from '../../simulator/world';
import { openPage, slider, words } from '../covers/open';
import { answer, row } from '../settings/helpers';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { follow } from '../support/follow';
import { requests } from '../support/tiles';

const HOUR = 3_600_000;
const LOG = '/device/getDeviceFunLog4Page';

const reading = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

/** Gives a function a past: it turns on and off at these times, oldest first. */
function givePast(home: RunningHome, device: Device, funNo: string, times: number[]) {
  times.forEach((at, index) => {
    const change = { [funNo]: String(index % 2 === 0) };
    note(home.simulation.journal, at, device, change);
    Object.assign(device.values, change);
  });
}

test('a thermometer shows its values, its battery and twelve hours, and asks again for a chart that failed @quirks', async ({
  page,
  home,
}) => {
  const [sensor] = placeDevices(home, ['Nursery', 't_h_sensor', { values: { temp: '23.7', hum: '48', battery: '15' } }]);
  await home.fault({ path: '/stat/getDeviceFunMMStatHourLog', kind: 'refuse', times: 2 });
  await openPage(page, home, sensor);
  await expect(reading(page, 'Temperature 23℃')).toBeVisible();
  await expect(words(page, '15%')).toBeVisible();
  await button(page, 'Retry').first().click();
  await expect(slider(page, 'Temperature')).toHaveAttribute('aria-valuemax', '12');
  await home.value({ deviceId: sensor.deviceId, funNo: 'hum', funVal: 61 });
  await expect(reading(page, 'Humidity 61%')).toBeVisible();
});

test('a value has the same unit on the card and in the chart', async ({ page, home }) => {
  const [sensor] = placeDevices(home, ['Air', 'co2sensor', { values: { co2: '800' } }]);
  await openPage(page, home, sensor);
  await expect(words(page, '800 ppm')).toBeVisible();
  await slider(page, 'Air').press('ArrowLeft');
  await expect(slider(page, 'Air')).toHaveAttribute('aria-valuetext', /800ppm$/);
});

test('a device that goes offline no longer says how it is, but an alarm stays, beside which nothing is normal', async ({ page, home }) => {
  const devices = placeDevices(
    home,
    ['Gas', 'gassensor'],
    ['Terrace door', 'doorsensor'],
    ['Rain', 'rain_snow_sensor'],
    ['Help', 'emebutton'],
    ['Radar', 'sensor_fp2', { values: { set_device_mode4: '5' } }],
    ['Gate', 'doorsensor', { values: { status: 'true' } }],
    ['Leak', 'watersensor', { values: { status: 'true' } }],
    ['Valve', 'eletap'],
    ['Pump', 'common_switch'],
    ['Gable window', 'win_hor', { values: { position: '0' } }],
    ['Oven', 'kavramicrowave'],
    ['Mirror', 'kohler_mirror'],
    ['Bedroom', 'sensor_fp2'],
  );
  const told = ['Not triggered', 'Closed', 'No rain', 'Monitoring', 'No fall', 'Open', 'Triggered'];
  told.push('Valve closed', 'Off', 'Closed 0%', 'Standby', 'Nobody there', 'Nobody there');
  await openPage(page, home, devices[0]);
  for (const [index, { deviceId, name }] of devices.entries()) {
    const route = name === 'Bedroom' ? 'LvmiHumanStatistics' : 'DeviceDetail';
    if (index > 0) await follow(page, `${route}?deviceId=${deviceId}`);
    const state = words(page, told[index]!);
    await expect(state).toBeVisible();
    if (told[index] === 'Triggered') await expect(words(page, 'Normal')).toHaveCount(0);
    await page.request.post('/operator/online', { data: { deviceId, online: false } });
    await expect(words(page, 'Offline').first()).toBeVisible();
    await expect(state).toHaveCount(told[index] === 'Triggered' ? 1 : 0);
  }
});

test('a door sensor turns at once, and its 45 log rows come in three pages with each day once', async ({ page, home }) => {
  const [door] = placeDevices(home, ['Back door', 'doorsensor']);
  const times = Array.from({ length: 45 }, (_, index) => Date.now() - (45 - index) * 3 * HOUR);
  givePast(home, door, 'status', times);
  await openPage(page, home, door);
  await expect(words(page, 'Open')).toBeVisible();

  const log = page.getByRole('list', { name: 'Log' });
  const seen = new Set<string>();
  await expect(async () => {
    const days = await log.getByRole('heading').allTextContents();
    for (const day of days) seen.add(new Set(days).size === days.length ? 'once' : day);
    await log.hover({ timeout: 1000 });
    await page.mouse.wheel(0, 900);
    await expect(words(page, 'Nothing more')).toBeVisible({ timeout: 200 });
  }).toPass({ intervals: [0] });
  expect([...seen]).toEqual(['once']);
  expect(await requests(home, LOG)).toMatchObject(['0', '2', '3'].map((pageNo) => ({ fields: { pageNo } })));

  await home.value({ deviceId: door.deviceId, funNo: 'status', funVal: 'false' });
  await expect(words(page, 'Open')).toBeHidden();
});

test('a presence sensor is set up, and its open page follows a renamed region @quirks', async ({ page, home }) => {
  const [sensor] = placeDevices(home, ['Radar', 'sensor_fp2', { values: { region_1: 'true', region_9: 'true' } }]);
  const sent = await openPage(page, home, sensor);
  await expect(reading(page, 'Sofa: Someone there')).toBeVisible();
  await expect(page.getByRole('group', { name: /^Area 9/ })).toHaveCount(0);

  await button(page, 'Settings').click();
  await row(page, 'Presence sensitivity').click();
  await button(page, 'High').click();
  await sent('sensitivity=3');
  await row(page, 'Work mode').click();
  await row(page, 'Fall detection').last().click();
  await sent('set_device_mode4=5');
  await page.goBack();

  await row(page, 'Area settings').click();
  await button(page, 'Sofa').click();
  await page.getByRole('textbox').fill('Couch');
  await home.fault({ path: '/aqara/modifyFP2RegionName', kind: 'refuse' });
  await page.keyboard.press('Enter');
  await expect.poll(() => requests(home, '/aqara/modifyFP2RegionName')).toHaveLength(1);
  await expect(page.getByRole('textbox')).toHaveValue('Couch');
  await answer(page);
  await expect(button(page, 'Couch')).toBeVisible();
  await page.goBack();
  await expect(row(page, 'Area settings')).toBeVisible();
  await page.goBack();
  await expect(reading(page, 'Couch: Someone there')).toBeVisible();
  await expect(words(page, 'No fall')).toBeVisible();
  await page.request.post('/operator/online', { data: { deviceId: sensor.deviceId, online: false } });
  await expect(reading(page, 'Couch')).toBeVisible();
});

test.describe('in India', () => {
  test.use({ timezoneId: 'Asia/Kolkata' });

  test('presence statistics chart the real history of the chosen day', async ({ page, home }) => {
    const [sensor] = placeDevices(home, ['Radar', 'sensor_fp2']);
    const clock = Date.now() + 5.5 * HOUR;
    const yesterday = clock - (clock % (24 * HOUR)) - 29.5 * HOUR;
    givePast(home, sensor, 'report_status01', [yesterday + 21.2 * HOUR, yesterday + 22.5 * HOUR]);
    await openPage(page, home, sensor, `LvmiHumanStatistics?deviceId=${sensor.deviceId}`);
    await expect(words(page, 'Time zone: GMT+05:30')).toBeVisible();
    await expect(button(page, 'Next page')).toBeDisabled();

    await button(page, 'Previous page').click();
    const chart = slider(page, 'Statistics');
    await chart.press('ArrowLeft');
    await expect(chart).toHaveAttribute('aria-valuetext', /23:00 +Nobody detected/);
    await chart.press('ArrowLeft');
    await expect(chart).toHaveAttribute('aria-valuetext', /22:00 +Somebody detected/);
    await button(page, 'Previous page').click();
    await expect(words(page, 'No data yet')).toBeVisible();
  });
});

test.describe('in German', () => {
  test.use({ locale: 'de' });

  test('presence statistics understand a history that comes in English', async ({ page, home }) => {
    const [sensor] = placeDevices(home, ['Radar', 'sensor_fp2']);
    givePast(home, sensor, 'report_status01', [Date.now() - 50 * HOUR, Date.now() - 49 * HOUR]);
    await openPage(page, home, sensor, `LvmiHumanStatistics?deviceId=${sensor.deviceId}`);
    await page.getByRole('slider').press('ArrowLeft');
    await expect(page.getByRole('slider')).toHaveAttribute('aria-valuetext', /Niemand/);
  });
});
