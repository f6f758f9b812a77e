import { open, tip } from '../climate/support';
import { pick } from '../scenes/editor';
import { button } from '../support/account';
import { expect, test } from '../support/fixture';

const on = { switch: 'true' };

test('a started washer keeps its page until the end, and refuses another programme meanwhile', async ({ page, home, clocks }) => {
  const { device, sent } = await open(page, home, 'DeviceDetail', ['Washer', 'kavra_washdai', { values: on }]);
  await page.getByRole('radio', { name: /^Quick wash/ }).click();
  await sent('program=1');
  await button(page, 'Start').dblclick();
  await sent('start=1');
  // The machine takes a moment to say that it has started. The page waits for that.
  const timer = page.getByRole('timer');
  await expect(timer).toContainText('00:15');
  await expect.poll(() => device.values.work_state).not.toBe('1');
  await expect(button(page, 'Pause')).toBeVisible();

  await button(page, 'Back').click();
  await page.getByRole('radio', { name: /^Mixed wash/ }).click();
  await expect(tip(page, 'cannot switch modes')).toBeVisible();
  await sent();
  await page.getByRole('radio', { name: /^Quick wash/ }).click();
  await expect(timer).toContainText('00:15');
  for (let minute = 0; minute < 16; minute++) await clocks.advance(60_000);
  await expect(timer).toHaveCount(0);
});

test('a washer that is slow to say that it runs is started once, whichever key is tapped', async ({ page, home, clocks }) => {
  home.world.quirks.add('lateEcho');
  const { sent } = await open(page, home, 'DeviceDetail', ['Washer', 'kavra_washdrum', { values: on }]);
  await button(page, 'Start').click();
  await expect(page).toHaveURL(/KavraRunning/);
  await clocks.advance(1600);
  await button(page, 'Start').click();
  await clocks.advance(6000);
  await expect(button(page, 'Pause')).toBeVisible();
  await sent('start=1');
});

test('a paused programme can be adjusted, and switching off closes the page', async ({ page, home }) => {
  const values = { ...on, work_state: '3', countdown_left: '65', temp_set_enum: '40', wash_time_enum: '0' };
  const { sent } = await open(page, home, 'KavraRunning', ['Washer', 'kavra_washdai', { values }]);
  await expect(page.getByRole('timer')).toContainText('01:05');
  await expect(button(page, /^Wash time 25 min/)).toBeVisible();
  await button(page, /^Temperature/).click();
  await pick(page, '95℃');
  await expect(button(page, /^Wash time 75 min/)).toBeVisible();
  // A second tap must not switch it on again.
  await button(page, 'Power off').dblclick();
  await sent('temp_set_enum=95', 'switch=false');
  await expect(page.getByRole('timer')).toHaveCount(0);
});
