import { EventEmitter } from 'node:events';
import type { Socket } from 'socket.io-client';
import { expect, onTestFinished, test, vi } from 'vitest';
import { sleep } from '../format/check';
import { startPhone } from '../testing/startPhone';
import { lampOf, liveHome, livePhone, settled, soon } from './testing';

test('what is sent into a line that died silently is taken back and told, and the values are loaded anew', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId, name, values } = lampOf(home.family);
  phone.line.silence();
  const { sent } = phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3, hold: true }]);
  expect(phone.getCurFunVal(deviceId, 'bright')).toBe('3');
  const text = `${name}\nanswer_lost`;
  await expect.poll(() => phone.screen.toasts, { timeout: 8000 }).toEqual([{ text, position: 'center' }]);
  expect([phone.getCurFunVal(deviceId, 'bright'), await sent]).toEqual([values.bright, false]);

  values.bright = '61';
  phone.line.restore();
  await soon(() => phone.getCurFunVal(deviceId, 'bright')).toBe('61');
});

test.each([
  { local: false, event: 'changeDeviceFun' },
  { local: true, event: 'ctrlDev' },
])('what arrives after its user was told that it failed is not carried out, and the phone stays true: $event', async ({ local, event }) => {
  const home = await liveHome();
  const phone = await livePhone(home, { local });
  const { deviceId, values } = lampOf(home.family);
  const { bright } = values;
  phone.line.delay({ outgoing: 8000 });
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3 }]);
  await expect.poll(() => phone.screen.toasts, { timeout: 7900 }).toHaveLength(1);
  phone.line.delay();
  await soon(() => home.logged('tooLate')).toMatchObject([{ event }]);
  await settled(phone);
  expect([values.bright, phone.getCurFunVal(deviceId, 'bright'), home.logged('control')]).toEqual([bright, bright, []]);
});

test('a door isn’t unlocked by a request that arrives long after the app has given it up', { timeout: 40_000 }, async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId, values } = home.family.devices.find(({ name }) => name === 'Front door')!;
  const unlock = () =>
    phone.ServiceApi.openGateLockByPassword({ deviceId, password: '246810' }).then(
      () => 'unlocked',
      () => 'failed',
    );
  phone.line.delay({ outgoing: 12_000 });
  expect(await unlock()).toBe('failed');
  phone.line.delay();
  await soon(() => home.logged('tooLate')).toMatchObject([{ event: 'openGateLockByPassword' }]);
  expect(values.status).toBe('false');
  expect(await unlock()).toBe('unlocked');
  await soon(() => values.status).toBe('true');
});

test('what had to wait for the connection, and then arrives more than 5 s after the tap, is not carried out', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  phone.addListener('cloud_registered', () => phone.line.delay({ outgoing: 4500 }));
  phone.line.cut();
  await soon(phone.isRegistered).toBe(false);
  phone.applyWrites(lampOf(home.family).deviceId, [{ funNo: 'bright', value: 3 }]);
  await sleep(2000);
  phone.line.restore();
  phone.wakeChannels(0);
  await soon(() => home.logged('tooLate')).toMatchObject([{ event: 'changeDeviceFun' }]);
  expect(home.logged('control')).toEqual([]);
});

test('a command that is lost while the home goes on reporting is told as failed', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId } = lampOf(home.family);
  phone.line.delay({ outgoing: 6000 });
  const { sent } = phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3 }]);
  await home.value({ deviceId, funNo: 'bright', funVal: '60' });
  expect(await sent).toBe(false);
  await expect.poll(() => phone.screen.toasts.length, { timeout: 4000 }).toBe(1);
});

test('a key that is lost is told as failed, also if the device has told of the same key before', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId } = lampOf(home.family);
  phone.handleDeviceReport({ deviceId, funs: { key: 'volume_up' } });
  phone.line.silence();
  phone.applyWrites(deviceId, [{ funNo: 'key' as never, value: 'volume_up' }]);
  await expect.poll(() => phone.screen.toasts.length, { timeout: 7000 }).toBe(1);
});

test.each([false, true])('a lost key is told as failed, though the next connection repeats the earlier one (host: %s)', async (local) => {
  const home = await liveHome();
  const lamp = lampOf(home.family);
  Object.assign(lamp.values, { key: 'volume_up' });
  const phone = await livePhone(home, { local });
  await soon(() => phone.getCurFunVal(lamp.deviceId, 'key' as never)).toBe('volume_up');
  phone.line.delay({ outgoing: 1000 });
  phone.applyWrites(lamp.deviceId, [{ funNo: 'key' as never, value: 'volume_up' }]);
  await sleep(100);
  phone.line.cut();
  phone.line.delay();
  phone.line.restore();
  await settled(phone);
  await sleep(5000);
  expect(home.logged('control')).toEqual([]);
  expect(phone.screen.toasts).toHaveLength(1);
});

test('a failure that is told after a later tap names what it is about', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const [lamp, gate] = home.family.devices.filter(({ online, values }) => online && 'switch' in values);
  const turn = ({ deviceId, values }: typeof lamp & {}) =>
    phone.applyWrites(deviceId, [{ funNo: 'switch', value: values.switch !== 'true' }]);
  phone.line.delay({ outgoing: 1000 });
  turn(lamp!);
  await sleep(100);
  phone.line.cut();
  phone.line.delay();
  phone.line.restore();
  await settled(phone);
  expect(await turn(gate!).sent).toBe(true);
  await sleep(5500);
  expect(phone.screen.toasts).toEqual([{ text: `${lamp!.name}\nanswer_lost`, position: 'center' }]);
  expect(home.logged('control')).toHaveLength(1);
});

test('whoever taps the same lamp again after its line has broken is told once', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId } = lampOf(home.family);
  phone.line.delay({ outgoing: 1000 });
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3 }]);
  await sleep(100);
  phone.line.cut();
  await sleep(500);
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 4 }]);
  await sleep(7500);
  expect(phone.screen.toasts).toHaveLength(1);
});

test.each([
  { answer: 'was lost', end: 'silence', ms: 0 },
  { answer: 'was on its way as the line broke', end: 'cut', ms: 0 },
  { answer: 'was lost, and the phone has slept since', end: 'silence', ms: 60_000 },
] as const)('what the home has done isn’t told as failed, though its answer $answer', async ({ end, ms }) => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { deviceId, values } = lampOf(home.family);
  phone.line.delay({ outgoing: 80, answers: 80, pushes: 80 });
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3 }]);
  await soon(() => values.bright).toBe('3');
  phone.line[end]();
  phone.line.restore();
  if (ms) {
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + ms });
    onTestFinished(() => void vi.useRealTimers());
    phone.wakeChannels(ms);
  }
  await sleep(8000);
  expect([phone.screen.toasts, phone.getCurFunVal(deviceId, 'bright')]).toEqual([[], '3']);
});

test('after a silent gap in which nobody has touched the phone, it is registered again within 5 s', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  phone.line.silence();
  await sleep(5000);
  phone.line.restore();
  await expect.poll(() => home.logged('registration').length, { timeout: 5000 }).toBe(2);
});

test('a slow device on a slow line is not taken for a dead line', async () => {
  const home = await liveHome();
  await home.post('/operator/quirks', { quirks: 'lateEcho' });
  const phone = await livePhone(home);
  const { deviceId } = lampOf(home.family);
  phone.line.delay({ outgoing: 1000, pushes: 1000 });
  const { sent } = phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3 }]);
  await sleep(6500);
  expect([await sent, phone.getCurFunVal(deviceId, 'bright'), phone.screen.toasts]).toEqual([true, '3', []]);
  expect(home.logged('registration')).toHaveLength(1);
});

test('a registration that stays without an answer is repeated', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  await home.fault({ path: '/reg', kind: 'drop', times: 2 });
  phone.reconnectSocket();
  await settled(phone);
  expect(home.logged('registration')).toHaveLength(2);
});

test.each([
  { server: 'that has fallen silent', answersIn: [50], lost: 1 },
  { server: 'that answers ever more slowly', answersIn: [1500, 3000, 5500, 9000], lost: 0 },
  { server: 'that leaves such questions unanswered', answersIn: [], lost: 0 },
])('a server $server counts as lost $lost times', async ({ answersIn, lost }) => {
  const { watchServer } = await import('./watchServer');
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const io = Object.assign(new EventEmitter(), {
    engine: {
      write() {
        const wait = answersIn.shift();
        if (wait) setTimeout(() => io.emit('packet', { nsp: '/alive' }), wait);
      },
    },
  });
  const client = Object.assign(new EventEmitter(), { io, connected: true });
  const onLost = vi.fn<() => void>();
  const watch = watchServer(client as unknown as Socket, onLost);
  client.emit('connect');
  vi.advanceTimersByTime(4000);
  watch.expectAnswer();
  vi.advanceTimersByTime(answersIn.length ? 32_000 : 60_000);
  expect(onLost).toHaveBeenCalledTimes(lost);
});

test.each([
  { asked: 'for another command', hears: false },
  { asked: 'for a page that opens, and the home reports meanwhile', hears: true },
])('what was sent after a question has not arrived because that is answered: $asked', async ({ hears }) => {
  const { watchServer } = await import('./watchServer');
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  let isDead = false;
  const write = () => isDead || setTimeout(() => io.emit('packet', { nsp: '/alive' }), 1500);
  const io = Object.assign(new EventEmitter(), { engine: { write } });
  const client = Object.assign(new EventEmitter(), { io, connected: true });
  const watch = watchServer(client as unknown as Socket, () => watch.fail());
  const send = () => watch.hasArrived({ event: 'triggerScene', payload: { sceneId: '1', pageIndex: '', ts: 0 } }, true);
  client.emit('connect');
  vi.advanceTimersByTime(2000);
  watch.expectAnswer();
  vi.advanceTimersByTime(1000);
  const sent = [send()];
  vi.advanceTimersByTime(4000);
  if (hears) watch.expectAnswer();
  else sent.push(send());
  vi.advanceTimersByTime(1000);
  if (hears) io.emit('packet', { nsp: '/' });
  isDead = true;
  const lost = send();
  vi.advanceTimersByTime(7000);
  expect([new Set(await Promise.all(sent)), await lost]).toEqual([new Set([true]), false]);
});

test('a command on a new connection has arrived, though a question was lost between this and the one before', async () => {
  const { watchServer } = await import('./watchServer');
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const write = () => client.connected && setTimeout(() => io.emit('packet', { nsp: '/alive' }), 50);
  const io = Object.assign(new EventEmitter(), { engine: { write } });
  const client = Object.assign(new EventEmitter(), { io, connected: true });
  const watch = watchServer(client as unknown as Socket, () => watch.fail());
  client.emit('connect');
  vi.advanceTimersByTime(1000);
  // The client tells first that the server has closed the connection, and then of the message that did it.
  client.connected = false;
  watch.fail();
  io.emit('packet', { nsp: '/' });
  vi.advanceTimersByTime(5000);
  client.connected = true;
  client.emit('connect');
  const sent = watch.hasArrived({ event: 'triggerScene', payload: { sceneId: '1', pageIndex: '', ts: 0 } }, true);
  vi.advanceTimersByTime(5000);
  expect(await sent).toBe(true);
});

test('a line that has become slow is given up once and then kept, and a dead one is still noticed within 5 s', async () => {
  const { watchServer } = await import('./watchServer');
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  let answersIn = 50;
  let losses = 0;
  const io = Object.assign(new EventEmitter(), {
    engine: {
      write() {
        const connection = losses;
        if (answersIn < Infinity) setTimeout(() => connection === losses && io.emit('packet', { nsp: '/alive' }), answersIn);
      },
    },
  });
  const client = Object.assign(new EventEmitter(), { io, connected: true });
  const watch = watchServer(client as unknown as Socket, () => {
    losses += 1;
    watch.fail();
    connect();
  });
  function connect() {
    client.emit('connect');
    // The phone registers.
    watch.expectAnswer();
  }
  function lossesIn(ms: number) {
    const before = losses;
    vi.advanceTimersByTime(ms);
    return losses - before;
  }

  connect();
  const inFiveMinutes = [50, 5000, 12_000, 50].map((ms) => {
    answersIn = ms;
    return lossesIn(5 * 60_000);
  });
  expect(inFiveMinutes).toEqual([0, 1, 1, 0]);
  answersIn = Infinity;
  watch.expectAnswer();
  expect(lossesIn(5000)).toBe(1);
});

test('a push server that is slow to greet gets longer at each attempt, and is reached in the end', async () => {
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers().unstubAllGlobals();
    vi.doUnmock('./socketClient');
  });
  const io = Object.assign(new EventEmitter(), { engine: { write() {}, transport: { close() {} } } });
  let steps: ReturnType<typeof setTimeout>[] = [];
  const client = Object.assign(new EventEmitter(), {
    io,
    active: true,
    connected: false,
    sendBuffer: [],
    onAny() {},
    connect() {
      const greet = () => {
        client.connected = true;
        client.emit('connect');
      };
      steps = [setTimeout(() => io.emit('open'), 100), setTimeout(greet, 12_000)];
      return client;
    },
    disconnect() {
      steps.forEach(clearTimeout);
      return client;
    },
  });
  vi.doMock('./socketClient', () => ({ connect: () => client.connect() }));
  vi.stubGlobal('fetch', async () => Response.json({ code: '200', obj: { url: 'ws://push.example' } }));
  const phone = await startPhone({ url: 'https://service.example', load: () => import('./cloud') });
  phone.initSocket();
  await vi.advanceTimersByTimeAsync(120_000);
  expect(client.connected).toBe(true);
});
