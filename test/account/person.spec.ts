import { button, expectLogin, expectToast } from '../support/account';
import { demoAccounts, expect, signIn, test } from '../support/fixture';

test('a new name and picture show in the Mine tab and stay after a reload; a long or refused name changes nothing', async ({
  page,
  home,
}) => {
  async function rename(name: string) {
    await page.getByRole('dialog').getByRole('textbox').fill(name);
    await button(page, 'OK').click();
  }
  const picture = page.locator('img[src*="/files/"]').filter({ visible: true });
  await home.phone({ photo: 'garden' });
  await signIn(page);
  await page.getByRole('tab', { name: 'Mine' }).click();
  await button(page, /^Mara/).click();

  await button(page, /^User name ?Mara/).click();
  await rename('x'.repeat(21));
  await expectToast(page, "The name can't be longer than 20 characters");
  await home.fault({ path: '/member/modifyMemberName', kind: 'refuse' });
  await rename('Refused');
  await expect(page.getByRole('status')).not.toContainText('longer');
  await button(page, /^User name ?Mara/).click();
  await rename('Mara of Maple House!');
  await button(page, 'Avatar').click();
  await button(page, 'Choose from album').click();
  await expect(picture).toHaveCount(1);
  expect((await home.log()).filter(({ path }) => path === '/member/modifyMemberName')).toHaveLength(2);

  await button(page, 'Back').click();
  await expect(button(page, /^Mara of Maple House!/).locator(picture)).toBeVisible();
  await page.reload();
  await page.getByRole('tab', { name: 'Mine' }).click();
  await expect(button(page, /^Mara of Maple House!/).locator(picture)).toBeVisible();
});

test('WeChat is bound and unbound, a refused deletion keeps the login, and signing out needs no service', async ({ page, home }) => {
  await signIn(page, undefined, 'PersonInfoScreen');
  await expect(button(page, /^User name ?Mara/)).toBeVisible();
  await button(page, /^WeChat ?Bind/).click();
  await expectToast(page, 'Bind Successfully');
  await button(page, /^WeChat ?Unbind/).click();
  await button(page, 'OK').click();
  await expect(button(page, /^WeChat ?Bind/)).toBeVisible();

  await button(page, /^Delete account/).click();
  await button(page, 'OK').click();
  await expect(page.getByRole('status')).toContainText('Others live in');

  await home.fault({ path: '/login/loginOut', kind: 'delay', ms: 600_000 });
  await button(page, 'Sign out').click();
  await expectLogin(page);
});

test('a deleted account is signed out', async ({ page, home }) => {
  await signIn(page, demoAccounts[1], 'PersonInfoScreen');
  await button(page, /^Delete account/).click();
  await button(page, 'OK').click();
  await expectLogin(page);
  expect((await home.state()).accounts.map(({ nickName }) => nickName)).not.toContain('Jonas');
});
