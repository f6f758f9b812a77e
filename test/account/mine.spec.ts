import { button, expectToast } from '../support/account';
import { demoAccounts, expect, signIn, test } from '../support/fixture';

test('a chosen language shows at once in header and tabs, and after a reload', async ({ page }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'Mine' }).click();
  await button(page, 'Settings').click();
  await button(page, /^Language ?Follow phone settings/).click();
  await button(page, 'Tiếng Việt').click();
  await button(page, /Tiếng Việt$/)
    .and(page.locator(':not([role=dialog] *)'))
    .click();
  await button(page, 'Deutsch').click();
  await expectToast(page, 'Erledigt');
  await expect(page.getByRole('heading', { name: 'Einstellungen' })).toBeVisible();

  await button(page, 'Zurück').click();
  await expect(page.getByRole('tab', { name: 'Räume' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Räume' })).toBeVisible();
});

test("what the service words, such as a scene card, follows the phone's language at the next start, and one that is chosen at once", async ({
  page,
}) => {
  await signIn(page);
  const card = button(page, 'Good night');
  await expect(card).toContainText('9 actions');
  await page.addInitScript(() => Object.defineProperty(navigator, 'language', { get: () => 'zh-CN' }));
  await page.reload();
  await expect(card).toContainText('9个动作');
  await page.getByRole('tab', { name: '我的' }).click();
  await button(page, '设置').click();
  await button(page, /^多语言/).click();
  await button(page, 'English').click();
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(card).toContainText('9 actions');
});

test('a chosen theme wins over the phone, also after a reload, until the phone is followed again', async ({ page }) => {
  const night = 'rgb(221, 221, 221)';
  const day = 'rgb(51, 51, 51)';
  const title = page.getByRole('heading', { name: 'Settings' });
  await signIn(page, undefined, 'SystemSettingScreen');
  await expect(title).toHaveCSS('color', night);
  await button(page, /^Appearance/).click();
  await button(page, 'Light mode').click();
  await expect(title).toHaveCSS('color', day);

  await page.reload();
  await expect(title).toHaveCSS('color', day);
  await button(page, /^Appearance ?Light mode/).click();
  await button(page, 'Follow phone settings').click();
  await expect(title).toHaveCSS('color', night);
});

test('a member who may not invite is told so', async ({ page }) => {
  await signIn(page, demoAccounts[1]);
  await page.route('**/getInviteMemberForm*', (route) => route.fulfill({ json: { code: '200', obj: { canInvite: false } } }));
  await page.getByRole('tab', { name: 'Mine' }).click();
  await expect(button(page, /^Jonas/)).toBeVisible();
  await button(page, 'Invite members').click();
  await expectToast(page, "You don't have permission to invite members");
});

test('inviting members opens no page over another when its answer is slow', async ({ page, home }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'Mine' }).click();
  await home.fault({ path: '/auth/getInviteMemberForm', kind: 'delay', ms: 2000 });
  await button(page, 'Invite members').click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await page.getByRole('tab', { name: 'Room', includeHidden: true }).click({ force: true });
  await expect(page.getByRole('heading', { name: 'Join "Maple House"' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('tab', { name: 'Mine', selected: true })).toBeVisible();
});
