import { afterEach, expect, test, vi } from 'vitest';
import { startPhone } from './testing';

afterEach(() => void vi.unstubAllGlobals());

// The host's port is fixed, so no server of a test can stand in for it.
test('the intercom host gets its token, and its answers are told apart', async () => {
  const fetch = vi.fn<typeof globalThis.fetch>();
  vi.stubGlobal('fetch', fetch);
  const phone = await startPhone({ load: () => import('./intercomClient') });
  await phone.setAkuvoxToken('s1');
  const post = (address = '10.0.0.7') => phone.akuvoxPost(address, { action: 'get' }).then(phone.akuvoxExResVoid);

  fetch.mockResolvedValueOnce(Response.json({ retcode: 0, data: 7 }));
  expect(await post()).toBe(7);
  expect(fetch.mock.lastCall).toMatchObject([
    expect.stringContaining('http://10.0.0.7:8080/api?'),
    { body: '{"action":"get","session":"s1"}' },
  ]);

  fetch.mockResolvedValueOnce(Response.json({ retcode: -100 })).mockRejectedValueOnce(new TypeError('No route.'));
  for (const address of ['10.0.0.7', '10.0.0.7', 'evil.example/?']) await expect(post(address)).rejects.toMatchObject({ code: '404' });
  expect(phone.screen.toasts.map(({ text }) => text)).toEqual(['http_error_akuvox1', 'http_error_akuvox2', 'request_wrong']);
  expect(fetch).toHaveBeenCalledTimes(3);
});
