/** A phone knows the language of its apps. */
export function tellPageLanguage(_language: string) {}
