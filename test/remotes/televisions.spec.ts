import type { Page } from '@playwright/test';
import { TV_KEY } from '../../simulator/lan/television';
import { openPage, tab } from '../covers/open';
import { answer, openFor } from '../settings/helpers';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { swipe, touch } from '../support/drag';
import { expect, test } from '../support/fixture';
import { requests } from '../support/tiles';

const json = (value: object) => JSON.stringify(value);
const sony = (ip: string, password = TV_KEY) => ({ properties: { ip, password } });

test('a television begins with seven shortcuts, which can be sorted out and stay @quirks', async ({ page, home }) => {
  const [tv] = placeDevices(home, ['Lounge TV', 'sonytv', sony('192.168.1.31')]);
  const sent = await openPage(page, home, tv);
  for (const name of ['Home', 'Menu', 'Volume+', 'Volume-', 'Mute', 'Switch']) await expect(button(page, name)).toBeVisible();
  await button(page, 'Home').click();
  await button(page, 'Switch').click();
  await sent('keyclick=006', 'switch=true');

  await button(page, 'Menu').click({ delay: 800 });
  await page.getByRole('checkbox', { name: 'Menu' }).click();
  await button(page, 'Delete').click();
  await answer(page);
  await expect(button(page, 'Volume+')).toBeVisible();
  await expect(button(page, 'Menu')).toBeHidden();
  await page.reload();
  await expect(button(page, 'Volume+')).toBeVisible();
  await expect(button(page, 'Menu')).toBeHidden();
  expect(await requests(home, '/device/addSelfBtns')).toHaveLength(1);

  // Whoever goes back during a slow deletion stays on the television's page.
  await button(page, 'Mute').click({ delay: 800 });
  await page.getByRole('checkbox', { name: 'Mute' }).click();
  await home.fault({ path: '/device/delSelfBtns', kind: 'delay', ms: 1500, times: 1 });
  const deleted = page.waitForResponse('**/delSelfBtns*');
  await button(page, 'Delete').click();
  await answer(page);
  await button(page, 'Done').click();
  await deleted;
  await expect(button(page, 'Mute')).toBeHidden();
  await expect(button(page, 'Volume+')).toBeVisible();
});

test('arrows and gestures send the same codes, however long a finger rests', async ({ page, home, clocks }) => {
  const [tv] = placeDevices(home, ['TV', 'samsung_tv']);
  const sent = await openPage(page, home, tv);
  for (const key of ['Up', 'Right', 'Left', 'Down', 'OK']) await button(page, key).click();
  await sent('keyclick=3', 'keyclick=6', 'keyclick=5', 'keyclick=4', 'keyclick=7');

  await button(page, 'Use gestures').click();
  const pad = page.locator('[role=button][aria-label="Use gestures"]');
  await swipe(pad, 0, -60);
  await swipe(pad, 60, 20);
  await swipe(pad, -60, 20);
  await swipe(pad, 10, 60);
  const finger = await touch(pad);
  await clocks.advance(5000);
  await finger.release();
  await sent('keyclick=3', 'keyclick=6', 'keyclick=5', 'keyclick=4', 'keyclick=7');
  await expect(tab(page, 'Device')).toHaveAttribute('aria-selected', 'true');
});

async function chooseInput(page: Page) {
  await tab(page, 'Menu').click();
  await button(page, 'Input source settings').click();
  await expect(page.getByRole('radio', { name: 'HDMI 1' })).toBeChecked();
  await page.getByRole('radio', { name: 'HDMI 2' }).click();
}

for (const via of ['direct', 'relay'] as const)
  test(`apps, inputs and volumes come from the television itself, via "${via}"`, async ({ page, home }) => {
    const [tv] = placeDevices(home, ['TV', 'sonytv', sony('192.168.1.31')]);
    if (via === 'relay') await home.phone({ network: 'mobile' });
    const sent = await openPage(page, home, tv);
    await chooseInput(page);
    await sent(`source=${json({ uri: 'extInput:hdmi?port=2' })}`);
    await button(page, 'Volume').click();
    await page.getByRole('slider', { name: 'headphone Volume' }).press('ArrowRight');
    await sent(`vol=${json({ target: 'headphone', value: '11' })}`);
    const asked = (await home.log()).filter(({ kind }) => kind === 'lan');
    expect(new Set(asked.map((entry) => entry.via))).toEqual(new Set([via]));
  });

test('a volume key moves the volume that the television has by now, also while that is unknown', async ({ page, home }) => {
  const [tv] = placeDevices(home, ['TV', 'sonytv', sony('192.168.1.31')]);
  const sent = await openPage(page, home, tv);
  await expect.poll(async () => (await home.log()).filter(({ kind }) => kind === 'lan')).not.toEqual([]);
  await expect(button(page, 'Home')).toBeVisible();
  for (let press = 0; press < 3; press++) await button(page, 'Volume+').click();
  await home.phoneAction('volumeUp');
  await sent(...Array.from({ length: 4 }, () => 'keyclick=030'));

  tv.properties.password = 'changed';
  await page.reload();
  await expect(page.getByRole('status')).toHaveText("The TV doesn't accept the key");
  await home.phoneAction('volumeUp');
  await sent('keyclick=030');
  expect(json(await home.log())).not.toContain('changed');
});

test('a slow television is asked once for each row, and its answer opens nothing on another page', async ({ page, home }) => {
  const [tv] = placeDevices(home, ['TV', 'sonytv', sony('192.168.1.31')]);
  await openPage(page, home, tv);
  const asked = async () => (await home.log()).filter(({ kind }) => kind === 'lan').length;
  await expect.poll(asked).toBe(1);
  await tab(page, 'Menu').click();
  tv.commands = { manner: 'slow' };
  const answered = page.waitForResponse(/sony\/system/);
  await button(page, 'LED setting').click();
  await button(page, 'LED setting').click();
  await button(page, 'Power saving').click();
  await expect.poll(asked).toBe(3);
  await button(page, 'Settings').click();
  await expect(button(page, 'Delete')).toBeVisible();
  home.simulation.advanceClock(4000);
  await (await answered).finished();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await asked()).toBe(3);
});

test('a television that did not answer says so, and is asked directly again when another of its pages opens', async ({ page, home }) => {
  const [simple, tv] = placeDevices(home, ['Simple TV', 'sonytv_tcp', sony('192.168.1.32')], ['TV', 'sonytv', sony('192.168.1.31', '')]);
  simple.commands = tv.commands = { manner: 'refuses' };
  await openPage(page, home, simple);
  await button(page, 'Start app').click();
  await expect(page.getByRole('status')).toHaveText("The TV doesn't answer");

  await openPage(page, home, tv);
  const used = async () => (await home.log()).flatMap(({ deviceId, via }) => (deviceId === tv.deviceId && via ? [via] : []));
  await expect.poll(used).toEqual(['direct', 'relay']);
  tv.commands = { manner: 'fine' };
  await tab(page, 'Menu').click();
  await button(page, 'Volume').click();
  await expect(page.getByRole('slider', { name: 'headphone Volume' })).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'Audio settings').click();
  await expect(page.getByText('TV position')).toBeVisible();
  expect(await used()).toEqual(['direct', 'relay', 'relay', 'direct']);
});

test('a television that refuses its new place stays on the table', async ({ page, home }) => {
  const [tv] = placeDevices(home, ['TV', 'sonytv', sony('192.168.1.31')]);
  await openFor(page, tv, 'SpeakerConfig');
  const place = button(page, /^TV position/);
  await expect(place).toContainText('On a table');
  home.simulation.activity.echo.next.push({ errorMsg: 'The TV is busy.' });
  for (const shown of ['On a table', 'On the wall']) {
    await place.click();
    await button(page, 'On the wall').click();
    await expect(place).toContainText(shown);
  }
});
