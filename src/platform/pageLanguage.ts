/** Phones read the language off the text. */
export function setPageLanguage(_isoCode: string) {}
