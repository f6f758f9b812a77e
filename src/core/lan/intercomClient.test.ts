import { afterEach, expect, test, vi } from 'vitest';
import { startPhone } from '../testing/startPhone';

const load = async () => ({ ...(await import('./intercomClient')), ...(await import('./lanRequest')), ...(await import('../globals')) });

afterEach(() => void vi.unstubAllGlobals());

// The intercom host's port is fixed, so the test can't start a real server for it.
test('intercom requests carry the token, and each kind of response is handled', async () => {
  const fetch = vi.fn<typeof globalThis.fetch>();
  vi.stubGlobal('fetch', fetch);
  const phone = await startPhone({ load });
  await phone.setAkuvoxToken('s1');
  const post = (address = '10.0.0.7') =>
    phone.akuvoxPost(address, { action: 'get' }).then((answer) => phone.akuvoxExResVoid(answer, address));

  fetch.mockResolvedValueOnce(Response.json({ retcode: 0, data: 7 }));
  expect(await post()).toBe(7);
  expect(fetch.mock.lastCall).toMatchObject([
    expect.stringContaining('http://10.0.0.7:8080/api?'),
    { body: '{"action":"get","session":"s1"}' },
  ]);

  phone.setGlobalNetInfo({ type: 'wifi', isConnected: true, details: { ipAddress: '10.0.0.2' } });
  expect(phone.checkIsSameNetwork('10.0.0.7')).toBe(true);
  fetch.mockResolvedValueOnce(Response.json({ retcode: -100 })).mockResolvedValueOnce(Response.json({ retcode: 0, data: { token: 's2' } }));
  await expect(post()).rejects.toMatchObject({ code: '404' });
  await expect.poll(phone.getAkuvoxToken).toBe('s2');
  expect(phone.checkIsSameNetwork('10.0.0.7')).toBe(false);

  fetch.mockRejectedValueOnce(new TypeError('No route.'));
  for (const address of ['10.0.0.7', 'evil.example/?']) await expect(post(address)).rejects.toMatchObject({ code: '404' });
  expect(phone.screen.toasts.map(({ text }) => text)).toEqual(['http_error_akuvox1', 'http_error_akuvox2', 'request_wrong']);
  expect(fetch).toHaveBeenCalledTimes(4);
});
