import { intercomOf } from '../../simulator/lan/intercom';
import { shareRooms } from '../../simulator/homes/shares';
import { roomsOf } from '../../simulator/world';
import { actionOn, placeScene, row, saveScene, triggerOf } from '../scenes/editor';
import { button, expectToast, field } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { jonas, secondPhone } from './support';

const NEEDS_ADMIN = 'You need admin rights for this';

/** No service hears of these: they go over Bluetooth, to a device on the home network, or as a device's own functions. */
const changes = [
  ['Shed door', 'DeviceSetting', 'Key pairing'],
  ['Bed', 'DeviceSetting', 'Wi-Fi setup'],
  ['Hall panel', 'DeviceDetail', 'Unbind: Door lamp'],
  ['Hall panel', 'DeviceDetail', 'Add binding'],
  ['Hall panel', 'Manage?type=2', 'Add'],
  ['Amp', 'DeviceSetting', 'Cascade settings'],
  ['Amp', 'DeviceSetting', 'Factory reset'],
  ['TV', 'DeviceSetting', 'Shared key'],
  ['Street', 'DeviceSetting', 'Temporary password'],
  ['Ducts', 'FreshAirPressure', 'High static pressure'],
] as const;

const routes = ['FindDsmBlueScreen', 'HomeDeviceQuickConfigScreen', 'AddSceneScreen'];
const deviceRoutes = ['AkuvoxSecret', 'SelectBind', 'Edit', 'BackNewCascade'];

test("a guest who edits an automation keeps its sensor, which isn't shared with them", async ({ home, browser }) => {
  const maple = home.world.homes[0]!;
  const [lounge, cellar] = roomsOf(maple).map(({ structId }) => structId) as [string, string];
  const [lamp, sensor] = placeDevices(home, ['Lamp', 'templight'], ['Cellar sensor', 'movesensor', { roomId: cellar }]);
  const scene = placeScene(home.world, { structId: lounge, triggerList: [triggerOf(sensor)], resultList: [actionOn(lamp)] });
  maple.members = maple.members.filter(({ memberId }) => memberId !== jonas.memberId);
  shareRooms(home.world, maple, jonas.memberId, [lounge], true);

  const page = await secondPhone(browser, home.url, `AddSceneScreen?sceneId=${scene.sceneId}`);
  await expect(row(page, sensor.name)).toBeVisible();
  // The service tells a guest nothing of it.
  await expect.poll(async () => (await home.log()).filter(({ outcome }) => outcome === 'refused')).toHaveLength(1);
  await field(page, 'Scene Name').fill('Stairs');
  await saveScene(page);
  expect(scene).toMatchObject({ sceneName: 'Stairs', triggerList: [{ conditionId: sensor.deviceId }] });
  await page.context().close();
});

test('a guest uses what is shared with them, and changes nothing for the others where no service would refuse it', async ({
  home,
  browser,
}) => {
  test.slow();
  const devices = placeDevices(
    home,
    ['Hall panel', 'panel_akuvox_rotate', { properties: { ip: '192.168.1.77', login_name: 'admin', login_pwd: 'intercom' } }],
    ['Shed door', 'dsmlock', { appDeviceTypeId: '6201654187957' }],
    ['Bed', 'sim_bed'],
    ['Amp', 'backaudio_new'],
    ['TV', 'sonytv', { properties: { password: 'psk-0000' } }],
    ['Street', 'akuvoxout'],
    ['Ducts', 'commonnew_fresh_air', { facts: { high_pressure_set: { choices: { true: 'High', false: 'Normal' } } } }],
    ['Player', 'sonos'],
    ['Second player', 'sonos'],
  );
  const [panel] = devices;
  const lamp = { uuid: 'a', deviceId: '00003', name: 'Door lamp', type: 'light', subType: 'light_only', location: '1' };
  const { functionList, deviceList } = intercomOf(panel);
  deviceList.push(lamp);
  Object.assign(functionList[1]!, { id: lamp.deviceId, name: lamp.name, type: 3 });
  const maple = home.world.homes[0]!;
  maple.members = maple.members.filter(({ memberId }) => memberId !== jonas.memberId);
  shareRooms(home.world, maple, jonas.memberId, [panel.roomId!]);

  // A new phone learns of the right only after its first screen has opened.
  const page = await secondPhone(browser, home.url, 'AddSceneScreen');
  await expectToast(page, NEEDS_ADMIN);
  const query = (route: string, id: string) => `/phone/${route}${route.includes('?') ? '&' : '?'}deviceId=${id}`;

  for (const [device, route, control] of changes)
    await test.step(`${device}: ${control}`, async () => {
      await page.goto(query(route, devices.find(({ name }) => name === device)!.deviceId));
      const name = new RegExp(`^${control}`);
      await button(page, name).or(page.getByRole('radio', { name })).first().click();
      await expectToast(page, NEEDS_ADMIN);
      await expect(page.getByRole('dialog').or(page.getByRole('alertdialog'))).toBeHidden();
      await expect(page).toHaveURL(new RegExp(route.replace('?', '\\?')));
    });

  for (const route of [...routes, ...deviceRoutes])
    await test.step(`the address of ${route}`, async () => {
      await page.goto(query(route, panel.deviceId));
      await expectToast(page, NEEDS_ADMIN);
      await expect(page).not.toHaveURL(new RegExp(route));
    });

  await page.goto(query('DeviceSetting', devices[3].deviceId));
  await button(page, /^Turn off later/).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  expect(functionList[1]).toMatchObject({ name: lamp.name });

  await page.goto(query('DeviceSetting', devices[7].deviceId));
  await button(page, 'Create group').click();
  await page.getByRole('checkbox', { name: /^Second player/ }).click();
  await button(page, 'OK').click();
  await expect(button(page, 'Manage group')).toBeVisible();
  expect((await home.log()).filter(({ outcome }) => outcome === 'refused')).toEqual([]);
  await page.context().close();
});
