import type { Locator, Page } from '@playwright/test';
import { button, expectToast, field } from '../support/account';
import { dragDown, restOf, touch } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';

const row = (page: Page, title: string) => page.getByRole('button').filter({ has: page.getByText(title, { exact: true }) });
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true });
const wheel = (page: Page, name: string) => page.getByRole('spinbutton', { name, exact: true });

async function middleOf(target: Locator) {
  const { x, y, width, height } = await restOf(target);
  return { x: x + width / 2, y: y + height / 2 };
}

const drag = async (target: Locator, way: number) => dragDown(target.page(), await middleOf(target), way);

test.beforeEach(({ page }) => signIn(page, undefined, 'Gallery?section=asking'));

test('pop-ups lie on each other, and each way back closes the upper one only', async ({ page }) => {
  await row(page, 'show, under dialogs').click();
  for (const back of [() => page.keyboard.press('Escape'), () => page.evaluate(() => history.back()), () => page.mouse.click(20, 100)]) {
    await button(page, 'Rename').click();
    await expect(field(page, 'Preset name')).toBeFocused();
    await expect(button(page, 'Done')).toBeHidden();
    await back();
    await expect(page.getByText('Preset name')).toHaveCount(0);
    await expect(dialog(page, 'Preset')).toBeVisible();
  }
  await button(page, 'Done').click();
  await expect(row(page, 'show, under dialogs')).toContainText('"done"');
});

test('a dialog takes the place of the last, and leaves nothing behind that takes a tap', async ({ page }) => {
  await row(page, 'confirm over choose').click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await expect(page.getByText('Every day')).toHaveCount(0);
  await button(page, 'Delete').click();
  await expect(row(page, 'confirm over choose')).toContainText('true');

  await row(page, 'show, as a dialog').click();
  await button(page, 'Copy').click();
  await expect(row(page, 'show, as a dialog')).toContainText('482915');
  await row(page, 'choose').scrollIntoViewIfNeeded();
  const { x, y } = (await row(page, 'choose').boundingBox())!;
  await page.mouse.click(x + 20, y + 20);
  await expect(dialog(page, 'Repeat')).toBeVisible();
});

test('OK takes the time that the wheels show, even while they spin', async ({ page }) => {
  await row(page, 'pickerShow').click();
  await restOf(wheel(page, 'Wake up 1'));
  await wheel(page, 'Wake up 1').hover();
  const rolled = await page.evaluateHandle(() => {
    const seen = { scrollsPage: true };
    addEventListener('wheel', (event) => (seen.scrollsPage = !event.defaultPrevented));
    return seen;
  });
  await page.mouse.wheel(0, 100);
  await expect(wheel(page, 'Wake up 1')).toHaveAttribute('aria-valuetext', '07');
  expect(await rolled.jsonValue()).toEqual({ scrollsPage: false });
  for (let step = 0; step < 5; step++) await wheel(page, 'Wake up 2').press('ArrowUp');
  await button(page, 'OK').dispatchEvent('click');
  await expect(row(page, 'pickerShow')).toContainText('["07","30"]');

  await row(page, 'pickerShow').click();
  const ok = await button(page, 'OK').elementHandle();
  const minutes = await wheel(page, 'Wake up 2').elementHandle();
  const lift = await drag(wheel(page, 'Wake up 2'), -120);
  await lift();
  // The finger went three rows; the rest is the throw.
  await expect(wheel(page, 'Wake up 2')).toHaveAttribute('aria-valuetext', /^[345]/);
  // In one go, so that the wheel can't move between the look and the press.
  const inBand = await page.evaluate(
    ([press, turning]) => {
      const band = turning!.getBoundingClientRect();
      const rows = [...turning!.querySelectorAll('[aria-hidden]')];
      const middle = band.top + band.height / 2;
      const seen = rows.find((row) => row.getBoundingClientRect().bottom > middle)!.textContent;
      (press as HTMLElement).click();
      return seen;
    },
    [ok, minutes],
  );
  // A row that entered the band in this very frame is reported with the next render.
  await expect(row(page, 'pickerShow')).toContainText(new RegExp(`"06","(${inBand}|${Number(inBand) - 1})"`));
});

test('a wheel comes to rest and takes the next drag after a finger that left its sheet', async ({ page }) => {
  await row(page, 'pickerShow').click();
  const minutes = wheel(page, 'Wake up 2');
  for (const way of [-500, -120]) {
    const before = await minutes.getAttribute('aria-valuetext');
    const lift = await drag(minutes, way);
    await lift();
    await expect(minutes).not.toHaveAttribute('aria-valuetext', before!);
    // The row that it names stands in its middle.
    const offMiddle = () =>
      minutes.evaluate((turning) => {
        const middle = (element: Element) => element.getBoundingClientRect().top + element.getBoundingClientRect().height / 2;
        const chosen = [...turning.querySelectorAll('[aria-hidden]')].find(({ textContent }) => textContent === turning.ariaValueText);
        return chosen && Math.abs(middle(chosen) - middle(turning));
      });
    await expect.poll(offMiddle).toBeLessThan(1);
  }
});

test('a cascade follows its first wheel, and cancelled wheels open where they were', async ({ page }) => {
  await row(page, 'pickerShow, cascade').click();
  const { x, y } = await middleOf(wheel(page, 'Room 1'));
  await page.mouse.click(x, y + 42);
  await expect(wheel(page, 'Room 2')).toHaveAttribute('aria-valuetext', 'Bedroom');
  await button(page, 'OK').click();
  await expect(row(page, 'pickerShow, cascade')).toContainText('["Upstairs","Bedroom"]');

  for (const way of ['Cancel', 'OK']) {
    await row(page, 'WheelPickerModal').click();
    await wheel(page, 'Night light starts 1').press('ArrowDown');
    await expect(wheel(page, 'Night light starts 1')).toHaveAttribute('aria-valuetext', '21');
    await button(page, way).click();
  }
  await expect(row(page, 'WheelPickerModal')).toContainText('[21,30]');
});

test('a typed number is checked and brought into its range', async ({ page }) => {
  await row(page, 'askNumber').click();
  const type = async (text: string) => {
    await field(page, 'Temperature').fill(text);
    await page.keyboard.press('Enter');
  };
  await button(page, 'Edit 20.0°C').click();
  await type('warm');
  await expectToast(page, 'Please enter a number');
  await type('31');
  await expect(button(page, 'Increase')).toBeDisabled();
  await button(page, 'Edit 30.0°C').click();
  await type('20,9');
  await button(page, 'Edit 21.0°C').waitFor();
  await button(page, 'Decrease').click();
  await button(page, 'OK').click();
  await expect(row(page, 'askNumber')).toContainText('20.5');
});

test('the keyboard alone answers, and finds its place again', async ({ page }) => {
  await row(page, 'choose').press('Enter');
  await expect(dialog(page, 'Repeat')).toBeFocused();
  for (const key of ['Tab', 'Tab', 'Enter']) await page.keyboard.press(key);
  await expect(row(page, 'choose')).toContainText('Every day');
  await expect(row(page, 'choose')).toBeFocused();

  await row(page, 'askText').press('Enter');
  await field(page, 'Rename device').fill('  ');
  await page.keyboard.press('Enter');
  await expect(field(page, 'Rename device')).toHaveAttribute('aria-invalid', 'true');
  await page.keyboard.type('Lamp');
  await page.keyboard.press('Enter');
  await expect(row(page, 'askText')).toContainText('Lamp');

  await row(page, 'askTextInDialog').press('Enter');
  await field(page, 'Scene name').press('Home');
  await page.keyboard.type('Late ');
  await page.keyboard.press('Enter');
  await expect(row(page, 'askTextInDialog')).toContainText('Late Evening');
});

test('a sheet follows the finger and leaves with a pull, unless its list is scrolled', async ({ page }) => {
  await row(page, 'choose, of many').click();
  const top = async () => (await dialog(page, 'Channel').boundingBox())!.y;
  await button(page, '39').scrollIntoViewIfNeeded();
  await restOf(button(page, '30'));
  const atRest = await top();
  const liftFromList = await drag(button(page, '30'), 150);
  expect(await top()).toBe(atRest);
  await liftFromList();
  await page.keyboard.press('Escape');

  await row(page, 'choose, of many').click();
  const lift = await drag(button(page, '02'), 150);
  await expect.poll(top).toBeCloseTo(atRest + 150, -1);
  await lift();
  await expect(page.getByText('Channel')).toHaveCount(0);
  await expect(row(page, 'choose, of many')).toContainText('no answer');
});

test('a sheet returns to its place when what the finger is on goes meanwhile, and takes the next tap', async ({ page }) => {
  await row(page, 'choose, of many').click();
  const top = async () => (await dialog(page, 'Channel').boundingBox())!.y;
  await restOf(button(page, '02'));
  const atRest = await top();
  const finger = await touch(button(page, '02'));
  await finger.move(0, 60);
  await expect.poll(top).toBeCloseTo(atRest + 60, -1);
  await button(page, '02').evaluate((gone) => gone.remove());
  await finger.release();
  await expect.poll(top).toBe(atRest);
  await button(page, '05').tap();
  await expect(row(page, 'choose, of many')).toContainText('5');
});

test('on a phone held sideways the field and the keys of a question stand above the keyboard', async ({ page }) => {
  for (const [question, name] of [
    ['askText', 'Rename device'],
    ['askText, more lines', 'Announcement'],
    ['askTextInDialog', 'Scene name'],
  ] as const) {
    await page.setViewportSize({ width: 812, height: 375 });
    await row(page, question).click();
    await expect(field(page, name)).toBeFocused();
    // The browser shrinks the page for its keyboard.
    await page.setViewportSize({ width: 812, height: 170 });
    for (const control of [field(page, name), button(page, 'Cancel'), button(page, 'OK')])
      await expect(control).toBeInViewport({ ratio: 1 });
    await button(page, 'Cancel').click();
  }
});
