import { afterEach, expect, test, vi } from 'vitest';
import type { AppOptions } from '../testing/phoneInMemory';
import { startPhone } from '../testing/startPhone';

afterEach(() => vi.unstubAllGlobals());

/** A phone whose service sends this response to every request. */
async function phoneThatHears(obj: unknown, around: AppOptions) {
  vi.stubGlobal('fetch', async () => Response.json({ code: '200', obj }));
  const load = () => import('./nativePages');
  const phone = await startPhone({ url: 'https://service.example', os: 'android', ...around, load });
  await phone.setToken('login');
  phone.setHomeId('home', true);
  return phone;
}

const spy = () => vi.fn<(...given: unknown[]) => never>();
const texts = (call: unknown[] | undefined) => call?.filter((given) => typeof given === 'string');

test("a camera's page gets its credentials in order, with defaults for missing ones", async () => {
  const preview = spy();
  const opened = spy();
  const access = { appKey: 'key', token: 'secret', serialNo: 'C1', cameraIndex: 'first' };
  const phone = await phoneThatHears(access, { bridges: { YsBridge: { initLibAndTokenAndPreview: preview } } });
  await phone.openNativePage({ uuid: '7', name: 'Porch', pageType: 'yscamera' }, opened);
  expect(texts(preview.mock.calls[0])).toEqual(['key', '0', 'secret', 'home', '7', 'C1', '1', 'Porch', '600']);
  expect(opened).toHaveBeenCalledOnce();
});

test('a camera that the service does not know opens nothing', async () => {
  const preview = spy();
  const opened = spy();
  const phone = await phoneThatHears(null, { bridges: { YsBridge: { initLibAndTokenAndPreview: preview } } });
  await phone.openNativePage({ uuid: '7', pageType: 'yscamera' }, opened);
  expect([preview.mock.calls, opened.mock.calls]).toEqual([[], []]);
});

const unit = { sip: '6002', location: 'Gate' };

test.each([
  ['android', 'akuvoxout', 'gotoMonitor', ['7', JSON.stringify(unit)]],
  ['android', 'akuvoxin', 'makeCall', ['6002', 'Gate']],
  ['ios', 'akuvoxout', 'gotoMonitor', ['home', '7']],
  ['ios', 'akuvoxin', 'call', ['home', '6002']],
] as const)('on %s an %s is reached by %s', async (os, pageType, operation, given) => {
  const reach = spy();
  const phone = await phoneThatHears(unit, { os, bridges: { AkuvoxBridge: { [operation]: reach } } });
  await phone.openNativePage({ uuid: '7', pageType });
  expect(texts(reach.mock.calls[0])).toEqual(given);
});

test('a failed call hides the loading overlay and shows the reason', async () => {
  const phone = await phoneThatHears(unit, { bridges: { AkuvoxBridge: { makeCall: (_sip, _place, _done, fail) => fail('busy') } } });
  await phone.openNativePage({ uuid: '7', pageType: 'akuvoxin' });
  expect(phone.screen).toEqual({ loading: 0, toasts: [{ text: 'innerCall_fail:busy', position: 'center' }] });
});

test('a call that the native side answers late or never blocks the app for 10 s, and leaves the overlay of others alone', async () => {
  let answer = () => {};
  const makeCall = (_sip: string, _place: string, done: () => void) => void (answer = done);
  const phone = await phoneThatHears(unit, { bridges: { AkuvoxBridge: { makeCall } } });
  vi.useFakeTimers();
  await phone.openNativePage({ uuid: '7', pageType: 'akuvoxin' });
  expect(phone.screen.loading).toBe(1);
  vi.advanceTimersByTime(10_000);
  expect(phone.screen.loading).toBe(0);
  phone.app.showLoading();
  answer();
  expect(phone.screen.loading).toBe(1);
  vi.useRealTimers();
});
