import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { liveHome, livePhone, soon } from '#/core/channel/testing';
import { mount } from '#/core/testing/mount';
import { mannersOf } from '../../../../simulator/music/host';
import { placeDevices } from '../../../../test/support/devices';
import { useLocalAutoScroll } from './nowPlaying/useLocalAutoScroll';

afterEach(() => void vi.useRealTimers());

async function start() {
  const home = await liveHome();
  const [device] = placeDevices(home, ['Host', 'defaultmusic2']);
  await livePhone(home);
  // After the phone, so that these are its own modules.
  const modules = { ...(await import('#/core/music/hostRequests')), ...(await import('./sheetLists')) };
  return { home, device, id: device.deviceId, ...modules };
}

test("an older host's answer is read from the reply's message", async () => {
  const { home, id, requestHost } = await start();
  await home.fault({ path: '/music/getResourceById', kind: 'alter', set: { msg: '{"total":3}' } });
  expect(await requestHost(id, { type: 'Current' }, { old: true })).toBe('{"total":3}');
  expect(home.asked('/music/getResourceByIdNew')).toBe(0);
});

test('a list operation passes its reference on, and asks the host nothing if the service refuses it', async () => {
  const { home, id, operateHost, sendLargeCommand } = await start();
  await home.fault({ path: '/music/submitLargeDownCmdLog', kind: 'refuse', times: 2 });
  await expect(operateHost(id, { type: 'create' })).rejects.toThrow('refused');
  expect(await sendLargeCommand(id, 'musiclistop', { type: 'create' })).toBe(false);
  expect(home.asked('/music/downGetResource')).toBe(0);

  await operateHost(id, { type: 'create' });
  const asked = (await home.log()).filter(({ path }) => path === '/music/downGetResource');
  expect(JSON.stringify(asked).replaceAll('\\', '')).toMatch(/\{"type":"musiclistop","resourceId":"cmd\d+"\}/);
});

test('a sheet list reads "ERROR" and other shapes as empty, and Smatek leaves out its first sheet', async () => {
  const { sheetLists } = await import('./sheetLists');
  for (const { parse } of Object.values(sheetLists))
    for (const content of ['', 'ERROR', 'null', '7']) expect(Object.values(Object(parse(content)))).toEqual([]);
  expect(sheetLists.smatekOwn.parse('[{"id":1},{"id":2}]')).toEqual([{ id: 2 }]);
  expect(sheetLists.backLocal.parse('{"playList":[{"id":1},null]}')).toEqual([{ id: 1 }]);
});

test('each host has its own search history', async () => {
  await start();
  const { musicHistory } = await import('./settings');
  const { app } = await import('#/core/app');
  musicHistory.set('7', ['waltz']);
  expect([app.store.getString('searchHistory-7'), musicHistory.get('8')]).toEqual(['["waltz"]', []]);
});

test('a sheet list waits until it is enabled, stays after a failure, and loads again when lists have changed', async () => {
  const { home, device, id, sheetLists } = await start();
  const { useHostAnswer } = await import('#/core/music/useHostAnswer');
  const { invalidate } = await import('#/core/events/changes');
  const useSheets = (enabled: boolean) => useHostAnswer(id, sheetLists.yodar, enabled);
  const { latest, render, unmount } = mount<boolean, ReturnType<typeof useSheets>>(useSheets, false);
  await soon(latest).toMatchObject({ loading: false, data: undefined });
  expect(home.asked('/music/downGetResource')).toBe(0);

  render(true);
  await soon(() => latest()?.data?.length).toBeGreaterThan(0);
  const sheets = latest()?.data;
  await home.fault({ path: '/music/downGetResource', kind: 'refuse', times: 1 });
  void latest()?.reload();
  await soon(latest).toMatchObject({ failed: true, data: sheets });

  mannersOf(device).answers = 'error';
  invalidate('playLists');
  await soon(latest).toMatchObject({ failed: false, data: [] });
  unmount();
});

test("lyrics follow the song again some time after the user's last scroll", () => {
  vi.useFakeTimers();
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  let latest: () => ReturnType<typeof useLocalAutoScroll> | undefined = () => undefined;
  act(() => void ({ latest } = mount(useLocalAutoScroll, { autoScroll: true, autoScrollAfterUserScroll: 1000 })));
  const followsAfter = (ms: number) => {
    act(() => void vi.advanceTimersByTime(ms));
    return latest()?.localAutoScroll;
  };
  act(() => latest()?.onScroll());
  expect(followsAfter(900)).toBe(false);
  act(() => latest()?.onScroll());
  expect([followsAfter(900), followsAfter(100)]).toEqual([false, true]);
});
