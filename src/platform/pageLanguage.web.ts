/** Screen readers choose their voice by it, and browsers the form of Chinese characters. */
export function setPageLanguage(isoCode: string) {
  document.documentElement.lang = isoCode
}
