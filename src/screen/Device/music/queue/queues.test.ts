import { expect, test } from 'vitest';
import { liveHome, livePhone, soon } from '#/core/channel/testing';
import { mannersOf } from '../../../../../simulator/music/host';
import { songOf } from '../../../../../simulator/music/player';
import { placeDevices } from '../../../../../test/support/devices';

async function start(kind: 'pad_86' | 'defaultmusic2' | 'backaudio_new') {
  const home = await liveHome();
  const [device] = placeDevices(home, ['Host', kind]);
  const phone = await livePhone(home);
  // After the phone, so that these are its own modules.
  const relay = await import('#/core/music/hostRequests');
  const { queues } = await import('./queues');
  return { home, device, phone, queues, id: device.deviceId, ...relay };
}

test.each([
  ['pad_86', 'smatek', [45]],
  ['defaultmusic2', 'yodar', [10, 10, 10, 10, 5]],
  ['backaudio_new', 'backAudioNew', [18, 17, 4]],
] as const)('the queue of %s comes in pages, and a tap plays an entry', async (kind, name, lengths) => {
  const { device, id, queues, readHost } = await start(kind);
  const pages = [];
  while (pages.at(-1)?.more !== false) pages.push(await queues[name].load(id, (request) => readHost(id, request), pages.length));
  expect(pages.map(({ items }) => items.length)).toEqual(lengths);
  await pages[0]?.items[3]?.onPress([]);
  await soon(() => songOf(device).title).toBe('Rock & Roll');
});

const page = (begin: number) => ({ funNo: 'musiclist', begin, size: 1 });

test('an answer belongs to its request, also when it is announced before the reply', async () => {
  const { device, id, requestHost } = await start('defaultmusic2');
  mannersOf(device).answers = 'early';
  const answers = await Promise.all([requestHost(id, page(0)), requestHost(id, page(1))]);
  expect(answers).toEqual([expect.stringContaining('Morning Light'), expect.stringContaining('Paper Boats')]);
  mannersOf(device).answers = 'error';
  expect(await requestHost(id, page(0))).toBe('ERROR');
  mannersOf(device).answers = 'never';
  await expect(requestHost(id, page(0), { timeout: 500 })).rejects.toThrow('did not answer');
});

test('a failed download is tried three times in all', async () => {
  const { home, id, requestHost } = await start('defaultmusic2');
  await home.fault({ path: '/music/getResourceByIdNew', kind: 'refuse', times: 9 });
  await expect(requestHost(id, page(0))).rejects.toBeDefined();
  expect(home.asked('/music/getResourceByIdNew')).toBe(3);
});

test('only a read is stored, and answered without the service', async () => {
  const { phone, device, id, requestHost, readHost } = await start('defaultmusic2');
  const signIn = { funNo: 'checkLoginQrCode', authCode: 'sesame' };
  const [answer] = await Promise.all([readHost(id, page(0)), requestHost(id, signIn)]);
  const { app } = await import('#/core/app');
  expect(app.cache.getAllKeys().join()).not.toContain('sesame');
  mannersOf(device).answers = 'error';
  expect(await readHost(id, page(0))).toBe('ERROR');
  phone.line.cut();
  await soon(phone.isRegistered).toBe(false);
  const copyOfFailed = readHost(id, page(0));
  // A read that fails tells the phone that its Wi-Fi doesn't lead to the service.
  const { setGlobalNetInfo } = await import('#/core/globals');
  setGlobalNetInfo({ type: 'wifi', isConnected: true });
  await expect(phone.ServiceApi.getDeviceProperties({ deviceId: id })).rejects.toBeDefined();
  const copyAtOnce = readHost(id, page(0));
  const unanswered = [requestHost(id, page(0)), readHost(id, page(1))];
  await Promise.all([
    ...[copyOfFailed, copyAtOnce].map((copy) => expect(copy).resolves.toBe(answer)),
    ...unanswered.map((asked) => expect(asked).rejects.toThrow('did not answer')),
  ]);
});
