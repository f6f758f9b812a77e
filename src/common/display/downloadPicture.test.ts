import { afterEach, expect, test, vi } from 'vitest';
import { downloadPicture } from './downloadPicture';
import { pictureType } from './pictureType';

const answer = (status: number, type: string, more: Record<string, string> = {}) =>
  vi.stubGlobal('fetch', async () => new Response(Uint8Array.of(1, 2), { status, headers: { 'content-type': type, ...more } }));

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

test('a picture that broke off fails, and one that was compressed on its way does not', async () => {
  answer(200, 'image/png', { 'content-length': '3' });
  await expect(downloadPicture('https://example.com/a')).rejects.toThrow('broke off');
  answer(200, 'image/png', { 'content-length': '30', 'content-encoding': 'gzip' });
  expect(await downloadPicture('https://example.com/a')).toEqual(Uint8Array.of(1, 2));
});

test.each([
  ['jpg', '\xff\xd8\xff\xe0'],
  ['png', '\x89PNG\r\n'],
  ['webp', 'RIFF\n\0\0\0WEBPVP8 '],
  ['heic', '\0\0\0\x18ftypheic'],
  ['png', ''],
])('a saved picture is named .%s by its content', (type, start) => {
  expect(pictureType(Uint8Array.from(start, (letter) => letter.charCodeAt(0)))).toBe(type);
});
