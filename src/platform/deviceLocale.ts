import { getLocales } from 'expo-localization'
import { I18nManager } from 'react-native'

export type DeviceLocale = {
  languageCode: string
  /** ISO 15924, such as "Hant", "Hans" or "Latn"; null where the device does not tell. */
  scriptCode: string | null
}

const traditionalRegions = ['HK', 'MO', 'TW']

/**
 * Browsers and many Android phones name a Chinese language by its region alone ("zh-HK"), so the
 * script follows from the region. Without a region Chinese means the simplified script.
 */
function findChineseScript(languageTag: string): string {
  const subtags = languageTag.split(/[-_]/).map(subtag => subtag.toUpperCase())
  if (subtags.includes('HANT')) return 'Hant'
  if (subtags.includes('HANS')) return 'Hans'
  return subtags.some(subtag => traditionalRegions.includes(subtag)) ? 'Hant' : 'Hans'
}

/** The languages that the user prefers, the favourite first. */
export function getPreferredLocales(): DeviceLocale[] {
  return getLocales().map(({ languageTag, languageCode, languageScriptCode }) => {
    const language = (languageCode ?? languageTag.split(/[-_]/)[0] ?? '').toLowerCase()
    const script = languageScriptCode ?? (language === 'zh' ? findChineseScript(languageTag) : null)
    return { languageCode: language, scriptCode: script }
  })
}

/** Without this a phone set to Arabic or Hebrew would mirror screens that are in English. */
export function layOutLeftToRight() {
  I18nManager.allowRTL(false)
  I18nManager.forceRTL(false)
}
