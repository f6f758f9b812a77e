import type { Locator, Page, Route } from '@playwright/test';
import { makeVariable } from '../../simulator/scene/variables';
import { button, field } from '../support/account';
import { addressOf, storeLogin } from '../support/browser';
import { placeDevices } from '../support/devices';
import { demoAccounts, expect, signIn, test } from '../support/fixture';

const lampIn = (window: Pick<Page, 'getByRole'>) => window.getByRole('switch', { name: 'Floor lamp' });

test('two windows follow each other over either channel, and catch up after a drop', async ({ page, context, home }) => {
  const { deviceId } = home.world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!;
  const carriers = async () => (await home.log()).filter(({ kind }) => kind === 'control').map(({ channel }) => channel);
  await signIn(page);
  const operator = await context.newPage();
  await operator.setViewportSize({ width: 1400, height: 900 });
  await operator.goto('/');
  const here = lampIn(page);
  const there = lampIn(operator.frameLocator('iframe'));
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
  // Code that was on its way when the network went may fail to come only after its return.
  const swallowed: Route[] = [];
  await page.route('**/socketClient-*', (route) => void swallowed.push(route), { times: 1 });
  await storeLogin(page, home.url);
  // Without that code the page never counts as loaded.
  await page.goto(addressOf(home.url, ''), { waitUntil: 'commit' });
  await expect(lampIn(page)).toBeChecked();
  await context.setOffline(true);
  home.world.homes[0]!.devices.find(({ name }) => name === 'Floor lamp')!.values.switch = 'false';
  await home.fault();
  const isAsked = page.waitForRequest('**/main/getSocketUrl*');
  await context.setOffline(false);
  await isAsked;
  await swallowed[0]!.abort();
  await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(1);
  await expect(lampIn(page)).not.toBeChecked();
});

/** All toasts from now on. The robot's own state is a status, too. */
async function listen(page: Page) {
  await page.evaluate(() => {
    const said: string[] = [];
    const tell = (node: Node) =>
      node instanceof Element && node.querySelectorAll('[role=status]').forEach((each) => said.push(each.textContent));
    new MutationObserver((changes) => changes.forEach(({ addedNodes }) => addedNodes.forEach(tell))).observe(document.body, {
      childList: true,
      subtree: true,
    });
    Object.assign(window, { said });
  });
  return () => page.evaluate(() => (window as unknown as { said: string[] }).said.filter((text) => text !== 'Standby'));
}

/** By route, how to get to the key that sends a command. */
const commands: Record<string, (page: Page) => Promise<Locator>> = {
  'DeviceDetail?deviceId=robot': async (page) => button(page, 'Start cleaning'),
  'DeviceDetail?deviceId=door': async (page) => button(page, 'Unlock'),
  async 'DeviceDetail?deviceId=host'(page) {
    await button(page, 'More, Amber Garden').click();
    await page.getByRole('menuitem', { name: 'Add to playlist' }).click();
    return button(page, 'Long drives');
  },
  async 'AddVariableScreen?uuid=variable&editNow=1'(page) {
    await button(page, /^Current value/).click();
    await field(page, 'Current value').fill('7');
    return button(page, 'OK');
  },
};

for (const [route, find] of Object.entries(commands))
  test(`without a push channel nothing is told as done: ${route}`, async ({ page, home, clocks }) => {
    const [robot, host, door] = placeDevices(home, ['Robot', 'dreame_rvc0'], ['Host', 'hope'], 'Cellar door');
    const variable = makeVariable(home.world, 'Visits', 2);
    home.world.homes[0]!.devices.push(variable);
    const ids = { robot: robot.deviceId, host: host.deviceId, door: door.deviceId, variable: variable.deviceId };
    await signIn(
      page,
      undefined,
      route.replace(/=(robot|host|door|variable)/, (_, name: keyof typeof ids) => `=${ids[name]}`),
    );
    await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(1);
    const key = await find(page);
    await key.waitFor();
    const said = await listen(page);
    await home.channel({ cloud: false });
    await key.click();
    await clocks.advance(1000);
    expect(await said()).toEqual([]);
    await clocks.advance(5000);
    await expect.poll(said).toEqual(['Control failed, please check the network']);
    await clocks.advance(10_000);
    expect(await said()).toHaveLength(1);
  });

test('without a push channel a setting takes the next choice at once', async ({ page, home }) => {
  const [bed] = placeDevices(home, ['Bed', 'sim_bed', { values: { connect_mode: '1' } }]);
  await signIn(page, undefined, `DeviceSetting?deviceId=${bed.deviceId}`);
  await expect.poll(async () => (await home.channel()).cloud.phones).toHaveLength(1);
  const mode = button(page, /^Connection mode/);
  await home.channel({ cloud: false });
  for (const choice of ['Connect when needed', 'Always connected']) {
    await mode.click();
    await button(page, choice).click();
    await expect(mode).toContainText(choice);
  }
});
