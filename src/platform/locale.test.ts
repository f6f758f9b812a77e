import { expect, test, vi } from 'vitest';
import { phoneLocale } from './locale';

const system = vi.hoisted(() => ({ locale: {} }));
vi.mock('react-native', () => ({ Platform: { OS: 'android' } }));
vi.mock('expo-localization', () => ({ getLocales: () => [system.locale] }));

test('Indonesian is known by its tag, for older versions of Android have a code of their own for it', () => {
  system.locale = { languageTag: 'id-ID-u-mu-celsius', languageCode: 'in', regionCode: 'ID' };
  expect(phoneLocale()).toMatchObject({ language: 'id', country: 'ID' });
});
