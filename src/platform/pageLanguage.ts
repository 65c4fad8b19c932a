/** Phones recognise the language from the text. */
export function setPageLanguage(_isoCode: string) {}
