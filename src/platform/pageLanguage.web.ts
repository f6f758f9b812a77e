/** Screen readers choose their voice by it. */
export function tellPageLanguage(language: string) {
  document.documentElement.lang = language;
}
