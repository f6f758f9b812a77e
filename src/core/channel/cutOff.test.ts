import { setTimeout as delay } from 'node:timers/promises';
import { expect, test, vi } from 'vitest';
import { lampOf, liveHome, livePhone, soon, type LiveHome, type LivePhone } from './testing';

/** What the phone says of a lamp whenever that may change: its brightness, or that it doesn't know. */
async function watchLamp(options?: { local: boolean }) {
  const home = await liveHome();
  const phone = await livePhone(home, options);
  const lamp = lampOf(home.family);
  const { deviceId } = lamp;
  const now = () => (phone.isUnreachable(deviceId) ? 'unknown' : phone.getCurFunVal(deviceId, 'bright'));
  const told = [now()];
  function note() {
    if (now() !== told.at(-1)) told.push(now());
  }
  phone.addListener('cut_off_change', note);
  phone.addListener('ws_reg_change', note);
  phone.addListener(`device_fun_val_refresh_${deviceId}`, note);
  const before = lamp.values.bright;
  return { home, phone, lamp, told, before };
}

test.each<[string, (phone: LivePhone) => void]>([
  ['without a network', ({ line }) => line.cut()],
  ['on a line that died silently', ({ line }) => line.silence()],
])('%s a device is soon unknown to who opens the app, and is told again only as it is by then', { timeout: 30_000 }, async (_, lose) => {
  const { phone, lamp, told, before } = await watchLamp();
  lose(phone);
  lamp.values.bright = '37';
  phone.wakeChannels(600_000);
  await expect.poll(() => told, { timeout: 12_000 }).toEqual([before, 'unknown']);
  // A second look in the same place must not bring the old value back.
  phone.wakeChannels(600_000);
  phone.line.delay({ answers: 100 });
  phone.line.restore();
  phone.wakeChannels(600_000);
  await soon(() => told).toEqual([before, 'unknown', '37']);
});

test.each<[string, (phone: LivePhone, isConnected: boolean) => void]>([
  ['while a router starts anew', () => {}],
  [
    'in a lift, where the phone has a signal again before anything passes',
    ({ networkChanged }, isConnected) => networkChanged({ type: isConnected ? 'cellular' : 'none', isConnected }),
  ],
])('a gap of a few seconds tells nobody that a device is unknown: %s', { timeout: 30_000 }, async (_, report) => {
  const { phone, told, before } = await watchLamp();
  report(phone, true);
  phone.line.cut();
  report(phone, false);
  await delay(1500);
  report(phone, true);
  await delay(3500);
  phone.line.restore();
  await soon(phone.isRegistered).toBe(true);
  expect(told).toEqual([before]);
});

test.each<[string, (home: LiveHome, phone: LivePhone) => unknown]>([
  [
    'pushes have come back',
    async (home, phone) => {
      await home.channel({ cloud: true });
      phone.reconnectSocket();
      await soon(phone.isRegistered).toBe(true);
    },
  ],
  ['the user has gone to another home', ({ villa }, phone) => phone.setHomeId(villa.homeId)],
])('a question about the home that fails only after %s makes no device unknown', { timeout: 30_000 }, async (_, goOn) => {
  const values = '/device/getAllDeviceFunValMap';
  const home = await liveHome();
  const phone = await livePhone(home);
  await home.channel({ cloud: false });
  await soon(phone.isRegistered).toBe(false);
  phone.wakeChannels(600_000);
  await soon(phone.line.quietFor).toBeGreaterThan(100);
  const told = vi.fn<() => void>();
  const before = home.asked(values);
  phone.addListener('cut_off_change', told);
  await home.fault({ path: values, kind: 'drop', ms: 3000 });
  await soon(() => home.asked(values)).toBe(before + 1);
  await goOn(home, phone);
  await delay(3500);
  expect(told).not.toHaveBeenCalled();
});

test.each<[string, boolean, (home: LiveHome) => unknown]>([
  ['a network that lets only requests pass', false, (home) => home.channel({ cloud: false })],
  ['a service that registers no phone', false, (home) => home.fault({ path: '/reg', kind: 'drop', times: 99 })],
  ['the local host alone', true, (home) => home.channel({ cloud: false })],
])('a device stays known through %s', { timeout: 30_000 }, async (_, local, lose) => {
  const { home, phone, lamp, told, before } = await watchLamp({ local });
  const { deviceId } = lamp;
  await lose(home);
  if (local) await home.fault({ path: '/device/getAllDeviceFunValMap', kind: 'drop', times: 99 });
  phone.reconnectSocket();
  await soon(phone.isRegistered).toBe(false);
  await expect.poll(phone.isCutOff, { timeout: 12_000 }).toBe(local);
  await home.value({ deviceId, funNo: 'bright', funVal: '37' });
  await soon(() => told).toEqual([before, '37']);
  const others = home.family.devices.filter(({ cDevId }) => !cDevId).map((device) => phone.isUnreachable(device.deviceId));
  expect(new Set(others)).toEqual(new Set([local]));
});

test('a local host that died together with the cloud’s line leaves no old value', { timeout: 40_000 }, async () => {
  const { home, phone, lamp, told, before } = await watchLamp({ local: true });
  phone.line.silence();
  phone.reconnectSocket();
  await home.value({ deviceId: lamp.deviceId, funNo: 'bright', funVal: '37' });
  await expect.poll(() => told, { timeout: 20_000 }).toEqual([before, 'unknown']);
  phone.line.restore();
  await soon(() => told.at(-1)).toBe('37');
});

test('a local host that has died leaves no old value in a network that lets only requests pass', { timeout: 30_000 }, async () => {
  const { home, phone, lamp, told, before } = await watchLamp({ local: true });
  phone.line.silence();
  phone.line.restore();
  await home.channel({ cloud: false });
  phone.reconnectSocket();
  lamp.values.bright = '37';
  await expect.poll(() => told, { timeout: 15_000 }).toEqual([before, '37']);
});

test.each([
  { values: 'cannot be loaded', fault: { kind: 'drop', times: 99 }, shown: 'unknown' },
  { values: 'take long to load', fault: { kind: 'delay', ms: 7000 }, shown: '37' },
] as const)(
  'pushes come again, but the values that were missed $values: a lamp is $shown next',
  { timeout: 30_000 },
  async ({ fault, shown }) => {
    const { home, phone, lamp, told, before } = await watchLamp();
    await home.fault({ path: '/device/getAllDeviceFunValMap', ...fault });
    lamp.values.bright = '37';
    phone.reconnectSocket();
    await expect.poll(() => told, { timeout: 15_000 }).toEqual([before, shown]);
    await home.fault();
    phone.wakeChannels(0);
    await soon(() => told.at(-1)).toBe('37');
  },
);

test('whoever pulls the page down once the service is back sees the home at once', { timeout: 30_000 }, async () => {
  const { home, phone, told, before } = await watchLamp();
  await home.channel({ cloud: false });
  await home.fault({ path: '/device/getAllDeviceFunValMap', kind: 'drop', times: 99 });
  phone.wakeChannels(600_000);
  await soon(() => told).toEqual([before, 'unknown']);
  await home.fault();
  await phone.ServiceApi.getMainPage();
  await expect.poll(() => told, { timeout: 3000 }).toEqual([before, 'unknown', before]);
});

test('a choice whose answer was lost gives way to what the home tells later, though no pushes come', { timeout: 30_000 }, async () => {
  const { home, phone, lamp, told, before } = await watchLamp();
  const { deviceId } = lamp;
  phone.reportTime.usual = 1500;
  home.simulation.activity.echo.delayMs = 1000;
  await phone.applyWrites(deviceId, [{ funNo: 'bright', value: 60 }]).sent;
  await home.channel({ cloud: false });
  await soon(() => lamp.values.bright).toBe('60');
  await home.value({ deviceId, funNo: 'bright', funVal: '37' });
  await soon(() => told).toEqual([before, '60', '37']);
});
