import type { Page } from '@playwright/test';
import type { ScanCodeKind } from '../../simulator/operator/scanCodes';
import { button, expectToast } from '../support/account';
import { expect, signIn, test } from '../support/fixture';

async function openScanner(page: Page) {
  await page.getByRole('tab', { name: 'Mine' }).click();
  await button(page, 'Scan').click();
  await expect(page.getByRole('heading', { name: 'Scan' })).toBeVisible();
}

test('each of the five codes does its own thing, and only the web login gets the token', async ({ page, home, request }) => {
  async function show(kind: ScanCodeKind) {
    const response = await request.post('/operator/scanCode', { data: { kind } });
    await home.phone(await response.json());
  }
  const webPage = page.frameLocator('iframe');
  const album = button(page, 'Album');
  await home.phone({ camera: 'granted', microphone: 'granted' });
  await signIn(page);
  const { token } = home.world.sessions[0]!;
  await openScanner(page);

  await show('plainText');
  await expect(page.getByRole('dialog', { name: 'Scan result' })).toContainText('The spare key');
  await button(page, 'OK').click();

  await show('foreignPage');
  await expect(webPage.getByText('It has received no token.')).toBeVisible();
  await button(page, 'Back').last().click();

  await show('webLogin');
  await expect(page.locator('iframe')).toHaveAttribute('src', new RegExp(`\\?code=[^&]+&token=${token}&lan=en$`));
  expect(page.url()).not.toContain(token);
  await home.phone({ code: '' });
  await webPage.getByRole('button', { name: 'Confirm' }).click();
  await expect(album).toHaveCount(0);

  await openScanner(page);
  await show('invitation');
  await button(page.getByRole('dialog', { name: 'Home found' }), 'OK').click();
  await expectToast(page, 'Joined');
  await expect(album).toHaveCount(0);
  expect(home.world.homes.at(-1)).toMatchObject({ homeName: 'Garden Studio', members: [{}, { memberId: '1001' }] });

  await home.phone({ code: '' });
  await openScanner(page);
  await show('panelPreview');
  await expect.poll(async () => JSON.stringify(await home.bridgeCalls())).toContain('"entry":"index.android.bundle"');
  await expect(album).toHaveCount(0);

  const clicks = (await home.log()).filter(({ kind }) => kind === 'click');
  expect(clicks.filter((click) => click.page === 'WebViewScreen')).toHaveLength(2);
  expect(JSON.stringify(clicks)).not.toContain(token);
});

test('a previewed panel whose download is not the published one never starts', async ({ page, home }) => {
  await home.phone({ camera: 'granted', microphone: 'granted' });
  await home.fault({ path: '/device/getOpenPanelVersionInfo', kind: 'alter', set: { 'obj.sha256Android': '0'.repeat(64) } });
  await signIn(page);
  await openScanner(page);

  const operator = await page.context().newPage();
  await operator.goto('/');
  await operator.getByRole('listitem').filter({ hasText: 'Panel preview' }).getByRole('button').click();
  await expectToast(page, "That didn't work");
  const calls = JSON.stringify(await home.bridgeCalls());
  expect(calls).toContain('download');
  expect(calls).not.toContain('"entry"');
});
