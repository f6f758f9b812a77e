import type { Page } from '@playwright/test';
import { words } from '../covers/open';
import { button, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { swipe } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';

const spin = async (page: Page, wheel: number, key: 'ArrowUp' | 'ArrowDown') => page.getByRole('spinbutton').nth(wheel).press(key);

/** The app waits for the device, and the device for its own time. */
const waitUntil = (clocks: { advance: (ms: number) => Promise<void> }, seen: () => Promise<void>) =>
  expect(async () => {
    await clocks.advance(5000);
    await seen();
  }).toPass();

test('a camera learns, renames and forgets a position', async ({ page, home, clocks }) => {
  const [camera] = placeDevices(home, ['Yard', 'yscamera']);
  await signIn(page, undefined, `DeviceSetting?deviceId=${camera.deviceId}`);
  await button(page, 'Add').click();
  await waitUntil(clocks, () => expect(words(page, 'Preset 2')).toBeVisible({ timeout: 500 }));

  await swipe(words(page, 'Preset 2'), -150, 0);
  await button(page, 'Edit').click();
  await page.getByRole('textbox').fill('Shed');
  await button(page, 'OK').click();
  await expect(words(page, 'Shed')).toBeVisible();

  await swipe(words(page, 'Shed'), -150, 0);
  await button(page, 'Delete').first().click();
  await button(page, 'OK').click();
  await waitUntil(clocks, () => expect(words(page, 'Shed')).toHaveCount(0, { timeout: 500 }));
  await expect(words(page, 'Gate')).toBeVisible();
});

for (const window of ['main', 'config'] as const)
  test(`somebody new may open the door, told from the ${window} window`, async ({ page, home, clocks }) => {
    const [terminal] = placeDevices(home, ['Porch', 'ysdooraccess']);
    await home.phone({ photo: 'garden', camera: 'granted' });
    const route =
      window === 'main'
        ? `DeviceSetting?deviceId=${terminal.deviceId}`
        : `DeviceConfigActivity?pageName=deviceConfig&deviceId=${terminal.deviceId}`;
    await signIn(page, undefined, route);
    await button(page, 'Add User').click();
    await page.getByRole('textbox', { name: 'User name' }).fill('Alex');
    await page.getByRole('textbox', { name: 'Password' }).fill('135790');
    await button(page, 'Face').click();
    await button(page, 'Choose from album').click();
    await expect(page.locator('img[src*="/files/"]').filter({ visible: true })).toBeVisible();
    if (window === 'main') {
      for (const key of ['ArrowUp', 'ArrowDown'] as const) {
        await button(page, /^Start time/).click();
        await spin(page, 0, key);
        await button(page, 'OK').click();
        await button(page, 'Add').click();
        if (key === 'ArrowUp') await expectToast(page, "The start time can't be after the end time");
      }
    } else await button(page, 'Add').click();
    await waitUntil(clocks, () => expect(words(page, 'Alex')).toBeVisible({ timeout: 500 }));
    // A time may have the same digits.
    expect(JSON.stringify(await home.log())).not.toMatch(/(?<!\d)135790(?!\d)/);
  });

test('a visitor gets a password, which is shown as a picture and deleted @quirks', async ({ page, home }) => {
  const [station] = placeDevices(home, ['Street', 'akuvoxout']);
  await signIn(page, undefined, `AkuvoxSecret?deviceId=${station.deviceId}`);
  await expect(words(page, 'Expired')).toBeVisible();
  await button(page, 'New temporary password').click();
  await page.getByRole('button', { name: /^Start time/ }).click();
  await spin(page, 4, 'ArrowUp');
  await button(page, 'OK').click();
  await page.getByRole('button', { name: /^End time/ }).click();
  await spin(page, 0, 'ArrowUp');
  await button(page, 'OK').click();
  await page.getByRole('button', { name: /^Uses/ }).click();
  await spin(page, 0, 'ArrowUp');
  await button(page, 'OK').click();
  await button(page, 'Create temporary password').click();

  const secret = words(page, '607919');
  await secret.click();
  await expect(words(page, 'Door password')).toBeVisible();
  expect(await page.evaluate(() => JSON.stringify(history.state))).not.toContain('607919');
  const download = page.waitForEvent('download');
  await button(page, 'Share').click();
  expect((await download).suggestedFilename()).toMatch(/png$/);
  expect(page.url()).not.toContain('607919');
  await button(page, 'Back').click();
  await expect(secret).toHaveCount(1);

  await swipe(secret, -150, 0);
  await button(page, 'Delete').click();
  await button(page, 'OK').click();
  await expect(secret).toHaveCount(0);
});

test('a pad takes photos until its album is full', async ({ page, home }) => {
  const [pad] = placeDevices(home, ['Pad', 'pad_86']);
  await home.phone({ photo: 'garden' });
  await signIn(page, undefined, `FamilyPhoto?deviceId=${pad.deviceId}`);
  for (const count of [1, 2, 3]) {
    await button(page, 'Upload photos').click();
    await button(page, 'Choose from album').click();
    await expect(words(page, `Uploaded ${count} photos`)).toBeVisible();
  }
});
