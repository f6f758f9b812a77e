import type { Page } from '@playwright/test';
import { hex2Rgb } from '#/core/format/color';
import { GifConfig } from '#/screen/Device/page/GifConfig';
import { button } from '../support/account';
import { restOf, swipe } from '../support/drag';
import { expect, test } from '../support/fixture';
import { closeSheet, open, radio, tip, toggle } from './support';

const dial = (page: Page) => page.getByRole('slider', { name: 'Set temperature' });
const on = { switch: 'true' };

/** The page's background, if it has that colour. */
const toned = (page: Page, name: keyof typeof GifConfig) =>
  page.locator(`[style*="rgb(${Object.values(hex2Rgb(GifConfig[name].color!.dark[0])!).join(', ')})"]`);

/** Holds the mouse down on the dial's arc at one temperature, and moves it along the arc to others. The range is 16 to 30. */
async function turn(page: Page, from: number, ...path: number[]) {
  const { x, y, width } = await restOf(dial(page));
  const radius = (width * 250) / 620;
  async function move(degrees: number) {
    const angle = ((-105 + (210 * (degrees - 16)) / 14) * Math.PI) / 180;
    await page.mouse.move(x + width / 2 + radius * Math.sin(angle), y + width / 2 - radius * Math.cos(angle), { steps: 4 });
  }
  await move(from);
  await page.mouse.down();
  for (const degrees of path) await move(degrees);
  return () => page.mouse.up();
}

test('the dial follows the finger and sends once; steps stop at the ends; the page follows the mode @quirks', async ({ page, home }) => {
  const { sent, report } = await open(page, home, 'DeviceDetail', [
    'Cooler',
    'defaultaircon',
    { values: on, facts: { settemp: { step: 0.5 } } },
  ]);
  // Away from the knob the arc takes no touch.
  await (
    await turn(page, 18, 19)
  )();
  // A thumb that comes down beside the knob still turns it, and the knob doesn't jump under it.
  const release = await turn(page, 24.7, 25.7, 26.7);
  await expect(page.getByText('26.0℃').last()).toBeVisible();
  await sent();
  await release();
  await sent('settemp=26');

  // Through the gap and up the other side: it stays at the end that it left.
  await (
    await turn(page, 26, 28, 30, 33, 36, 39, 41)
  )();
  await sent('settemp=30');
  await button(page, 'Increase').click();
  await button(page, 'Decrease').click();
  await sent('settemp=29.5');

  await button(page, 'Fan speed: Low').click();
  await radio(page, 'High').click();
  await sent('windspeed=2');
  const blue = toned(page, 'cold');
  const orange = toned(page, 'hot');
  await expect(blue).toHaveCount(1);
  await expect(orange).toHaveCount(0);
  await report('mode', '1');
  await expect(button(page, 'Mode: Heat')).toBeVisible();
  await expect(page.getByText('Heat Mode ｜ Fan speed High')).toBeVisible();
  await expect(orange).toHaveCount(1);
  await expect(blue).toHaveCount(0);
});

test('an AI mode replaces the dial once it is accepted; an emptied stack gives the tabs their swipe back', async ({ page, home }) => {
  const { device } = await open(page, home, 'DeviceDetail', ['Cooler', 'defaultaircon', { values: on }]);
  async function chooseSleep() {
    await button(page, 'Select mode: Manual').click();
    await page.getByRole('menuitem', { name: 'Sleep' }).click();
  }
  await home.fault({ path: '/aircon/setAirConAiMode', kind: 'refuse', times: 1 });
  await chooseSleep();
  await expect(page.getByRole('status')).toBeVisible();
  await expect(dial(page)).toBeVisible();

  await chooseSleep();
  await expect(page.getByRole('heading', { name: 'Sleep' })).toBeVisible();
  await expect(page.locator('img[src$="/app/aircon/sleep.gif"]')).toBeVisible();
  const curve = page.getByRole('slider', { name: 'Temperature', exact: true });
  await curve.press('ArrowLeft');
  await expect(curve).toHaveAttribute('aria-valuetext', '24℃');

  for (const kind of ['temp', 'rain', 'sensor'])
    await page.request.post('/operator/recommend', { data: { deviceId: device.deviceId, kind } });
  await expect(page.getByText('Off in 15 minutes')).toBeVisible();
  await button(page, /The evening gets cooler/).click();
  await swipe(button(page, 'Collapse'), -260, 0);
  await swipe(page.getByText('Rain is coming'), -150, 0);
  await button(page, 'Delete').click();
  await expect(page.getByText('Rain is coming')).toHaveCount(0);
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Device');
  await button(page, 'Delete all messages?').click();
  await button(page, 'OK').click();
  await expect(page.getByText('Off in 15 minutes')).toHaveCount(0);

  await swipe(page.getByRole('heading', { name: 'Sleep' }), -260, 0);
  await expect(page.getByRole('tab', { name: 'Scene', selected: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Device' }).click();
  await button(page, 'Exit Mode').click();
  await button(page, 'OK').click();
  await expect(dial(page)).toBeVisible();
});

test('the child lock of floor heating locks its dial and its power', async ({ page, home }) => {
  const { sent } = await open(page, home, 'DeviceDetail', ['Floor', 'defaultfloorheat', { values: on }]);
  await toggle(page, 'Child lock off').click();
  await sent('lockingstate=true');
  for (const control of [dial(page), button(page, 'Increase'), button(page, 'Turn off')]) await expect(control).toBeDisabled();
  await toggle(page, 'Child lock on').click();
  await button(page, 'Increase').click();
  await sent('lockingstate=false', 'settemp=24.5');
  await button(page, 'Select mode: Manual').click();
  await page.getByRole('menuitem', { name: 'Comfort' }).click();
  await expect(button(page, 'Select mode: Comfort')).toBeVisible();
});

test('the Kavra air conditioner gives each refused action its own tip, and sends nothing', async ({ page, home }) => {
  const { sent, report } = await open(page, home, 'DeviceDetail', ['Kavra', 'kavra_aircon', { values: { mode: '0' } }]);
  async function refused(control: ReturnType<typeof button>, text: string) {
    await control.click();
    await expect(tip(page, text)).toBeVisible();
  }
  await refused(button(page, 'Increase'), 'Turn on the air conditioner first');
  await report('switch', 'true');
  await expect(button(page, 'Turn off')).toBeVisible();
  await refused(button(page, 'Increase'), "The temperature can't be set in fan mode");
  await refused(button(page, 'ECO'), 'Energy saving: only when cooling');
  await report('mode', '3');
  await expect(button(page, 'Mode: Auto')).toBeVisible();
  await refused(button(page, 'Fan speed'), "Fan speed can't be set in this mode");
  await button(page, 'More').click();
  await refused(toggle(page, 'Self-drying'), 'Only when cooling or dehumidifying');
  await refused(toggle(page, 'Electric heating'), 'Only when heating');
  await closeSheet(page);
  await sent();

  await report('mode', '2');
  await report('ws_mode', 'auto');
  await expect(button(page, 'Mode: Cool')).toBeVisible();
  await button(page, 'Fan speed').click();
  await toggle(page, 'Auto mode').click();
  await sent('ws_mode=manual', 'windspeed=20');
});

test("the outdoor unit's wheel chooses by position, and stays open while temperatures come in", async ({ page, home }) => {
  const facts = { mode: { choices: { 1: 'Heat', 2: 'Cool', 3: 'Cool' } } };
  const { sent, report } = await open(page, home, 'DeviceDetail', ['Outdoors', 'outaircon', { facts, values: { ...on, mode: '3' } }]);
  await button(page, 'Mode: Cool').click();
  await report('out_water_temp', '7');
  await expect(page.getByText('Water outlet temperature 7℃')).toBeAttached();
  await button(page, 'OK').click();
  await sent('mode=3');
  await button(page, 'Cooling return water temp').click();
  await button(page, 'Increase').click();
  await sent('return_water_cold=13');
});

test('the fresh-air page follows PM2.5 level by level, and its sheets hand over to each other', async ({ page, home }) => {
  const { sent, report } = await open(page, home, 'DeviceDetail', ['Air', 'commonnew_fresh_air', { values: on }]);
  for (const [pm25, word, picture, tone] of [
    ['20', 'Excellent', 'excellent', 'wind'],
    ['40', 'Good', 'good', 'cold'],
    ['80', 'Medium pollution', 'mild', 'hot'],
    ['160', 'Heavy pollution', 'severe', 'kavra_fan'],
  ] as const) {
    await report('inpm25', pm25);
    await expect(page.getByText(word, { exact: true })).toBeVisible();
    await expect(page.locator(`img[src*="fresh-air/${picture}"]`)).toBeVisible();
    await expect(toned(page, tone)).toHaveCount(1);
  }
  await button(page, 'More settings').click();
  await button(page, /^Pressure mode/).click();
  await expect(radio(page, 'Custom')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await radio(page, 'Custom').click();
  await sent('pressure_mode=2');
  await expect(button(page, 'Pressure mode Custom')).toBeVisible();
});

test('a humidity setting without a range can be stepped at 50 %, and a fan speed is sent only with OK', async ({ page, home }) => {
  const { sent } = await open(page, home, 'DeviceDetail', [
    'Air',
    'sjfreshair',
    { facts: { humidity_setting: { unit: 'RH', min: undefined, max: undefined } }, values: { ...on, humidity_setting: '50' } },
  ]);
  await button(page, 'Humidity setting').click();
  await button(page, 'Increase').click();
  await sent('humidity_setting=51');
  await closeSheet(page);
  await button(page, 'Fan speed setting').click();
  await radio(page, 'High').click();
  await sent();
  await button(page, 'OK').click();
  await sent('windspeed=3');
});

test('a locked heater stays off, and a lock from elsewhere closes its sheet', async ({ page, home }) => {
  const { sent, report } = await open(page, home, 'DeviceDetail', ['Radiator', 'kavra_heater', { values: { child_lock: 'true' } }]);
  await button(page, 'Turn on').click();
  await expect(tip(page, 'Please turn off the child lock first')).toBeVisible();
  await toggle(page, 'Child lock on').click();
  await button(page, 'Turn on').click();
  await sent('child_lock=false', 'switch=true');
  await button(page, 'Temperature').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await report('child_lock', 'true');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

for (const [what, kind, drawn] of [
  ["a humidifier's steam", 'kavra_humidifier', 'svg[viewBox="0 0 438 478"]'],
  ["a fan's glow", 'kavra_fan', '[style*="circle closest-side"]'],
] as const)
  test(`${what} ends below the tabs in a low window, where it would be cut off`, async ({ page, home }) => {
    await page.setViewportSize({ width: 375, height: 667 });
    await open(page, home, 'DeviceDetail', ['Air', kind, { values: on }]);
    const tabs = await restOf(page.getByRole('tablist').first());
    const place = await restOf(page.locator(drawn));
    expect(place.y).toBeGreaterThanOrEqual(Math.floor(tabs.y + tabs.height));
  });
