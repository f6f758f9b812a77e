import type { Page, Route } from '@playwright/test';
import { newTimer } from '#/screen/Pick/time/timer';
import { DAY } from '../../simulator/cloud/calendar';
import { fireTimers } from '../../simulator/device/timers';
import type { RunningHome } from '../../simulator/server';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { dragAcross, restOf, swipe } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { follow } from '../support/follow';
import { missPushes } from '../support/missPushes';
import { otherPhone } from '../support/otherPhone';
import { deviceNamed } from '../support/tiles';

test.use({ timezoneId: 'America/Los_Angeles' });

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

async function open(page: Page, home: RunningHome, name: string, section: string) {
  const device = deviceNamed(home, name);
  await signIn(page, undefined, `DeviceDetail?deviceId=${device.deviceId}`);
  await tab(page, section).click();
  return device;
}

/** One field of each request to a path, in their order. */
function asked(page: Page, path: string, field: string) {
  const values: (string | null)[] = [];
  page.on('request', (request) => request.url().includes(path) && values.push(new URL(request.url()).searchParams.get(field)));
  return values;
}

test('a weekly timer is added, fires, is switched off and swiped away @quirks', async ({ page, home }) => {
  const device = await open(page, home, 'Mirror light', 'Schedule');
  await expect(page.getByText('No schedules yet')).toBeVisible();
  await restOf(button(page, 'Add'));
  await button(page, 'Add').click();
  await button(page, 'Scheduled on').click();
  await button(page, /^Repeat/).click();
  await button(page, 'Weekly').click();
  for (const name of ['Fri', 'Mon']) await page.getByRole('checkbox', { name }).click();
  await button(page, 'Save').click();
  const row = page.getByText('Scheduled on｜Mon,Fri');
  const toggle = page.getByRole('switch', { name: '00:00, Scheduled on' });
  await expect(row).toBeVisible();

  const fridayNoon = Date.parse('2026-05-08T12:00-07:00');
  fireTimers(home.simulation, fridayNoon - DAY, fridayNoon);
  await tab(page, 'Log').click();
  await expect(page.getByRole('listitem').first()).toContainText('Switched on (Schedule)');
  await tab(page, 'Schedule').click();
  await restOf(toggle);

  const held: Route[] = [];
  await page.route(/modifySceneStatusByTimeId/, (route) => (held.push(route) > 1 ? route.continue() : undefined));
  await toggle.click();
  await expect.poll(() => held.length).toBe(1);
  await expect(toggle).not.toBeChecked();
  await held[0]!.abort();
  await expect(toggle).toBeChecked();
  await toggle.click();
  await expect.poll(() => device.timers?.[0]?.status).toBe(2);
  await expect(toggle).not.toBeChecked();

  await swipe(row, -130, 0);
  await expect(button(page, 'Delete')).toBeInViewport({ ratio: 0.9 });
  await expect(tab(page, 'Schedule')).toHaveAttribute('aria-selected', 'true');
  await button(page, 'Delete').click();
  await expect(page.getByText('No schedules yet')).toBeVisible();
  expect(device.timers).toEqual([]);

  // The row has let go of the tabs.
  await swipe(page.getByText('No schedules yet'), -260, 0);
  await expect(tab(page, 'Log')).toHaveAttribute('aria-selected', 'true');
});

test('a pull loads the timers again, and an edited one takes its own place', async ({ page, home }) => {
  const device = await open(page, home, 'Porch light', 'Schedule');
  await expect(button(page, 'Add')).toBeInViewport({ ratio: 1 });
  device.timers!.splice(0, 1);
  await swipe(page.getByText('23:30'), 0, 220);
  await expect(page.getByRole('switch', { name: /Scheduled/ })).toHaveCount(2);

  // What loads again by itself doesn't look like another pull.
  const held: Route[] = [];
  await page.route('**/getDeviceTimeSceneListByDeviceId*', (route) => void held.push(route), { times: 1 });
  await missPushes(home);
  await expect.poll(() => held.length).toBe(1);
  expect(await page.getByRole('progressbar').count()).toBe(0);
  await held[0]!.continue();

  await page.getByText('23:30').click();
  await button(page, /^Repeat/).click();
  await button(page, 'Weekly').click();
  await page.getByRole('checkbox', { name: 'Fri' }).click();
  // Another phone switches it off.
  const { uuid } = device.timers!.find(({ funVal }) => funVal === 'false')!;
  await (
    await otherPhone(home)
  )('modifyDeviceTimeStatus', { timeId: uuid, status: 2 });
  await button(page, 'Save').click();
  await expect(page.getByText('Scheduled off｜Fri')).toBeVisible();
  expect(device.timers).toHaveLength(2);
  expect(device.timers).toContainEqual(expect.objectContaining({ uuid, repeatDays: '4', status: 2 }));
});

test('a schedule closes a window; a device that none can switch keeps those that it has', async ({ page, home }) => {
  const [hatch, rack] = placeDevices(home, ['Roof hatch', 'win_hor'], ['Rack', 'commonseqpower']);
  rack.timers = [{ ...newTimer(rack.deviceId, true), uuid: '1', timeLimit: '27000000' }];
  await open(page, home, 'Roof hatch', 'Schedule');
  await restOf(button(page, 'Add'));
  await button(page, 'Add').click();
  await button(page, 'Scheduled closing').click();
  await button(page, 'Save').click();
  await expect(page.getByText('Scheduled closing｜Once')).toBeVisible();
  expect(hatch.timers).toMatchObject([{ funNo: 'status', funVal: '2' }]);

  await follow(page, `DeviceDetail?deviceId=${rack.deviceId}`);
  await tab(page, 'Schedule').click();
  await button(page, 'More: 07:30, Scheduled on').press('Enter');
  await expect(button(page, 'Delete')).toBeInViewport({ ratio: 0.9 });
  await expect(button(page, 'Add')).toHaveCount(0);
  await button(page, 'Delete').click();
  await expect(page.getByText('No schedules yet')).toBeVisible();
  await expect(button(page, 'Add')).toHaveCount(0);
});

test('a temperature by week, month and year', async ({ page, home }) => {
  await open(page, home, 'Thermometer', 'Statistics');
  const chart = page.getByRole('slider', { name: 'Temperature' });
  await expect(page.getByText('Humidity', { exact: true }).last()).toBeInViewport();
  await (await dragAcross(chart, 0.2, 0.99)).release();
  await expect(chart).toHaveAttribute('aria-valuenow', '7');
  await expect(chart).toHaveAttribute('aria-valuetext', /^\d\d-\d\d: 2\d(\.\d)?℃$/);
  await page.getByRole('slider', { name: 'Humidity' }).click();
  await expect(page.getByText(/^\d+%$/).last()).toBeInViewport();

  await tab(page, 'Month').click();
  await expect(chart).not.toHaveAttribute('aria-valuetext');
  await button(page, /^Select date/).click();
  await page.getByRole('spinbutton').first().press('ArrowDown');
  await button(page, 'OK').click();
  const lastYear = String(await page.evaluate(() => new Date().getFullYear() - 1)).slice(2);
  await expect(button(page, new RegExp(`^Select date: ${lastYear}-`))).toBeVisible();
  await expect.poll(async () => Number(await chart.getAttribute('aria-valuemax'))).toBeGreaterThanOrEqual(27);

  await home.fault({ path: '/stat/getDeviceFunMMStatMonthLog', kind: 'refuse', times: 1 });
  await tab(page, 'Year').click();
  await expect(button(page, 'Retry')).toHaveCount(2);
  await expect(chart).toBeVisible();
  await button(page, 'Retry').first().click();
  await expect.poll(async () => Number(await chart.getAttribute('aria-valuemax'))).toBeLessThan(12);

  await button(page, 'View Log: Humidity').click();
  await expect(page.getByRole('listitem').first()).toContainText(/^Humidity: \d+%/);
});

test('what a meter has counted is added up', async ({ page, home }) => {
  await open(page, home, 'Power strip', 'Statistics');
  const chart = page.getByRole('slider', { name: 'Energy' });
  let sum = 0;
  for (let day = 0; day < 8; day++) {
    await chart.press('ArrowLeft');
    sum += parseFloat((await chart.getAttribute('aria-valuetext'))!.split(': ')[1]!);
  }
  await expect(page.getByText(`Total ${parseFloat(sum.toFixed(2))}kWh`)).toBeVisible();
});

test('statistics that stay open overnight offer the new day', async ({ page, home }) => {
  await page.clock.setFixedTime('2026-12-20T23:50-08:00');
  await open(page, home, 'Thermometer', 'Statistics');
  await expect(button(page, 'Select date: 12-13~12-20')).toBeVisible();
  await page.clock.setFixedTime('2026-12-21T00:10-08:00');
  await tab(page, 'Month').click();
  await tab(page, 'Week').click();
  await expect(button(page, 'Select date: 12-14~12-21')).toBeVisible();
});

test('a log is scrolled through its six pages, each day one group; one fails at first', async ({ page, home }) => {
  const pages = asked(page, '/device/getTriggerLog4Page', 'pageNo');
  await open(page, home, 'Front door', 'Log');
  const list = page.getByRole('list', { name: 'Log' });
  await expect(page.getByRole('listitem').first()).toBeVisible();
  await home.fault({ path: '/device/getTriggerLog4Page', kind: 'refuse', times: 1 });

  /** By their places: the list draws only those that are near. */
  const lines = new Map<number, string>();
  const readOn = async () => {
    const seen = await list.evaluate((box) => {
      const scroller = [box, ...box.querySelectorAll('div')].find((each) => getComputedStyle(each).overflowY === 'auto')!;
      const top = scroller.getBoundingClientRect().top - scroller.scrollTop;
      const all = [...box.querySelectorAll<HTMLElement>('[role=heading], [role=listitem]')];
      const found = all.map((line) => [Math.round(line.getBoundingClientRect().top - top), line.innerText] as const);
      scroller.scrollTop += 600;
      return found;
    });
    for (const [place, text] of seen) lines.set(place, text);
  };
  const rows = () => [...lines.values()].filter((text) => /^(Unlocked|Locked)/.test(text));
  const often = { intervals: [100], timeout: 20_000 };

  await expect.poll(() => readOn().then(() => button(page, 'Retry').count()), often).toBe(1);
  await button(page, 'Retry').click();
  await expect.poll(() => readOn().then(() => pages.length), often).toBe(7);
  await expect.poll(() => readOn().then(() => rows().length), often).toBeGreaterThanOrEqual(120);
  const days = [...lines.values()].filter((text) => /^\d{4}-/.test(text));
  expect(days.length).toBeGreaterThan(20);
  expect(new Set(days).size).toBe(days.length);

  await tab(page, 'Schedule').click();
  await tab(page, 'Log').click();
  await expect.poll(() => pages).toEqual(['1', '2', '2', '3', '4', '5', '6', '1']);
});
