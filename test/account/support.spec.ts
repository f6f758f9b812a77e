import type { Page } from '@playwright/test';
import { button, expectToast, field } from '../support/account';
import { expect, signIn, test } from '../support/fixture';

async function describeProblem(page: Page, type: string, words: string) {
  await button(page, /^Problem type/).click();
  await button(page, type).click();
  await field(page, 'Problem description').fill(words);
}

/** Keeps requests from the service until the returned function is called. */
async function hold(page: Page, url: string) {
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route(url, (route) => held.then(() => route.continue()));
  return release;
}

const sources = (page: Page) =>
  button(page, /^Photo \d/)
    .locator('img')
    .evaluateAll((images) => images.map((image) => image.getAttribute('src')));

test('a double tap on a slow service files one request, with its photos in order', async ({ page, home, clocks }) => {
  await signIn(page, undefined, 'AfterSaleScreen');
  await expect(page.getByText(/agent Lakeside Home Systems/)).toBeVisible();
  await describeProblem(page, 'Repair', 'The pump hums.');
  await field(page, 'Contact number').fill('555');
  for (const [index, photo] of (['pool', 'garden', 'pool'] as const).entries()) {
    await home.phone({ photo });
    await button(page, 'Add photo').click();
    await button(page, 'Choose from album').click();
    await expect(button(page, /^Photo \d/)).toHaveCount(index + 1);
  }
  const [, ...kept] = await sources(page);
  await button(page, 'Delete: Photo 1/3').click();

  const release = await hold(page, '**/addAfterSale*');
  await button(page, 'Submit').dblclick();
  await expectToast(page, 'Too fast, please wait a moment');
  await clocks.advance(1000);
  await button(page, 'Submit').click();
  release();
  await expectToast(page, 'Submitted');
  await expect(field(page, 'Contact number')).toHaveValue('13800000001');
  await expect(button(page, /^Photo \d/)).toHaveCount(0);

  await button(page, 'Records').click();
  await expect(page.getByRole('listitem')).toHaveText([/^Repair.*The pump hums.To be assigned$/, /curtain.*Completed$/]);
  expect(await sources(page)).toEqual(kept);

  await button(page, 'Photo 2/2').click();
  const viewer = page.getByRole('dialog', { name: 'Photo 2/2' });
  await expect(viewer.locator(`img[src="${kept[1]}"]`)).toBeInViewport({ ratio: 0.9 });
  const download = page.waitForEvent('download');
  await button(viewer, 'Close').click({ delay: 900 });
  await button(page, 'Save picture').click();
  await download;
  await button(viewer, 'Close').click();
  await expect(viewer).toHaveCount(0);
});

test('a photo may take longer than other requests, and the form waits for it', async ({ page, home, clocks }) => {
  await home.phone({ photo: 'pool' });
  await signIn(page, undefined, 'AfterSaleScreen');
  await describeProblem(page, 'Repair', 'The pump hums.');
  const release = await hold(page, '**/uploadFile*');
  await button(page, 'Add photo').click();
  await Promise.all([page.waitForRequest('**/uploadFile*'), button(page, 'Choose from album').click()]);
  await clocks.advance(30_000);
  await button(page, 'Submit').click();
  await expectToast(page, 'Too fast, please wait a moment');
  release();
  await button(page, 'Photo 1/1').click();

  const photo = page.getByRole('dialog').locator('img');
  await expect(photo).toBeInViewport({ ratio: 0.9 });
  const session = await page.context().newCDPSession(page);
  const fingers = (apart: number) => [187 - apart, 187 + apart].map((x, id) => ({ x, y: 400, id }));
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: fingers(30) });
  for (const apart of [45, 60, 90, 120, 150])
    await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: fingers(apart) });
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expect.poll(async () => (await photo.boundingBox())?.width).toBeGreaterThan(500);
});

test('feedback loads its types again, asks for what is missing, and keeps a refused form', async ({ page, home, clocks }) => {
  async function submit() {
    await clocks.advance(500);
    await button(page, 'Submit').click();
  }
  await home.fault({ path: '/feedback/getFeedbackTypeSelectList', kind: 'refuse' });
  await signIn(page, undefined, 'FeedBackScreen');
  await expect(page.getByRole('status')).toContainText(/refuse/i);
  await describeProblem(page, 'Suggestion', 'More colours.');
  await submit();
  await expectToast(page, 'Please enter a contact number');
  await field(page, 'Contact number').fill('555');
  await home.fault({ path: '/feedback/submitFeedback', kind: 'refuse' });
  await submit();
  await expect(page.getByRole('status')).toContainText(/refuse/i);
  const release = await hold(page, '**/submitFeedback*');
  await Promise.all([page.waitForRequest('**/submitFeedback*'), submit()]);
  await field(page, 'Problem description').fill('More sounds.');
  release();
  await expectToast(page, 'Submitted');
  await submit();
  await expect(field(page, 'Contact number')).toHaveValue('');
  await button(page, 'Records').click();
  await expect(page.getByRole('listitem')).toHaveText([/More sounds.$/, /More colours.$/, /sunset timer\?$/]);
});
