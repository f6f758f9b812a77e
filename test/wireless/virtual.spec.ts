import type { Page } from '@playwright/test';
import { button, expectToast } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed, faceOf, requests } from '../support/tiles';

const name = (page: Page) => page.getByRole('textbox', { name: 'Device name' });
const part = (page: Page, title: string) => page.getByRole('group', { name: title, exact: true });
const confirmWheel = (page: Page) => button(page.getByRole('dialog'), 'OK').click();

async function openKind(page: Page, kind: string) {
  await signIn(page, undefined, 'GroupDeviceManageScreen');
  await page.getByRole('button', { name: kind }).last().click();
  await button(page, 'Add').click();
}

async function choose(page: Page, title: string, ...devices: string[]) {
  await button(part(page, title), `Add Device: ${title}`).click();
  for (const device of devices) await page.getByRole('checkbox', { name: device }).click();
  await button(page, 'OK').click();
}

async function nameAndPlace(page: Page, text: string) {
  await name(page).fill(text);
  await page.getByRole('button', { name: /^Room/ }).click();
  await confirmWheel(page);
}

test('a security system is made, and its form never saves what it could not load', async ({ page, home }) => {
  await openKind(page, 'Security system');
  await button(page, 'Save').click();
  await expectToast(page, 'Please enter a device name');
  await nameAndPlace(page, 'House alarm');
  await choose(page, 'Away', 'Hall motion');
  await page.getByText('Arming delay').click();
  const wheels = page.getByRole('dialog').getByRole('spinbutton');
  await wheels.first().press('ArrowUp');
  for (let second = 0; second < 5; second++) await wheels.last().press('ArrowUp');
  await confirmWheel(page);
  await expect(page.getByText('2min5s')).toBeVisible();
  await button(page, 'Save').click();
  await expect(faceOf(page, 'House alarm')).toBeVisible();

  const { deviceId } = deviceNamed(home, 'House alarm');
  await home.fault({ path: '/security/getSecurityForm', kind: 'refuse' });
  await page.goto(`${home.url}/phone/GroupDeviceAddScreen?type=security&deviceId=${deviceId}`);
  await expect(button(page, 'Retry')).toBeVisible();
  await button(page, 'Save').click();
  await home.fault({ path: '/security/getSecurityForm', kind: 'alter', set: { 'obj.deviceId': null } });
  await button(page, 'Retry').click();
  await expect(page.getByText('2min5s')).toBeVisible();
  expect(await requests(home, '/security/saveSecurity')).toHaveLength(1);

  await home.fault({ path: '/security/getSecuritySelectDeviceList', kind: 'refuse' });
  await button(part(page, 'Away'), 'Add Device: Away').click();
  await button(page, 'OK').click();
  await button(page, 'Back').last().click();
  await expect(part(page, 'Away')).toContainText('Hall motion');

  // Without its id the service would make a second one.
  await button(page, 'Save').click();
  await expect.poll(() => requests(home, '/security/saveSecurity')).toHaveLength(2);
  expect(home.world.homes[0]!.devices.filter((device) => device.name === 'House alarm')).toHaveLength(1);
});

test('sensors, intercoms, groups and mapped devices are made of the devices of the home', async ({ page }) => {
  test.slow();
  await openKind(page, 'Presence sensor');
  await nameAndPlace(page, 'Anybody in');
  await choose(page, 'Entrance devices', 'Hall motion');
  await expect(page.getByText('2h', { exact: true })).toBeVisible();
  await button(page, 'Save').click();
  await expect(faceOf(page, 'Anybody in')).toBeVisible();

  await openKind(page, 'Visual intercom');
  await nameAndPlace(page, 'Gate');
  await button(page, 'Save').click();
  await expectToast(page, 'Please select at least one camera');
  await button(part(page, 'Entrance cameras'), 'Add Device: Entrance cameras').click();
  await page.getByRole('radio', { name: /^Porch camera/ }).click();
  await button(page, 'OK').click();
  await button(page, 'Save').click();
  await expect(faceOf(page, 'Gate')).toBeVisible();

  await openKind(page, 'Occupancy group');
  await name(page).fill('Ground floor');
  await page.getByRole('button', { name: /^Room/ }).click();
  await button(page, 'OK').last().click();
  await choose(page, 'Device', 'Hall motion', 'Study window');
  await button(page, 'Save').click();
  await expect(faceOf(page, 'Ground floor')).toBeVisible();

  await openKind(page, 'Air conditioner');
  await name(page).fill('Comfort');
  await page.getByRole('button', { name: /^Room/ }).click();
  await button(page, 'OK').last().click();
  for (const fun of ['On and off', 'Target temperature']) {
    await button(part(page, fun), 'Add binding').click();
    await page.getByRole('radio').first().click();
    await button(page, 'OK').click();
    await button(part(page, fun), 'Set conditions').click();
    await page.getByRole('dialog').getByRole('button').first().click();
  }
  await button(page, 'Save').click();
  await expect(faceOf(page, 'Comfort')).toBeVisible();
});
