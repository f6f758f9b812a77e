import { expect, test, vi } from 'vitest';
import { startPhone } from '#/core/testing/startPhone';
import { formatTime, secondsToChinese } from './values';

test('times are minutes and whole seconds', () => {
  expect([59.9, 65, 7500].map(formatTime)).toEqual(['00:59', '01:05', '125:00']);
  expect(secondsToChinese(125)).toBe('02分05秒');
});

test('a stored item comes back parsed; a damaged or removed one, or one of another login, gives the fallback', async () => {
  const phone = await startPhone();
  const { getStorage, removeStorage, setStorage, StorageEnum } = await import('./storage');
  const item = [StorageEnum.MusicSearchHistory, 'd1'] as const;
  const heard = vi.fn<(value: unknown) => void>();
  await setStorage(...item, '["jazz"]');
  expect(phone.store.settings.get('music_search_history_d1')).toBe('["jazz"]');
  getStorage(...item, heard, []);
  await setStorage(...item, '["ja');
  getStorage(...item, heard, []);
  await removeStorage(...item);
  getStorage(...item, heard);
  await setStorage(...item, '["jazz"]');
  (await import('#/core/storage/setting')).wipeLoginData();
  getStorage(...item, heard);
  expect(heard.mock.calls).toEqual([[['jazz']], [[]], [''], ['']]);
});
