import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startPhone } from '../testing/startPhone';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }));
afterEach(() => void vi.useRealTimers());

test('a lamp that is switched on, off and on again without a connection stays on, at its brightness, until the last choice expires', async () => {
  const load = async () => ({
    ...(await import('./commandQueue')),
    ...(await import('./send')),
    ...(await import('../home/control')),
    ...(await import('../home/values')),
  });
  const phone = await startPhone({ load });
  phone.transports.cloud = (command, silent = false) => phone.queueCommand(command, silent);
  const homeTells = () => phone.storeValues('lamp', [['switch', 'false']]);
  homeTells();
  phone.storeValues('lamp', [['bright', '0']]);
  for (const value of [true, false, true]) {
    const brightness = { funNo: 'bright', value: value ? 60 : 0, storeOnly: true } as const;
    phone.applyWrites('lamp', [brightness, { funNo: 'switch', value }]);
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
});
