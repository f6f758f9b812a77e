import { afterEach, expect, test, vi } from 'vitest';
import { joinWords } from '#/core/format/words';
import { createStore, startPhone } from '#/core/testing/startPhone';
import type { Locale } from '#/platform/locale';
import de from './de.json';
import en from './en.json';
import zh from './zh.json';
import zhTW from './zh-TW.json';

const system = vi.hoisted(() => ({ locale: undefined as Locale | undefined }));
vi.mock('#/platform/locale', () => ({ phoneLocale: () => system.locale }));

const open = (store = createStore()) =>
  startPhone({ store, load: async () => ({ ...(await import('./text')), ...(await import('./language')) }) });

afterEach(() => {
  system.locale = undefined;
  vi.useRealTimers();
});

test.each([
  ['de-DE', 'de', de],
  ['de-AT', 'de-AT', de],
  ['pt-BR', 'pt-BR', en],
  ['zh-Hans-SG', 'zh', zh],
  ['zh-Hans-HK', 'zh', zh],
  ['zh-Hant-HK', 'zh-TW', zhTW],
  ['zh-Hant-US', 'zh-TW', zhTW],
  ['zh-MO', 'zh-MO', zhTW],
])('a phone in %s starts as %s', async (tag, code, table) => {
  system.locale = { tag, language: tag.slice(0, 2), country: tag.slice(-2) };
  const phone = await open();
  await phone.initLanguage();
  expect([phone.getCurrentLanguage(), phone.textNow('add_device')]).toEqual([code, table.add_device]);
});

test('the last choice wins and outlasts a restart; a damaged one follows the phone', async () => {
  const phone = await open();
  expect(await Promise.all([phone.changeLanguage('th'), phone.changeLanguage('de')])).toEqual([false, true]);
  const again = await open(phone.store);
  await again.initLanguage();
  expect(again.getCurrentLanguageStatus()).toEqual({ isFollowSystem: false, currentLanguage: 'de', storedLanguage: 'de' });
  phone.store.settings.set('@lng', '坏\n');
  await again.initLanguage();
  expect(again.getCurrentLanguageStatus()).toMatchObject({ isFollowSystem: true, currentLanguage: 'en' });
});

test('a table that fails to load stops no start and is not kept as the choice', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.doMock('./fr.json', () => Promise.reject(new Error('Offline.')));
  const phone = await open();
  expect(await phone.changeLanguage('fr')).toBe(false);
  expect([phone.store.settings.size, phone.screen.toasts.length]).toEqual([0, 1]);
  phone.store.settings.set('@lng', 'fr');
  await phone.initLanguage();
  expect(phone.getCurrentLanguage()).toBe('en');
});

test('a table that never comes holds the start up for three seconds', async () => {
  vi.doMock('./it.json', () => new Promise(() => {}));
  const phone = await open();
  phone.store.settings.set('@lng', 'it');
  vi.useFakeTimers();
  const started = phone.initLanguage();
  vi.advanceTimersByTime(3_000);
  await started;
  expect(phone.getCurrentLanguage()).toBe('en');
});

test('a value and the text around it have one blank between them, whichever brings it', async () => {
  const { changeLanguage, textNow } = await open();
  for (const [language, kind, playlist] of [
    ['en', 'Solar 2026', 'New Playlist'],
    ['pl', 'Solar 2026', 'New playlistę'],
    ['th', 'Solar 2026', 'New เพลย์ลิสต์'],
  ] as const) {
    await changeLanguage(language);
    expect(textNow('combined_value1_value2', { value1: joinWords('Solar', ''), value2: 2026 })).toBe(kind);
    expect(textNow('combined_value1_playlist', { value1: 'New ' })).toBe(playlist);
  }
});

test('a Latin word gets a blank before the value that follows it, also with accents', async () => {
  const { addSpaceWithEnglish } = await open();
  expect(['Light', 'Größer als', 'Większe niż', 'Lớn hơn', 'I-mute', '大于', '30', ''].map((word) => addSpaceWithEnglish(word))).toEqual([
    'Light ',
    'Größer als ',
    'Większe niż ',
    'Lớn hơn ',
    'I-mute ',
    '大于',
    '30',
    '',
  ]);
});
