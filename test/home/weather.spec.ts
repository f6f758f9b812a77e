import type { Page } from '@playwright/test';
import { expect, signIn, test } from '../support/fixture';

const stripOf = (page: Page) => page.getByRole('button', { name: /^Weather conditions/ });

test('the Home tab follows the weather that the operator sets, by day and by night', async ({ page, context, home }) => {
  await home.weather({ daylight: 'day' });
  // Who wants less motion gets the stills, which can be told by their names.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn(page);
  const strip = stripOf(page);
  await expect(strip).toHaveAccessibleName('Weather conditions, Cloudy, 9°C, Humidity 62%, Air Quality 28');
  await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(1);

  const operator = await context.newPage();
  await operator.goto('/');
  const section = operator.getByRole('region', { name: 'Weather' });
  await section.getByLabel('Sky').selectOption('rain');
  await section.getByLabel('Temperature').fill('0');
  await section.getByRole('button', { name: 'Set weather' }).click();
  await expect(strip).toHaveText(/^0°C.*Rain$/);
  await expect(strip.locator('img[src*="detail_rain"]')).toBeVisible();
  await expect(page.getByText('It is raining')).toBeVisible();

  await home.weather({ daylight: 'night' });
  await expect(strip.locator('img[src*="detail_night"]')).toBeVisible();

  // From the stored page alone.
  await home.fault({ path: '/main/getMainPageInfoV2', kind: 'delay', ms: 60_000 });
  await page.clock.setFixedTime(new Date().setHours(14));
  await page.reload();
  await expect(strip.locator('img[src*="detail_night"]')).toBeVisible();
});

test('the player stays out of the start, and then the rain falls', async ({ page, home }) => {
  await home.weather({ sky: 'rain', daylight: 'day' });
  await signIn(page);
  await expect(stripOf(page)).toContainText('Rain');
  // From the stored page: a slow first answer would bring the player for the waiting logo.
  await page.reload();
  await expect(stripOf(page).locator('svg')).toBeVisible({ timeout: 15_000 });
  const askedAt = await page.evaluate(
    () => performance.getEntriesByType('resource').find(({ name }) => name.includes('LottieView'))?.startTime,
  );
  expect(askedAt).toBeGreaterThan(4000);
});

test('the sun rises anew when the user returns to the app, also for the first time', async ({ page, home, clocks }) => {
  await home.weather({ sky: 'sun', daylight: 'day' });
  await signIn(page);
  const greeting = page.getByRole('button', { name: /^Good \w+, Mara/ });
  await expect(greeting).toBeVisible();
  const player = page.waitForResponse(/LottieView/);
  await clocks.advance(5000);
  await (await player).finished();

  await home.phone({ foreground: false });
  await home.phone({ foreground: true });
  const film = greeting.locator('svg');
  const before = await film.innerHTML();
  await expect.poll(() => film.innerHTML()).not.toBe(before);
});

test('the first tab that is chosen lights up once, though the player is in', async ({ page, clocks }) => {
  await signIn(page);
  await expect(stripOf(page)).toBeVisible();
  const player = page.waitForResponse(/LottieView/);
  await clocks.advance(5000);
  await (await player).finished();

  const tab = page.getByRole('tab', { name: 'Room' });
  // The still picture is the animation's end.
  await tab.evaluate((element) => {
    const note = () => element.querySelector('img[src*="room_selected"]') && element.setAttribute('data-end-first', '');
    new MutationObserver(note).observe(element, { childList: true, subtree: true });
  });
  await tab.click();
  await expect(tab.locator('svg')).toBeVisible();
  await expect(tab).not.toHaveAttribute('data-end-first');
});

test('the weather page shows hours and days, also without a network', async ({ page, home }) => {
  await home.weather({ sky: 'snow', temp: -3 });
  await signIn(page);
  const days = page.getByRole('listitem');
  await stripOf(page).tap();
  await expect(page.getByRole('heading', { name: 'Hangzhou Xihu District' })).toBeVisible();
  await expect(page.getByRole('group', { name: 'All Day' })).toContainText('Sunrise：06:48');
  await expect(days).toHaveCount(15);
  await page.getByRole('button', { name: 'Back', exact: true }).tap();
  await expect(days).toHaveCount(0);

  await page.context().setOffline(true);
  await stripOf(page).tap();
  await expect(days.first()).toContainText('Snow-7℃/1℃');
});

test('whoever left the app at the weather page finds the present weather there, and so does a tablet on the wall', async ({
  page,
  home,
  clocks,
}) => {
  const degrees = (temp: string) => page.getByText(temp, { exact: true });
  await signIn(page, undefined, 'WeatherDetail');
  await expect(degrees('9')).toBeVisible();
  await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(1);
  await home.phone({ foreground: false });
  home.world.weather.temp = -7;
  await clocks.advance(10 * 3_600_000);
  await home.phone({ foreground: true });
  await expect(degrees('-7')).toBeVisible();

  await home.weather({ temp: 3 });
  await expect(degrees('3')).toBeVisible();
});
