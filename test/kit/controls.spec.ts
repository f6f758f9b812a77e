import type { Locator, Page } from '@playwright/test';
import { removeDevice } from '../../simulator/changes';
import { button, expectToast, field } from '../support/account';
import { placeDevices } from '../support/devices';
import { dragAcross, restOf, swipe, touch } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';

const open = (page: Page, section: string) => signIn(page, undefined, `Gallery?section=${section}`);
const slider = (page: Page, name: string) => page.getByRole('slider', { name, exact: true });
/** Half a slider's knob. */
const knob = { pad: 10 };

test('a typed number is brought into the range and onto its steps', async ({ page }) => {
  await open(page, 'sliders');
  for (const typed of ['31', '16.3', '16.6']) {
    await button(page, 'Edit: Temperature').click();
    await field(page, 'Temperature').fill(typed);
    await page.keyboard.press('Enter');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await expect(page.getByText(/^Sent/)).toHaveText('Sent: 30, 16.5');
});

test('a drag previews every step and sends one value; a disabled slider sends none', async ({ page }) => {
  await open(page, 'sliders');
  await (await dragAcross(slider(page, 'Locked'), 0.5, 0.9)).release();
  await slider(page, 'Locked').press('ArrowRight');

  const drag = await dragAcross(slider(page, 'Temperature'), 0.9, 4.5 / 14, knob);
  await expect(slider(page, 'Temperature')).toHaveAttribute('aria-valuetext', '20.5℃');
  await expect(page.getByText(/^Sent/)).toHaveText('Sent: nothing');
  await drag.release();
  await expect(page.getByText(/^Sent/)).toHaveText('Sent: 20.5');

  // Keys and discs stop at the range's end.
  await slider(page, 'Water').press('PageDown');
  await expect(button(page, 'Decrease')).toBeDisabled();
  await slider(page, 'Water').press('ArrowLeft');
  await button(page, 'Increase').click();
  await expect(page.getByText(/^Sent/)).toHaveText('Sent: 20.5, 16, 16.5');
});

test('switches, tabs, swiped rows and sorting need no finger', async ({ page }) => {
  await open(page, 'controls');
  await page.getByRole('switch', { name: 'Large' }).press('Space');
  await expect(page.getByRole('switch', { name: 'Small' })).toBeChecked();
  await page.getByRole('tab', { name: 'Year' }).first().press('Space');
  await expect(page.getByRole('tab', { name: 'Year', selected: true })).toHaveCount(2);
  await slider(page, 'Hall').press('ArrowDown');
  await expect(slider(page, 'Kitchen')).toHaveAttribute('aria-valuenow', '1');

  await open(page, 'rows');
  await expect(button(page, 'Remove')).toHaveCount(0);
  await button(page, 'More: Nora').press('Enter');
  for (const key of ['Tab', 'Tab', 'Enter']) await page.keyboard.press(key);
  await expect(button(page, 'Nora Member')).toHaveCount(0);
});

test('a swipe shows the keys of one row at a time and is no tap', async ({ page }) => {
  await open(page, 'rows');
  // Of the second swipe the app notices a single step, as on a slow phone.
  for (const [who, steps] of [
    ['Nora', 8],
    ['Jonas', 1],
  ] as const) {
    await (await dragAcross(button(page, `${who} Member`), 0.9, 0.3, { steps })).release();
    await expect(button(page, `More: ${who}`)).toHaveAttribute('aria-expanded', 'true');
    // At once: what a tap says leaves by itself.
    expect(await page.getByRole('status').count()).toBe(0);
  }
  await expect(button(page, 'More: Nora')).toHaveAttribute('aria-expanded', 'false');
  await button(page, 'Edit').click();
  await expectToast(page, 'Edit Jonas');
  await expect(button(page, 'Edit')).toHaveCount(0);
});

test('a switch whose owner asks first stays until the answer is yes', async ({ page }) => {
  await open(page, 'rows');
  const night = page.getByRole('switch', { name: 'Soft light at night' });
  await night.click();
  await button(page, 'Cancel').click();
  await expect(night).toBeChecked();
  await night.click();
  await button(page, 'OK').click();
  await expect(night).not.toBeChecked();
});

test('a switch stays when the mouse marks the words beside it and comes over it', async ({ page }) => {
  await signIn(page, undefined, 'SystemSettingScreen');
  const control = page.getByRole('switch', { name: /^Local control/ });
  // Also after a drag that was too quick to be shown as a press.
  const quick = await dragAcross(control, 0.2, 0.6, { steps: 1 });
  await quick.move(0.2);
  await quick.release();
  const { release } = await dragAcross(control, -2, 1);
  await release();
  await expect(control).not.toBeChecked();
});

test('a button that floats stays when the mouse is pressed elsewhere and comes over it', async ({ page }) => {
  await signIn(page, undefined, 'FloorManagementScreen');
  const add = button(page, 'Add floor');
  await add.click();
  await button(page, 'Back').last().click();
  await expect(page.getByRole('heading', { name: 'Add floor' })).toHaveCount(0);
  const before = await restOf(add);
  const { release } = await dragAcross(add, -2, 0.8);
  await release();
  expect(await restOf(add)).toEqual(before);
});

test('a switch follows the finger, and flips only when it is let go on the other side', async ({ page }) => {
  await open(page, 'controls');
  const large = page.getByRole('switch', { name: 'Large' });
  const thumb = async () => (await large.locator('div div').last().boundingBox())!.x;
  await large.click({ trial: true });
  const start = await thumb();
  const drag = await dragAcross(large, 0.3, 0.55);
  await expect.poll(async () => (await thumb()) - start).toBeCloseTo(11, -0.5);
  await drag.move(0.3);
  await drag.release();

  const finger = await touch(large);
  await finger.move(60, 2);
  await expect(large).not.toBeChecked();
  await finger.release();
  await expect(large).toBeChecked();
  await large.tap();
  await expect(large).not.toBeChecked();
});

test('the end of a drag is no tap, but the next tap counts, though the page is still busy', async ({ page }) => {
  const tapAfterDrag = async (control: Locator, x: number) => {
    const box = await restOf(control);
    const finger = await touch(control);
    await finger.move(x, 0);
    await finger.move(-x, 0);
    await page.evaluate(() => {
      const work = () => {
        for (const end = Date.now() + 300; Date.now() < end;);
      };
      addEventListener('touchend', work, { once: true });
    });
    await Promise.all([finger.release(), page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2)]);
  };
  await open(page, 'controls');
  const large = page.getByRole('switch', { name: 'Large' });
  await tapAfterDrag(large, 60);
  await expect(large).toBeChecked();

  await signIn(page, undefined, 'FloorManagementScreen');
  const add = button(page, 'Add floor');
  await (await dragAcross(add, 0.5, -0.5)).release();
  await tapAfterDrag(add, -60);
  await expect(page.getByRole('heading', { name: 'Add floor' })).toBeVisible();
});

test('a sortable list is pulled to load anew, but not by a row that is being moved', async ({ page }) => {
  await open(page, 'controls');
  const list = page.getByRole('group', { name: 'DragSortGrid' });
  const moving = await touch(list.getByText('Hall'));
  await expect.poll(async () => (await slider(page, 'Hall').boundingBox())!.width).toBeGreaterThan(380);
  await moving.move(0, 200);
  await moving.release();
  await expect(slider(page, 'Hall')).toHaveAttribute('aria-valuenow', '3');
  await expect(page.getByRole('status')).toHaveCount(0);

  await swipe(list.getByText('Kitchen'), 0, 300);
  await expectToast(page, 'Loaded anew');
});

test('a pulled list returns to its place, also when a second finger touches it', async ({ page }) => {
  await open(page, 'pages');
  const list = page.getByText('Pull down');
  const { x, y } = await restOf(list);
  const session = await page.context().newCDPSession(page);
  const fingers = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ways: number[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: ways.map((way, id) => ({ x: x + 20 + 60 * id, y: y + 5 + way, id })) });
  await fingers('touchStart', 0);
  for (const way of [20, 40, 60]) await fingers('touchMove', way);
  await expect.poll(async () => (await list.boundingBox())!.y).toBeGreaterThan(y + 20);
  await fingers('touchStart', 60, 0);
  await fingers('touchEnd');
  await expect.poll(async () => (await list.boundingBox())!.y).toBe(y);
});

test('a pulled page returns to its place, also when another phone has deleted what the finger is on', async ({ page, home }) => {
  const [lamp, heater] = placeDevices(home, ['Old lamp', 'templight'], ['Heater', 'templight']);
  await signIn(page, undefined, `RoomDetailScreen?roomId=${lamp.roomId}`);
  const [gone, other] = [lamp, heater].map(({ name }) => page.getByRole('button', { name }));
  const { y } = await restOf(other!);
  const finger = await touch(gone!);
  await finger.move(0, 60);
  await expect.poll(async () => (await other!.boundingBox())!.y).toBeGreaterThan(y + 20);
  removeDevice(home.simulation, home.world.homes[0]!, lamp);
  await expect(gone!).toHaveCount(0);
  await finger.release();
  await expect.poll(async () => (await other!.boundingBox())!.y).toBeLessThanOrEqual(y);
});

test('the search bar tells of a submitted text and of clearing', async ({ page }) => {
  await open(page, 'controls');
  await page.getByRole('searchbox').fill('lamp');
  await expect(page.getByRole('status')).toHaveCount(0);
  await page.keyboard.press('Enter');
  await expectToast(page, 'Search for "lamp"');
  await button(page, 'Clear').click();
  await expectToast(page, 'Search for ""');
  await expect(button(page, 'Clear')).toHaveCount(0);
});

test('the screen that edits a text stays until its owner has taken it', async ({ page }) => {
  await open(page, 'rows');
  await button(page, 'Name Floor lamp').click();
  await button(page, 'Clear').click();
  await button(page, 'Save').click();
  await expectToast(page, 'Please enter something');
  await field(page, 'Name').fill('Kitchen');
  await button(page, 'Save').click();
  await expectToast(page, 'That name is taken');
  await field(page, 'Name').fill('Reading lamp');
  await button(page, 'Save').click();
  await expect(button(page, 'Name Reading lamp')).toBeVisible();
});

test('panel widgets control a device: one message a drag, with its half degree @quirks', async ({ page, home }) => {
  const sent = async () =>
    (await home.log()).filter(({ kind }) => kind === 'control').map(({ funNo, funVal }) => [funNo, funVal].join('='));
  await open(page, 'panel');
  const heating = page.getByRole('group', { name: 'Floor heating' });
  await heating.getByRole('button', { name: 'More settings' }).click();
  await button(page, 'CommonSliderModal').click();

  const bar = page.getByRole('dialog', { name: 'Set temperature' }).getByRole('slider');
  const min = Number(await bar.getAttribute('aria-valuemin'));
  const max = Number(await bar.getAttribute('aria-valuemax'));
  const drag = await dragAcross(bar, 0.9, (20.5 - min) / (max - min), knob);
  await expect(page.getByText('Set temperature 20.5')).toBeAttached();
  // What the device reports meanwhile doesn't take the slider out of the hand.
  const { deviceId } = (await home.state()).homes.flatMap(({ devices }) => devices).find(({ name }) => name === 'Floor heating')!;
  await home.value({ deviceId, funNo: 'settemp', funVal: 28 });
  await drag.release();
  await expect.poll(sent).toEqual(['settemp=20.5']);
  await expect(bar).toHaveAttribute('aria-valuenow', '20.5');

  await page.keyboard.press('Escape');
  await button(page, /^More Expand/).click();
  await page.getByRole('switch', { name: 'Child lock' }).click();
  await button(page, 'Close').click();
  await heating.getByRole('button', { name: 'Turn off' }).click();
  await expect(heating.getByRole('button', { name: 'More settings' })).toBeDisabled();
  await expect.poll(sent).toEqual(['settemp=20.5', 'lockingstate=true', 'switch=false']);

  await page.getByRole('group', { name: 'Amplifier' }).getByRole('button', { name: 'Turn on' }).click();
  await button(page, 'Source HDMI 1').click();
  await page.getByRole('radio', { name: 'Optical' }).click();
  await expect(page.getByRole('radio', { checked: true })).toHaveText('Optical');
});

test('a finger that scrolls over a slider sets nothing, and one that drags in a pager turns no page', async ({ page }) => {
  await open(page, 'sliders');
  // Nobody's thumb moves straight up.
  for (const sideways of [3, 80]) await swipe(slider(page, 'Temperature'), sideways, -120);

  await page.getByRole('tab', { name: 'Column' }).click();
  await swipe(slider(page, 'Column'), -180, -160);
  await expect(slider(page, 'Column')).toHaveAttribute('aria-valuenow', '100');
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Column');
  await expect(page.getByText(/^Sent/)).toHaveText('Sent: nothing');
});
