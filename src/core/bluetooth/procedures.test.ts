import { afterEach, expect, test, vi } from 'vitest';
import type { Bridges } from '#/platform/bridges';
import { airDevice, Serials } from '../../../simulator/bluetooth/inReach';
import { phoneOf } from '../../../simulator/phone/phones';
import { testHome } from '../../../simulator/testing';
import { BLEMsgCmd } from '../native/bluetooth';
import { startPhone } from '../testing/startPhone';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const FIRMWARE = 'https://firmware.example/2.bin';
const nameOf = (serial: string) => `VQ_${serial}_0`;

/** The core on a simulated phone, signed in and scanning. */
async function nearDevices() {
  const home = await testHome();
  const radio = phoneOf(home.simulation);
  radio.set({ os: 'ios' });
  const operations = Object.entries(radio.bridges.BLEBridge!).map(([name, { run }]) => [name, async (...args: never[]) => run?.(...args)]);
  const bridges: Partial<Bridges> = { BLEBridge: Object.fromEntries(operations) };
  const phone = await startPhone({ url: home.url, bridges, load: () => import('./BLEUtil') });
  radio.on('broadcast', (event) => event.kind === 'event' && phone.emitMsg(event.name as 'BLEMsg', event.payload as object));
  await phone.signIn();
  const netId = (await phone.ServiceApi.getNetList()).list![0]!.netId;

  let requests = 0;
  const realFetch = fetch;
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    requests++;
    try {
      const response = await realFetch(...request);
      return new Response(await response.text(), response);
    } finally {
      requests--;
    }
  });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  phone.startScan();

  /** Lets time pass until the work is done. It stands still during a request. */
  async function finish<T>(work: Promise<T>) {
    const state = { done: false };
    void work.finally(() => (state.done = true));
    while (!state.done) await (requests ? new Promise(setImmediate) : vi.advanceTimersByTimeAsync(100));
    return work;
  }
  const device = (serial: string) => airDevice(home.world, serial)!;
  const inHome = (serial: string) => home.world.homes[0]!.devices.some((each) => each.serial === serial);
  return { phone, netId, finish, device, inHome };
}

test.each([
  ['joins plainly', 'plain', '入网成功'],
  ['gives an empty address answer', 'emptyAddress', '入网成功'],
  ['fails the write that switches its radio off', 'cutsLinkAtRadioOff', '入网成功'],
  ['refuses the link', 'refusesFirstLink', '未找到设备，请检查设备是否开启'],
  ['refuses authorisation', 'refusesAuthorisation', '未找到设备，请检查设备是否开启'],
  ['falls silent', 'silent', 'not_joined_network'],
  ['breaks the link', 'breaksLink', 'not_joined_network'],
] as const)('commissioning a device that %s', async (_, manner, msg) => {
  const { phone, netId, finish, device, inHome } = await nearDevices();
  device(Serials.light).manner = manner;
  const status = msg === '入网成功';
  expect(await finish(phone.configSingleDevice(nameOf(Serials.light), netId))).toEqual({ status, msg, type: status ? undefined : 'retry' });
  expect([inHome(Serials.light), device(Serials.light).isRadioOff]).toEqual([status, status]);
  expect(await phone.checkBLEConnected()).toBe(status && manner !== 'cutsLinkAtRadioOff');
});

test('dropping the link ends a commissioning, which leaves the next link alone', async () => {
  const { phone, netId, finish, inHome } = await nearDevices();
  const abandoned = phone.configSingleDevice(nameOf(Serials.light), netId);
  phone.disConnect();
  expect(await finish(phone.linkTo(nameOf(Serials.switch)))).toBe(true);
  expect([(await abandoned).status, inHome(Serials.light), await phone.checkBLEConnected()]).toEqual([false, false, true]);
});

test.each([
  { before: 'the last link', isAwake: true },
  { before: 'an attempt that was given up', isAwake: false },
])('the end of $before, which a phone reports late, does not end the next one', async ({ isAwake }) => {
  const { phone, finish, device } = await nearDevices();
  const name = nameOf(Serials.light);
  const sleepFor = (ms: number) => (device(Serials.light).restartsUntil = Date.now() + ms);
  if (!isAwake) sleepFor(2000);
  const first = phone.linkTo(name);
  if (isAwake) await finish(first);
  phone.disConnect();
  sleepFor(1000);
  const next = phone.linkTo(name);
  setTimeout(() => phone.emitMsg('BLEConnect', { connect: 0, sn: name }), 300);
  expect(await finish(next)).toBe(true);
});

test('Wi-Fi credentials, pass code, key pairing and identify reach the device', async () => {
  const { phone, finish, device } = await nearDevices();
  await finish(phone.linkTo(nameOf(Serials.wifi)));
  expect(await finish(phone.configDSMWifi('café', '密码1234'))).toBe(true);
  expect(await finish(phone.configWifi('x'.repeat(33), ''))).toBe(false);
  expect(await finish(phone.getPassCode())).toBe('1234');
  expect(await finish(phone.configDSMBleKey())).toBe(true);
  await phone.identifyDevice();
  expect(device(Serials.wifi)).toMatchObject({ wifi: { ssid: 'café', password: '密码1234' }, identified: 1 });
});

test('a link that breaks ends the wait for an answer at once', async () => {
  const { phone, finish, device } = await nearDevices();
  await finish(phone.linkTo(nameOf(Serials.wifi)));
  device(Serials.wifi).manner = 'breaksLink';
  const began = Date.now();
  expect([await finish(phone.configDSMWifi('café', '1234', 30_000)), Date.now() - began < 1000]).toEqual([false, true]);
});

test('a reset device returns, and a neighbour with a longer serial number is not taken for it', async () => {
  const { phone, finish } = await nearDevices();
  const name = `VQ_${Serials.otherHome}_1`;
  expect(await finish(phone.resetDevice(name))).toMatchObject({ status: true });
  const returned = phone.getResetResult(name);
  phone.emitMsg('BLEScanResult', { name: nameOf(`${Serials.otherHome}7`) });
  expect(await finish(returned)).toMatchObject({ name: nameOf(Serials.otherHome) });
});

test.each([
  ['V1.0.3', 'plain', FIRMWARE, '升级成功', [2, 3, 5, 10, 32, 55, 77, 100, 99, 100]],
  ['v2.0.1', 'plain', FIRMWARE, '升级成功', [2, 5, 10, 32, 55, 77, 100, 99, 100]],
  ['0.9', 'refusesFirmware', FIRMWARE, '升级失败', [2, 3, 5, 10, 32, 55, 77, 100, 99]],
  ['2.0', 'silent', FIRMWARE, '升级失败', [2]],
  ['2.0', 'refusesAuthorisation', FIRMWARE, '未找到设备，请检查设备是否开启', []],
  ['2.0', 'plain', 'http://firmware.example/2.bin', '升级失败', []],
] as const)('upgrading %s of a device that is %s from %s', async (version, manner, url, msg, percents) => {
  const { phone, finish, device } = await nearDevices();
  device(Serials.light).manner = manner;
  const reported: number[] = [];
  const upgrade = phone.upgradeDevice(version, nameOf(Serials.light), url, (percent) => {
    reported.push(percent);
    // Neither progress without a total nor another screen disturbs the transfer.
    if (percent === 2) phone.emitMsg('BLEMsg', { cmd: BLEMsgCmd.SelfSendOTADoing, data: '7' });
    phone.disConnect();
    void phone.linkTo(nameOf(Serials.switch));
  });
  expect(await finish(upgrade)).toEqual({ status: msg === '升级成功', msg });
  expect([reported, await phone.checkBLEConnected()]).toEqual([percents, false]);
});
