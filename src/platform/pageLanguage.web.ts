/** Decides on the voice of screen readers, and on the shapes of Chinese characters. */
export function setPageLanguage(isoCode: string) {
  document.documentElement.lang = isoCode
}
