import { expect, onTestFinished, test, vi } from 'vitest';
import { addDevice, deviceChanged, removeDevice, removeScene, sceneChanged, setOnline } from '../../../simulator/changes';
import type { BusEventKey } from '../events/events';
import { sleep } from '../format/check';
import { lampOf, liveHome, livePhone, settled, soon, startLivePhone, type LiveHome, type LivePhone } from './testing';

const VALUES = '/device/getAllDeviceFunValMap';

function record(phone: LivePhone, ...keys: BusEventKey[]) {
  const heard: [string, unknown][] = [];
  for (const key of keys) phone.addListener(key, (payload) => heard.push([key, payload]));
  return heard;
}

test('a second phone follows a light, and a drag does not jump back while the home echoes old values', async () => {
  const home = await liveHome();
  const one = await livePhone(home);
  const other = await livePhone(home);
  const { deviceId } = lampOf(home.family);
  home.simulation.activity.echo.delayMs = 150;
  const echoes = record(one, 'deviceFunChange');
  const shown = new Set<string>();

  for (const bright of [11, 12, 13, 14]) one.applyWrites(deviceId, [{ funNo: 'bright', value: bright, hold: true }]);
  one.addListener(`device_fun_val_refresh_${deviceId}`, () => shown.add(one.getCurFunVal(deviceId, 'bright')));

  await soon(() => other.getCurFunVal(deviceId, 'bright')).toBe('14');
  await soon(() => echoes.filter(([, payload]) => JSON.stringify(payload).includes(deviceId)).length).toBe(4);
  expect([...shown]).toEqual(['14']);
});

function comeBack(phone: LivePhone) {
  phone.wakeChannels(60_000);
  return phone;
}

function comeBackElsewhere(phone: LivePhone) {
  phone.networkChanged({ type: 'cellular', isConnected: true });
  setTimeout(phone.networkChanged, 100, { type: 'wifi', isConnected: true });
  return comeBack(phone);
}

function startAfterRenaming(phone: LivePhone, home: LiveHome) {
  const store = phone.kill();
  deviceChanged(home.simulation, home.family, Object.assign(home.family.devices.at(-1)!, { name: 'Renamed' }));
  return startLivePhone(home, { store });
}

test.each<[string, (phone: LivePhone, home: LiveHome) => LivePhone | Promise<LivePhone>]>([
  ['started', (phone, home) => startLivePhone(home, { store: phone.kill() })],
  ['started, and loads the devices because one was renamed', startAfterRenaming],
  ['come back', comeBack],
  ['come back, and soon finds the Wi-Fi', comeBackElsewhere],
])('a slow lamp that is switched as soon as the app has %s does not jump back until it answers', async (_, open) => {
  const home = await liveHome();
  const { deviceId, values } = lampOf(home.family);
  const earlier = await livePhone(home);
  earlier.saveHomeNow();
  const phone = await open(earlier, home);
  phone.line.delay({ answers: 40, pushes: 40 });
  home.simulation.activity.echo.delayMs = 700;

  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 61 }]);
  expect(phone.isRegistered()).toBe(false);
  const shown = new Set<string>();
  phone.addListener(`device_fun_val_refresh_${deviceId}`, () => shown.add(phone.getCurFunVal(deviceId, 'bright')));
  await soon(() => values.bright).toBe('61');
  await settled(phone);
  expect([...shown]).toEqual(['61']);
  expect(phone.screen.toasts).toEqual([]);
});

test('a phone that was opened before it had a network obeys as soon as it has one, and never says that this failed', async () => {
  const home = await liveHome();
  const earlier = await livePhone(home);
  earlier.saveHomeNow();
  const phone = await startLivePhone(home, { store: earlier.kill(), offline: true });
  await soon(phone.isHomeStale).toBe(true);
  const dim = (bright: number) => phone.applyWrites(lampOf(home.family).deviceId, [{ funNo: 'bright', value: bright }]).sent;
  const early = dim(1);
  phone.line.restore();
  expect(await Promise.all([early, dim(2)])).toEqual([true, true]);
  await soon(() => home.logged('control').map(({ funVal }) => funVal)).toEqual(['1', '2']);
  expect(phone.screen.toasts).toEqual([]);
});

test.each([
  { does: 'obeys', errorMsg: undefined, shown: ['61'] },
  { does: 'refuses while nobody hears it', errorMsg: 'Not now.', shown: ['61', 'before'] },
])('a slow lamp is shown as chosen when the phone changes its network meanwhile, and $does', async ({ errorMsg, shown }) => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId, values } = lampOf(home.family);
  const { bright } = values;
  phone.reportTime.usual = 1500;
  home.simulation.activity.echo.delayMs = 700;
  if (errorMsg) home.simulation.activity.echo.next.push({ deviceId, errorMsg });
  expect(await phone.applyWrites(deviceId, [{ funNo: 'bright', value: 61 }]).sent).toBe(true);
  const seen = new Set<string>();
  phone.addListener(`device_fun_val_refresh_${deviceId}`, () => seen.add(phone.getCurFunVal(deviceId, 'bright')));
  phone.reconnectSocket();
  await settled(phone);
  await soon(() => [...seen].map((value) => (value === bright ? 'before' : value))).toEqual(shown);
  await soon(() => values.bright).toBe(errorMsg ? bright : '61');
});

test('changes made while the channel was down are loaded, although the first reloads fail', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const lamp = lampOf(home.family);
  // In the response, a device without values comes before the lamp.
  home.family.devices = [...home.family.devices.filter((device) => device !== lamp), lamp];
  home.family.devices[0]!.values = {};

  await home.channel({ cloud: false });
  await soon(phone.isRegistered).toBe(false);
  lamp.values.bright = '37';
  setOnline(home.simulation, home.family, lamp, false);
  await home.fault({ path: VALUES, kind: 'drop', times: 4 });
  await home.fault({ path: '/device/getAllDeviceList', kind: 'drop' });
  phone.wakeChannels(0);
  await home.channel({ cloud: true });

  await soon(() => phone.getCurFunVal(lamp.deviceId, 'bright')).toBe('37');
  await soon(() => phone.getDeviceCacheByDeviceId(lamp.deviceId)?.online).toBe(false);
  await settled(phone);
  const reloads = home.asked(VALUES);
  phone.wakeChannels(0);
  await home.state();
  await settled(phone);
  expect(home.asked(VALUES), 'a foreground without a new drop').toBe(reloads);
});

test.each([
  ['the foreground', (phone: LivePhone) => phone.wakeChannels(3_600_000)],
  ['another network', (phone: LivePhone) => ['wifi', 'cellular'].forEach((type) => phone.networkChanged({ type, isConnected: true }))],
])('%s replaces connections that died silently', async (_, wake) => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  const { deviceId } = lampOf(home.family);
  phone.line.silence();
  await home.value({ deviceId, funNo: 'bright', funVal: '21' });
  await soon(phone.line.quietFor).toBeGreaterThan(0);
  phone.line.restore();

  wake(phone);
  phone.applyWrites(deviceId, [{ funNo: 'temp', value: 41 }]);
  await soon(() => phone.getCurFunVal(deviceId, 'bright')).toBe('21');
  await soon(() => home.logged('control').length).toBe(1);
  await soon(() => home.logged('registration').length).toBe(4);
});

test('a start keeps its connection when it learns which network the phone is in', async () => {
  const phone = await livePhone(await liveHome());
  for (const type of ['unknown', 'wifi']) phone.networkChanged({ type, isConnected: true });
  expect(phone.isRegistered()).toBe(true);
});

test('an offline start shows the cached home; back online, it reconnects at once and sends only recent controls', async () => {
  const home = await liveHome();
  const before = await livePhone(home);
  const { deviceId, values } = lampOf(home.family);
  before.saveHomeNow();
  const phone = await startLivePhone(home, { store: before.kill(), offline: true });
  expect(phone.getDeviceList()).toHaveLength(home.family.devices.length);
  expect(phone.getSceneList()).toHaveLength(before.getSceneList().length);
  expect(phone.getCurFunVal(deviceId, 'bright')).toBe(values.bright);
  await soon(phone.isHomeStale).toBe(true);

  const now = Date.now();
  onTestFinished(() => void vi.useRealTimers());
  for (const [ago, bright] of [
    [6000, 6],
    [1000, 1],
  ] as const) {
    vi.setSystemTime(now - ago);
    phone.applyWrites(deviceId, [{ funNo: 'bright', value: bright }]);
  }
  vi.useRealTimers();

  phone.line.restore();
  phone.wakeChannels(0);
  await settled(phone);
  expect(home.logged('control')).toMatchObject([{ funVal: '1', channel: 'cloud', outcome: 'ok' }]);
  expect(phone.screen.toasts).toEqual([]);
});

test('after two quick switches the phone is registered for the last home, and ignores pushes for the others', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId } = lampOf(home.family);
  phone.line.delay({ pushes: 150 });

  await home.value({ deviceId, funNo: 'bright', funVal: '55' });
  phone.setHomeId(home.world.homes.find(({ devices }) => devices.length === 0)!.homeId);
  phone.setHomeId(home.villa.homeId);
  phone.applyWrites(lampOf(home.villa).deviceId, [{ funNo: 'bright', value: 9 }]);

  await soon(() => home.logged('control')).toMatchObject([{ outcome: 'ok' }]);
  expect((await home.channel()).cloud.phones).toEqual([home.villa.homeId]);
  expect(phone.getDeviceFunValMap(deviceId)).toEqual({});
});

test('after signing out the phone is unregistered; click logs and diagnostics contain no secret', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  phone.sendClickLog('DeviceSetting', { deviceId: '7', networkKey: 'k', phone: '138', onDone: () => {} });
  phone.sendClickLog('ModifyParamScreen', { value: 'hunter2' });
  phone.emitMsg('screen_shown', { name: 'Home', params: {} });
  expect(JSON.stringify(phone.getCloudSocketInfo(true))).not.toContain(phone.getToken());
  await soon(() => home.logged('click').map(({ page, params }) => [page, params])).toEqual([
    ['DeviceSetting', { deviceId: '7' }],
    ['ModifyParamScreen', {}],
    ['Home', {}],
  ]);
  expect(home.logged('test')).toHaveLength(1);
  expect(await home.read('/operator/log')).not.toContain(phone.getToken());

  await phone.signOut();
  await soon(async () => (await home.channel()).cloud.phones).toEqual([]);
  await phone.signIn();
  await phone.ServiceApi.getMainPage();
  await soon(phone.isRegistered).toBe(true);
});

test('the service refuses an expired login and controls in another home, and can move or re-register the phone', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  phone.applyWrites(lampOf(home.villa).deviceId, [{ funNo: 'bright', value: 3 }]);
  await soon(() => phone.screen.toasts).toEqual([{ text: 'This device is not in your home.', position: 'center' }]);

  await home.push('change_remote_addr');
  await soon(() => [home.asked('/main/getSocketUrl'), home.logged('registration').length]).toEqual([2, 2]);
  await settled(phone);
  await home.push('reReg');
  await soon(() => home.logged('registration')).toHaveLength(3);
  await settled(phone);
  home.world.sessions = [];
  phone.regSocket();
  await soon(() => home.logged('registration').map(({ outcome }) => outcome)).toEqual(['ok', 'ok', 'ok', 'refused']);
});

test('a phone that nobody touches is signed out soon after its password was changed on another one', async () => {
  const home = await liveHome();
  const tablet = await livePhone(home);
  const other = await livePhone(home);
  await other.ServiceApi.modifyPasswordAtLogin({ password: 'changed1234' });
  await soon(tablet.getToken).toBe('');
  expect(tablet.screen.toasts).toEqual([{ text: 'login_expired', position: 'center' }]);
});

test('notices reach the bus, the native side and the user; malformed ones and those for other homes are ignored', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { homeId } = home.family;
  const cases: [event: string, payload: unknown, posted?: [BusEventKey, unknown]][] = [
    ['systemNotice', { title: 'a' }, ['systemNotice', { title: 'a' }]],
    ['systemNotice', '{', ['systemNotice', {}]],
    ['http_local_cb', '17', ['http_local_cb', { id: '17' }]],
    ['device_recomm_notify', ''],
    ['device_recomm_notify', { deviceId: 1, type: '1' }, ['device_recomm_notify', { deviceId: '1', type: 1 }]],
    ['wifi_device_search_result', '{'],
    ['wifi_device_search_result', { found: 2 }, ['wifi_device_search_result', { found: 2 }]],
    ['open_panel_json_notify', '{"a":1}', ['open_panel_json_notify', '{"a":1}']],
    ['home_auth_modify', { authModifyType: 2, homeId: 'other' }],
    ['home_auth_modify', { authModifyType: 2, homeId }, ['home_del', homeId]],
    ['home_auth_modify', { authModifyType: 1 }, ['homes_changed', undefined]],
    ['scene_modify', { sceneId: '1', modifyType: 1 }],
    ['deviceFunChange', 'null'],
    ['constructor', {}],
    ['app_control_cb', { code: '0', errorMsg: 'fine' }],
    ['app_control_cb', { code: '9', errorMsg: 'Jammed' }],
    ['upload_log', {}],
    ['check_update', ''],
    ['refresh_weather', '', ['refresh_weather', {}]],
  ];
  const posts = cases.flatMap(([, , posted]) => (posted ? [posted] : []));
  const heard = record(phone, ...new Set(posts.map(([key]) => key)));

  for (const [event, payload] of cases) await home.push(event, payload, homeId);
  await soon(() => heard).toEqual(posts);
  expect(phone.screen.toasts.map(({ text }) => text)).toEqual(['home_lost', 'Jammed']);
  expect(phone.uploadLog.mock.calls).toEqual([['3600000']]);
  expect(phone.nativeEvents).toEqual([{ name: 'check_update', payload: {} }]);
  expect(home.asked('/ai/getSceneDetail')).toBe(0);
});

test('pushed changes, additions and deletions reach the stores and an open partner panel', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { simulation, family } = home;
  const lamp = lampOf(family);
  const scene = family.scenes[0]!;
  const navigateBack = vi.fn<() => void>();
  phone.setOpenPanel({ getBundleDeviceId: () => lamp.deviceId, navigateBack });
  const folded = record(phone, 'devices_changed');

  await home.value({ deviceId: lamp.deviceId, funNo: 'bright', funVal: '8' });
  deviceChanged(simulation, family, Object.assign(lamp, { name: 'Renamed' }));
  sceneChanged(simulation, family, Object.assign(scene, { sceneName: 'Renamed' }));
  await soon(() => [phone.getDeviceCacheByDeviceId(lamp.deviceId)?.name, phone.getScene(scene.sceneId)?.name]).toEqual([
    'Renamed',
    'Renamed',
  ]);
  await soon(() => phone.nativeEvents.map(({ name }) => name)).toEqual(['deviceFunChange', 'deviceModify']);

  addDevice(simulation, family, { ...lamp, deviceId: 'new' });
  removeScene(simulation, family, scene);
  removeDevice(simulation, family, lamp);
  await soon(() => folded).toHaveLength(1);
  expect([phone.getDeviceCacheByDeviceId(lamp.deviceId), phone.getScene(scene.sceneId)]).toEqual([undefined, undefined]);
  expect(phone.getDeviceCacheByDeviceId('new')).toBeDefined();
  expect(navigateBack).toHaveBeenCalledOnce();
});

test('a pushed change is shown although the service refuses its details at first', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { simulation, family } = home;
  const lamp = lampOf(family);
  const scene = family.scenes[0]!;
  await home.fault({ path: '/device/getDevicePageInfoV2', kind: 'refuse' });
  await home.fault({ path: '/ai/getSceneDetail', kind: 'refuse' });
  deviceChanged(simulation, family, Object.assign(lamp, { name: 'Renamed' }));
  sceneChanged(simulation, family, Object.assign(scene, { sceneName: 'Renamed' }));
  await soon(() => [phone.getDeviceCacheByDeviceId(lamp.deviceId)?.name, phone.getScene(scene.sceneId)?.name]).toEqual([
    'Renamed',
    'Renamed',
  ]);
  expect(phone.screen.toasts).toEqual([]);
});

test('what the home refuses is taken back, also a value that it has never reported, and the page hears the device again', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId, values } = lampOf(home.family);
  home.simulation.activity.echo.next = [{ errorMsg: 'Jammed' }, { errorMsg: 'Jammed' }];
  const { sent } = phone.applyWrites(deviceId, [
    { funNo: 'bright', value: 3, hold: true },
    { funNo: 'speakerconfig', value: 'on the wall', hold: true },
  ]);
  expect([await sent, phone.getCurFunVal(deviceId, 'speakerconfig')]).toEqual([true, 'on the wall']);
  await soon(() => phone.getDeviceFunValMap(deviceId)).toEqual(values);
  await home.value({ deviceId, funNo: 'bright', funVal: '77' });
  await expect.poll(() => phone.getCurFunVal(deviceId, 'bright'), { timeout: 2000 }).toBe('77');
});

test('what the home refuses is taken back at once although the values fail to load at first', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId, values } = lampOf(home.family);
  home.simulation.activity.echo.next = [{ errorMsg: 'Jammed' }];
  await home.fault({ path: VALUES, kind: 'drop' });
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3, hold: true }]);
  await expect.poll(() => phone.getCurFunVal(deviceId, 'bright'), { timeout: 5000 }).toBe(values.bright);
});

test('a command that the service has lost without a word is taken back when the device had time to report, a later one is not', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  phone.reportTime.usual = 1000;
  const { deviceId, values } = lampOf(home.family);
  const other = home.family.devices.find((device) => device.deviceId !== deviceId && device.values.switch === 'false')!;
  const asked = home.asked(VALUES);
  await home.fault({ path: '/changeDeviceFun', kind: 'drop', times: 2 });
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3 }]);
  await sleep(700);
  phone.applyWrites(other.deviceId, [{ funNo: 'switch', value: true }]);
  await soon(() => phone.getCurFunVal(deviceId, 'bright')).toBe(values.bright);
  expect(phone.getCurFunVal(other.deviceId, 'switch')).toBe('true');
  await soon(() => phone.getCurFunVal(other.deviceId, 'switch')).toBe('false');
  expect(home.asked(VALUES) - asked).toBe(2);
});

test('a lamp that has missed the level that it remembers is not shown as lit', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  phone.reportTime.usual = 1000;
  const { deviceId, values } = lampOf(home.family);
  await home.value({ deviceId, funNo: 'switch', funVal: 'false' });
  await soon(() => phone.getCurFunVal(deviceId, 'switch')).toBe('false');
  await home.fault({ path: '/changeDeviceFun', kind: 'drop' });
  phone.applyWrites(deviceId, [
    { funNo: 'bright', value: values.bright!, hold: true },
    { funNo: 'switch', value: true, storeOnly: true },
  ]);
  expect(phone.getCurFunVal(deviceId, 'switch')).toBe('true');
  await soon(() => phone.getCurFunVal(deviceId, 'switch')).toBe('false');
});

test('a blind that tells where it is only once it has arrived stays at the chosen position until then', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  phone.reportTime.usual = 300;
  const { deviceId } = home.family.devices.find(({ pageType }) => pageType === 'defaulthorcurtain')!;
  await home.fault({ path: '/changeDeviceFun', kind: 'drop' });
  phone.applyWrites(deviceId, [{ funNo: 'position', value: 37, hold: true }]);
  await sleep(1000);
  expect(phone.getCurFunVal(deviceId, 'position')).toBe('37');
});

test('of sixty devices that go offline at once, all are updated and fifty emit an event', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  phone.setHomeId(home.villa.homeId);
  await soon(() => phone.getDeviceList().length).toBe(250);
  await settled(phone);
  const devices = home.villa.devices.filter(({ online }) => online).slice(0, 60);
  const heard = record(phone, 'devices_refresh');

  for (const device of devices) setOnline(home.simulation, home.villa, device, false);
  await soon(() => devices.some(({ deviceId }) => phone.getDeviceCacheByDeviceId(deviceId)?.online)).toBe(false);
  expect(heard).toHaveLength(50);
});
