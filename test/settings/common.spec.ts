import { roomsOf } from '../../simulator/world';
import { wirelessDimmer } from '../../simulator/device/properties';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed, faceOf, requests, tileOf } from '../support/tiles';
import { answer, openFor, row, swipeAction, toast, typeInto } from './helpers';

test('a lamp gets a new name, room and icon, and tile, room page and settings agree @quirks', async ({ page, home }) => {
  const [lamp] = placeDevices(home, ['Lamp', 'templight']);
  await signIn(page);
  await faceOf(page, 'Lamp').click();
  await button(page, 'Settings').click();
  await expect(row(page, 'Device name')).toContainText('Lamp');
  await typeInto(page, 'Device name', 'Lantern');
  await expect(row(page, 'Device name')).toContainText('Lantern');

  await row(page, 'Room').click();
  await page.getByRole('dialog').getByText('Kitchen').click();
  await answer(page);
  await expect(row(page, 'Room')).toContainText('Kitchen');

  await row(page, 'Device icon').click();
  await home.fault({ path: '/device/changeIconIndex', kind: 'refuse', times: 1 });
  await page.getByRole('radio', { name: 'Light strip' }).click();
  await expect.poll(() => requests(home, '/device/changeIconIndex')).toHaveLength(1);
  await expect(page.getByRole('radio', { name: 'Light strip' })).not.toBeChecked();
  await page.getByRole('radio', { name: 'Floor lamp' }).click();
  await expect(row(page, 'Device icon')).toBeVisible();
  const glyph = (await row(page, 'Device icon').locator('[aria-hidden]').first().textContent())!;
  const kitchen = roomsOf(home.world.homes[0]!).find(({ structName }) => structName === 'Kitchen')!;
  expect(lamp).toMatchObject({ name: 'Lantern', roomId: kitchen.structId, iconIndex: 'list_block_floor_light' });

  await button(page, 'Back').click();
  await expect(page.getByRole('heading', { name: 'Lantern' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(tileOf(page, 'Lantern')).toContainText('Kitchen');
  await expect(tileOf(page, 'Lantern')).toContainText(glyph);
  await page.getByRole('tab', { name: 'Room' }).click();
  await page.getByText('Kitchen', { exact: true }).filter({ visible: true }).last().click();
  await expect(page).toHaveURL(/roomId=/);
  await expect(tileOf(page, 'Lantern')).toContainText(glyph);
});

test('a refused switch goes back, a change from another phone shows, and aliases that failed to load cannot be replaced', async ({
  page,
  home,
}) => {
  const [lamp] = placeDevices(home, ['Lamp', 'ajustlight']);
  lamp.aliases = ['Glow'];
  await openFor(page, lamp);
  const voice = page.getByRole('switch', { name: 'Turn off voice control' });
  await expect(page.getByRole('switch', { name: 'Favorite device' })).toBeChecked();
  await home.fault({ path: '/device/setDeviceForbidVoiceStatus', kind: 'refuse', times: 1 });
  await voice.click();
  await expect(toast(page)).toBeVisible();
  await expect(voice).not.toBeChecked();
  await voice.click();
  await page.getByRole('switch', { name: 'Count on the home page' }).click();
  await row(page, 'Hide device').click();
  await page.getByRole('radio', { name: /^Scenes only/ }).click();
  await answer(page);
  await expect(row(page, 'Hide device')).toContainText('Scenes only');
  await expect(voice).toBeChecked();
  expect(lamp).toMatchObject({ forbidVoice: true, forbidStatStatus: true });

  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  lamp.name = 'Renamed elsewhere';
  await home.push('device_modify', { deviceId: lamp.deviceId, modifyType: 1 });
  await expect(row(page, 'Device name')).toContainText('Renamed elsewhere');
  const room = roomsOf(home.world.homes[0]!).find(({ structId }) => structId === lamp.roomId)!;
  room.structName = 'Salon';
  await home.push('struct_modify', { structId: room.structId });
  await expect(row(page, 'Room')).toContainText('Salon');

  await home.fault({ path: '/device/getDeviceConfigV2', kind: 'refuse', times: 1 });
  await row(page, 'Voice alias').click();
  await expect(button(page, 'Retry')).toBeVisible();
  await expect(button(page, 'Add')).toHaveCount(0);
  await button(page, 'Retry').click();
  await button(page, 'Add').click();
  await page.getByRole('textbox').fill('Shine');
  await page.keyboard.press('Enter');
  await expect(button(page, 'More: Shine')).toBeAttached();
  lamp.aliases.push('Added elsewhere');
  // An offline copy doesn't know that one, so it is never saved back.
  await home.channel({ cloud: false });
  await home.fault({ path: '/device/getDeviceConfigV2', kind: 'drop', times: 1 });
  await swipeAction(page, 'Glow', 'Delete');
  await expect(toast(page)).toHaveText(/^Network error/);
  await swipeAction(page, 'Glow', 'Delete');
  await expect.poll(() => lamp.aliases).toEqual(['Shine', 'Added elsewhere']);
});

test('bound devices stay bound when the chooser has no network or another phone binds more, and each key keeps its own @quirks', async ({
  page,
  home,
}) => {
  const [panel, first, second, third] = placeDevices(
    home,
    ['Panel', 'panel_2_1'],
    ['First', 'ajustlight'],
    ['Second', 'ajustlight'],
    ['Third', 'ajustlight'],
  );
  await openFor(page, panel);
  await row(page, 'Bind switch').click();
  await page.getByRole('checkbox', { name: 'First' }).click();
  await page.getByRole('checkbox', { name: 'Second' }).click();
  await button(page, 'OK').click();
  await expect(button(page, 'More: Second')).toBeAttached();

  await home.fault({ path: '/device/getBindDeviceList', kind: 'drop', times: 9 });
  await row(page, 'Bind switch').click();
  await expect(button(page, 'Retry').or(page.getByRole('checkbox', { name: 'Second', checked: true }))).toBeVisible();
  await button(page, 'OK').click();
  await home.fault();
  await openFor(page, panel);
  await expect(button(page, /^More: (First|Second)/)).toHaveCount(2);

  panel.bindings!['0 ']!.push(third.deviceId);
  await swipeAction(page, 'First', 'Delete');
  await answer(page);
  await expect(button(page, 'More: First')).toHaveCount(0);
  await row(page, 'Bind up/down keys').click();
  await button(page, 'Add binding').last().click();
  await page.getByRole('checkbox', { name: 'First' }).click();
  await button(page, 'OK').click();
  await expect(button(page, 'Unbind: First')).toHaveCount(1);
  expect(panel.bindings).toEqual({ '0 ': [second.deviceId, third.deviceId], '3 dec': [first.deviceId] });
});

for (const [binder, title, key, offered] of [
  ['panel_2_1', 'Bind switch', '0 ', 'ajustlight'],
  ['outaircon', 'Binding indoor units', '5 ', 'defaultaircon'],
  ['defaulthorcurtain', 'Binding for opening', '0 open', 'ajustlight'],
  ['panel_2_1', 'Bind up/down keys', '3 inc', 'ajustlight'],
] as const)
  test(`"${title}" changes what was ticked and unticked, and keeps bound devices that are not offered or came later`, async ({
    page,
    home,
  }) => {
    const [device, first, second, later, unoffered] = placeDevices(
      home,
      ['Binder', binder],
      ['First', offered],
      ['Second', offered],
      ['Later', offered],
      ['Unoffered', 'personsensor'],
    );
    device.bindings = { [key]: [first.deviceId, unoffered.deviceId] };
    await openFor(page, device);
    await row(page, title).click();
    if (title === 'Bind up/down keys') await button(page, 'Add binding').first().click();
    await expect(page.getByRole('checkbox', { name: 'First' })).toBeChecked();
    device.bindings[key]!.push(later.deviceId);
    await page.getByRole('checkbox', { name: 'First' }).click();
    await page.getByRole('checkbox', { name: 'Second' }).click();
    await button(page, 'OK').click();
    await expect.poll(() => device.bindings?.[key]).toEqual([later, unoffered, second].map(({ deviceId }) => deviceId));
  });

test('a type change succeeds only when the device confirms it, and is found by its place on the wheel', async ({ page, home }) => {
  const [relay] = placeDevices(home, ['Relay', 'defaultlight', { commands: { manner: 'refuses' } }]);
  await home.fault({ path: '/device/getDeviceConfigV2', kind: 'alter', set: { 'obj.mapType.302': 'Light' }, times: 99 });
  await openFor(page, relay);
  async function chooseSecond() {
    await row(page, 'Device category').last().click();
    await page.getByRole('dialog').getByRole('spinbutton').press('ArrowUp');
    await answer(page);
  }
  await expect(row(page, 'Device category')).toHaveCount(2);
  await chooseSecond();
  await expect(toast(page)).toHaveText('Request failed, please try again');
  relay.commands = {};
  await chooseSecond();
  await expect(toast(page)).toHaveText('Changed');
  expect(relay.appDeviceTypeId).toBe('302');
});

test('a wireless device whose reset fails can be deleted by force, which closes its page too', async ({ page, home }) => {
  placeDevices(home, ['Dimmer', 'ajustlight', wirelessDimmer({ manner: 'silent' })], 'Floor lamp');
  await signIn(page);
  await faceOf(page, 'Dimmer').click();
  await button(page, 'Settings').click();
  await button(page, 'Delete').click();
  await answer(page);
  await expect(page.getByRole('alertdialog')).toContainText('Force delete this device?');
  expect(deviceNamed(home, 'Dimmer')).toBeDefined();
  await answer(page);
  await expect(tileOf(page, 'Floor lamp')).toBeVisible();
  await expect(tileOf(page, 'Dimmer')).toHaveCount(0);
  expect(await requests(home, '/wireless/resetDevice')).toHaveLength(1);
});

test("a door station, deleted in the settings that its tile opens, leaves its room's page open", async ({ page, home }) => {
  const [station] = placeDevices(home, ['Gate', 'akuvoxout']);
  await signIn(page, undefined, `RoomDetailScreen?roomId=${station.roomId}`);
  await button(tileOf(page, 'Gate'), 'Settings').click();
  await button(page, 'Delete').click();
  await answer(page);
  await expect(tileOf(page, 'Gate')).toHaveCount(0);
  await expect(page).toHaveURL(/RoomDetailScreen/);
});

test('deleting in the configuration window closes the window', async ({ page, home }) => {
  const [lamp] = placeDevices(home, ['Lamp', 'ajustlight']);
  await openFor(page, lamp, 'DeviceConfigActivity');
  await button(page, 'Delete').click();
  await answer(page);
  await expect.poll(async () => JSON.stringify(await home.bridgeCalls())).toContain('finishDoorAccessConfigActivity');
  expect(deviceNamed(home, 'Lamp')).toBeUndefined();
});

test('settings that failed to load cannot be changed, and an accepted switch stays when the reload fails', async ({ page, home }) => {
  const [alarm] = placeDevices(home, ['Siren', 'defaultsecurity']);
  alarm.appDeviceTypeId = 'security_system';
  const configuration = { path: '/device/getDeviceConfigV2', kind: 'refuse', times: 99 } as const;
  await home.fault(configuration);
  await openFor(page, alarm);
  const favourite = page.getByRole('switch', { name: 'Favorite device' });
  await expect(favourite).toBeDisabled();
  for (const title of ['Device name', 'Room', 'Hide device']) await expect(row(page, title)).toBeDisabled();
  await expect(button(page, 'Delete')).toHaveCount(0);

  await home.fault();
  await button(page, /Retry$/).click();
  await expect(favourite).toBeChecked();
  await home.fault(configuration);
  const loads = (await requests(home, configuration.path)).length;
  await favourite.click();
  await expect.poll(async () => (await requests(home, configuration.path)).length).toBeGreaterThan(loads);
  await expect(toast(page)).toBeVisible();
  await expect(favourite).not.toBeChecked();

  await button(page, 'Edit').click();
  await expect(page).toHaveURL(/GroupDeviceAddScreen.*type=security/);
});
