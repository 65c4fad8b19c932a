import { getLocales } from 'expo-localization'
import { I18nManager } from 'react-native'
import { type DeviceLocale, readLanguageTag } from './languageTag'

/** The languages that the user prefers, the favourite first. */
export function getPreferredLocales(): DeviceLocale[] {
  return getLocales().map(({ languageTag, languageScriptCode }) => {
    const { languageCode, scriptCode } = readLanguageTag(languageTag)
    return { languageCode, scriptCode: languageScriptCode ?? scriptCode }
  })
}

/** Without this a phone set to Arabic or Hebrew would mirror screens that are in English. */
export function layOutLeftToRight() {
  I18nManager.allowRTL(false)
  I18nManager.forceRTL(false)
}
