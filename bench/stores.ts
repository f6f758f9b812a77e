import { setHomeId, setToken, signOut } from '#/core/account/session';
import { installApp } from '#/core/app';
import { subscribe } from '#/core/events/bus';
import { sleep } from '#/core/format/check';
import { handleDeviceReport } from '#/core/home/control';
import { getDeviceList } from '#/core/home/devices';
import { refreshAllDeviceCache, refreshDeviceAllVal } from '#/core/home/refresh';
import { saveHomeNow } from '#/core/home/saving';
import { changeIsTest } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { phoneInMemory } from '#/core/testing/phoneInMemory';
import { demoAccounts } from '../simulator/accounts';
import { addLargeHome } from '../simulator/homes/many';
import { startHome, type RunningHome } from '../simulator/server';
import type { Figures } from './support/figures';

const RUNS = 5;
let lastValue = 0;

const push = (deviceId: string | undefined) => handleDeviceReport({ deviceId, funs: { temp: String(++lastValue) } });
const deviceIds = () => getDeviceList().map(({ uuid }) => uuid);

async function timed(work: () => unknown) {
  const start = performance.now();
  await work();
  // The bus delivers after the running code.
  await Promise.resolve();
  return Math.round(performance.now() - start);
}

async function median(work: () => unknown, before = () => {}) {
  const times = [];
  for (let run = 0; run < RUNS; run++) {
    before();
    times.push(await timed(work));
  }
  return times.sort((a, b) => a - b)[Math.floor(RUNS / 2)]!;
}

async function measureHome(home: RunningHome, count: number, requests: () => number) {
  const { homeId } = addLargeHome(home.world, count);
  setHomeId(homeId);
  const before = requests();
  const download = await timed(() => refreshAllDeviceCache(false, 1));
  const asked = requests() - before;
  await refreshDeviceAllVal();
  const load = await median(
    () => setHomeId(homeId),
    () => setHomeId(''),
  );
  const ids = deviceIds();
  const merges = await median(() => {
    for (let index = 0; index < 20_000; index++) push(ids[index % ids.length]);
  });
  const of = `${ids.length.toLocaleString('en')} devices`;
  return {
    [`downloading ${of}`]: { measured: asked, unit: 'requests', most: 51, note: `${download} ms` },
    [`reading ${of} from the store`]: { measured: load, unit: 'ms', most: 300 },
    [`20,000 merges into ${of}`]: { measured: merges, unit: 'ms', most: 100 },
    [`saving ${of}`]: { measured: await timed(saveHomeNow), unit: 'ms' },
  } satisfies Figures;
}

/** Every device has a follower, and 2,000 values a second come for 50 of them. */
async function measureBurst() {
  await sleep(100);
  const ids = deviceIds();
  const wakes = ids.map((): number[] => []);
  const ends = ids.map((id, index) => subscribe([`device_fun_val_refresh_${id}`], () => wakes[index]?.push(performance.now())));
  const start = performance.now();
  let pushed = 0;
  while (pushed < 10_000) {
    while (pushed < Math.min(10_000, (performance.now() - start) * 2)) push(ids[pushed++ % 50]);
    await sleep(1);
  }
  await sleep(100);
  for (const end of ends) end();
  const woken = wakes.filter((times) => times.length).length;
  return {
    [`followers that ${pushed.toLocaleString('en')} pushes for 50 devices wake`]: { measured: woken, unit: 'redrawn', most: 50 },
    'how often they wake one': {
      measured: Math.max(...wakes.map((times) => times.length)),
      unit: 'redrawn',
      most: Math.ceil((performance.now() - start) / 16),
      note: 'the budget is once for each frame',
    },
  } satisfies Figures;
}

/** The home's stores in Node. */
export default async function stores(): Promise<Figures> {
  let requests = 0;
  const home = await startHome({ quiet: true, extend: (app) => void app.server.on('request', () => requests++) });
  installApp(phoneInMemory({ url: home.url }).app);
  changeIsTest(false);
  const [{ phone, password }] = demoAccounts;
  await setToken((await ServiceApi.loginIn({ loginName: phone, password, loginType: 1 })).obj?.token ?? '');

  const figures = { ...(await measureHome(home, 5000, () => requests)), ...(await measureBurst()) };
  await signOut();
  await home.close();
  return figures;
}
