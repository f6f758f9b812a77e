import type { Page } from '@playwright/test';
import { button, expectToast, field } from '../support/account';
import { expect, signIn, test } from '../support/fixture';

async function describeProblem(page: Page, type: string, words: string) {
  await button(page, /^Problem type/).click();
  await button(page, type).click();
  await field(page, 'Problem description').fill(words);
}

const sources = (page: Page) =>
  button(page, /^photos/)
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
    await expect(button(page, /^photos/)).toHaveCount(index + 1);
  }
  const [, ...kept] = await sources(page);
  await button(page, 'Delete: photos 1/3').click();

  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/addAfterSale*', (route) => held.then(() => route.continue()));
  await button(page, 'Submit').dblclick();
  await expectToast(page, 'Too fast, please wait a moment');
  await clocks.advance(1000);
  await button(page, 'Submit').click();
  release();
  await expectToast(page, 'Submitted');
  await expect(field(page, 'Contact number')).toHaveValue('13800000001');
  await expect(button(page, /^photos/)).toHaveCount(0);

  await button(page, 'Records').click();
  await expect(page.getByRole('listitem')).toHaveText([/^Repair.*The pump hums.To be assigned$/, /curtain.*Completed$/]);
  expect(await sources(page)).toEqual(kept);

  await button(page, 'photos 2/2').click();
  const viewer = page.getByRole('dialog', { name: 'photos' });
  await expect(viewer.locator(`img[src="${kept[1]}"]`)).toBeInViewport({ ratio: 0.9 });
  const download = page.waitForEvent('download');
  await button(viewer, 'Close').click({ delay: 900 });
  await button(page, 'Save picture').click();
  await download;
  await button(viewer, 'Close').click();
  await expect(viewer).toHaveCount(0);
});

test('feedback asks for what is missing, and keeps the form when the service refuses', async ({ page, home, clocks }) => {
  async function submit() {
    await clocks.advance(500);
    await button(page, 'Submit').click();
  }
  await signIn(page, undefined, 'FeedBackScreen');
  await describeProblem(page, 'Suggestion', 'More colours.');
  await submit();
  await expectToast(page, 'Please enter a contact number');
  await field(page, 'Contact number').fill('555');
  await home.fault({ path: '/feedback/submitFeedback', kind: 'refuse' });
  await submit();
  await expect(page.getByRole('status')).toContainText(/refuse/i);
  await submit();
  await expectToast(page, 'Submitted');
  await expect(field(page, 'Contact number')).toHaveValue('');
  await button(page, 'Feedback records').click();
  await expect(page.getByRole('listitem')).toHaveText([/More colours.$/, /sunset timer\?$/]);
});
