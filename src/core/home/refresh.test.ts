import { expect, onTestFinished, test, vi } from 'vitest';
import { shareRooms } from '../../../simulator/homes/shares';
import { testHome } from '../../../simulator/testing';
import { startPhone, type PhoneStore } from '../testing/startPhone';

const load = async () => ({
  ...(await import('./devices')),
  ...(await import('./values')),
  ...(await import('./control')),
  ...(await import('./deviceConfig')),
  ...(await import('./scenes')),
  ...(await import('./rooms')),
  ...(await import('./refresh')),
  ...(await import('./mainPage')),
  ...(await import('./saving')),
  ...(await import('./start')),
});

const LIST = '/device/getAllDeviceList';
const VALUES = '/device/getAllDeviceFunValMap';
const MAIN = '/main/getMainPageInfoV2';

async function setUp() {
  const home = await testHome();
  const [family, villa] = home.world.homes;
  const light = family?.devices.find(({ online, values }) => online && 'bright' in values && 'switch' in values);
  if (!family || !villa || !light) throw new Error('The demo homes have changed.');
  const asked: string[] = [];
  const realFetch = fetch;
  /** The service responds at once, but the response is delivered only when released. */
  const held = new Map<string, (release: () => void) => void>();
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const path = new URL(url).pathname.replace('/app', '');
    const hold = held.get(path);
    held.delete(path);
    asked.push(path);
    const answer = await realFetch(url, init);
    if (hold) await new Promise<void>(hold);
    return answer;
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  const holdUp = (path: string) => new Promise<() => void>((arrived) => held.set(path, arrived));

  async function restart(store?: PhoneStore, url: string = home.url) {
    const phone = await startPhone({ url, store, load });
    phone.loadStoredHome();
    const loadHome = async () => {
      const { homeSyncTime } = await phone.ServiceApi.getMainPage();
      await Promise.all([phone.refreshAllDeviceCache(true, homeSyncTime?.device), phone.refreshScenesCache(true, homeSyncTime?.scene)]);
      await phone.ServiceApi.getLayerRoomBaseList();
      phone.saveHomeNow();
    };
    return {
      ...phone,
      loadHome,
      deviceIds: () =>
        phone
          .getDeviceList()
          .map(({ uuid }) => uuid)
          .sort(),
    };
  }
  const phone = await restart();
  await phone.signIn();
  const count = (path: string) => asked.filter((each) => each === path).length;
  const fault = (path: string, kind: string, times = 1) => home.post('/operator/fault', { path, kind, times });
  const alter = (path: string, set: object, times = 1) => home.post('/operator/fault', { path, kind: 'alter', set, times });
  return { home, family, villa, light, phone, restart, count, fault, alter, holdUp };
}

const idsOf = ({ devices }: { devices: { deviceId: string }[] }) => devices.map(({ deviceId }) => deviceId).sort();

test('the main page loads the whole home; the next start has it from storage and downloads no list', async () => {
  const { family, light, phone, restart, count } = await setUp();
  await phone.loadHome();
  expect([phone.getHomeId(), phone.deviceIds(), count(LIST)]).toEqual([family.homeId, idsOf(family), 2]);

  const again = await restart(phone.store);
  const known = (each: typeof phone) => [
    each.deviceIds(),
    each.getSceneList(),
    each.getRoomListFromCache(),
    each.getLastMainPage()?.homeName,
    each.getSceneListFlags().canOperate,
    each.getCurFunVal(light.deviceId, 'switch'),
  ];
  expect(known(again)).toEqual(known(phone));
  expect(known(again).slice(3)).toEqual([family.homeName, true, light.values.switch]);

  const scenesAsked = count('/ai/getSceneList');
  light.values = { switch: 'changed' };
  await again.loadHome();
  expect([count(LIST), count('/ai/getSceneList')]).toEqual([2, scenesAsked]);
  expect(again.getDeviceFunValMap(light.deviceId)).toEqual({ switch: 'changed' });
});

test('a home that the service only replaces by another one of the user stays stored; one that is lost is forgotten and told', async () => {
  const { home, family, villa, phone, alter } = await setUp();
  await phone.loadHome();
  const stored = () => [...phone.store.settings.keys()].some((key) => key.endsWith(`_${family.homeId}`));
  await alter(MAIN, { 'obj.homeId': villa.homeId });
  await phone.ServiceApi.getMainPage();
  expect([phone.getHomeId(), stored(), phone.screen.toasts]).toEqual([villa.homeId, true, []]);

  phone.setHomeId(family.homeId);
  await phone.loadHome();
  home.world.homes.shift();
  await phone.ServiceApi.getMainPage();
  expect([phone.getHomeId(), stored(), phone.screen.toasts.map(({ text }) => text)]).toEqual([villa.homeId, false, ['home_lost']]);
});

test('another home that the service names has its values, although those of the last one were asked for meanwhile', async () => {
  const { family, villa, phone, alter, holdUp } = await setUp();
  phone.setHomeId(family.homeId);
  await alter(MAIN, { 'obj.homeId': villa.homeId });
  const held = holdUp(MAIN);
  const page = phone.ServiceApi.getMainPage();
  const release = await held;
  await phone.refreshDeviceAllVal();
  release();
  await page;
  const { deviceId, values } = villa.devices.filter((device) => 'switch' in device.values).at(-1)!;
  await vi.waitFor(() => expect(phone.getDeviceFunValMap(deviceId)).toEqual(values), 5000);
});

test('a right that changed unheard makes the next load download the lists, once, even if the service contradicts itself', async () => {
  const { phone, count, alter } = await setUp();
  const downloads = () => [count(LIST), count('/ai/getSceneList')];
  await phone.loadHome();
  await phone.loadHome();
  const before = downloads();
  await alter('/ai/getSceneAuth', { 'obj.canOperate': 'false' }, 9);
  await phone.loadHome();
  await vi.waitFor(() => expect(phone.getSceneListFlags().asked).toBe(false));
  expect(downloads()).toEqual(before);
  await phone.loadHome();
  const after = downloads();
  expect(after.every((times, list) => times > before[list]!)).toBe(true);
  for (let again = 0; again < 3; again++) await phone.loadHome();
  expect(downloads()).toEqual(after);
});

test('each start asks once for the right, however many screens need it, and again while no answer comes', async () => {
  const { phone, restart, count, fault } = await setUp();
  const right = '/ai/getSceneAuth';
  await phone.loadHome();
  await phone.confirmRight();
  // The list of scenes has brought it.
  expect(count(right)).toBe(0);
  const next = await restart(phone.store);
  await fault(right, 'drop');
  for (let screen = 0; screen < 4; screen++) await next.confirmRight();
  expect(count(right)).toBe(2);
});

test('a guest who slept while fewer rooms were shared no longer has the devices of the others', async () => {
  const { home, family, phone } = await setUp();
  const [kept, ...lost] = family.floors.flatMap(({ rooms }) => rooms.map(({ structId }) => structId));
  await phone.loadHome();
  expect(phone.getDeviceList().some(({ roomId }) => lost.includes(roomId ?? ''))).toBe(true);
  const [owner, guest] = home.world.accounts;
  family.ownerId = guest!.memberId;
  family.members = [{ memberId: guest!.memberId, authLevel: 1, joinDate: '' }];
  shareRooms(home.world, family, owner!.memberId, [kept!]);
  await phone.ServiceApi.getMainPage();
  await vi.waitFor(() => expect(new Set(phone.getDeviceList().map(({ roomId }) => roomId))).toEqual(new Set([kept])), 5000);
});

test('offline, pages and searches are served from the stored home', async () => {
  const { family, light, phone, restart } = await setUp();
  await phone.loadHome();
  const roomId = light.roomId ?? '';
  await phone.ServiceApi.getRoomDetail({ roomId });
  phone.handleDeviceReport({ deviceId: light.deviceId, funs: { switch: 'newer than the copies' } });
  phone.saveHomeNow();

  const { ServiceApi, screen, getCurFunVal } = await restart(phone.store, '');
  expect((await ServiceApi.getMainPage()).homeName).toBe(family.homeName);
  expect((await ServiceApi.getRoomDetail({ roomId })).deviceList).toContainEqual(expect.objectContaining({ uuid: light.deviceId }));
  expect((await ServiceApi.searchUnits({ key: light.name })).list).toMatchObject([{ uuid: light.deviceId }]);
  expect([getCurFunVal(light.deviceId, 'switch'), screen.toasts]).toEqual(['newer than the copies', []]);
  await expect(ServiceApi.getRoomDetail({ roomId: 'never seen' })).rejects.toMatchObject({ code: '404' });
  expect(screen.toasts).toMatchObject([{ position: 'bottom' }]);
});

test.each([MAIN, LIST, VALUES, '/ai/getSceneList', '/room/getLayerRoomBaseList'])(
  'a late response of %s for the previous home changes nothing',
  async (path) => {
    const { family, villa, phone, restart, holdUp } = await setUp();
    phone.setHomeId(villa.homeId);
    const holding = holdUp(path);
    const late = phone.ServiceApi.getMainPage();
    const release = await holding;
    phone.setHomeId(family.homeId);
    await phone.loadHome();
    release();
    await late;
    await phone.ServiceApi.getLastModifyInfo();
    phone.saveHomeNow();
    for (const each of [phone, await restart(phone.store)]) {
      expect([each.getHomeId(), each.getLastMainPage()?.homeId, each.deviceIds()]).toEqual([family.homeId, family.homeId, idsOf(family)]);
      expect(
        each
          .getSceneList()
          .map(({ uuid }) => uuid)
          .sort(),
      ).toEqual(family.scenes.map(({ sceneId }) => sceneId).sort());
      expect(each.getRoomListFromCache().map(({ uuid }) => uuid)).toEqual(family.floors.map(({ structId }) => structId));
      expect(villa.devices.flatMap(({ deviceId }) => Object.keys(each.getDeviceFunValMap(deviceId)))).toEqual([]);
    }
  },
);

test('a slow reload keeps values that were pushed or set in the meantime', async () => {
  const { family, light, phone, holdUp } = await setUp();
  phone.setHomeId(family.homeId);
  light.values = { switch: 'false', bright: '1', temp: '1' };
  const holding = holdUp(VALUES);
  const reloading = phone.refreshDeviceAllVal();
  const release = await holding;
  phone.applyWrites(light.deviceId, [{ funNo: 'switch', value: true }]);
  phone.handleDeviceReport({ deviceId: light.deviceId, funs: { bright: '80' } });
  release();
  expect([await reloading, phone.getDeviceFunValMap(light.deviceId)]).toEqual([true, { switch: 'true', bright: '80', temp: '1' }]);
});

test.each([
  ['refuse', 4],
  ['drop', 1],
])('a page that fails with "%s" removes nothing and stores no stamp', async (kind, requests) => {
  const { villa, phone, count, fault } = await setUp();
  phone.setHomeId(villa.homeId);
  await phone.refreshAllDeviceCache(true, 1);
  const before = count(LIST);
  await fault(LIST, kind);
  await phone.refreshAllDeviceCache(true, 2);
  expect([phone.deviceIds(), phone.getDeviceListLastTime(), count(LIST) - before]).toEqual([idsOf(villa), 1, requests]);
});

test('a refused device list is given up after two pages', async () => {
  const { family, phone, count, fault } = await setUp();
  phone.setHomeId(family.homeId);
  await fault(LIST, 'refuse', 200);
  await phone.refreshAllDeviceCache(true, 1);
  expect(count(LIST)).toBe(2);
});

const SCENES = '/ai/getSceneList';

test('who waits for the whole list while a newer download replaces the running one gets the whole list', async () => {
  const { family, phone, holdUp } = await setUp();
  phone.setHomeId(family.homeId);
  const refresh = (stamp: number) => Promise.all([phone.refreshAllDeviceCache(true, stamp), phone.refreshScenesCache(true, stamp)]);
  const hold = () => Promise.all([holdUp(LIST), holdUp(SCENES)]);
  const first = hold();
  const replaced = refresh(1);
  const releaseFirst = await first;
  const lists = Promise.all([phone.wholeDeviceList(), phone.wholeSceneList()]);
  const second = hold();
  const newest = refresh(2);
  const releaseSecond = await second;
  for (const release of releaseFirst) release();
  await replaced;
  for (const release of releaseSecond) release();
  expect((await lists).map(({ length }) => length)).toEqual([family.devices.length, family.scenes.length]);
  await newest;
});

test('an empty text for a number or flag is no value, and the list counts as complete', async () => {
  const { family, phone, alter } = await setUp();
  phone.setHomeId(family.homeId);
  await alter(LIST, { 'obj.*.lastTag': '', 'obj.*.online': '' });
  await alter(SCENES, { 'obj.lstScene.*.status': '' });
  await Promise.all([phone.refreshAllDeviceCache(true, 1), phone.refreshScenesCache(true, 2)]);
  expect([phone.getDeviceListLastTime(), phone.getSceneListLastTime()]).toEqual([1, 2]);
});

test.each([
  [LIST, { obj: null }],
  [LIST, { obj: {} }],
  [LIST, { 'obj.3': null }],
  [LIST, { 'obj.3.uuid': {} }],
  [LIST, { 'obj.*.name': {}, 'obj.*.pageType': 7, 'obj.*.funList.0': 'switch' }],
  [SCENES, { obj: null }],
  [SCENES, { 'obj.lstScene': 7 }],
  [SCENES, { 'obj.lstScene.0': null }],
  [SCENES, { 'obj.lstScene.*.name': {} }],
])('%s with %j removes nothing, stores nothing malformed, and is downloaded again', async (path, set) => {
  const { family, phone, alter } = await setUp();
  phone.setHomeId(family.homeId);
  const refresh = (stamp: number) => Promise.all([phone.refreshAllDeviceCache(true, stamp), phone.refreshScenesCache(true, stamp)]);
  const records = () => [...phone.getDeviceList(), ...phone.getSceneList()];
  await refresh(1);
  const healthy = records();
  await alter(path, set);
  await refresh(2);
  expect(records()).toHaveLength(healthy.length);
  expect(JSON.stringify(records())).not.toMatch(/"name":\{|"pageType":7|"funList":\["/);
  expect(path === LIST ? phone.getDeviceListLastTime() : phone.getSceneListLastTime()).not.toBe(2);
  await refresh(2);
  expect([records(), phone.getDeviceListLastTime(), phone.getSceneListLastTime()]).toEqual([healthy, 2, 2]);
});

test('pages, devices and rooms lose their malformed fields and keep the unknown ones', async () => {
  const { light, phone, restart, alter } = await setUp();
  const bad = { broken: true };
  await alter(MAIN, { 'obj.homeName': bad, 'obj.weather.temp': bad, 'obj.list.*.unit.name': bad, 'obj.list.0': 7, 'obj.extra': 1 });
  await phone.loadHome();
  await alter('/room/getLayerRoomBaseList', { 'obj.*.name': bad, 'obj.0.rooms': bad });
  await alter('/room/getRoomDetailV2', { 'obj.deviceList.*.roomName': bad, 'obj.sceneList.*.name': bad });
  await alter('/device/getDevicePageInfoV2', { 'obj.name': bad, 'obj.pageType': 7, 'obj.extra': 1 });
  const answers = [
    await phone.ServiceApi.getLayerRoomBaseList(),
    await phone.ServiceApi.getRoomDetail({ roomId: light.roomId ?? '' }),
    await phone.ServiceApi.getDeviceDetail({ deviceId: light.deviceId }),
  ];
  phone.saveHomeNow();
  expect([JSON.stringify(answers), ...phone.store.settings.values(), ...phone.store.cache.values()].join()).not.toContain('broken');
  const again = await restart(phone.store);
  expect(again.getLastMainPage()).toMatchObject({ extra: 1 });
  expect(again.getDeviceCacheByDeviceId(light.deviceId)).toMatchObject({ name: light.name, pageType: light.pageType, extra: 1 });
});

test('damaged scenes and rooms are downloaded again', async () => {
  const { family, phone, restart } = await setUp();
  await phone.loadHome();
  for (const key of ['sceneList_', 'roomList_']) phone.store.settings.set(key + family.homeId, '{"1":');
  const again = await restart(phone.store);
  await again.loadHome();
  expect([again.getSceneList().length, again.getRoomListFromCache().length]).toEqual([family.scenes.length, family.floors.length]);
});

test('only successful edits change the record, and passwords are never stored unencrypted', async () => {
  const { light, phone, fault } = await setUp();
  const { deviceId } = light;
  light.properties = { login_pwd: 'hunter2' };
  await phone.loadHome();
  await phone.ServiceApi.modifyDeviceName({ deviceId, name: 'Reading lamp' });
  await fault('/device/modifyDeviceName', 'refuse');
  await expect(phone.ServiceApi.modifyDeviceName({ deviceId, name: 'Refused' })).rejects.toBeDefined();
  await phone.ServiceApi.getDeviceProperties({ deviceId });
  expect(phone.getDeviceCacheByDeviceId(deviceId)).toMatchObject({ name: 'Reading lamp', properties: { login_pwd: 'hunter2' } });
  await phone.ServiceApi.getDeviceDetail({ deviceId });
  phone.saveHomeNow();
  expect([...phone.store.settings.values(), ...phone.store.cache.values()].join()).not.toContain('hunter2');
});

test('properties that come late undo no newer change, and count although the list is newer', async () => {
  const { light, phone, holdUp } = await setUp();
  const { deviceId } = light;
  await phone.loadHome();
  async function duringRequest(direction: string, change: () => unknown) {
    light.properties = { direction };
    const held = holdUp('/device/getDeviceProperties');
    const answer = phone.ServiceApi.getDeviceProperties({ deviceId });
    const release = await held;
    await change();
    release();
    await answer;
    return phone.getDeviceCacheByDeviceId(deviceId)?.properties;
  }
  expect(await duringRequest('left', () => phone.reloadLists())).toEqual({ direction: 'left' });
  const save = () => phone.changeRecordOnly(deviceId, { properties: { direction: 'right' } });
  expect(await duringRequest('left', save)).toEqual({ direction: 'right' });
  expect(await duringRequest('up', () => phone.reloadLists())).toEqual({ direction: 'up' });

  // Of everything else, the list stays right.
  const rename = async (name: string) => {
    phone.changeRecordOnly(deviceId, { name: 'Old name' });
    light.name = name;
    await phone.reloadLists();
  };
  await duringRequest('up', () => rename('New name'));
  expect(phone.getDeviceCacheByDeviceId(deviceId)?.name).toBe('New name');
});

test('a configuration write waits for the device, and a refused one polls nothing', async () => {
  const { family, light, phone, fault, count } = await setUp();
  phone.setHomeId(family.homeId);
  await fault('/device/configProperty', 'refuse');
  expect([await phone.changeDeviceConfig(light.deviceId, { a: '1' }), count('/device/getAsyncCmdLogResult')]).toEqual([false, 0]);
  expect(await phone.changeDeviceConfig(light.deviceId, { a: '1' })).toBe(true);
}, 15_000);

test('what is deleted leaves the main page, and neither a late answer nor a restart brings it back', async () => {
  const { phone, restart, holdUp } = await setUp();
  await phone.loadHome();
  const ids = (each: typeof phone) => each.getLastMainPage()?.list?.map(({ uuid }) => uuid) ?? [];
  const [deviceId = '', sceneId = ''] = [1, 2].map((type) => phone.getLastMainPage()?.list?.find((unit) => unit.type === type)?.uuid);
  const rest = ids(phone).filter((id) => id !== deviceId && id !== sceneId);

  const held = holdUp(MAIN);
  const late = phone.ServiceApi.getMainPage();
  const release = await held;
  phone.delDevice(deviceId);
  phone.delScene(sceneId);
  await vi.waitFor(() => expect(ids(phone)).toEqual(rest));
  release();
  await late;
  expect(ids(phone)).toEqual(rest);
  phone.saveHomeNow();
  expect(ids(await restart(phone.store))).toEqual(rest);
});

test("a late answer about a device's scenes doesn't bring a deleted one back", async () => {
  const { family, phone, holdUp } = await setUp();
  await phone.loadHome();
  const { sceneId, resultList } = family.scenes[0]!;
  const held = holdUp('/device/getSceneListByDeviceIdV2');
  const late = phone.ServiceApi.getSceneListByDeviceId({ deviceId: resultList[0]!.resultId });
  const release = await held;
  phone.delScene(sceneId);
  release();
  expect(JSON.stringify(await late)).toContain(sceneId);
  expect(phone.getScene(sceneId)).toBeUndefined();
});
