import { expect, test, vi } from 'vitest';
import { startPhone } from '#/core/testing/startPhone';

vi.mock('#/platform/KeyboardAvoidingView', () => ({ closeKeyboard() {} }));
vi.mock('#/platform/back', () => ({ onBack: () => () => {} }));

test('an appliance that still reports the old state and then refuses its start can be started again at once', async () => {
  const load = async () => ({ ...(await import('#/core/home/control')), ...(await import('./startOnce')) });
  const { applyWrites, emitMsg, handleDeviceReport, startOnce } = await startPhone({ load });
  const send = vi.fn<() => unknown>(() => applyWrites('washer', [{ funNo: 'start', value: 1 }]));
  const tap = async () => {
    startOnce('washer', ['work_state'], send);
    await new Promise((done) => setTimeout(done));
    return send.mock.calls.length;
  };
  handleDeviceReport({ deviceId: 'washer', funs: { work_state: '1', start: '0' } });
  expect([await tap(), await tap()]).toEqual([1, 1]);
  handleDeviceReport({ deviceId: 'washer', funs: { start: '0' } });
  expect(await tap()).toBe(1);
  emitMsg('control_refused');
  await new Promise((done) => setTimeout(done));
  expect(await tap()).toBe(2);
});
