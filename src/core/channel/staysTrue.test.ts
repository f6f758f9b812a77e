import { expect, test } from 'vitest';
import { addDevice, deviceChanged, removeDevice, sceneChanged, setOnline } from '../../../simulator/changes';
import { roomsOf, type Home } from '../../../simulator/world';
import { sleep } from '../format/check';
import { liveHome, livePhone, settled, soon, startLivePhone, type LiveHome, type LivePhone } from './testing';

const byId = <T>(rows: readonly T[], row: (each: T) => [string, unknown]) => Object.fromEntries(rows.map(row));

const listsIn = (home: Home) => ({
  devices: byId(home.devices, ({ deviceId, name, online }) => [deviceId, { name, online }]),
  scenes: byId(home.scenes, ({ sceneId, sceneName }) => [sceneId, sceneName]),
  rooms: byId(roomsOf(home), ({ structId, structName }) => [structId, structName]),
});

const listsOn = (phone: LivePhone) => ({
  devices: byId(phone.getDeviceList(), ({ uuid, name, online }) => [uuid, { name, online }]),
  scenes: byId(phone.getSceneList(), ({ uuid, name }) => [uuid, name]),
  rooms: byId(
    phone.getRoomListFromCache().flatMap(({ rooms }) => rooms ?? []),
    ({ uuid, name }) => [uuid, name],
  ),
});

/** Lists the differences between the phone's stores and the simulator's state. The phone must hold no values of other homes. */
async function differences(home: LiveHome, phone: LivePhone) {
  const { homes } = await home.state();
  const shown = homes.find(({ homeId }) => homeId === phone.getHomeId())!;
  const devices = homes.flatMap((each) => each.devices);
  const truth = { ...listsIn(shown), values: byId(devices, (each) => [each.deviceId, shown.devices.includes(each) ? each.values : {}]) };
  const known = { ...listsOn(phone), values: byId(devices, ({ deviceId }) => [deviceId, phone.getDeviceFunValMap(deviceId)]) };
  // Each phone's proxy has its own port, which appears in picture URLs.
  const asText = (value: unknown) =>
    JSON.stringify(value && typeof value === 'object' ? Object.entries(value).sort(byKey) : value)?.replace(/\/\/[\d.]+:\d+/g, '');
  return (['devices', 'scenes', 'rooms', 'values'] as const).flatMap((kind) =>
    Object.keys({ ...truth[kind], ...known[kind] })
      .map((id) => [id, asText(known[kind][id]), asText(truth[kind][id])])
      .flatMap(([id, has, is]) => (has === is ? [] : `${kind} ${id}: the phone has ${has}, the home ${is}`)),
  );
}

const byKey = ([a]: [string, unknown], [b]: [string, unknown]) => a.localeCompare(b);

/** What the phone would show if it were started now, without a network. */
async function restartOffline(home: LiveHome, phone: LivePhone) {
  phone.saveHomeNow();
  return startLivePhone(home, { store: phone.kill(), offline: true });
}

test('a switch while the large home loads slowly leaves only the chosen home, also after a restart', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const pages = home.asked('/device/getAllDeviceList');
  phone.line.delay({ answers: 100 });

  phone.setHomeId(home.villa.homeId);
  await soon(() => home.asked('/device/getAllDeviceList')).toBeGreaterThan(pages + 1);
  phone.setHomeId(home.family.homeId);
  await soon(phone.line.quietFor).toBeGreaterThan(150);

  expect(phone.getHomeId()).toBe(home.family.homeId);
  await soon(() => differences(home, phone)).toEqual([]);
  expect(listsOn(await restartOffline(home, phone))).toEqual(listsIn(home.family));
});

// Retried, because on a machine so busy that registering takes a second, the app correctly sends a second request.
test('a start with a stored home requests page and rooms once, and values before and after registering', { retry: 2 }, async () => {
  const home = await liveHome();
  const first = await livePhone(home);
  first.saveHomeNow();
  const paths = ['/main/getMainPageInfoV2', '/room/getLayerRoomBaseList', '/device/getAllDeviceFunValMap', '/device/getAllDeviceList'];
  const before = paths.map(home.asked);
  const phone = await startLivePhone(home, { store: first.kill() });
  await settled(phone);
  expect(paths.map((path, index) => home.asked(path) - before[index]!)).toEqual([1, 1, 2, 0]);
  expect(await differences(home, phone)).toEqual([]);
});

function chance(seed: number) {
  let state = Math.imul(seed, 0x9e3779b9);
  const below = (limit: number) => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return Math.floor((state / 2 ** 32) * limit);
  };
  return { below, pick: <T>(among: readonly T[]) => among[below(among.length)]! };
}

const LOADS = [
  '/device/getAllDeviceFunValMap',
  '/device/getAllDeviceList',
  '/device/getDevicePageInfoV2',
  '/ai/getSceneList',
  '/ai/getSceneDetail',
  '/room/getLayerRoomBaseList',
];

const ROUNDS = 30;
const STEPS = 10;

// Compares after every round. With one comparison at the end, the last reload would hide earlier errors.
test.each([
  { seed: 1, local: false },
  { seed: 2, local: true },
  { seed: 5, local: false },
  { seed: 6, local: true },
])('after 300 random steps the stores match the home: seed $seed, local control $local', { timeout: 180_000 }, async ({ seed, local }) => {
  const { below, pick } = chance(seed);
  const home = await liveHome();
  const { simulation } = home;
  let phone = await livePhone(home, { local });
  let isLineUp = true;
  let count = 0;
  simulation.activity.echo.speed = 100;

  const shown = () => (phone.getHomeId() === home.villa.homeId ? home.villa : home.family);
  const anyHome = () => pick([shown(), shown(), home.family, home.villa]);
  // Only a few, so that steps collide on the same value.
  const lamps = ({ devices }: Home) => devices.filter(({ online, values }) => online && 'bright' in values).slice(0, 3);
  const others = (of: Home) => of.devices.filter((device) => !('bright' in device.values) && !device.wirelessNetId).slice(-6);

  function networkReturns() {
    if (isLineUp) return;
    isLineUp = true;
    phone.line.restore();
    phone.wakeChannels(Infinity);
  }

  function control(held: boolean, fate?: { value: string } | { errorMsg: string }) {
    const { deviceId } = pick(lamps(shown()));
    if (fate) simulation.activity.echo.next.push({ deviceId, ...fate });
    phone.reportTime.usual = pick([50, 300]);
    phone.applyWrites(deviceId, [{ funNo: 'bright', value: below(101), hold: held }]);
  }

  const often = {
    control: () => control(false),
    'held control': () => control(true),
    'change by itself': () => home.value({ deviceId: pick(lamps(anyHome())).deviceId, funNo: 'bright', funVal: String(below(101)) }),
    pause: () => sleep(below(60)),
  };
  const rarely = {
    scene: () => phone.triggerScene(pick(shown().scenes.filter(({ sceneType }) => sceneType === 1)).sceneId),
    'another echo': () => control(true, { value: String(below(101)) }),
    'refused control': () => control(below(2) === 0, { errorMsg: 'Not now.' }),
    'rename a device': () => deviceChanged(simulation, shown(), Object.assign(pick(others(shown())), { name: `Device ${++count}` })),
    'on or off the line': () => setOnline(simulation, shown(), pick(others(shown())), below(2) === 0),
    'add a device': () =>
      addDevice(simulation, shown(), { ...structuredClone(pick(others(shown()))), deviceId: `n${++count}`, cDevId: undefined }),
    'remove a device': () => removeDevice(simulation, shown(), others(shown()).at(-1)!),
    'rename a scene': () => sceneChanged(simulation, shown(), Object.assign(pick(shown().scenes), { sceneName: `Scene ${++count}` })),
    'rename a room'() {
      const { structId } = Object.assign(pick(roomsOf(shown())), { structName: `Room ${++count}` });
      simulation.announce(shown().homeId, 'struct_modify', { structId });
    },
    'slow line': () => phone.line.delay({ answers: pick([0, 40, 120]), pushes: pick([0, 0, 60]), outgoing: pick([0, 0, 20]) }),
    'slow echo': () => void (simulation.activity.echo.delayMs = pick([0, 20, 100])),
    'failing request': () => home.fault({ path: pick(LOADS), kind: 'drop' }),
    'pull to refresh': () => void phone.ServiceApi.getMainPage().catch(() => {}),
    'cloud channel': () => home.channel({ cloud: below(2) === 0 }),
    'local host': () => home.channel({ local: below(2) === 0 }),
    network() {
      if (!isLineUp) return networkReturns();
      isLineUp = false;
      pick([phone.line.cut, phone.line.silence])();
    },
    foreground: () => phone.wakeChannels(pick([0, 60_000])),
    'switch home': () => phone.setHomeId(pick([home.family, home.villa]).homeId),
    async restart() {
      phone = await startLivePhone(home, { store: phone.kill() });
      isLineUp = true;
    },
  };

  for (let round = 1; round <= ROUNDS; round++) {
    const played: string[] = [];
    while (played.length < STEPS) {
      const [name, step] = pick(Object.entries<() => unknown>(pick([often, rarely])));
      played.push(name);
      await step();
    }
    networkReturns();
    phone.line.delay();
    await home.channel({ cloud: true });
    await soon(() => simulation.activity.writes.length === 0 && phone.line.quietFor() > 20).toBe(true);
    await expect
      .poll(() => differences(home, phone), { timeout: 15_000, interval: 100, message: `Round ${round}: ${played.join(', ')}` })
      .toEqual([]);
  }
  expect(listsOn(await restartOffline(home, phone))).toEqual(listsIn(shown()));
});
