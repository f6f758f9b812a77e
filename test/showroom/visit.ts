import type { Page } from '@playwright/test';
import { destinationOf } from '#/device/opening';
import type { Device } from '../../simulator/world';
import { button } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { faintTexts } from '../support/legible';
import { cutWords, phoneColumns, unreachable } from '../support/reach';
import { faceOf } from '../support/tiles';
import { inspectorOf } from './inspect';

/**
 * Opens the tile, the page and the settings of each device, which must be favourites. Returns what was wrong, and where.
 * With `legible` that includes texts that are hard to read, with `reachable` controls that some window
 * sizes hide, and words that don't fit when they are enlarged.
 */
export async function visitDevices(page: Page, devices: Device[], { legible = false, reachable = false } = {}) {
  const inspect = inspectorOf(page);
  const problems: string[] = [];
  let isLast = false;
  const data = devices.flatMap(({ pageType, properties }) => [pageType, ...Object.values(properties)]);

  async function check(place: string, route: string) {
    await expect(page).toHaveURL(new RegExp(`/phone/${route}`));
    const found = await inspect(data);
    // The last tile is on the screen together with those before it.
    if (legible && (place !== 'Tiles' || isLast)) found.push(...(await faintTexts(page)));
    if (reachable && route !== 'DeviceSetting' && (place !== 'Tiles' || isLast))
      found.push(...(await unreachable(page)), ...(await cutWords(page)));
    if (reachable && route === 'DeviceDetail') found.push(...(await phoneColumns(page)));
    problems.push(...found.map((problem) => `${place}: ${problem}`));
  }

  async function goBack(route: string) {
    // A remote has a key of that name, too.
    await button(page, 'Back').first().click();
    await expect(page).toHaveURL(new RegExp(`/phone/${route}`));
  }

  async function checkPageAndSettings({ name }: Device) {
    await check(`${name}, page`, 'DeviceDetail');
    // A page that failed as a whole has no way to its settings.
    if (problems.includes(`${name}, page: failure page`)) return;
    await button(page, 'Settings').first().click();
    await check(`${name}, settings`, 'DeviceSetting');
    await goBack('DeviceDetail');
  }

  await signIn(page);
  for (const device of devices) {
    isLast = device === devices.at(-1);
    await test.step(device.name, async () => {
      // A music tile replaces its stand-in once its code has loaded.
      await expect(() => faceOf(page, device.name).scrollIntoViewIfNeeded()).toPass();
      await check('Tiles', 'Home');
      const destination = destinationOf(device, 'tile');
      if (destination && destination !== 'nativePage' && destination !== 'partnerPanel') {
        await faceOf(page, device.name).click();
        if (destination === 'DeviceDetail') await checkPageAndSettings(device);
        else await check(`${device.name}, ${destination}`, destination);
        await goBack('Home');
      }
      if (destination === 'DeviceDetail') return;
      // Its tile leads elsewhere, so its page is opened by address.
      await page.goto(`/phone/DeviceDetail?deviceId=${device.deviceId}`);
      await button(page, 'Back').waitFor();
      await checkPageAndSettings(device);
      await goBack('Home');
    });
  }
  return [...new Set(problems)];
}
