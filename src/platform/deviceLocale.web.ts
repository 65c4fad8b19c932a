import { type DeviceLocale, readLanguageTag } from './languageTag'

/**
 * The languages that the user prefers, the favourite first. The phones' library finds out much more
 * about each, which takes a browser 20 ms of every start.
 */
export function getPreferredLocales(): DeviceLocale[] {
  return navigator.languages.map(readLanguageTag)
}

/** A browser mirrors only pages that ask for it. */
export function layOutLeftToRight() {}
