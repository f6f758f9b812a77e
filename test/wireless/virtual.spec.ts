import type { Page } from '@playwright/test';
import { operations, type OperationName } from '#/service';
import { button, expectToast } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { otherPhone } from '../support/otherPhone';
import { deviceNamed, faceOf, requests } from '../support/tiles';

const name = (page: Page) => page.getByRole('textbox', { name: 'Device name' });
const part = (page: Page, title: string) => page.getByRole('group', { name: title, exact: true });
const confirmWheel = (page: Page) => button(page.getByRole('dialog'), 'OK').click();

async function openKind(page: Page, kind: string) {
  await signIn(page, undefined, 'GroupDeviceManageScreen');
  await page.getByRole('button', { name: kind }).last().click();
  await button(page, 'Add').click();
  await expect(name(page)).toBeVisible();
}

async function choose(page: Page, title: string, ...devices: string[]) {
  await button(part(page, title), `Add Device: ${title}`).click();
  for (const device of devices) await page.getByRole('checkbox', { name: device }).click();
  await button(page, 'OK').click();
}

async function nameAndPlace(page: Page, text: string) {
  await name(page).fill(text);
  await page.getByRole('button', { name: /^Room/ }).click();
  await confirmWheel(page);
}

test('a security system is made, and its form never saves what it could not load @quirks', async ({ page, home }) => {
  await openKind(page, 'Security system');
  await button(page, 'Save').click();
  await expectToast(page, 'Please enter a device name');
  await nameAndPlace(page, 'House alarm');
  await button(page, 'Back').last().click();
  await expect(page.getByRole('alertdialog')).toContainText('Leave without saving?');
  await button(page.getByRole('alertdialog'), 'Cancel').click();
  await choose(page, 'Away', 'Hall motion');
  await page.getByText('Arming delay').click();
  const wheels = page.getByRole('dialog').getByRole('spinbutton');
  await wheels.first().press('ArrowUp');
  for (let second = 0; second < 5; second++) await wheels.last().press('ArrowUp');
  await confirmWheel(page);
  await expect(page.getByText('2 min 5 s')).toBeVisible();
  await button(page, 'Save').click();
  await expect(faceOf(page, 'House alarm')).toBeVisible();

  const { deviceId } = deviceNamed(home, 'House alarm');
  await home.fault({ path: '/security/getSecurityForm', kind: 'refuse' });
  await page.goto(`${home.url}/phone/GroupDeviceAddScreen?type=security&deviceId=${deviceId}`);
  await expect(button(page, 'Retry')).toBeVisible();
  await button(page, 'Save').click();
  await home.fault({ path: '/security/getSecurityForm', kind: 'alter', set: { 'obj.deviceId': null } });
  await button(page, 'Retry').click();
  await expect(page.getByText('2 min 5 s')).toBeVisible();
  expect(await requests(home, '/security/saveSecurity')).toHaveLength(1);

  await home.fault({ path: '/security/getSecuritySelectDeviceList', kind: 'refuse' });
  await button(part(page, 'Away'), 'Add Device: Away').click();
  await button(page, 'OK').click();
  await button(page, 'Back').last().click();
  await expect(part(page, 'Away')).toContainText('Hall motion');

  const window = { uuid: deviceNamed(home, 'Study window').deviceId, name: 'Study window' };
  await home.fault({ path: '/security/getSecuritySelectDeviceList', kind: 'alter', set: { 'obj.list': [window] } });
  await choose(page, 'Away', 'Study window');
  await expect(part(page, 'Away'), 'a device that is no longer offered').toContainText('Hall motion');
  await expect(part(page, 'Away')).toContainText('Study window');

  // Without its id the service would make a second one.
  await button(page, 'Save').click();
  await expect.poll(() => requests(home, '/security/saveSecurity')).toHaveLength(2);
  expect(home.world.homes[0]!.devices.filter((device) => device.name === 'House alarm')).toHaveLength(1);
});

test('sensors, intercoms, groups and mapped devices are made of the devices of the home', async ({ page, home }) => {
  test.slow();
  await openKind(page, 'Presence sensor');
  await nameAndPlace(page, 'Anybody in');
  await choose(page, 'Entrance devices', 'Hall motion');
  await expect(page.getByText('2 h', { exact: true })).toBeVisible();
  await button(page, 'Save').click();
  await expect(faceOf(page, 'Anybody in')).toBeVisible();

  await openKind(page, 'Visual intercom');
  await nameAndPlace(page, 'Gate');
  await button(page, 'Save').click();
  await expectToast(page, 'Please select at least one camera');
  await button(part(page, 'Entrance cameras'), 'Add: Entrance cameras').click();
  await page.getByRole('radio', { name: /^Porch camera/ }).click();
  await button(page, 'OK').click();
  // No push tells the list of the new one.
  await home.channel({ cloud: false, local: false });
  await button(page, 'Save').click();
  await expect(faceOf(page, 'Gate')).toBeVisible();
  await home.channel({ cloud: true, local: true });

  await openKind(page, 'Occupancy group');
  await name(page).fill('Ground floor');
  await page.getByRole('button', { name: /^Room/ }).click();
  await button(page, 'OK').last().click();
  await choose(page, 'Device', 'Hall motion', 'Study window');
  await button(page, 'Save').click();
  await expect(faceOf(page, 'Ground floor')).toBeVisible();

  await openKind(page, 'Air conditioner');
  await name(page).fill('Comfort');
  await page.getByRole('button', { name: /^Room/ }).click();
  await button(page, 'OK').last().click();
  for (const fun of ['On and off', 'Target temperature']) {
    await button(part(page, fun), 'Add binding').click();
    await page.getByRole('radio').first().click();
    await button(page, 'OK').click();
    await home.fault({ path: '/virtualDevice/getVirtualFunMapByFun', kind: 'alter', set: { obj: {} } });
    await button(part(page, fun), 'Set conditions').click();
    await expectToast(page, 'No data yet');
    await button(part(page, fun), 'Set conditions').click();
    await page.getByRole('dialog').getByRole('button').first().click();
  }
  await button(page, 'Save').click();
  await expect(faceOf(page, 'Comfort')).toBeVisible();
});

type Rows = readonly { uuid: string }[];
type Kind = { route: string; typeId: string; save: OperationName; load: OperationName; parts: (rows: Rows) => object };

const kinds: Record<string, Kind> = {
  'security system': {
    route: 'GroupDeviceAddScreen?type=security',
    typeId: 'security_system',
    save: 'saveSecurity',
    load: 'getSecurityForm',
    parts: (deviceList) => ({ modeList: [{ mode: '1', modeName: 'Away', deviceList }] }),
  },
  'presence sensor': {
    route: 'GroupDeviceAddScreen?type=virtualSensor',
    typeId: 'virtual_sensor',
    save: 'saveVirtualSensor',
    load: 'getVirtualSensorForm',
    parts: (rows) => ({ mapChild: { 1: rows } }),
  },
  'visual intercom': {
    route: 'GroupDeviceAddScreen?type=dooraccessg',
    typeId: 'intercom_group',
    save: 'bindDoorAccessDevices',
    load: 'getDoorAccessSelectListDTO',
    parts: ([camera, lock]) => ({ cameras: [camera], locks: lock ? [lock] : [], bells: [] }),
  },
  group: {
    route: 'AddGroupDeviceScreen?typeId=virtual_occupancy',
    typeId: 'virtual_occupancy',
    save: 'addOrUpdateVirtualGroupDevice',
    load: 'getVirtualGroupDeviceForm',
    parts: (childDevices) => ({ childDevices }),
  },
  'device with mapped functions': {
    route: 'AddDeviceScreen?typeId=virtual_air_con',
    typeId: 'virtual_air_con',
    save: 'addOrUpdateVirtualFunMapDevice',
    load: 'getVirtualFunMapDeviceForm',
    parts: (rows) => ({ funs: rows.map(({ uuid }, index) => ({ fun: `fun${index}`, mapDeviceId: uuid, mapFunNo: 'switch' })) }),
  },
};

for (const [kind, { route, typeId, save, load, parts }] of Object.entries(kinds))
  test(`a new name for a ${kind} keeps the device that another phone has added meanwhile`, async ({ page, home }) => {
    const other = await otherPhone(home);
    const names = kind === 'visual intercom' ? ['Porch camera', 'Front door'] : ['Hall motion', 'Study window'];
    const rows = names.map((device) => ({ uuid: deviceNamed(home, device).deviceId, name: device }));
    const { roomId: structId } = deviceNamed(home, names[0]!);
    const store = (form: object) => {
      const whole = { typeId, deviceName: 'Watch', structId, ...form };
      return other(save, kind === 'visual intercom' ? whole : { body: whole });
    };
    await store(parts(rows.slice(0, 1)));
    const { deviceId } = deviceNamed(home, 'Watch');

    await signIn(page, undefined, `${route}&deviceId=${deviceId}`);
    await name(page).fill('Night watch');
    await store({ deviceId, ...parts(rows) });
    // An empty form is not saved over what the device has.
    const saves = () => requests(home, operations[save].path);
    const before = (await saves()).length;
    await home.fault({ path: operations[load].path, kind: 'alter', set: { obj: {} } });
    await button(page, 'Save').click();
    await expect(page.getByRole('status')).not.toBeEmpty();
    expect(await saves()).toHaveLength(before);
    await button(page, 'Save').click();
    await expect.poll(() => deviceNamed(home, 'Night watch')?.deviceId).toBe(deviceId);
    const stored = JSON.stringify((await other(load, { typeId, deviceId })).obj);
    for (const { uuid } of rows)
      expect(stored).toMatch(kind === 'visual intercom' ? new RegExp(`"${uuid}"[^}]*"selected":true`) : `"${uuid}"`);
  });
