import type { Locale } from './locale';

export function phoneLocale(): Locale | undefined {
  const tag = navigator.language;
  const [language, ...rest] = tag?.split('-') ?? [];
  return language ? { tag, language, country: rest.find((part) => /^([A-Z]{2}|\d{3})$/.test(part)) } : undefined;
}

/** A browser's new language holds from the next load. */
export const useChangingLocale = (): string | undefined => undefined;
