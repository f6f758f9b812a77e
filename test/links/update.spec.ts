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

test('only a service that answers says that this is the latest version', async ({ page, home }) => {
  const path = '/main/getUpdatePack';
  await home.fault({ path, kind: 'refuse', times: 2 });
  await signIn(page, undefined, 'Mine');
  const check = button(page, /V1\.\d/);
  await check.click();
  await expectToast(page, 'The service refused the request.');
  // There may be nothing to offer.
  await home.fault({ path, kind: 'alter', set: { obj: null } });
  await check.click();
  await expectToast(page, 'You have the latest version');
});
