import { setQuirks } from '../../simulator/quirks';
import { answer, openFor, row, toast } from '../settings/helpers';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { otherPhone } from '../support/otherPhone';
import { requests, tileOf } from '../support/tiles';
import { bind, expectBound, off } from './helpers';

test('two quick adds both stay and the key works them; a local one completes; unbinding asks @quirks', async ({ page, home, clocks }) => {
  test.slow();
  const [panel, first, second, , drape] = placeDevices(
    home,
    ['Panel', 'panel_2_1'],
    ['First', 'defaultlight', off],
    ['Second', 'defaultlight', off],
    ['Third', 'defaultlight'],
    ['Drape', 'defaulthorcurtain', { values: { position: '10' } }],
  );
  await openFor(page, panel, 'DeviceDetail');
  const key = tileOf(page, 'Key 1');
  const add = button(key, 'Add binding');

  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route(/savePanelBindDevices/, (route) => held.then(() => route.continue()));
  await bind(page, add, 'Lighting', 'First');
  await bind(page, add, 'Lighting', 'Second');
  release();
  await bind(page, add, 'Open curtain', 'Drape');
  await expectBound(key, 'Drape(Open)', 'First', 'Second');

  await home.wallKey({ deviceId: panel.deviceId });
  await expect.poll(() => [first.values.switch, second.values.switch, drape.values.position]).toEqual(['true', 'true', '0']);

  const other = tileOf(page, 'Key 2');
  await bind(page, button(other, 'Add Localization Binding'), 'Lighting', 'Third');
  await expect(other).toContainText('Local(Sync');
  await clocks.advance(4000);
  await expect(other).toContainText('Local(Synced)');

  await button(key, 'Unbind: First').click();
  await answer(page, 'Cancel');
  expect(await requests(home, '/device/unBindPanelDevice')).toEqual([]);
  await button(key, 'Unbind: First').click();
  await answer(page);
  await expectBound(key, 'Drape(Open)', 'Second');
  setQuirks(home.world, 'offeredTicked');
  await bind(page, add, 'Lighting', 'Second', 'First');
  await expectBound(key, 'Drape(Open)', 'First');

  await button(other, 'Key 2').click();
  await expect(page.getByRole('heading', { name: 'Panel - Key 2' })).toBeVisible();
});

test("no add erases a key's bindings: not after a bad load, nor beside one from the key's own page", async ({ page, home }) => {
  test.slow();
  const [panel] = placeDevices(
    home,
    ['Panel', 'panel_2_1'],
    ['First', 'defaultlight'],
    ['Second', 'defaultlight'],
    ['Third', 'defaultlight'],
  );
  await openFor(page, panel, 'DeviceDetail');
  const key = tileOf(page, 'Key 1').last();
  const add = button(key, 'Add binding');
  await bind(page, add, 'Lighting', 'First');
  await expectBound(key, 'First');

  const path = '/device/getPanelBindedDeviceList';
  for (const fault of [{ kind: 'refuse' }, { kind: 'alter', set: { obj: null } }] as const) {
    await expect(toast(page)).toHaveCount(0);
    await home.fault({ path, ...fault });
    await bind(page, add, 'Lighting', 'Second');
    await expect(toast(page)).toBeVisible();
  }
  expect(await requests(home, '/device/savePanelBindDevices')).toHaveLength(1);

  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route(/savePanelBindDevices/, (route) => held.then(() => route.continue()));
  await bind(page, add, 'Lighting', 'Second');
  await button(key, 'Key 1').click();
  await expect(page.getByRole('heading', { name: 'Panel - Key 1' })).toBeVisible();
  await bind(page, add, 'Lighting', 'Third');
  release();
  await expectBound(key, 'First', 'Second', 'Third');

  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Panel - Key 1' })).toBeHidden();
  await expectBound(key, 'First', 'Second', 'Third');
});

test('each kind of panel has its own page, and binds its own kinds', async ({ page, home }) => {
  test.slow();
  const [four, eight, climate, knob, seven, lamp] = placeDevices(
    home,
    ['Four', 'panel_4_1', { pageType: 'panel_4_1_2' }],
    ['Eight', 'panel_8_2'],
    ['Climate', 'panel_aircon', { values: { curtemp: '21.7' } }],
    ['Knob', 'panel_rotate', { funs: 'click rotate' }],
    ['Seven', 'panel_hvac', { pageType: 'panel_7_1' }],
    ['Lamp', 'ajustlight', { values: { switch: 'true', bright: '40' } }],
    ['Spot', 'defaultlight'],
    ['Cooler', 'defaultaircon'],
  );
  const key = tileOf(page, 'Key 1');
  for (const [device, picture] of [
    [four, 'wall-keys-4-1'],
    [eight, 'wall-keys-8-2'],
  ] as const) {
    await openFor(page, device, 'DeviceDetail');
    await expect(page.locator(`img[src*="${picture}"], img[src*="Panel_${picture.slice(10).replace('-', '_')}"]`)).toBeVisible();
  }

  await openFor(page, climate, 'DeviceDetail');
  await expect(page.getByText('Indoor temperature 21℃')).toBeVisible();
  await bind(page, button(key, 'Add binding'), undefined, 'Cooler');
  await expectBound(key, 'Cooler');
  await home.value({ deviceId: climate.deviceId, funNo: 'curtemp', funVal: '' });
  await expect(page.getByText('Indoor temperature -')).toBeVisible();

  await openFor(page, knob, 'DeviceDetail');
  await bind(page, button(tileOf(page, 'Turn'), 'Add binding'), 'Brightness', 'Lamp');
  await expectBound(tileOf(page, 'Turn'), 'Lamp(Brightness)');
  await expect(button(page, 'Add binding')).toHaveCount(2);
  await home.wallKey({ deviceId: knob.deviceId, turn: 'rotate', by: 20 });
  await expect.poll(() => lamp.values.bright).toBe('60');

  await openFor(page, seven, 'DeviceDetail');
  await bind(page, button(key, 'Add binding'), undefined, 'Lamp');
  await expectBound(key, 'Lamp');
  // A bound device that is not offered ticked stays; one that is, goes when it is unticked.
  await home.fault({ path: '/device/getPanelSelectDeviceList', kind: 'alter', set: { 'obj.*.selected': false } });
  await bind(page, button(key, 'Add binding'), undefined, 'Spot');
  await expectBound(key, 'Lamp', 'Spot');
  await bind(page, button(key, 'Add binding'), undefined, 'Lamp');
  await expectBound(key, 'Spot');
});

test("a knob's form is saved only once it has loaded, and stays after a refusal", async ({ page, home }) => {
  const [knob, lamp] = placeDevices(home, ['Knob', 'panel_knob_4'], ['Lamp', 'ajustlight', { values: { switch: 'true', bright: '40' } }]);
  knob.bindings = { '0 ': [lamp.deviceId] };
  // The form goes back with every field that came, and the service takes ids only as text.
  home.world.quirks.add('numbersAsText');
  const save = '/device/saveRotateBindDevices';
  await home.fault({ path: '/device/getRotateBindDeviceList', kind: 'refuse', times: 9 });
  await openFor(page, knob, 'RotateBindScreen');
  await expect(toast(page)).toBeVisible();
  await button(page, 'Save').click();
  await expect(button(page, 'Retry')).toBeVisible();
  await home.fault();
  await home.fault({ path: '/device/getRotateBindDeviceList', kind: 'alter', set: { 'obj.list': null }, times: 9 });
  await button(page, 'Retry').click();
  await expect(page.getByText(/^No device/i)).toBeVisible();
  await button(page, 'Save').click();
  await home.fault();
  await openFor(page, knob, 'RotateBindScreen');
  await row(page, 'Turn').click();
  await answer(page, 'Brightness');
  // Who only looks at the choices changes nothing.
  await row(page, 'Turn').click();
  await answer(page, 'Cancel');
  await expect(row(page, 'Turn')).toContainText('Brightness');
  await row(page, 'Turn').click();
  await answer(page, 'Unbind');
  await expect(row(page, 'Turn')).not.toContainText('Brightness');
  await row(page, 'Turn').click();
  await answer(page, 'Brightness');
  expect(await requests(home, save)).toEqual([]);

  await home.fault({ path: save, kind: 'refuse' });
  await Promise.all([page.waitForResponse(/saveRotateBindDevices/), button(page, 'Save').click()]);
  await expect(toast(page)).toBeVisible();
  await expect(row(page, 'Turn')).toContainText('Brightness');
  // Another phone chooses what pressing and turning does.
  const uuid = lamp.deviceId;
  const other = await otherPhone(home);
  const funList = [{ rotateFunNo: 'pressrotate', actionFunName: 'Colour temperature', actionFunNos: 'temp' }];
  await other('saveRotateBindDevices', { body: { deviceId: knob.deviceId, list: [{ uuid, funList }] } });
  await button(page, 'Save').click();
  await expect(page).not.toHaveURL(/RotateBindScreen/);
  await home.wallKey({ deviceId: knob.deviceId, turn: 'rotate', by: -20 });
  await expect.poll(() => lamp.values.bright).toBe('20');
  const { obj } = await other('getRotateBindDeviceList', { deviceId: knob.deviceId });
  expect(obj?.list?.[0]?.funList).toMatchObject([{ actionFunNos: 'bright' }, { actionFunNos: 'temp' }]);
});
