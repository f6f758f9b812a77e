import { getLocales, useLocales } from 'expo-localization';
import { Platform } from 'react-native';

export type Locale = { tag: string; language: string; country?: string };

/** The locale that the phone prefers, or nothing when it can't be read. */
export function phoneLocale(): Locale | undefined {
  try {
    const [{ languageTag: tag, languageCode, regionCode }] = getLocales();
    // Older versions of Android call Indonesian "in" in `languageCode`, but not in the tag.
    return languageCode ? { tag, language: tag.split(/[-_]/)[0]!, country: regionCode ?? undefined } : undefined;
  } catch {
    return undefined;
  }
}

/** The phone's locale tag where it can change under a running app. iOS restarts the app instead. */
export function useChangingLocale() {
  const [{ languageTag }] = useLocales();
  return Platform.OS === 'android' ? languageTag : undefined;
}
