import { expect, test, vi } from 'vitest';
import { startPhone } from '#/core/testing/startPhone';

const compressImageByQuality = vi.hoisted(() => vi.fn<(url: string) => Promise<string>>());
vi.mock('../../loader/native', () => ({ NativeModule: { compressImageByQuality } }));

test('two pictures are compressed at a time, each once, and a failure frees its place', async () => {
  const { compressedImage } = await startPhone({ load: () => import('./pictures') });
  let running = 0;
  let most = 0;
  compressImageByQuality.mockImplementation(async (url) => {
    most = Math.max(most, ++running);
    await new Promise((resolve) => setTimeout(resolve));
    running--;
    if (url === 'bad') throw new Error('No picture');
    return url.toUpperCase();
  });
  const results = await Promise.allSettled(['bad', 'bad', 'a', 'b', 'c'].map((url) => compressedImage(url, 50)));
  expect(results.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'fulfilled', 'fulfilled', 'fulfilled']);
  expect(await compressedImage('a', 90)).toBe('data:image/jpeg;base64,A');
  expect([most, compressImageByQuality.mock.calls.length]).toEqual([2, 5]);
});

test('the cache holds 512 pictures, the newest among them', async () => {
  const { setImageToCache, getImageFromCache, store } = await startPhone({ load: () => import('./pictures') });
  for (let index = 0; index <= 512; index++) await setImageToCache(String(index), 'data');
  expect([store.cache.size, await getImageFromCache('512')]).toEqual([512, 'data']);
});
