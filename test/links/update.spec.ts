import { button, expectToast } from '../support/account';
import { expect, signIn, test } from '../support/fixture';

test('without an app market a newer version opens its web address', async ({ page, home }) => {
  const apkUrl = `${home.url}/operator/log`;
  const set = { 'obj.versionName': '2.0', 'obj.whatsNew': 'Faster', 'obj.apkUrl': apkUrl, 'obj.jumpMarket': true };
  await home.fault({ path: '/main/getUpdatePack', kind: 'alter', set });
  const checked = page.waitForResponse('**/getUpdatePack*');
  await signIn(page, undefined, 'Mine');
  await checked;
  await expect(async () => {
    await button(page, /V1\.\d/).click();
    await expect(page.getByText('2.0 Faster')).toBeVisible({ timeout: 2000 });
  }).toPass();

  const opened = page.context().waitForEvent('page');
  await page.getByText('Market Download').click();
  await expectToast(page, 'No app store found');
  await expect(await opened).toHaveURL(apkUrl);
});
