import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DeviceRecord } from '#/service/records';
import { createStore, startPhone, type PhoneStore } from '../testing/startPhone';
import type { Write } from './control';

const load = async () => ({
  ...(await import('./devices')),
  ...(await import('./values')),
  ...(await import('./control')),
  ...(await import('./scenes')),
  ...(await import('./triggerScene')),
  ...(await import('./running')),
  ...(await import('./rooms')),
  ...(await import('./saving')),
  ...(await import('./start')),
  ...(await import('../channel/send')),
});

async function phoneAtHome(store?: PhoneStore) {
  const phone = await startPhone({ url: 'https://service.example', store, load });
  phone.setHomeId('h');
  phone.loadStoredHome();
  const sent: unknown[] = [];
  phone.transports.local = async ({ payload }) => sent.push({ local: payload }) > 0;
  phone.transports.cloud = async ({ payload }) => sent.push({ cloud: payload }) > 0;
  const download = (devices: DeviceRecord[]) => phone.deviceListCache.beginDownload().finish(devices, { dropOthers: true });
  return { ...phone, sent, download };
}

/** The ids descend, so that a store that sorts them fails the tests. */
const devices = (count: number) => Array.from({ length: count }, (_, index) => ({ uuid: String(900 - index), name: `Lamp ${index}` }));
const ids = (records: readonly { uuid: string }[]) => records.map(({ uuid }) => uuid);
const chunksOf = ({ settings }: PhoneStore) =>
  [...settings].filter(([key]) => key.startsWith('deviceListMapChunk_')).map(([, text]) => Object.keys(JSON.parse(text) as object).length);

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }));
afterEach(() => void vi.useRealTimers());

test('devices are stored in chunks, come back in order, and one change writes one chunk', async () => {
  const phone = await phoneAtHome();
  phone.download(devices(250));
  expect(chunksOf(phone.store)).toEqual([100, 100, 50]);
  phone.download(devices(120));
  expect([chunksOf(phone.store), phone.store.settings.get('deviceListMapChunkCount_h')]).toEqual([[100, 20], '2']);

  const writes = vi.spyOn(phone.store.settings, 'set');
  for (const desc of ['a', 'b', 'c']) phone.changeDeviceRecord('790', { desc });
  vi.advanceTimersByTime(1000);
  expect(writes.mock.calls.map(([key]) => key).filter((key) => key.includes('Chunk_'))).toEqual(['deviceListMapChunk_h_1']);

  const again = await phoneAtHome(phone.store);
  expect(ids(again.getDeviceList())).toEqual(ids(devices(120)));
  expect(again.getDeviceCacheByDeviceId('790')).toEqual({ uuid: '790', name: 'Lamp 110', desc: 'c' });
});

test.each([undefined, '{"1":', 'null'])(
  'with a chunk that reads %s nothing loads, and nothing is saved before a download',
  async (text) => {
    const { store, download } = await phoneAtHome();
    download(devices(250));
    if (text) store.settings.set('deviceListMapChunk_h_1', text);
    else store.settings.delete('deviceListMapChunk_h_1');
    const phone = await phoneAtHome(store);
    expect([phone.initDeviceListCache(), phone.getDeviceList()]).toEqual([false, []]);
    phone.updateDeviceCache({ uuid: '1' });
    phone.saveHomeNow();
    expect(store.settings.get('deviceListMapChunkCount_h')).toBe('3');
    phone.download(devices(250));
    expect((await phoneAtHome(store)).getDeviceList()).toHaveLength(250);
  },
);

test('a list under the legacy single key is migrated to chunks', async () => {
  const store = createStore();
  store.settings.set('deviceListMap_h', '{"a":{"uuid":"a"}}');
  expect(ids((await phoneAtHome(store)).getDeviceList())).toEqual(['a']);
  expect([chunksOf(store), store.settings.has('deviceListMap_h')]).toEqual([[1], false]);
});

test('what the service clears is cleared, also after a restart, and what it leaves out or garbles stays', async () => {
  const phone = await phoneAtHome();
  const funs = { currentmusic: 'Blue', vol: '7' };
  phone.download([{ uuid: '1', name: 'Speaker', desc: 'Old', roomId: 'r1' }]);
  phone.storeValues('1', Object.entries(funs));
  const record = { uuid: '1', name: { en: 'New' }, roomId: null, funList: [{ funNo: 'currentmusic', funVal: null }, { funNo: 'vol' }] };
  vi.stubGlobal('fetch', async () => Response.json({ code: '200', obj: record }));
  await phone.ServiceApi.getDeviceDetail({ deviceId: '1' });
  vi.unstubAllGlobals();
  expect(phone.getDeviceCacheByDeviceId('1')).toMatchObject({ name: 'Speaker', desc: 'Old', roomId: undefined });
  expect(phone.getDeviceFunValMap('1')).toEqual({ currentmusic: '', vol: '7' });
  phone.saveHomeNow();
  expect((await phoneAtHome(phone.store)).getDeviceCacheByDeviceId('1')).not.toHaveProperty('roomId');
  // It may also spell out that there is none.
  vi.stubGlobal('fetch', async () => Response.json({ code: '200', obj: { uuid: '1', desc: 'null' } }));
  await phone.ServiceApi.getDeviceDetail({ deviceId: '1' }, { fresh: true });
  vi.unstubAllGlobals();
  expect(phone.getDeviceCacheByDeviceId('1')?.desc).toBe('');
});

test('a list that does not fit into the store does not count as stored', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const phone = await phoneAtHome(createStore(5000));
  expect([phone.download(devices(250)), chunksOf(phone.store)]).toEqual([false, []]);
  expect((await phoneAtHome(phone.store)).initDeviceListCache()).toBe(false);
});

test('changes made during a download win over it', async () => {
  const phone = await phoneAtHome();
  phone.download(devices(3));
  const download = phone.deviceListCache.beginDownload();
  phone.changeDeviceRecord('900', { name: 'Renamed' });
  phone.delDevice('899');
  phone.updateDeviceCache({ uuid: 'new' });
  download.finish(devices(2), { dropOthers: true });
  expect(phone.getDeviceList()).toEqual([{ uuid: '900', name: 'Renamed' }, { uuid: 'new' }]);
});

test('a list that is loaded again clears what it lacks, but no properties, and redraws only what has changed', async () => {
  const phone = await phoneAtHome();
  const player = { uuid: '1', name: 'Player', roomId: 'r1' };
  phone.download([player]);
  phone.changeDeviceRecord('1', { properties: { sn: 'A1' } });
  const shown = phone.getDeviceCacheByDeviceId('1');
  phone.download([player]);
  expect(phone.getDeviceCacheByDeviceId('1')).toBe(shown);
  phone.download([{ uuid: '1', name: 'Cinema' }]);
  expect(phone.getDeviceCacheByDeviceId('1')).toEqual({ uuid: '1', name: 'Cinema', properties: { sn: 'A1' } });
});

test('only what a list has named is deleted by its absence from the next one, also after a restart', async () => {
  const first = await phoneAtHome();
  first.download(devices(2));
  // A wall panel's page brings its keys.
  first.updateDeviceCache({ uuid: 'key', name: 'Key 1' });
  first.saveHomeNow();
  for (const phone of [await phoneAtHome(first.store), first]) {
    expect(phone.getDeviceCacheByDeviceId('key')).toBeDefined();
    phone.download(devices(1));
    expect(['899', 'key', '900'].map(phone.deviceListCache.isRemoved)).toEqual([true, false, false]);
  }
});

test('a partial update of an unknown device creates no record, and is applied when the record arrives', async () => {
  const phone = await phoneAtHome();
  const download = phone.deviceListCache.beginDownload();
  phone.changeDeviceRecord('900', { properties: { ip: '10.0.0.2' } });
  phone.changeDeviceRecord('gone', { properties: {} });
  expect(phone.getDeviceList()).toEqual([]);
  download.finish(devices(1), { dropOthers: true });
  expect(phone.getDeviceList()).toEqual([{ ...devices(1)[0], properties: { ip: '10.0.0.2' } }]);
});

test('a home switch flushes pending saves, and switching back restores the last values', async () => {
  const phone = await phoneAtHome();
  phone.download(devices(1));
  phone.changeDeviceRecord('900', {
    properties: { login_pwd: 'hunter2' },
    funList: [
      { funNo: 'switch', funVal: 'true' },
      { funNo: 'airplayPassword', funVal: 'hunter2' },
    ],
  });
  phone.handleDeviceReport({ deviceId: '900', funs: { switch: 'false' } });
  phone.setRoomListCache([{ uuid: 'f', name: 'Floor', rooms: [{ uuid: 'r', name: 'Room' }] }]);
  phone.setHomeId('other');
  expect([phone.getDeviceList(), phone.getDeviceFunValMap('900'), phone.getFloorUuidByRoomUuid('r')]).toEqual([[], {}, null]);
  expect([...phone.store.settings.values(), ...phone.store.cache.values()].join()).not.toContain('hunter2');
  phone.setHomeId('h');
  expect([ids(phone.getDeviceList()), phone.getDeviceFunValMap('900'), phone.getFloorUuidByRoomUuid('r')]).toEqual([
    ['900'],
    { switch: 'false' },
    'f',
  ]);
});

test.each<[string, Write['hold'], [number, unknown, string][]]>([
  [
    'a hold drops other values for ten seconds',
    true,
    [
      [2000, '35', '40'],
      [7000, '35', '40'],
      [1500, '35', '35'],
    ],
  ],
  [
    'the echo ends it',
    true,
    [
      [3000, '40', '40'],
      [1000, '35', '35'],
    ],
  ],
  [
    "an echo in the device's own form ends it",
    true,
    [
      [1000, '40.0', '40.0'],
      [1000, '35', '35'],
    ],
  ],
  [
    'a control can say what counts as its echo',
    (reported) => Number(reported) > 38,
    [
      [1000, '35', '40'],
      [1000, '39', '39'],
      [1000, '35', '35'],
    ],
  ],
  ['without one every value counts, also after a choice that had one', false, [[2000, '35', '35']]],
])('%s', async (_, hold, pushes) => {
  const phone = await phoneAtHome();
  phone.applyWrites('d', [{ funNo: 'bright', value: 30, hold: true }]);
  phone.applyWrites('d', [{ funNo: 'bright', value: 40, hold }]);
  for (const [wait, bright, shown] of pushes) {
    vi.advanceTimersByTime(wait);
    phone.handleDeviceReport({ deviceId: 'd', funs: { bright } });
    expect(phone.getCurFunVal('d', 'bright')).toBe(shown);
  }
});

test.each<[string, (phone: Awaited<ReturnType<typeof phoneAtHome>>) => unknown, string]>([
  ['the last value that it held back counts', () => {}, '36'],
  ['an echo stays', (phone) => phone.handleDeviceReport({ deviceId: 'd', funs: { bright: '40' } }), '40'],
  ['a newer control stays', (phone) => phone.applyWrites('d', [{ funNo: 'bright', value: 50, hold: true }]), '50'],
  ['one that is older than what the home has answered since does not', (phone) => phone.storeAnsweredValues('d', [['bright', '38']]), '40'],
  ['one that came before the choice was sent does not', (phone) => phone.markQueued({ deviceId: 'd', ts: Date.now() }, false), '40'],
  ['a deleted device gets no value', (phone) => phone.dropValues('d'), ''],
])('when a hold runs out, %s', async (_, meanwhile, shown) => {
  const phone = await phoneAtHome();
  phone.applyWrites('d', [{ funNo: 'bright', value: 40, hold: true }]);
  for (const bright of ['35', '36']) phone.handleDeviceReport({ deviceId: 'd', funs: { bright } });
  meanwhile(phone);
  vi.advanceTimersByTime(10_000);
  expect(phone.getCurFunVal('d', 'bright')).toBe(shown);
});

test.each<[string, string[], [string, string][]]>([
  [
    'off and on again',
    ['false', 'true'],
    [
      ['false', 'true'],
      ['true', 'true'],
      ['false', 'false'],
    ],
  ],
  [
    'four times',
    ['false', 'true', 'false', 'true'],
    [
      ['false', 'true'],
      ['true', 'true'],
      ['false', 'true'],
      ['true', 'true'],
      ['false', 'false'],
    ],
  ],
  [
    'twice, of which the lamp tells only the end',
    ['false', 'true'],
    [
      ['true', 'true'],
      ['false', 'false'],
    ],
  ],
])('what a lamp reports of earlier taps doesn’t replace the last one: %s', async (_, taps, reports) => {
  const phone = await phoneAtHome();
  phone.handleDeviceReport({ deviceId: 'd', funs: { switch: 'true' } });
  for (const value of taps) phone.applyWrites('d', [{ funNo: 'switch', value }]);
  for (const [reported, shown] of reports) {
    phone.handleDeviceReport({ deviceId: 'd', funs: { switch: reported } });
    expect(phone.getCurFunVal('d', 'switch')).toBe(shown);
  }
});

test('a tap that a lamp has missed after an earlier one gives way to what the lamp has reported', async () => {
  const phone = await phoneAtHome();
  for (const value of [true, false]) phone.applyWrites('d', [{ funNo: 'switch', value }]);
  phone.handleDeviceReport({ deviceId: 'd', funs: { switch: 'true' } });
  expect(phone.getCurFunVal('d', 'switch')).toBe('false');
  vi.advanceTimersByTime(10_000);
  expect(phone.getCurFunVal('d', 'switch')).toBe('true');
});

test('a hold ends with a look at another home', async () => {
  const phone = await phoneAtHome();
  phone.applyWrites('d', [{ funNo: 'bright', value: 40, hold: true }]);
  for (const homeId of ['other', 'h']) phone.setHomeId(homeId);
  phone.handleDeviceReport({ deviceId: 'd', funs: { bright: '35' } });
  expect(phone.getCurFunVal('d', 'bright')).toBe('35');
});

test('a clock that is set back makes no hold longer', async () => {
  const phone = await phoneAtHome();
  phone.applyWrites('d', [{ funNo: 'bright', value: 40, hold: true }]);
  vi.setSystemTime(Date.now() - 86_400_000);
  phone.handleDeviceReport({ deviceId: 'd', funs: { bright: '35' } });
  vi.advanceTimersByTime(10_000);
  expect(phone.getCurFunVal('d', 'bright')).toBe('35');
});

test('a control can be only stored or only sent, and an equal push changes nothing', async () => {
  const phone = await phoneAtHome();
  phone.applyWrites('d', [{ funNo: 'bright', value: 40, storeOnly: true }]);
  phone.applyWrites('d', [{ funNo: 'channel', value: 2, sendOnly: true }]);
  const values = phone.getDeviceFunValMap('d');
  expect([values, phone.sent]).toMatchObject([{ bright: '40' }, [{ local: { funNo: 'channel', funVal: '2' } }]]);
  await Promise.resolve();
  const heard = vi.fn<() => void>();
  phone.addListener('device_fun_vals_refresh', heard);
  phone.handleDeviceReport({ deviceId: 'd', funs: { bright: 40 } });
  await Promise.resolve();
  expect(phone.getDeviceFunValMap('d')).toBe(values);
  expect(heard).not.toHaveBeenCalled();
});

test('a silent merge emits no event but wakes subscribers', async () => {
  const phone = await phoneAtHome();
  const heard = vi.fn<() => void>();
  const woken = vi.fn<() => void>();
  phone.addListener('device_fun_val_refresh_d', heard);
  phone.subscribe(['device_fun_val_refresh_d'], woken);
  phone.mergeDevices([{ uuid: 'd', funList: [{ funNo: 'switch', funVal: 'true' }] }]);
  await vi.advanceTimersByTimeAsync(100);
  expect([heard.mock.calls.length, woken.mock.calls.length]).toEqual([0, 1]);
});

test.each<[Partial<DeviceRecord>, Record<string, string>, boolean]>([
  [{ categoryId: '5' }, { switch: 'false', playstatus: 'playing' }, false],
  [{ categoryId: '5' }, { playstatus: '1' }, true],
  [{ categoryId: '16', pageType: 'zidooplayer' }, { playstatus: 'true' }, true],
  [{ categoryId: '16', pageType: 'sonytv' }, { playstatus: 'true' }, false],
  [{ categoryId: '6' }, { switch: '2' }, true],
  [{ categoryId: '6' }, { switch: '0' }, false],
  [{ categoryId: '10', forbidStatStatus: true }, { switch: 'true' }, false],
  [{ categoryId: '12' }, { switch: 'true' }, false],
])('%o with %o runs: %s', async (device, values, runs) => {
  expect((await phoneAtHome()).isRunning(device, values)).toBe(runs);
});

test('running devices are listed in the order in which they started', async () => {
  const phone = await phoneAtHome();
  phone.download(['a', 'b', 'c'].map((uuid) => ({ uuid, categoryId: '10', roomId: uuid })));
  const count = phone.createRunningList();
  phone.changeCategoryFun('10', ['c'], true);
  const first = count();
  expect(count()).toBe(first);
  phone.changeCategoryFun('10', ['a'], true);
  expect(count()).toEqual({ 5: [], 6: [], 7: [], 8: [], 10: ['c', 'a'], 16: [] });
  expect(phone.createRunningList()('b')).toEqual({ 10: [] });
});

test('scenes keep their order over restarts; a merged one comes first', async () => {
  const phone = await phoneAtHome();
  phone.sceneListCache.beginDownload().finish([{ uuid: '3' }, { uuid: '1' }], {});
  phone.updateSceneCache({ uuid: '2' });
  phone.handleSceneResult({ sceneId: '1', funs: { result: '2' } });
  phone.saveHomeNow();
  expect((await phoneAtHome(phone.store)).getSceneList()).toEqual([{ uuid: '2' }, { uuid: '3' }, { uuid: '1', status: 2 }]);
});

test('a group runs its members, or itself over the cloud; a link follows a second later', async () => {
  const phone = await phoneAtHome();
  const opened = vi.fn<(link: string) => void>();
  phone.addListener('open_link', ({ link }) => opened(link));
  phone.updateScenesCache([
    { uuid: 'g', sceneType: 9, childIdList: ['7', '8'] },
    { uuid: 'empty', sceneType: 9 },
  ]);
  phone.triggerScene('g');
  phone.triggerScene('empty', 'zqv://Mine');
  expect(phone.sent).toMatchObject([{ local: { sceneId: '7' } }, { local: { sceneId: '8' } }, { cloud: { sceneId: 'empty' } }]);
  await vi.advanceTimersByTimeAsync(999);
  expect(opened).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(opened).toHaveBeenCalledWith('zqv://Mine');
});

test('a scene that the list lacks was deleted, unless it is of a kind that the list never contains', async () => {
  const phone = await phoneAtHome();
  const scenes = [1, 5].map((sceneType) => ({ uuid: `kind ${sceneType}`, sceneType }));
  phone.updateScenesCache(scenes);
  phone.sceneListCache.beginDownload().finish([], { dropOthers: true });
  expect(scenes.filter(phone.currentOf)).toEqual([scenes[1]]);
});
