import { expect, test } from 'vitest';
import { toFunKey } from '#/service/funKey';
import { sleep } from '../format/check';
import { deviceChanged, removeDevice } from '../../../simulator/changes';
import { openLine } from '../../../simulator/line';
import { startPhone } from '../testing/startPhone';
import { lampOf, liveHome, livePhone, settled, soon, startLivePhone } from './testing';

const DEVICES = '/device/getAllDeviceList';
const LOADS = {
  mainPage: '/main/getMainPageInfoV2',
  values: '/device/getAllDeviceFunValMap',
  rooms: '/room/getLayerRoomBaseList',
};

test('controls that expire in the queue give one message, and the reported values are shown again', { timeout: 30_000 }, async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId } = lampOf(home.family);
  const reported = phone.getDeviceFunValMap(deviceId);
  await home.channel({ cloud: false });
  await soon(phone.isRegistered).toBe(false);

  const { sent } = phone.applyWrites(deviceId, [
    { funNo: 'bright', value: 3, hold: true },
    { funNo: 'bright', value: 4, hold: true },
    { funNo: toFunKey('neverReported'), value: 1, storeOnly: true },
  ]);
  phone.triggerScene(home.family.scenes[0]!.sceneId);
  expect([phone.getCurFunVal(deviceId, 'bright'), phone.screen.toasts]).toEqual(['4', []]);
  phone.saveHomeNow();
  const restarted = await startLivePhone(home, { store: structuredClone(phone.store), offline: true });
  expect(restarted.getCurFunVal(deviceId, 'bright'), 'after a restart').toBe(reported.bright);

  await soon(() => phone.getDeviceFunValMap(deviceId)).toEqual(reported);
  expect(await sent, 'sent').toBe(false);
  await home.channel({ cloud: true });
  phone.wakeChannels(0);
  await settled(phone);
  expect(phone.screen.toasts).toEqual([{ text: 'control_failed_check_network', position: 'center' }]);
  expect(home.logged('control')).toEqual([]);

  await home.value({ deviceId, funNo: 'bright', funVal: '77' });
  await expect.poll(() => phone.getCurFunVal(deviceId, 'bright'), { timeout: 2000, message: 'the echo hold has ended' }).toBe('77');
});

test('a choice that waits to be sent stays while the home tells its values, and gives way to them if it is never sent', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId, values } = lampOf(home.family);
  const shown = () => [phone.getCurFunVal(deviceId, 'bright'), phone.getCurFunVal(deviceId, 'temp')];
  await home.channel({ cloud: false });
  await soon(phone.isRegistered).toBe(false);
  const { sent } = phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3 }]);
  Object.assign(values, { bright: '37', temp: '41' });
  phone.wakeChannels(0);
  await soon(() => shown()[1]).toBe('41');
  expect(shown()).toEqual(['3', '41']);
  expect(await sent).toBe(false);
  expect(shown()).toEqual(['37', '41']);
});

test('what a page sends by itself fails without a message', { timeout: 30_000 }, async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  await home.channel({ cloud: false });
  await soon(phone.isRegistered).toBe(false);
  const { sent } = phone.applyWrites(lampOf(home.family).deviceId, [{ funNo: 'bright', value: 3 }], { silent: true });
  expect([await sent, phone.screen.toasts]).toEqual([false, []]);
});

test.each([
  { part: 'mainPage', kind: 'refuse', requests: { mainPage: 2, values: 1, rooms: 0 } },
  { part: 'values', kind: 'refuse', requests: { mainPage: 1, values: 3, rooms: 1 } },
  { part: 'rooms', kind: 'refuse', requests: { mainPage: 1, values: 1, rooms: 2 } },
  { part: 'values', kind: 'drop', requests: { mainPage: 1, values: 3, rooms: 1 } },
  { part: 'rooms', kind: 'drop', requests: { mainPage: 1, values: 1, rooms: 3 } },
] as const)('the catch-up silently repeats lost requests, most refused ones once: $kind $part twice', async ({ part, kind, requests }) => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const before = new Map(Object.values(LOADS).map((path) => [path, home.asked(path)]));
  const sent = () => Object.fromEntries(Object.entries(LOADS).map(([name, path]) => [name, home.asked(path) - before.get(path)!]));
  await home.fault({ path: LOADS[part], kind, times: 2 });
  phone.app.showLoading();

  phone.reconnectSocket();
  await soon(sent).toEqual(requests);
  // Longer than the delay of a first retry.
  await sleep(500);
  await settled(phone);
  expect(sent()).toEqual(requests);
  expect(phone.screen).toEqual({ toasts: [], loading: 1 });
});

test.each([
  ['refuses a page', { kind: 'refuse' }],
  ['gives no list', { kind: 'alter', set: { obj: null } }],
] as const)('an open phone has the whole list of devices although the service once %s', async (_, fault) => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { villa } = home;
  const [renamed, removed] = villa.devices;
  const count = villa.devices.length;
  const shown = () => [phone.getDeviceList().length, phone.getDeviceCacheByDeviceId(renamed!.deviceId)?.name];
  await home.fault({ path: DEVICES, ...fault });
  phone.setHomeId(villa.homeId);
  await soon(shown).toEqual([count, renamed!.name]);

  await settled(phone);
  await home.channel({ cloud: false });
  await soon(phone.isRegistered).toBe(false);
  deviceChanged(home.simulation, villa, Object.assign(renamed!, { name: 'Renamed' }));
  removeDevice(home.simulation, villa, removed!);
  await home.fault({ path: DEVICES, ...fault });
  await home.channel({ cloud: true });
  phone.wakeChannels(0);
  await soon(shown).toEqual([count - 1, 'Renamed']);
});

test('a first start during an outage loads the home by itself once the service is back', async () => {
  const home = await liveHome();
  const signedIn = await startPhone({ url: home.url });
  await signedIn.signIn();
  const phone = await startLivePhone(home, { store: signedIn.store, offline: true });
  await soon(() => phone.screen.toasts).toHaveLength(1);
  await sleep(400);

  phone.line.restore();
  await soon(() => phone.getDeviceList().length).toBe(home.family.devices.length);
  expect(phone.screen.toasts).toHaveLength(1);
});

test('click logs made while reconnecting are sent afterwards, also after a failed attempt', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  phone.line.cut();
  await soon(phone.isRegistered).toBe(false);
  phone.sendClickLog('Mine');
  phone.wakeChannels(60_000);
  await sleep(100);

  phone.line.restore();
  phone.wakeChannels(60_000);
  phone.sendClickLog('Home');
  await soon(() => home.logged('click').map(({ page }) => page)).toEqual(['Mine', 'Home']);
});

test('when the push server is gone, the phone finds the one that has taken its place', { timeout: 30_000 }, async () => {
  const home = await liveHome();
  const oldServer = await openLine(home.url);
  await home.fault({ path: '/main/getSocketUrl', kind: 'alter', set: { 'obj.url': oldServer.url } });
  const phone = await livePhone(home);
  const { deviceId } = lampOf(home.family);

  oldServer.close();
  await soon(phone.isRegistered).toBe(false);
  await home.value({ deviceId, funNo: 'bright', funVal: '31' });
  await expect.poll(() => [phone.isRegistered(), phone.getCurFunVal(deviceId, 'bright')], { timeout: 15_000 }).toEqual([true, '31']);
});

test.each([5, '', 'ws://['])('an address that leads nowhere (%s) is asked for again on return to the foreground', async (url) => {
  const home = await liveHome();
  await home.fault({ path: '/main/getSocketUrl', kind: 'alter', set: { 'obj.url': url } });
  const phone = await startLivePhone(home);
  await soon(() => home.asked('/main/getSocketUrl')).toBe(1);
  await sleep(200);
  phone.wakeChannels(0);
  await settled(phone);
});
