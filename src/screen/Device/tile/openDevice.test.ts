import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createOpener, openDeviceDetail } from './openDevice';

const app = vi.hoisted(() => {
  const spy = () => vi.fn<(...given: unknown[]) => unknown>();
  return {
    goTo: spy(),
    push: spy(),
    topRoute: spy(),
    close: spy(),
    openNativePage: vi.fn<(device: unknown, opened: () => void) => void>(),
  };
});
vi.mock('#/navigation/goTo', () => app);
vi.mock('#/core/native/nativePages', () => app);
vi.mock('#/common/overlay/Loading', () => ({ Loading: { show: () => app } }));
vi.mock('#/common/overlay/toast', () => ({}));
vi.mock('#/locales/text', () => ({}));
vi.mock('#/theme/scheme', () => ({}));
vi.mock('./fetchPage', () => ({ fetchPage() {} }));

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  vi.resetAllMocks();
});
afterEach(() => void vi.useRealTimers());

const lamp = { uuid: '7', name: 'Lamp', pageType: 'defaultlight', online: true };

test('a camera that is being opened takes no second press, until it is open or 1500 ms have passed', async () => {
  const open = createOpener();
  async function launchesAfter(ms: number) {
    vi.advanceTimersByTime(ms);
    open({ uuid: '8', pageType: 'yscamera' });
    await vi.dynamicImportSettled();
    return app.openNativePage.mock.calls.length;
  }
  expect([await launchesAfter(0), await launchesAfter(1499), await launchesAfter(1)]).toEqual([1, 1, 2]);
  expect(app.close).not.toHaveBeenCalled();
  app.openNativePage.mock.lastCall![1]();
  expect([await launchesAfter(0), app.close.mock.calls.length]).toEqual([3, 1]);
  // The first one never reported.
  vi.advanceTimersByTime(1500);
  expect(app.close).toHaveBeenCalledTimes(2);
});

test('a page of ours holds no press back', () => {
  const open = createOpener();
  open(lamp);
  open(lamp);
  expect(app.goTo).toHaveBeenNthCalledWith(2, 'DeviceDetail', { title: 'Lamp', deviceId: '7', pageType: 'defaultlight', online: true });
});

test.each([
  ['DeviceDetail', 7, 0],
  ['DeviceDetail', 8, 1],
  ['DeviceSetting', 7, 1],
])('with %s of device %i on top, a link to device 7 pushes %i pages', (name, deviceId, pushes) => {
  app.topRoute.mockReturnValue({ name, params: { deviceId } });
  openDeviceDetail(lamp);
  expect([app.push.mock.calls.length, app.goTo.mock.calls.length]).toEqual([pushes, 0]);
});
