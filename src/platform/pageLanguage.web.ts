/** Screen readers choose their voice by it. */
export function setPageLanguage(language: string) {
  document.documentElement.lang = language;
}
