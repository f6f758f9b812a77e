import { button, expectTabs, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { openPage, slider, tab, words } from './open';

test("a curtain's settings change its drawing, its direction and its bindings", async ({ page, home }) => {
  const [curtain] = placeDevices(home, 'Curtains');
  await openPage(page, home, curtain);
  const width = async () => (await slider(page, 'Closed').boundingBox())!.width;
  const ofTwoPanels = await width();
  await button(page, 'Settings').click();

  await button(page, /^Reverse direction/).click();
  await page.getByRole('spinbutton').press('ArrowUp');
  await button(page, 'OK').click();
  const modes = async () => (await home.log()).filter(({ path }) => path === '/curtain/setCurtainControlMode');
  await expect.poll(modes).toMatchObject([{ fields: { funVal: '1' }, outcome: 'ok' }]);

  await button(page, 'Binding for opening').click();
  await page.getByRole('checkbox', { name: /Floor lamp/ }).click();
  await page.getByRole('checkbox', { name: /Ceiling light/ }).click();
  await button(page, 'OK').click();
  await expect.poll(() => curtain.bindings?.['0 open']).toHaveLength(2);
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  // The pick screen shows the name too, until it has slid away.
  await expect(words(page, 'Floor lamp')).toHaveCount(1);

  await button(page, /^Opening side/).click();
  await button(page, 'Left').click();
  await expect(button(page, /^Opening side.*Left/)).toBeVisible();
  await button(page, 'Back').click();
  await expect.poll(width).toBeGreaterThan(1.5 * ofTwoPanels);
});

test('two curtains become a double curtain whose fabric is the first', async ({ page, home }) => {
  const [voile] = placeDevices(home, ['Voile', 'defaulthorcurtain'], ['Velvet', 'defaulthorcurtain', { values: { position: '80' } }]);
  await openPage(page, home, voile);
  await button(page, 'Settings').click();
  await button(page, 'Combined curtain').click();
  await button(page, 'Select fabric curtain').click();
  await expect(page.getByRole('radio', { name: /Velvet/ })).toBeVisible();
  await expect(page.getByRole('radio', { name: /Voile|Blinds/ })).toHaveCount(0);
  await button(page, 'OK').click();
  await expectToast(page, 'Select devices to add');
  await page.getByRole('radio', { name: /Velvet/ }).click();
  await button(page, 'OK').click();

  await button(page, /Velvet$/).click();
  await page.getByRole('textbox').fill('Bay');
  await button(page, 'OK').click();
  await home.fault({ path: '/device/addCurtainSet', kind: 'refuse' });
  await button(page, 'Save').click();
  await expect.poll(async () => (await home.log()).find(({ path }) => path === '/device/addCurtainSet')?.outcome).toBe('refused');
  await expect(page.getByRole('status')).not.toHaveText('Select devices to add');
  await button(page, 'Save').click();
  await expectTabs(page);

  const pair = home.world.homes[0]!.devices.find(({ name }) => name === 'Bay')!;
  expect(pair.roomId).toBe(voile.roomId);
  await signIn(page, undefined, `DeviceDetail?deviceId=${pair.deviceId}`);
  await tab(page, 'Fabric curtain').click();
  await expect(words(page, 'Closed 80%')).toBeVisible();
});
