/**
 * Screen readers choose their voice by the page's language, and browsers the shapes of Chinese characters.
 */
export function setPageLanguage(isoCode: string) {
  document.documentElement.lang = isoCode
}
