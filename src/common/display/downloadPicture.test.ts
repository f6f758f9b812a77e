import { afterEach, expect, test, vi } from 'vitest';
import { downloadPicture } from './downloadPicture';

const answer = (status: number, type: string) =>
  vi.stubGlobal('fetch', async () => new Response(Uint8Array.of(1, 2), { status, headers: { 'content-type': type } }));

afterEach(() => vi.unstubAllGlobals());

test.each(['image/png', 'application/octet-stream'])('%s is taken', async (type) => {
  answer(200, type);
  expect(await downloadPicture('https://example.com/a')).toEqual(Uint8Array.of(1, 2));
});

test.each([
  [404, 'image/png'],
  [200, 'text/html; charset=utf-8'],
  [200, 'application/json'],
])('%d %s is no picture', async (status, type) => {
  answer(status, type);
  await expect(downloadPicture('https://example.com/a')).rejects.toThrow('No picture');
});
