import { chargesOf } from '../../simulator/pay';
import { placeScene, openScene, saveScene } from '../scenes/editor';
import { button } from '../support/account';
import { expect, signIn, test } from '../support/fixture';

test('a package counts once the service has booked it @quirks', async ({ page, home }) => {
  await home.phone({ bookedAfter: '5' });
  await signIn(page, undefined, 'CallPurchaseScreen');
  await expect(page.getByText('Calls left this year: 3')).toBeVisible();
  await page.getByRole('radio', { name: /^50 calls/ }).click();
  await button(page, 'Submit').dblclick();
  await expect(page.getByText('Payment successful')).toBeVisible({ timeout: 20_000 });
  expect(chargesOf(home.world)).toEqual([1]);
  await button(page, 'Back').last().click();
  await expect(page.getByText('Calls left this year: 53')).toBeVisible();
});

test('an order that WeChat has taken money for is not charged again, however late the service books it', async ({ page, home, clocks }) => {
  await home.phone({ bookedAfter: '60' });
  await signIn(page, undefined, 'CallPurchaseScreen');
  await button(page, 'Submit').click();
  const again = button(page, 'Refresh');
  await expect(async () => {
    await clocks.advance(2000);
    await expect(again).toBeVisible({ timeout: 300 });
  }).toPass();
  await again.click();
  await expect(page.getByText('Processing')).toBeVisible();
  home.simulation.advanceClock(60_000);
  await again.click();
  await expect(page.getByText('Payment successful')).toBeVisible();
  expect(chargesOf(home.world)).toEqual([1]);
});

test('a scene calls the number that was entered, also when the service refuses at first to say whether it may', async ({ page, home }) => {
  const scene = placeScene(home.world, { resultList: [] });
  await openScene(page, scene);
  await home.fault({ path: '/ai/getSceneActionCategorySelectDTO', kind: 'refuse', times: 2 });
  await button(page, 'Add Action').click();
  await button(page, /^Phone call/).click();
  const number = page.getByRole('textbox', { name: 'Phone number' });
  await number.fill('123');
  await button(page, 'OK').click();
  await expect(page.getByText('Please enter a valid phone number')).toBeVisible();
  await number.fill('13800000001');
  await button(page, 'OK').click();
  await saveScene(page);
  await signIn(page, undefined, 'AllScenePage');
  await button(page, 'Walk').click();
  await expect.poll(async () => (await home.log()).filter(({ kind }) => kind === 'phoneCall')).toMatchObject([{ to: '13800000001' }]);
});

test('an order can still be paid for after payments that were cancelled or failed', async ({ page, home }) => {
  await home.phone({ payment: 'cancels' });
  await signIn(page, undefined, 'CallPurchaseScreen');
  await button(page, 'Submit').click();
  await expect(page.getByText('Payment failed')).toBeVisible();
  const attempts = async () => (await home.bridgeCalls()).filter(({ operation }) => operation === 'pay');
  await home.phone({ payment: 'fails' });
  await button(page, 'Pay again').click();
  await expect.poll(attempts).toHaveLength(2);
  await home.phone({ payment: 'pays' });
  await expect(async () => {
    await button(page, 'Pay again').click({ timeout: 500 });
    await expect(page.getByText('Payment successful')).toBeVisible({ timeout: 4000 });
  }).toPass();
  expect(chargesOf(home.world)).toEqual([1]);
});
