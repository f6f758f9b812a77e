import { expect, test } from '../support/fixture';

test.use({ viewport: { width: 1440, height: 900 }, isMobile: false });

test('the operator page causes a fault, and shows codes and what arrived', async ({ page, home }) => {
  const askCode = async () => (await page.request.post('/app/login/sendVerifyCode', { form: { tel: '13900000009', type: 3 } })).json();
  await page.goto('/');
  const faults = page.getByRole('region', { name: 'Faults' });
  await faults.getByLabel('Path').fill('/login/sendVerifyCode');
  await faults.getByRole('button', { name: 'Add fault' }).click();
  await expect(faults).toContainText('1 left');

  expect(await askCode()).toMatchObject({ code: '400' });
  expect(await askCode()).toMatchObject({ code: '200' });
  await expect(page.getByRole('region', { name: 'Log' })).toContainText('refused');
  await expect(page.getByRole('region', { name: 'Codes', exact: true })).toContainText(home.world.codes[0]!.code);
});

test('the operator page tells why an entry is refused', async ({ page, pageErrors }) => {
  await page.goto('/');
  const faults = page.getByRole('region', { name: 'Faults' });
  await faults.getByLabel('Path').fill('/login/sendCode');
  const reason = new Promise<string>((resolve) => {
    page.once('dialog', (dialog) => {
      resolve(dialog.message());
      void dialog.accept();
    });
  });
  await faults.getByRole('button', { name: 'Add fault' }).click();
  expect(await reason).toContain('/login/sendCode');
  await expect.poll(() => pageErrors.splice(0)).toHaveLength(1);
});
