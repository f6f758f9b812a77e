import type { Page } from '@playwright/test';
import type { RunningHome } from '../../simulator/server';
import { button, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { dragAcross, touch } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';

const bar = (page: Page) => page.getByRole('slider', { name: 'Brightness' });
const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });

/** Opens a light's page. `sent` expects exactly these commands since it was last asked. */
async function open(page: Page, home: RunningHome & Operator, name: string) {
  const { devices } = home.world.homes[0]!;
  const device = devices.find((each) => each.name === name)!;
  // First in the list, so that its tile is in sight.
  devices.sort((one, other) => Number(other === device) - Number(one === device));
  await signIn(page, undefined, `DeviceDetail?deviceId=${device.deviceId}`);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  let told = 0;
  async function sent(...commands: unknown[]) {
    const all = async () =>
      (await home.log()).filter(({ kind }) => kind === 'control').map(({ funNo, funVal }) => [funNo, funVal].join('='));
    await expect.poll(async () => (await all()).slice(told)).toEqual(commands);
    told += commands.length;
    // The lamp has answered.
    await expect.poll(async () => ((await home.state()) as { atRest?: boolean }).atRest).toBe(true);
  }
  return { deviceId: device.deviceId, sent };
}

/** Pushes the bar by a share of its travel, upwards if positive. Half a per cent more, for the bar cuts decimals off. */
async function push(page: Page, share: number) {
  // A push begins where the grip stands, so that must have stopped gliding.
  const grip = await bar(page).locator('> div').last().elementHandle();
  await grip!.waitForElementState('stable');
  const { x, y, width, height } = (await bar(page).boundingBox())!;
  const travel = height - 2 * 21;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + height / 2 - (share + 0.005) * travel, { steps: 8 });
  return () => page.mouse.up();
}

/** The tile of a light in a second window. */
async function tileElsewhere(page: Page, name: string) {
  const other = await page.context().newPage();
  await other.goto('/phone/Gallery?section=tiles');
  const tile = other.getByRole('group', { name, exact: true });
  await expect(tile).toBeVisible();
  await page.bringToFront();
  return tile;
}

// Each is pushed down by 30 %. A full bar first leaves its rounded end.
// prettier-ignore
const dimmers = [
  { name: 'Reading light', on: 'switch=true', from: 80, to: 50, recolour: undefined, off: 'switch=false' },
  { name: 'Ceiling light', on: 'switch=true', from: 80, to: 50, recolour: ['Natural', 'temp=4700'], off: 'switch=false' },
  { name: 'Light strip', on: 'bright=80', from: 80, to: 50, recolour: ['Cozy', 'temp=3000'], off: 'bright=0' },
  { name: 'Bedside lamp', on: 'switch=true', from: 70, to: 40, recolour: ['Green', 'hue2=120', 'sat=100'], off: 'switch=false' },
  { name: 'Globe lamp', on: 'switch=true', from: 70, to: 40, recolour: ['Green', 'hue=#555555', 'sat=100'], off: 'switch=false' },
  { name: 'Worktop light', on: 'bright=100', from: 100, to: 78, recolour: undefined, off: 'bright=0' },
];

for (const { name, on, from, to, recolour, off } of dimmers)
  test(`${name}: one command a gesture, and its tile in another window follows`, async ({ page, home }) => {
    const { sent } = await open(page, home, name);
    const tile = await tileElsewhere(page, name);
    await button(page, 'Turn on').click();
    await sent(on);
    await expect(tile).toContainText(`Brightness ${from}%`);
    await expect(bar(page)).toHaveAttribute('aria-valuetext', `${from}%`);

    const release = await push(page, -0.3);
    await expect(bar(page)).not.toHaveAttribute('aria-valuetext', `${from}%`);
    await sent();
    await release();
    await sent(`bright=${to}`);
    await expect(tile).toContainText(`Brightness ${to}%`);

    if (recolour) {
      await button(page, recolour[0]!).click();
      await sent(...recolour.slice(1));
    }
    await button(page, 'Turn off').click();
    await sent(off);
    await expect(tile).toContainText('Off');
    await expect(button(page, 'Turn on')).toBeVisible();
  });

test('a colour light keeps the chosen page and its hue under the finger', async ({ page, home }) => {
  const { deviceId, sent } = await open(page, home, 'Shelf light');
  await radio(page, 'Color control').click();
  await button(page, 'Blue').click();
  await sent('rgb=#0000FF');
  await expect(bar(page)).toHaveAttribute('aria-valuetext', '100%');
  await (
    await push(page, -0.5)
  )();
  await sent('rgb=#000094');

  // The lamp is in its colour mode now, and every step of the drag stores a value.
  await radio(page, 'Color temp').click();
  const finger = await touch(bar(page));
  await finger.move(60, -100);
  await expect(bar(page)).not.toHaveAttribute('aria-valuenow', '0');
  await finger.move(60, -300);
  await expect(radio(page, 'Color temp')).toBeChecked();
  await finger.release();
  await sent('bright=100');

  await toggle(page, 'White light').click();
  await (
    await push(page, 1.2)
  )();
  await sent('rgb_w=254');
  await button(page, 'Cozy').click();
  await sent('temp=3000');
  await expect(toggle(page, 'White light')).not.toBeChecked();

  // Somebody else chooses a colour.
  await home.value({ deviceId, funNo: 'lightmode', funVal: 3 });
  await expect(radio(page, 'Color control')).toBeChecked();
});

test('on a small phone the power button is in reach, and a long press on a colour only opens its editor', async ({ page, home }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  const { sent } = await open(page, home, 'Bedside lamp');
  await expect(button(page, 'Turn on')).toBeInViewport({ ratio: 1 });
  const finger = await touch(button(page, 'Green'));
  await expect(page).toHaveURL(/LightQuickSetting/);
  await finger.release();
  await sent();
});

test('on a small phone the presets of white light are whole', async ({ page, home }) => {
  await page.setViewportSize({ width: 375, height: 667 });
  await open(page, home, 'Desk lamp');
  await expect(button(page, 'Cozy')).toBeInViewport({ ratio: 1 });
});

test('deep dimming sends whole numbers, also in the fine range', async ({ page, home }) => {
  const { sent, deviceId } = await open(page, home, 'Desk lamp');
  await home.value({ deviceId, funNo: 'bright', funVal: '0.5' });
  await expect(toggle(page, 'Low brightness')).toBeChecked();
  await expect(page.getByText('Brightness 0.5%')).toBeVisible();
  await bar(page).press('ArrowUp');
  await sent('bright=0.51');

  await toggle(page, 'Deep').click();
  await (
    await push(page, -0.3)
  )();
  await sent('power_level=1');
  await expect(button(page, 'Turn off')).toBeVisible();

  await expect(page.getByRole('radiogroup', { name: 'Work mode' }).getByRole('radio')).toHaveText([/Party/, /Reading/, /Sleep/]);
  await radio(page, 'Sleep').click();
  await page.getByRole('radio', { name: 'Sleep', checked: true }).click();
  await sent('work_mode=3', 'work_mode=0');
});

test('a tap keeps the level, a pushed value waits for the finger, and a bar without a level is dead', async ({ page, home }) => {
  const { sent, deviceId } = await open(page, home, 'Dining light');
  await expect(bar(page)).toHaveAttribute('aria-valuenow', '60');
  await bar(page).click({ position: { x: 60, y: 280 } });
  await sent('bright=60');
  const release = await push(page, 0.2);
  await home.value({ deviceId, funNo: 'switch', funVal: 'false' });
  await expect(button(page, 'Turn on')).toBeVisible();
  await expect(bar(page)).toHaveAttribute('aria-valuenow', '80');
  await release();
  await sent('bright=80');

  const added = await page.request.post('/operator/device', { data: { kind: 'ajustlight', funs: 'switch', values: { switch: 'true' } } });
  await page.goto(`/phone/DeviceDetail?deviceId=${((await added.json()) as { deviceId: string }).deviceId}`);
  await (
    await push(page, 0.4)
  )();
  await button(page, 'Turn off').click();
  await sent('switch=false');
});

test('a dimmer that begins at 1 glows on at the foot of its bar, and says so', async ({ page, home }) => {
  placeDevices(home, ['Stairs', 'ajustlight', { facts: { bright: { min: 1 } }, values: { switch: 'true', bright: '50' } }]);
  const { sent } = await open(page, home, 'Stairs');
  const tile = await tileElsewhere(page, 'Stairs');
  await expect(bar(page)).toHaveAttribute('aria-valuetext', '50%');
  await (
    await push(page, -0.8)
  )();
  await sent('bright=1');
  await expect(bar(page)).toHaveAttribute('aria-valuetext', '1%');
  await expect(tile).toContainText('Brightness 1%');
  await button(page, 'Turn off').click();
  await sent('switch=false');
});

test('a touch or a slip on the bar of a dark lamp changes nothing, and the lamp comes back as it was', async ({ page, home }) => {
  placeDevices(home, ['Night lamp', 'hsvlight', { values: { switch: 'false', bright: '30' } }]);
  const { sent } = await open(page, home, 'Night lamp');
  await bar(page).click({ position: { x: 60, y: 280 } });
  for (const slip of [-0.1, 0.03]) await (await push(page, slip))();
  await button(page, 'Turn on').click();
  await sent('switch=true');
  await expect(bar(page)).toHaveAttribute('aria-valuetext', '30%');
});

test('a slip does not light a lamp whose least gear is 1, and a short push sets that gear', async ({ page, home }) => {
  const gears = { funs: 'switch dimgear', facts: { dimgear: { min: 1, max: 3 } }, values: { switch: 'false', dimgear: '2' } };
  placeDevices(home, ['Stairs', 'ajustlight', gears]);
  const { sent } = await open(page, home, 'Stairs');
  for (const slip of [-0.1, 0.03]) await (await push(page, slip))();
  await sent();
  await (
    await push(page, 0.3)
  )();
  await sent('dimgear=1');
  await expect(button(page, 'Turn off')).toBeVisible();
});

test('an ambient light takes a colour, a hue and an effect', async ({ page, home }) => {
  const { sent } = await open(page, home, 'Cove light');
  const hue = page.getByRole('slider', { name: 'Color control' });
  await button(page, 'Turn on').click();
  await radio(page, 'Green').click();
  await sent('switch=true', 'color=2');
  await expect(hue).toHaveAttribute('aria-valuenow', '106');
  home.simulation.activity.echo.next.push({ errorMsg: 'The controller is busy.' });
  await radio(page, 'Blue').click();
  await expectToast(page, 'The controller is busy.');
  await expect(radio(page, 'Green')).toBeChecked();
  await expect(hue).toHaveAttribute('aria-valuenow', '106');
  await sent('color=3');
  await (await dragAcross(hue, 0.2, 0.99)).release();
  await sent('hue2=300');
  await expect(radio(page, 'Green')).not.toBeChecked();
  await radio(page, 'Candle').click();
  await sent('effect=2');
});

test('effects of a plain lamp, and in a sheet that stays', async ({ page, home }) => {
  const { sent } = await open(page, home, 'Star ceiling');
  await button(page, 'Turn on').click();
  await radio(page, 'Flow').click();
  await sent('switch=true', 'work_mode=2');
  await expect(page.getByRole('img', { name: 'On', exact: true })).toBeVisible();

  await page.goto(`/phone/DeviceDetail?deviceId=${home.world.homes[0]!.devices.find(({ name }) => name === 'Globe lamp')!.deviceId}`);
  await button(page, 'Effect').click();
  await radio(page, 'Slow').click();
  await page.getByRole('radio', { name: 'Slow', checked: true }).click();
  await sent('color_cycle=1', 'color_cycle=1');
});

test('a wall switch shows the gangs that it has, and one key for all', async ({ page, home }) => {
  const { sent } = await open(page, home, 'Kitchen switch');
  await expect(page.getByRole('switch')).toHaveText(['Switch1', 'Switch2', 'Switch3']);
  await toggle(page, 'Switch2').click();
  await button(page, 'Turn off').click();
  await sent('switch2=true', 'switch=false');
  await expect(toggle(page, 'Switch2')).not.toBeChecked();
});

test('wheel and ring are taken only where they have colour', async ({ page }) => {
  await signIn(page, undefined, 'Gallery?section=sliders');
  await page.getByRole('tab', { name: 'Wheel' }).click();
  const wheel = page.getByRole('slider', { name: 'Wheel' });
  await wheel.click({ position: { x: 8, y: 8 } });
  await expect(wheel).toHaveAttribute('aria-valuetext', '#FFB061');
  await (await dragAcross(wheel, 0.5, -0.1)).release();
  await expect(wheel).toHaveAttribute('aria-valuetext', /^#00F.F.$/);

  await page.getByRole('tab', { name: 'Ring' }).click();
  const ring = page.getByRole('slider', { name: 'Ring' });
  await (await dragAcross(ring, 0.5, 0.9)).release();
  await expect(ring).toHaveText('4000K');
  await (await dragAcross(ring, 0.1, 0.9)).release();
  await expect(ring).toHaveText('4600K');
});
