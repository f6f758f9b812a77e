import { familyUsersOf, INTERCOM_PASSWORD } from '../../simulator/service/cloudAkuvox';
import { developersOf } from '../../simulator/service/cloudCameras';
import { button, expectToast, field } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed } from '../support/tiles';
import { agree, back, pick, register, row, sentTo } from './steps';

test('the intercom binds the chosen one of two members named alike', async ({ page, home }) => {
  const users = familyUsersOf(home.world.homes[0]!);
  const bound = () => users.map(({ bindMemberId }) => bindMemberId).filter(Boolean);
  users.push({ familyUserId: '9', familyUserName: 'Nobody yet', admin: false, bindMemberId: '' });
  await signIn(page, undefined, 'ThirdCloudDeviceAddScreen?type=akuvox');
  await button(page, 'Authorize again').click();
  await button(page, 'Sign in').click();
  await expectToast(page, 'The account or the password is wrong.');
  await field(page, 'Please enter an email address').fill('mara@example.com');
  await field(page, 'Please enter your password').fill(INTERCOM_PASSWORD);
  await button(page, 'Sign in').click();

  await button(page, 'Add').click();
  await pick(page, 'Select Member', 3);
  await field(page, 'Please enter an email address').fill('alex@example.com');
  await field(page, 'Last name').fill('Berg');
  await field(page, 'First name').fill('Alex');
  await button(page, 'OK').click();
  await expect(row(page, 'Unbind')).toContainText('Berg Alex - Account(Alex)');
  expect(bound()).toEqual(['1001', '1902']);

  await row(page, 'Unbind').click();
  await agree(page);
  await expect(row(page, 'Unbind')).toBeHidden();
  await pick(page, 'Change Bind', 3);
  await agree(page);
  await expectToast(page, 'Bind changed');
  expect(bound()).toEqual(['1902']);
});

test("a developer account's token comes at the fourth poll, and leaving ends the poll", async ({ page, home, clocks }) => {
  const polls = async () => (await sentTo(home, '/ys/getSelfToken')).length;
  async function authorise() {
    await row(page, 'holiday-key').first().click();
    await expect(field(page, 'Key')).toHaveValue('holiday-key');
    const firstPoll = page.waitForResponse('**/ys/getSelfToken*');
    await button(page, 'Auth').click();
    await firstPoll;
  }
  await signIn(page, undefined, 'ThirdCloudDeviceAddScreen?type=ys');
  await button(page, 'Personal developer authorization').click();
  await authorise();
  await back(page);
  await expect(page.getByLabel('Secret')).toHaveCount(0);
  const before = await polls();
  await clocks.advance(20_000);

  await authorise();
  await expect(async () => {
    await clocks.advance(5000);
    await expect(button(page, 'Add new authorization')).toBeVisible({ timeout: 1500 });
  }).toPass();
  await expect(row(page, 'holiday-key')).toContainText('Authorized');
  expect(await polls()).toBe(before + 4);

  const { accessSecret, accessToken } = developersOf(home.world.homes[0]!)[1]!;
  await row(page, 'holiday-key').click();
  await expect(row(page, 'Porch camera')).toBeVisible();
  expect(JSON.stringify([page.url(), await home.log()])).not.toMatch(new RegExp(`${accessSecret}|${accessToken}`));
});

test('one channel of a recorder is registered, renamed and deleted', async ({ page, home }) => {
  await signIn(page, undefined, 'YsAuthOldScreen');
  await row(page, 'garden-key').click();
  await register(page, 'Yard right');
  await expect(row(page, 'Yard left')).not.toContainText('Lounge');
  await row(page, 'Yard right').click();
  await field(page, 'Device name').fill('Shed');
  await button(page, 'Modify Device').click();
  await row(page, 'Shed').click();
  await button(page, 'Delete Device').click();
  await agree(page);
  await expect(row(page, 'Yard right')).toBeVisible();
  expect(deviceNamed(home, 'Shed')).toBeUndefined();

  await back(page);
  await button(page, 'More: garden-key').press('Enter');
  await button(page, 'Delete').click();
  await agree(page);
  await expect(row(page, 'garden-key')).toBeHidden();
});
