import { useEffect } from 'react';
import { app } from '#/core/app';
import { emitMsg } from '#/core/events/bus';
import { setting, type Codec } from '#/core/storage/setting';
import { phoneLocale, useChangingLocale } from '#/platform/locale';
import { getCurrentLanguage, switchTexts, textNow, type Language } from './text';

export { getCurrentLanguage };

const names: Record<Language, string> = {
  zh: '简体中文',
  'zh-TW': '繁體中文',
  en: 'English',
  de: 'Deutsch',
  it: 'Italiano',
  es: 'Español',
  fr: 'Français',
  sl: 'Slovenščina',
  pl: 'Polski',
  cs: 'Čeština',
  fil: 'Filipino',
  id: 'Bahasa Indonesia',
  km: 'ខ្មែរ',
  lo: 'ລາວ',
  ms: 'Bahasa Melayu',
  my: 'မြန်မာ',
  th: 'ไทย',
  vi: 'Tiếng Việt',
};

const FOLLOW = 'locale';

/** The picker's names, and its choices in the same order. The last choice follows the phone and has no name here. */
export const languageArr = Object.values(names);
export const languageStrArr = [...Object.keys(names), FOLLOW];

export const lngKey = '@lng';

// The code goes into a header of every request, and damaged text there would fail them all.
const languageCode: Codec<string | undefined> = { read: (stored) => (/^[\w-]+$/.test(stored ?? '') ? stored : undefined), write: String };
const choice = setting(lngKey, languageCode);
const { use: useStoredChoice } = choice;

const regionless = 'en-CN en-US en-GB de-DE it-IT es-ES fr-FR sl-SI pl-PL cs-CZ fil-PH id-ID km-KH lo-LA ms-MY my-MM th-TH vi-VN'.split(
  ' ',
);

export function getSystemLanguage() {
  const locale = phoneLocale();
  if (!locale) return 'en';
  const { tag, language, country } = locale;
  if (regionless.includes(tag)) return tag.replace(/-.*/, '');
  // Whoever lives elsewhere still reads the same characters.
  if (tag.startsWith('zh-Hans')) return 'zh';
  if (tag.startsWith('zh-Hant')) return 'zh-TW';
  if (language === 'zh' && !['TW', 'HK', 'MO'].includes(country ?? '')) return 'zh';
  return country ? `${language}-${country}` : language;
}

/** Whether the phone's language is Chinese, whatever the app's is. */
export const isChinese = () => (phoneLocale()?.language ?? 'zh') === 'zh';

const codeOf = (chosen = FOLLOW) => (chosen === FOLLOW ? getSystemLanguage() : chosen);

export function getCurrentLanguageStatus() {
  const storedLanguage = choice.get();
  return { isFollowSystem: (storedLanguage ?? FOLLOW) === FOLLOW, currentLanguage: getCurrentLanguage(), storedLanguage };
}

/** What the user chose: one of `languageStrArr`. */
export const useLanguageChoice = () => useStoredChoice() ?? FOLLOW;

const LONGEST_WAIT = 3_000;

/** Start-up waits for this. Without its table the app starts in English, and switches if the table comes later. */
export function initLanguage() {
  return new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, LONGEST_WAIT);
    void switchTexts(codeOf(choice.get()))
      .then((switched) => switched && emitMsg('language_changed'))
      .catch((error) => console.warn('The texts could not be loaded.', error))
      .finally(() => {
        clearTimeout(timer);
        resolve();
      });
  });
}

/** Takes a code or "locale", and says whether it switched. When the table can't be loaded, the user is told and nothing changes. */
export async function changeLanguage(chosen = 'en') {
  try {
    if (!(await switchTexts(codeOf(chosen)))) return false;
  } catch {
    app.toast(textNow('http_error'));
    return false;
  }
  choice.set(chosen);
  emitMsg('language_changed');
  return true;
}

/** For the root: follows the phone's language while the user has chosen none. */
export function useFollowPhoneLanguage() {
  const tag = useChangingLocale();
  useEffect(() => {
    if (tag && getCurrentLanguageStatus().isFollowSystem && getSystemLanguage() !== getCurrentLanguage()) void changeLanguage(FOLLOW);
  }, [tag]);
}

/** A word in Latin letters with their accents, such as "I-mute"; blanks don't count. */
const isLatin = (text: string) => /^[A-Za-zÀ-ÖØ-öø-ɏḀ-ỿ][A-Za-zÀ-ÖØ-öø-ɏḀ-ỿ'’-]*$/.test(text.replace(/\s/g, ''));

/** For a word that goes into a `combined_` text, which has no blank of its own there: Latin words get one. */
export function addSpaceWithEnglish(text: string, leading = false) {
  if (!isLatin(text)) return text;
  return leading ? ` ${text}` : `${text} `;
}

/** The word for the year, month or day behind its number: "5月". Only Chinese dates have one there, so for others it is empty. */
export const dateUnit = (word: string) => (/^[\u3400-\u9fff]+$/.test(word) ? word : '');
