import type { Page, Route } from '@playwright/test';
import { button } from '../support/account';
import { restOf, touch } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';

const gallery = (page: Page) => signIn(page, undefined, 'Gallery?section=pick');
const sheet = (page: Page) => page.getByRole('dialog');
const chip = (page: Page, name: string) => sheet(page).getByLabel(name, { exact: true }).and(page.locator('[aria-checked]'));
const rows = (page: Page) => page.getByRole('checkbox', { name: /^(?!Select all)/ });
const row = (page: Page, name: string) => page.getByRole('checkbox', { name });

async function search(page: Page, text: string) {
  await page.getByRole('searchbox').fill(text);
  await page.keyboard.press('Enter');
}

async function filterBy(page: Page, name: string) {
  await button(page, 'Filter').click();
  await chip(page, name).click();
  await sheet(page).getByRole('button', { name: 'OK' }).click();
  await expect(sheet(page)).toBeHidden();
}

test('a filter by room, two ticks: exactly those come back, and an untick outlives an empty search @quirks', async ({ page }) => {
  await gallery(page);
  await button(page, 'Devices').click();
  await search(page, 'shower ');
  await expect(row(page, 'Shower light')).toContainText('Upstairs - Bathroom');
  await button(page, 'Clear').click();
  await filterBy(page, 'Bedroom');
  await expect(rows(page).filter({ hasNotText: 'Bedroom' })).toHaveCount(0);
  await row(page, 'Bedside lamp').click();
  await row(page, 'Humidifier').click();
  await expect(row(page, 'Select all (2)')).not.toBeChecked();

  // What is not confirmed is forgotten.
  await button(page, 'Filter').click();
  await button(page, 'Reset').click();
  await page.keyboard.press('Escape');
  await expect(sheet(page)).toBeHidden();
  await button(page, 'Filter').click();
  await expect(chip(page, 'Bedroom')).toBeChecked();
  await page.keyboard.press('Escape');

  await button(page, 'OK').last().click();
  await button(page, 'Devices Bedside lamp, Humidifier').click();
  await filterBy(page, 'Bedroom');
  await row(page, 'Bedside lamp').click();
  await search(page, 'nonsense');
  await expect(page.getByText('No data yet')).toBeVisible();
  await button(page, 'Clear').click();
  await expect(row(page, 'Bedside lamp')).not.toBeChecked();

  // A tick out of sight counts.
  await search(page, 'bedside lamp');
  await button(page, 'OK').click();
  await expect(button(page, 'Devices Humidifier')).toBeVisible();
});

test('OK does nothing until the list has loaded', async ({ page, home }) => {
  await gallery(page);
  await expect(button(page, /^New timer/)).toBeVisible();
  await home.fault({ path: '/device/getAllDeviceList', kind: 'refuse', ms: 500, times: 100 });
  await button(page, 'One device').click();
  await button(page, 'OK').click();
  await expect(page.getByText('Loading failed')).toBeVisible();
  await button(page, 'OK').click();

  await home.fault();
  await button(page, 'Retry').click();
  await page.getByRole('radio').nth(0).click();
  await page.getByRole('radio').nth(1).click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(1);
  await button(page, 'Back').click();
  await expect(button(page, 'One device')).toBeVisible();
});

test('a save that fails says why and keeps the ticks; going back then hands over nothing', async ({ page }) => {
  await gallery(page);
  await button(page, 'A save that fails').click();
  await row(page, 'Floor lamp').click();
  await button(page, 'OK').click();
  await expect(page.getByRole('status')).toHaveText('Not all were taken');
  await expect(row(page, 'Floor lamp Lounge Same name')).toBeChecked();
  await button(page, 'Back').click();
  await expect(button(page, 'A save that fails')).toBeVisible();
});

test('a device that another phone deletes leaves the list, and its tick with it', async ({ page, home }) => {
  const lamp = home.world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!;
  await gallery(page);
  await button(page, 'Devices').click();
  await row(page, 'Floor lamp').click();
  await row(page, 'Light strip').click();
  await expect.poll(async () => (await home.push('device_modify', { deviceId: lamp.deviceId, modifyType: 2 })).reached).toBe(1);
  await expect(row(page, 'Floor lamp')).toHaveCount(0);
  await button(page, 'OK').click();
  await expect(button(page, 'Devices Light strip')).toBeVisible();
});

test('OK saves once, however often it is pressed, and a save that outlasts its screen closes no other', async ({ page }) => {
  await gallery(page);
  await button(page, 'A save over the network').click();
  await row(page, 'Floor lamp').click();
  const saves: Route[] = [];
  await page.route('**/getMainPageInfoV2*', (route) => void saves.push(route));
  await button(page, 'OK').dblclick();
  await button(page, 'OK').click();
  await button(page, 'Back').click();
  await button(page, 'One device').click();
  await page.getByRole('radio').first().click();
  expect(saves).toHaveLength(1);

  await Promise.all([page.waitForResponse('**/getMainPageInfoV2*'), saves[0]!.continue()]);
  await page.getByRole('radio', { name: 'Television' }).click();
  await button(page, 'OK').click();
  await expect(button(page, 'One device Television')).toBeVisible();
});

test('OK on a screen that has saved and is on its way out saves no second time', async ({ page }) => {
  await gallery(page);
  await button(page, 'A save over the network').click();
  await row(page, 'Floor lamp').click();
  const saves: string[] = [];
  page.on('request', (request) => request.url().includes('getMainPageInfoV2') && saves.push(request.url()));
  await button(page, 'OK').evaluate(async (ok: HTMLElement) => {
    for (; ok.isConnected; await new Promise((resolve) => setTimeout(resolve))) ok.click();
  });
  await expect(button(page, 'A save over the network Floor lamp')).toBeVisible();
  expect(saves).toHaveLength(1);
});

test('a pull loads the list anew and keeps the ticks', async ({ page }) => {
  await gallery(page);
  await button(page, 'Devices').click();
  await restOf(row(page, 'Light strip'));
  await row(page, 'Light strip').click();
  const finger = await touch(row(page, 'Light strip'));
  await finger.move(0, 300);
  await Promise.all([page.waitForResponse(/getAllDeviceList/), finger.release()]);
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await expect(row(page, 'Light strip')).toBeChecked();
});

test('the wheels of floors and rooms open on the room chosen last', async ({ page }) => {
  await gallery(page);
  await button(page, 'selectRoom').click();
  for (const at of [0, 1]) await sheet(page).getByRole('spinbutton').nth(at).press('ArrowUp');
  await button(page, 'OK').click();
  await button(page, /^selectRoom Upstairs - /).click();
  await expect(sheet(page).getByRole('spinbutton').first()).toHaveAttribute('aria-valuetext', 'Upstairs');
});

test('a home without rooms says so when one is to be chosen, and offers the first as soon as there is one', async ({ page, home }) => {
  const [ground] = home.world.homes[0]!.floors;
  home.world.homes[0]!.floors = [];
  await signIn(page, undefined, 'AddSceneScreen');
  await button(page, /^Room/).click();
  await expect(page.getByRole('status')).toHaveText('No rooms yet');
  home.world.homes[0]!.floors = [ground!];
  await button(page, /^Room/).click();
  await sheet(page).getByRole('button', { name: 'OK' }).click();
  await expect(button(page, /^Room/)).toContainText('Ground floor - Lounge');
});

test('a floor and a room; none only where that is allowed', async ({ page }) => {
  await gallery(page);
  await button(page, 'Place').click();
  await expect(chip(page, 'Lounge')).toBeChecked();
  await chip(page, 'Attic').click();
  await button(page, 'OK').click();
  await expect(page.getByRole('status')).toHaveText('Please select a room');

  // The sheet makes way for the screen that adds a room, and comes back.
  await button(page, 'Add Room').click();
  await expect(sheet(page)).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Add Room' })).toBeVisible();
  await page.getByRole('radio', { name: 'Gym' }).click();
  await button(page, 'OK').click();
  await chip(page, 'Attic').click();
  await expect(chip(page, 'Gym')).toBeChecked();
  await chip(page, 'Upstairs').click();
  await chip(page, 'Study').click();
  await button(page, 'OK').click();
  await expect(button(page, 'Place Upstairs, Study')).toBeVisible();

  await button(page, 'Room optional').click();
  await chip(page, 'Study').click();
  await button(page, 'OK').click();
  await page.getByRole('alertdialog', { name: 'Continue without a room?' }).getByRole('button', { name: 'OK' }).click();
  await expect(button(page, 'Place Upstairs, no room')).toBeVisible();
});

test('a timer for 15 minutes before sunset on Monday and Friday opens again as it was saved', async ({ page, home }) => {
  await gallery(page);
  await button(page, /^New timer/).click();
  await page.getByRole('tab', { name: 'Sunrise / Sunset' }).click();
  await button(page, 'At Sunrise').click();
  // Before anything scrolls to it: a screen that has slid in must not leave the page taller than the window.
  await expect(sheet(page)).toBeInViewport({ ratio: 0.9 });
  const event = page.getByRole('spinbutton').first();
  const offset = page.getByRole('spinbutton').last();
  await event.press('ArrowUp');
  for (let minute = 0; minute < 15; minute++) await offset.press('ArrowDown');
  await expect(offset).toHaveAttribute('aria-valuetext', '15 min earlier');
  await button(page, 'OK').click();

  await button(page, /^Repeat/).click();
  await button(page, 'Weekly').click();
  await button(page, 'Save').click();
  await expect(page.getByRole('status')).toHaveText('Please choose the days to repeat on');
  await row(page, 'Fri').click();
  await row(page, 'Mon').click();

  await home.fault({ path: '/device/saveTimeScene', kind: 'drop' });
  await button(page, 'Save').click();
  await expect(page.getByRole('status')).not.toHaveText('Please choose the days to repeat on');
  await home.fault();
  await button(page, 'Save').click();

  await expect(button(page, /^New timer/)).toBeVisible();
  await button(page, 'Sunset: 15 min earlier').click();
  await expect(page.getByRole('tab', { name: 'Sunrise / Sunset', selected: true })).toBeVisible();
  await expect(button(page, 'Sunset: 15 min earlier')).toBeVisible();
  await expect(button(page, 'Repeat Weekly')).toBeVisible();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['Mon', 'Fri']);
});
