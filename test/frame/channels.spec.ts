import type { Page } from '@playwright/test';
import { demoAccounts, expect, signIn, test } from '../support/fixture';

const lampIn = (window: Pick<Page, 'getByRole'>) => window.getByRole('switch', { name: 'Floor lamp' });

test('two windows follow each other over either channel, and catch up after a drop', async ({ page, context, home }) => {
  const { deviceId } = home.world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!;
  const carriers = async () => (await home.log()).filter(({ kind }) => kind === 'control').map(({ channel }) => channel);
  await signIn(page);
  const operator = await context.newPage();
  await operator.setViewportSize({ width: 1400, height: 900 });
  await operator.goto('/');
  const [here, there] = [lampIn(page), lampIn(operator.frameLocator('iframe'))];
  const press = (name: string) => operator.getByRole('button', { name }).click();
  await expect(there).toBeChecked();
  await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(2);

  await press('Stop: Push channel');
  await expect(operator.getByRole('button', { name: 'Start: Push channel' })).toBeVisible();
  await home.value({ deviceId, funNo: 'switch', funVal: 'false' });
  await press('Start: Push channel');
  for (const lamp of [here, there]) await expect(lamp).not.toBeChecked({ timeout: 15_000 });

  await press('Switch on: local control');
  await expect.poll(async () => (await home.channel()).local.phones).toHaveLength(1);
  await there.click();
  await expect(here).toBeChecked();

  await press('Stop: Local host');
  await expect(operator.getByRole('button', { name: 'Start: Local host' })).toBeVisible();
  await there.click();
  await expect(here).not.toBeChecked();
  expect(await carriers()).toEqual(['local', 'cloud']);

  await page.getByRole('tab', { name: 'Mine' }).click();
  await expect.poll(async () => (await home.log()).map((entry) => entry.page)).toContain('Mine');
  const log = JSON.stringify(await home.log());
  for (const secret of [demoAccounts[0].password, ...home.world.sessions.map(({ token }) => token)]) expect(log).not.toContain(secret);
});

test('when the network returns, no retry is waited for', async ({ page, context, home }) => {
  await home.fault({ path: '/main/getSocketUrl', kind: 'drop', times: 99 });
  await signIn(page);
  await expect(lampIn(page)).toBeChecked();
  await context.setOffline(true);
  home.world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!.values.switch = 'false';
  await home.fault();
  await context.setOffline(false);
  await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(1);
  await expect(lampIn(page)).not.toBeChecked();
});
