import { removeDevice } from '../../simulator/changes';
import { keysOf } from '../../simulator/device/wallKeys';
import { answer, openFor, toast } from '../settings/helpers';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { restOf } from '../support/drag';
import { expect, test } from '../support/fixture';
import { deviceNamed, tileOf } from '../support/tiles';
import { bind, expectBound } from './helpers';

const wireless = { wirelessTag: 1, lastTag: 0 };

test('relays are bound from a key and from their card, switched and unbound; a refusal is told', async ({ page, home }) => {
  test.slow();
  const panelMap = '{"keys":[{"matchKey":"2"}]}';
  const [panel] = placeDevices(home, ['Panel', 'panel_4_3', { ...wireless, panelMap }]);
  await openFor(page, panel, 'WirelessPanelScreen');
  const key = (number: number) => tileOf(page, `Key ${number}`);
  await expect(button(page, /^Key \d$/)).toContainText(['Key 2', 'Key 1', 'Key 3', 'Key 4']);
  await expect(key(1)).toContainText('Relay 1');

  await button(key(4), 'Bind Relay').click();
  await answer(page, 'Bind');
  await expect(toast(page)).toHaveText('Bind Failed');
  await expect(key(4)).toContainText('Bind Relay');

  await button(key(2), 'Bind Relay').click();
  await expect(page.getByRole('radio')).toHaveCount(2);
  await page.getByRole('radio', { name: /Relay 3/ }).click();
  await answer(page, 'Bind');
  await expect(key(2)).toContainText('Relay 3');

  await button(page, 'Bind: Relay 2').click();
  await answer(page, 'Panel - Key 3');
  await expect(key(3)).toContainText('Relay 2');

  const power = tileOf(page, 'Relay 2').getByRole('switch');
  await power.click();
  await expect.poll(() => deviceNamed(home, 'Panel - Relay 2').values.switch).toBe('true');
  await home.wallKey({ deviceId: panel.deviceId, key: 3 });
  await expect(power).not.toBeChecked();

  await button(page, 'Unbind: Relay 2').click();
  await answer(page);
  await expect(key(3)).toContainText('Bind Relay');
  await button(key(1), 'Bound Relay: Relay 1').click();
  await answer(page, 'Unbind');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await answer(page);
  await expect(key(1)).toContainText('Bind Relay');
});

test('a range add on a wireless knob does not copy the lamp that only follows, and its page ends with the knob', async ({ page, home }) => {
  const [knob] = placeDevices(home, ['Knob', 'panel_knob_4', wireless], ['Follower', 'ajustlight'], ['Ranged', 'ajustlight']);
  await openFor(page, knob, 'RotatePanelScreen');
  const key = tileOf(page, 'Knob - Key 1');
  await expect(page.getByText('82%').last()).toBeVisible();
  await expect(key).toContainText('Not bound');
  await bind(page, button(key, 'FollowBind'), 'Brightness', 'Follower');
  await bind(page, button(key, 'RangeBind'), 'Brightness', 'Ranged');
  await expectBound(key, 'Follower(Turn to start and stop: Brightness)', 'Ranged(Brightness)');

  await home.fault({ path: '/device/unBindPanelDevice', kind: 'refuse' });
  for (const result of ['Unbinding failed', 'Unbound']) {
    await button(key, /^Unbind: Follower/).click();
    await answer(page);
    await expect(toast(page)).toHaveText(result);
  }
  await expectBound(key, 'Ranged(Brightness)');

  removeDevice(home.simulation, home.world.homes[0]!, knob);
  await expect(page.getByText('This device was deleted')).toBeVisible();
  await expect(button(page, 'Settings')).toHaveCount(0);
});

test('a wireless key binds devices by group, and its scene is edited, copied, hidden and deleted', async ({ page, home }) => {
  test.slow();
  const [panel] = placeDevices(home, ['Panel', 'panel_4_3', wireless], ['Drape', 'defaulthorcurtain']);
  const house = home.world.homes[0]!;
  const conditionId = keysOf(home.world, house, panel)[0]!.deviceId;
  const scene = house.scenes.find(({ sceneName }) => sceneName === 'Welcome home')!;
  const pressed = { uuid: 'pressed', conditionType: 1, conditionId, funNo: 'click', compareType: 0, funVal: '1' };
  Object.assign(scene, { sceneName: 'Evening', clientClick: 0, triggerList: [pressed] });

  await openFor(page, panel, 'WirelessPanelScreen');
  await button(page, 'Key 1').click();
  await bind(page, button(tileOf(page, 'Close curtain'), 'Add binding'), undefined, 'Drape');
  await expectBound(tileOf(page, 'Close curtain'), 'Drape(Closed)');
  await expectBound(tileOf(page, 'Open curtain'));

  await page.getByRole('tab', { name: 'Scene', exact: true }).click();
  await page.getByText(/^Auto/).last().click();
  async function fromMenu(name: string, entry: string) {
    // After a save the page slides in. A click that finds it moving scrolls around the card when it tries again, which can turn to the other tab.
    await restOf(button(page, name));
    await button(page, name).click({ delay: 900 });
    await page.getByRole('menuitem', { name: entry, exact: true }).click();
  }
  for (const [entry, name] of [
    ['Edit', 'Dusk'],
    ['Copy', 'Night'],
  ] as const) {
    await fromMenu(scene.sceneName, entry);
    const field = page.getByRole('textbox').first();
    await expect(field).toHaveValue(new RegExp(scene.sceneName));
    await field.fill(name);
    await button(page, 'Save').click();
    await expect(page).toHaveURL(/WirelessPanelKeyScreen/);
    await expect(button(page, name)).toBeVisible();
  }
  await fromMenu('Night', 'Delete');
  await answer(page);
  await expect(button(page, 'Night')).toHaveCount(0);
  await fromMenu('Dusk', 'Hide');
  await expect(button(page, 'Dusk')).toHaveCount(0);
  expect(scene.hideStatus).toBe(1);
});
