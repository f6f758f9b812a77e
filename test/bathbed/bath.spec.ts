import type { Page } from '@playwright/test';
import { FILLING_MS } from '../../simulator/device/bath';
import { openPage, tab, words } from '../covers/open';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { swipe } from '../support/drag';
import { expect, test } from '../support/fixture';

const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const dial = (page: Page, name: string) => page.getByRole('slider', { name, exact: true });

for (const kind of ['kl_cl', 'kl_clc'] as const)
  test(`the dial of a ${kind} turns by a value for every 40 points`, async ({ page, home }) => {
    const sent = await openPage(page, home, ...placeDevices(home, ['Toilet', kind, { values: { wash_mode: '2', hip_pressure: '1' } }]));
    await tab(page, 'Water pressure').click();
    await swipe(dial(page, 'Water pressure'), -122, 0);
    await sent('hip_pressure=4');
    await expect(dial(page, 'Water pressure')).toHaveAttribute('aria-valuetext', 'Strong');
    await swipe(dial(page, 'Water pressure'), 200, 0);
    await sent('hip_pressure=1');
    await swipe(dial(page, 'Water pressure'), 60, 0);

    // Warm air takes no other order; the mode's own key ends it.
    await page.getByRole('radio', { name: 'Warm air' }).click();
    await expect(button(page, /^Coil temp/)).toBeDisabled();
    await page.getByRole('radio', { name: 'Warm air' }).click();
    await sent('wash_mode=3', 'wash_mode=0');
    await expect(dial(page, 'Wind temperature')).toHaveCount(0);
  });

test('a seat is heated at the level that was chosen, also where the levels begin at 1', async ({ page, home }) => {
  const sent = await openPage(page, home, ...placeDevices(home, ['Toilet', 'kl_cl']));
  await button(page, /^Coil temp/).click();
  await radio(page, 'Warm').click();
  await sent('ring_heating_temp=1');
  await button(page, /^Coil temp/).click();
  await expect(radio(page, 'Warm')).toBeChecked();
  await button(page, 'Cancel').click();

  const sterilization = page.getByRole('switch', { name: 'Smart sterilization' });
  await sterilization.click();
  await button(page, 'Cancel').click();
  await sterilization.click();
  await button(page, 'OK').click();
  await sterilization.click();
  await sent('sterilization=true', 'sterilization=false');
});

test('a bathtub fills, and says once that it is full', async ({ page, home, clocks }) => {
  const sent = await openPage(page, home, ...placeDevices(home, ['Tub', 'kohler_bathtub', { values: { setwaterlevel: '20' } }]));
  await button(page, /^Fill water/).click();
  await expect(radio(page, 'Off')).toBeChecked();
  await radio(page, 'On').click();
  await sent('waterin=true');
  await clocks.advance(20 * FILLING_MS);
  await expect(words(page, 'The bathtub is full')).toBeVisible();
  await button(page, 'OK').click();

  await tab(page, 'Water level').click();
  await expect(words(page, 'Current 20%')).toBeVisible();
  await expect(words(page, 'The bathtub is full')).toHaveCount(0);
});

test('a bathtub announces what is so now, not what was so at the last visit', async ({ page, home }) => {
  const [tub] = placeDevices(home, ['Tub', 'kohler_bathtub', { values: { waternotify: 'true' } }]);
  const { deviceId } = tub;
  await openPage(page, home, tub);
  await expect(words(page, 'The bathtub is full')).toBeVisible();
  // What was last reported is stored a moment later.
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage).includes('waternotify'))).toBe(true);
  await page.goto('about:blank');
  tub.values.waternotify = 'false';
  await home.fault({ path: '/main/getMainPageInfoV2', kind: 'delay', ms: 3000, times: 9 });
  await page.goto(`${home.url}/phone/DeviceDetail?deviceId=${deviceId}`);
  await expect(button(page, /^Fill water/)).toBeVisible();
  await expect(words(page, 'The bathtub is full')).toHaveCount(0);
  await home.value({ deviceId, funNo: 'waternotify', funVal: 'true' });
  await expect(words(page, 'The bathtub is full')).toBeVisible();
});

test('a heater purifies the air for as long as it is told, and its key goes out at the end @quirks', async ({ page, home, clocks }) => {
  const sent = await openPage(page, home, ...placeDevices(home, ['Heater', 'kohler_heater', { facts: { airPurgeTime: { max: 120 } } }]));
  const purification = page.getByRole('switch', { name: 'Air purification' });
  /** The wheels begin at 0:00 each time. */
  async function pick(hours: number, tens: number) {
    await button(page, /^Time left/).click();
    for (let row = 0; row < hours; row++) await page.getByRole('spinbutton').first().press('ArrowUp');
    for (let row = 0; row < tens; row++) await page.getByRole('spinbutton').last().press('ArrowUp');
    await button(page, 'OK').click();
  }
  await purification.click();
  await pick(2, 5);
  await expect(page.getByRole('status').filter({ hasText: 'outside the range' })).toBeVisible();
  await pick(1, 3);
  await sent('airPurgeTime=90');
  await expect(words(page, '1:30')).toBeVisible();
  await clocks.advance(9 * 60_000);
  await expect(purification).not.toBeChecked();
});

test('a sofa moves one part at a time, and a mirror trades its picture for a dial', async ({ page, home }) => {
  const [sofa, mirror] = placeDevices(home, ['Sofa', 'sofa_divano'], ['Mirror', 'kohler_mirror']);
  const sent = await openPage(page, home, sofa);
  await button(page, 'Headrest: Increase').click();
  await button(page, 'Headrest: Pause').click();
  await page.getByRole('switch', { name: 'Vibration' }).click();
  await sent('head_status=1', 'head_status=3', 'vibration_switch=true');

  await page.goto(`/phone/DeviceDetail?deviceId=${mirror.deviceId}`);
  await page.getByRole('switch', { name: 'Light' }).click();
  await swipe(dial(page, 'Brightness'), -50, 0);
  await expect.poll(() => mirror.values.light).toBe('50');

  await tab(page, 'Color temp').click();
  await page.getByRole('switch', { name: 'Light' }).click();
  await expect(tab(page, 'Color temp')).toHaveCount(0);
  await page.getByRole('switch', { name: 'Light' }).click();
  await expect(tab(page, 'Color temp')).toHaveAttribute('aria-selected', 'true');
});
