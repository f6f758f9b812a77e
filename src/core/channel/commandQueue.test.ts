import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startPhone } from '../testing/startPhone';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }));
afterEach(() => void vi.useRealTimers());

async function phoneWithoutConnection() {
  const load = async () => ({
    ...(await import('./commandQueue')),
    ...(await import('./send')),
    ...(await import('../home/control')),
    ...(await import('../home/values')),
  });
  const phone = await startPhone({ load });
  phone.transports.cloud = (command, silent = false) => phone.queueCommand(command, silent);
  return phone;
}

test.each(['switch', 'bright'])(
  'a lamp turned on, off and on by its %s without a connection stays so, as bright, until the last choice expires',
  async (sent) => {
    const phone = await phoneWithoutConnection();
    const homeTells = () => phone.storeValues('lamp', Object.entries({ switch: 'false', bright: '0' }));
    homeTells();
    for (const value of [true, false, true]) {
      phone.applyWrites('lamp', [
        { funNo: 'bright', value: value ? 60 : 0, storeOnly: sent !== 'bright' },
        { funNo: 'switch', value, storeOnly: sent !== 'switch' },
      ]);
      vi.advanceTimersByTime(1500);
    }
    const shown = [2000, 2000].map((ms) => {
      vi.advanceTimersByTime(ms);
      homeTells();
      return [phone.getCurFunVal('lamp', 'switch'), phone.getCurFunVal('lamp', 'bright')];
    });
    expect(shown).toEqual([
      ['true', '60'],
      ['false', '0'],
    ]);
  },
);

test.each([
  { gap: 'without a connection', sleepsFor: 0 },
  { gap: 'in the background', sleepsFor: 60_000 },
])('once a message has said that controls failed, none of those that waited is carried out: $gap', async ({ sleepsFor }) => {
  const phone = await phoneWithoutConnection();
  phone.storeValues('gate', [['switch', 'false']]);
  phone.applyWrites('lamp', [{ funNo: 'switch', value: true }]);
  vi.advanceTimersByTime(4000);
  vi.setSystemTime(Date.now() + sleepsFor);
  phone.applyWrites('gate', [{ funNo: 'switch', value: true }]);
  if (!sleepsFor) vi.advanceTimersByTime(1000);

  const sent: unknown[] = [];
  phone.sendQueuedCommands(async ({ payload }) => !!sent.push(payload));
  expect([phone.screen.toasts.length, phone.getCurFunVal('gate', 'switch')]).toEqual([1, 'false']);
  vi.advanceTimersByTime(5000);
  expect([sent, phone.screen.toasts.length]).toEqual([[], 1]);
});

test('a lamp whose switch was sent late stays lit while the home tells how it was before', async () => {
  const phone = await phoneWithoutConnection();
  phone.applyWrites('lamp', [
    { funNo: 'bright', value: 60, storeOnly: true },
    { funNo: 'switch', value: true },
  ]);
  const asOf = phone.nextTimestamp();
  phone.sendQueuedCommands(async () => true);
  const before = { switch: 'false', bright: '0' };
  phone.storeValues('lamp', Object.entries(before), asOf);
  expect(phone.getDeviceFunValMap('lamp')).toEqual({ switch: 'true', bright: '60' });
  phone.storeValues('lamp', Object.entries(before));
  expect(phone.getDeviceFunValMap('lamp')).toEqual(before);
});
