import { afterEach, expect, test, vi } from 'vitest';
import { addListener, renderNow, emitMsg, subscribe } from './bus';

afterEach(() => void vi.restoreAllMocks().unstubAllGlobals().useRealTimers());

test('events are delivered asynchronously and in order, including one that a listener emits', async () => {
  const heard: string[] = [];
  emitMsg('home_del', 'A');
  const first = addListener('home_del', (id) => {
    heard.push(`first ${id}`);
    if (id === 'A') emitMsg('home_del', 'C');
  });
  const second = addListener('home_del', (id) => heard.push(`second ${id}`));
  emitMsg('home_del', 'B');
  expect(heard).toEqual([]);
  await Promise.resolve();
  expect(heard).toEqual(['first A', 'second A', 'first B', 'second B', 'first C', 'second C']);
  first.remove();
  second.remove();
});

test('a delivery skips listeners removed meanwhile and reaches those added', async () => {
  const left = vi.fn<() => void>();
  const came = vi.fn<() => void>();
  const first = addListener('refresh_banners', () => {
    first.remove();
    second.remove();
    addListener('refresh_banners', came);
    first.remove();
  });
  const second = addListener('refresh_banners', left);
  emitMsg('refresh_banners');
  await Promise.resolve();
  expect(left).not.toHaveBeenCalled();
  expect(came).toHaveBeenCalledOnce();
});

test('a listener that throws is logged, and later listeners miss only that event', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const heard: string[] = [];
  addListener('http_local_cb', ({ id }) => JSON.parse(id));
  addListener('http_local_cb', ({ id }) => heard.push(id));
  emitMsg('http_local_cb', { id: '{' });
  emitMsg('http_local_cb', { id: '1' });
  await Promise.resolve();
  expect(heard).toEqual(['1']);
  expect(logged).toHaveBeenCalledOnce();
});

test('a subscriber is notified once per frame, and not after unsubscribing', () => {
  vi.useFakeTimers();
  const wake = vi.fn<() => void>();
  const end = subscribe(['scene_refresh', 'roomList_refresh'], wake);
  for (const key of ['scene_refresh', 'roomList_refresh', 'scene_refresh'] as const) emitMsg(key);
  vi.runAllTimers();
  expect(wake).toHaveBeenCalledTimes(1);
  emitMsg('scene_refresh');
  end();
  vi.runAllTimers();
  renderNow('scene_refresh');
  expect(wake).toHaveBeenCalledTimes(1);
});

test('the answer to a tap is drawn at once, and what else it changes when that is on the screen', () => {
  vi.useFakeTimers();
  const drawn: string[] = [];
  // The tile also counts lamps, and is drawn once all the same.
  const ends = [
    subscribe(['device_fun_val_refresh_lamp', 'device_fun_vals_refresh'], () => drawn.push('tile')),
    subscribe(['device_fun_vals_refresh'], () => drawn.push('count')),
  ];
  const frames: (() => void)[] = [];
  vi.stubGlobal('requestAnimationFrame', (frame: () => void) => frames.push(frame));
  vi.stubGlobal('cancelAnimationFrame', (frame: number) => void (frames[frame - 1] = () => {}));
  const nextFrame = () => frames.splice(0).forEach((frame) => frame());

  function tap() {
    emitMsg('device_fun_val_refresh_lamp');
    emitMsg('device_fun_vals_refresh', {});
    renderNow('device_fun_val_refresh_lamp');
  }
  tap();
  expect(drawn).toEqual(['tile']);
  nextFrame();
  expect(drawn).toEqual(['tile']);
  // A slider moves faster than the phone draws.
  tap();
  vi.advanceTimersByTime(1);
  expect(drawn).toEqual(['tile', 'tile', 'count']);
  ends.forEach((end) => end());
});
