/** A phone knows the language of its apps. */
export function setPageLanguage(_language: string) {}
