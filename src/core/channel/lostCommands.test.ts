import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startPhone } from '../testing/startPhone';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }));
afterEach(() => void vi.useRealTimers().unstubAllGlobals());

/** All that it is sent waits for `line` to answer, or to fail. `gate` is what the home tells when it is asked. */
async function phoneOnLine() {
  const gate = { switch: 'false' };
  vi.stubGlobal('fetch', async () => Response.json({ code: '200', obj: { gate } }));
  const load = async () => ({
    ...(await import('./send')),
    ...(await import('./watchdog')),
    ...(await import('../home/control')),
    ...(await import('../home/devices')),
    ...(await import('../home/refresh')),
  });
  const phone = await startPhone({ url: 'https://service.example', load });
  phone.setHomeId('h');
  const line = phone.createWatchdog({ probeAfter: 0, lostAfter: () => 60_000, probe: () => true, onLost() {} });
  phone.transports.cloud = (command, silent = false) => line.awaitAnswer(command, silent);
  const turn = (deviceId: string, value: boolean) => phone.applyWrites(deviceId, [{ funNo: 'switch', value }]).sent;
  await phone.refreshDeviceAllVal();
  return { ...phone, gate, line, turn };
}

test('a gate that has missed "close" isn’t taken for closed because it is slow to tell that it opens', async () => {
  const { line, turn, screen } = await phoneOnLine();
  const opens = turn('gate', true);
  await vi.advanceTimersByTimeAsync(1000);
  line.hear(true);
  expect(await opens).toBe(true);

  void turn('gate', false);
  line.fail();
  await vi.advanceTimersByTimeAsync(7000);
  expect(screen.toasts).toHaveLength(1);
});

test('whether a lost command has failed is decided by how the home is after the phone has slept', async () => {
  const { gate, line, turn, screen } = await phoneOnLine();
  void turn('gate', true);
  line.fail();
  await vi.advanceTimersByTimeAsync(3500);
  vi.setSystemTime(Date.now() + 60_000);
  gate.switch = 'true';
  await vi.advanceTimersByTimeAsync(10_000);
  expect(screen.toasts).toEqual([]);
});

test('a message about several devices names them, for whoever reads it may just have opened the gate', async () => {
  const { line, turn, mergeDevices, screen } = await phoneOnLine();
  const names = ['Floor lamp', 'Desk lamp', 'Hall', 'Porch'];
  mergeDevices(names.map((name) => ({ uuid: name, name })));
  for (const count of [2, 4]) {
    for (const name of names.slice(0, count)) void turn(name, true);
    line.fail();
    await vi.advanceTimersByTimeAsync(7000);
  }
  const said = 'answer_lost';
  expect(screen.toasts.map(({ text }) => text.split('\n'))).toEqual([
    ['Floor lamp', 'Desk lamp', said],
    ['Floor lamp', 'Desk lamp', 'Hall', '…', said],
  ]);
});
