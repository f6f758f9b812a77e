import { expect, onTestFinished, test, vi } from 'vitest';
import { sleep } from '../format/check';
import { startPhone } from '../testing/startPhone';
import { lampOf, liveHome, livePhone, settled, soon, startLivePhone, type LiveHome } from './testing';

test('controls go to the host while it runs and to the cloud when it has stopped, each of them once', async () => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  const lamp = lampOf(home.family);
  const remote = home.family.devices.find(({ cDevId, online, values }) => !cDevId && online && 'switch' in values)!;
  const carried = (kind: string) => home.logged(kind).map(({ channel, funVal }) => [channel, funVal].join(' ').trim());

  phone.applyWrites(lamp.deviceId, [{ funNo: 'bright', value: 1 }]);
  await soon(() => lamp.values.bright).toBe('1');
  phone.applyWrites(remote.deviceId, [{ funNo: 'switch', value: true }]);
  await soon(() => carried('control')).toHaveLength(2);

  await home.channel({ local: false });
  await soon(phone.isLocalRegistered).toBe(false);
  phone.applyWrites(lamp.deviceId, [{ funNo: 'bright', value: 2 }]);
  await soon(() => lamp.values.bright).toBe('2');

  await home.channel({ local: true, cloud: false });
  await soon(phone.isLocalRegistered).toBe(true);
  phone.applyWrites(lamp.deviceId, [{ funNo: 'bright', value: 3 }]);
  phone.triggerScene(home.family.scenes[0]!.sceneId);
  await soon(() => carried('scene')).toEqual(['local']);
  expect(carried('control')).toEqual(['local 1', 'cloud true', 'cloud 2', 'local 3']);
});

/** A phone that was opened while it can't reach the push server, or no server at all. */
async function openedWithoutCloud(home: LiveHome, { internet = true } = {}) {
  const earlier = await livePhone(home, { local: true });
  earlier.saveHomeNow();
  await home.channel({ cloud: false });
  if (!internet) await home.fault({ path: '/main/getSocketUrl', kind: 'drop', times: 99 });
  const phone = await startLivePhone(home, { store: earlier.kill() });
  const dim = (bright: number) => phone.applyWrites(lampOf(home.family).deviceId, [{ funNo: 'bright', value: bright }]);
  return { ...phone, dim };
}

test.each([{ later: [] }, { later: [2] }])(
  'what waits for the cloud goes to the host before a later command: $later',
  async ({ later }) => {
    const home = await liveHome();
    const [group] = home.family.scenes;
    Object.assign(group!, { sceneType: 9, childIdList: [] });
    const phone = await openedWithoutCloud(home);
    phone.dim(1);
    phone.triggerScene(group!.sceneId);
    await soon(phone.isLocalRegistered).toBe(true);
    later.forEach(phone.dim);
    await home.channel({ cloud: true });
    phone.wakeChannels(0);
    // The host can't run a group.
    await soon(() => home.logged('scene')).toMatchObject([{ channel: 'cloud' }]);
    await settled(phone);
    expect(home.logged('control')).toMatchObject([1, ...later].map((bright) => ({ channel: 'local', funVal: String(bright) })));
  },
);

test('without internet, a lamp obeys that was tapped before the host was found', async () => {
  const home = await liveHome();
  const phone = await openedWithoutCloud(home, { internet: false });
  expect(await phone.dim(1).sent).toBe(true);
  await soon(() => lampOf(home.family).values.bright).toBe('1');
  expect(phone.screen.toasts).toEqual([]);
});

test('the host is the source of its devices’ values, except for the playback state', async () => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  const { deviceId } = lampOf(home.family);
  const bright = () => phone.getCurFunVal(deviceId, 'bright');

  await home.value({ deviceId, funNo: 'bright', funVal: '31' });
  await soon(bright).toBe('31');
  await home.push('deviceFunChange', { deviceId, funs: { bright: '32' } });
  await home.push('deviceFunChange', { deviceId, funs: { playinfo: 'song' } });
  await soon(() => phone.getCurFunVal(deviceId, 'playinfo')).toBe('song');
  expect(bright()).toBe('31');

  // Changes that the host never pushed are loaded when it disconnects.
  await settled(phone);
  lampOf(home.family).values.bright = '33';
  await home.channel({ local: false });
  await soon(bright).toBe('33');
});

test('what the service still has of the host’s devices doesn’t replace what the host has told', async () => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  const { deviceId } = lampOf(home.family);
  const bright = () => phone.getCurFunVal(deviceId, 'bright');
  await home.value({ deviceId, funNo: 'bright', funVal: '31' });
  await soon(bright).toBe('31');
  const shown = new Set<string>();
  phone.addListener(`device_fun_val_refresh_${deviceId}`, () => void shown.add(phone.getCurFunVal(deviceId, 'temp')));
  home.simulation.activity.echo.delayMs = 1500;
  phone.applyWrites(deviceId, [{ funNo: 'temp', value: 4000 }]);

  // The home has lost its internet, and the phone has gone over to mobile data.
  await home.fault({ path: '/device/getAllDeviceFunValMap', kind: 'alter', times: 9, set: { [`obj.${deviceId}.bright`]: '77' } });
  phone.reconnectSocket();
  await soon(phone.isRegistered).toBe(false);
  await settled(phone);
  await soon(bright).toBe('31');
  expect([...shown]).toEqual(['4000']);
});

test('a host’s lamp that was switched while the line was silent is soon shown as it is, though nobody touches the phone', async () => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  const { deviceId, values } = lampOf(home.family);
  phone.line.silence();
  values.bright = '37';
  await sleep(3000);
  phone.line.restore();
  phone.reconnectSocket();
  await expect.poll(() => phone.getCurFunVal(deviceId, 'bright'), { timeout: 12_000 }).toBe('37');
});

test.each([
  ['a slow lamp', 3500],
  ['a quick lamp', 0],
])('%s stays as it was switched, and one beside it that has refused is soon shown as it is', async (_, delayMs) => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  await home.channel({ cloud: false });
  const lit = home.family.devices.filter(({ online, supportLocal, values }) => online && supportLocal && values.switch === 'true');
  const [obedient, jammed] = lit.map(({ deviceId }) => {
    const shown: string[] = [];
    phone.addListener(`device_fun_val_refresh_${deviceId}`, () => {
      const now = phone.getCurFunVal(deviceId, 'switch');
      if (now !== shown.at(-1)) shown.push(now);
    });
    return { deviceId, shown };
  });
  const { echo } = home.simulation.activity;
  echo.delayMs = delayMs;
  echo.next.push({ deviceId: jammed!.deviceId, errorMsg: 'The lamp is jammed.' });
  for (const { deviceId } of [obedient!, jammed!]) phone.applyWrites(deviceId, [{ funNo: 'switch', value: false }]);
  await soon(() => jammed!.shown).toEqual(['false', 'true']);
  expect(obedient!.shown).toEqual(['false']);
});

test('a lamp that has missed its command is soon shown as it is, also when the phone leaves the host right after the tap', async () => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  phone.reportTime.usual = 1500;
  const { deviceId, values } = lampOf(home.family);
  const { echo, writes } = home.simulation.activity;
  echo.delayMs = 1000;
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 61 }]);
  await soon(() => writes.length).toBe(1);
  writes.length = 0;
  // The host has said something since, so the command has reached it.
  await home.value({ deviceId, funNo: 'temp', funVal: '3333' });
  await soon(() => phone.getCurFunVal(deviceId, 'temp')).toBe('3333');
  await home.channel({ local: false });
  await soon(phone.isLocalRegistered).toBe(false);
  await soon(() => phone.getCurFunVal(deviceId, 'bright')).toBe(values.bright);
});

test.each([
  { when: 'the phone left the Wi-Fi', end: 'cut' },
  { when: 'the host fell silent', end: 'silence' },
] as const)('what a slow device was told before $when is not said to have failed', async ({ end }) => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  const { deviceId, values } = lampOf(home.family);
  const { echo, writes } = home.simulation.activity;
  echo.delayMs = 1000;
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 61 }]);
  await soon(() => writes.length).toBe(1);
  phone.line[end]();
  phone.line.restore();
  await sleep(7500);
  expect([values.bright, phone.getCurFunVal(deviceId, 'bright'), phone.screen.toasts]).toEqual(['61', '61', []]);
});

/** A phone with fake WebSockets and fake timers, both driven by the test. */
async function phoneWithPlayedHost() {
  const search = vi.fn<() => void>();
  const phone = await startPhone({ load: () => import('./local'), bridges: { HostBridge: { startGetHostIp: search } } });
  const made: Played[] = [];
  class Played {
    static OPEN = 1;
    readyState = 0;
    onopen = () => {};
    onclose = () => {};
    onmessage: (event: { data: string }) => void = () => {};
    constructor(readonly url: string) {
      made.push(this);
    }
    sent: string[] = [];
    send(frame: string) {
      this.sent.push(JSON.parse(frame).cmd);
    }
    close() {}
    open() {
      this.readyState = Played.OPEN;
      this.onopen();
    }
    answer(result: string) {
      this.open();
      this.onmessage({ data: JSON.stringify({ cmd: 'regResult', result }) });
    }
  }
  vi.stubGlobal('WebSocket', Played);
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers().unstubAllGlobals());
  phone.setHomeId('h');
  phone.setHostControlStatus('h', true);
  const find = (fields = {}) => phone.initLocalSocket({ homeId: 'h', ip: '192.168.1.2', port: 80, token: 't', ...fields });
  function waitAfterClose() {
    const since = Date.now();
    const count = made.length;
    made.at(-1)?.onclose();
    while (made.length === count && vi.getTimerCount() > 0) vi.advanceTimersToNextTimer();
    return Date.now() - since;
  }
  return { ...phone, search, made, find, waitAfterClose };
}

test('the retry delay grows by half up to 30 s, a registration resets it, and switching off ends it', async () => {
  const { made, find, waitAfterClose, disconnectLocalSocket } = await phoneWithPlayedHost();
  find();
  expect(Array.from({ length: 8 }, waitAfterClose)).toEqual([3000, 4500, 6750, 10_125, 15_187, 22_781, 30_000, 30_000]);
  made.at(-1)?.answer('success');
  expect(waitAfterClose()).toBe(3000);

  // This attempt times out.
  vi.advanceTimersByTime(2000 + 4500);
  expect(made).toHaveLength(11);
  made.at(-1)?.onclose();
  disconnectLocalSocket();
  vi.advanceTimersByTime(60_000);
  expect(made).toHaveLength(11);
});

test('a host that answers the search before it lets anybody in is not tried all the time', async () => {
  const { made, find, search } = await phoneWithPlayedHost();
  search.mockImplementation(() => find());
  find();
  made[0]?.onclose();
  expect(made).toHaveLength(1);
  vi.advanceTimersByTime(3000);
  expect(made).toHaveLength(2);
  // It may be there again long before the next retry.
  vi.advanceTimersByTime(1000);
  made[1]?.onclose();
  vi.advanceTimersByTime(2000);
  find();
  expect(made).toHaveLength(3);
  // The search may tell of it only once, right after the failure.
  made[2]?.onclose();
  vi.advanceTimersByTime(3000);
  expect(made).toHaveLength(4);
});

test('a host that takes the connection, but leaves the registration unanswered, is tried again', async () => {
  const { made, find } = await phoneWithPlayedHost();
  find();
  made[0]?.open();
  vi.advanceTimersByTime(7500 + 3000);
  expect(made).toHaveLength(2);
});

test('a host that takes 8 s to let the phone in gets them, and is asked nothing before', async () => {
  const { made, find, isLocalRegistered } = await phoneWithPlayedHost();
  find();
  for (let tries = 1; tries < 9 && !isLocalRegistered(); tries++) {
    const host = made.at(-1)!;
    host.open();
    vi.advanceTimersByTime(8000);
    expect(host.sent).toEqual(['reg']);
    host.onmessage({ data: '{"cmd":"regResult","result":"success"}' });
    while (!isLocalRegistered() && made.length === tries) vi.advanceTimersToNextTimer();
  }
  expect(isLocalRegistered()).toBe(true);
});

test('a host that takes 4 s to tell how its devices are is not taken for dead', async () => {
  const { made, find, checkLocalHost } = await phoneWithPlayedHost();
  find();
  for (let second = 0; second < 120; second++) {
    const host = made.at(-1)!;
    if (host.readyState === 0) host.answer('success');
    if (second % 15 === 0) checkLocalHost();
    if (host.sent.includes('syncDevStatus')) setTimeout(() => host.onmessage({ data: '{"cmd":"syncDevStatusResult"}' }), 4000);
    host.sent = [];
    vi.advanceTimersByTime(1000);
  }
  expect(made).toHaveLength(1);
});

test('a host that no longer says anything is left for the cloud, and one that only had nothing to say is kept', async () => {
  const { made, find, sendToLocalHost, isLocalRegistered, screen } = await phoneWithPlayedHost();
  find();
  const [host] = made;
  host?.answer('success');
  const command = () => sendToLocalHost({ event: 'triggerScene', payload: { sceneId: '1', pageIndex: '', ts: 0 } });
  const taken = command();
  vi.advanceTimersByTime(2500);
  expect(host?.sent).toEqual(['reg', 'syncDevStatus', 'triggerScene', 'syncDevStatus']);
  host?.onmessage({ data: '{"cmd":"syncDevStatusResult"}' });
  vi.advanceTimersByTime(10_000);
  expect([await taken, isLocalRegistered(), screen.toasts]).toEqual([true, true, []]);

  const lost = command();
  vi.advanceTimersByTime(5001);
  expect([await lost, isLocalRegistered(), command()]).toEqual([false, false, undefined]);
  await vi.advanceTimersByTimeAsync(2000);
  expect(screen.toasts).toHaveLength(1);
});

test('a host that no longer tells how its devices are when it is asked is left for the cloud', async () => {
  const { made, find, requestLocalValues, isLocalRegistered } = await phoneWithPlayedHost();
  find();
  made[0]?.answer('success');
  requestLocalValues();
  vi.advanceTimersByTime(5000);
  expect(isLocalRegistered()).toBe(false);
});

test('a host that has died unnoticed is left when only the cloud tells a change of its devices', async () => {
  const { made, find, expectHostNews, isLocalRegistered, screen } = await phoneWithPlayedHost();
  find();
  made[0]?.answer('success');
  const { storeValues } = await import('../home/values');
  storeValues('lamp', [['switch', 'true']]);
  expectHostNews('lamp', { switch: 'true' });
  vi.advanceTimersByTime(10_000);
  expect(isLocalRegistered()).toBe(true);
  expectHostNews('lamp', { switch: 'false' });
  vi.advanceTimersByTime(5000);
  expect([isLocalRegistered(), screen.toasts]).toEqual([false, []]);
});

test('after a refusal the phone waits, then searches again instead of reusing the token', async () => {
  const { made, find, search } = await phoneWithPlayedHost();
  find();
  made[0]?.answer('fail');
  vi.advanceTimersByTime(2999);
  expect(search).not.toHaveBeenCalled();
  vi.advanceTimersByTime(60_000);
  expect([search.mock.calls.length, made.length]).toEqual([1, 1]);
});

test('only a valid search result for this home opens a connection, and a replaced connection is ignored', async () => {
  const phone = await phoneWithPlayedHost();
  for (const odd of [{ homeId: 'other' }, { token: '' }, { ip: 'evil.example/x?' }, { ip: '203.0.113.5' }, { port: '80@evil' }])
    phone.find(odd);
  phone.find();
  phone.initLocalSocket({ result: JSON.stringify({ homeId: 'h', ip: '10.0.0.3', port: '81', token: 't' }) });
  phone.made[1]?.answer('success');
  phone.made[0]?.onclose();
  phone.find();
  expect(phone.isLocalRegistered()).toBe(true);

  phone.disconnectLocalSocket();
  phone.setHostControlStatus('h', false);
  phone.startGetHostIp();
  phone.find();
  expect(phone.search).not.toHaveBeenCalled();
  expect(phone.made.map(({ url }) => url)).toEqual(['ws://192.168.1.2:80', 'ws://10.0.0.3:81']);
});
