import { expect, signIn, test } from '../support/fixture';

test('two windows follow each other, and a stored home shows before the service answers', async ({ page, context }) => {
  await signIn(page);
  const other = await context.newPage();
  await other.goto('/phone/');
  const lamp = (window: typeof page) => window.getByRole('switch', { name: 'Floor lamp' });
  await expect(lamp(other)).toBeChecked();
  await lamp(page).click();
  await expect(lamp(other)).not.toBeChecked();
  await other.close();

  await context.route('**/app/**', () => {});
  await page.reload();
  await expect(lamp(page)).not.toBeChecked();
  await expect(page.getByRole('switch', { name: 'Dining light' })).toBeChecked();
});

test('choosing another home shows only its devices', async ({ page, home }) => {
  const [family, villa] = home.world.homes;
  await signIn(page);
  await page.getByRole('button', { name: family!.homeName }).click();
  await page.getByRole('radio', { name: villa!.homeName }).click();
  await expect(page.getByText(villa!.devices[0]!.name).first()).toBeVisible();
  await expect(page.getByText('Floor lamp', { exact: true })).toBeHidden();
});
