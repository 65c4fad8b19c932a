import type { Dayjs } from 'dayjs'
import 'dayjs/locale/zh-cn'
import 'dayjs/locale/zh-hk'
import { i18n } from './i18n'

// The interface languages: English, Simplified Chinese and Traditional Chinese
export const LANG_EN = 'en'
export const LANG_SC = 'sc'
export const LANG_TC = 'tc'

/** In the order in which they are offered to shoppers. */
export const LANGUAGE_CODES_SHORT = [LANG_TC, LANG_SC, LANG_EN] as const
export type LanguageCode = (typeof LANGUAGE_CODES_SHORT)[number]

/** The same languages in the codes of the member service and the push back end. */
export const LANGUAGE_CODES_LONG = ['tch', 'sch', 'eng'] as const
export type LongLanguageCode = (typeof LANGUAGE_CODES_LONG)[number]

type MaybeCode = string | null | undefined

/** For codes from outside, such as the stored choice. */
export function isLanguageCode(code: unknown): code is LanguageCode {
  return LANGUAGE_CODES_SHORT.some(known => known === code)
}

export function getLongLanguageCode(language: MaybeCode): LongLanguageCode {
  if (language === 'tc') return 'tch'
  return language === 'sc' ? 'sch' : 'eng'
}

export function getLanguageCodeFromLanguageSetting(vipLanguage: MaybeCode): LanguageCode {
  if (vipLanguage === 'tch') return 'tc'
  return vipLanguage === 'sch' ? 'sc' : 'en'
}

/** The vacancy service knows no Simplified Chinese and answers in English instead. */
export function getValidLanguageCodeForParkingVacancy(vipLanguage: MaybeCode): 'en_us' | 'zh_hk' {
  return vipLanguage === 'tch' ? 'zh_hk' : 'en_us'
}

/** The payment gateway's own codes: Simplified Chinese is "zh_SC" there. */
export function getLocaleCodeFromLanguageSetting(
  vipLanguage: MaybeCode,
): 'en_US' | 'zh_HK' | 'zh_SC' {
  if (vipLanguage === 'tch') return 'zh_HK'
  return vipLanguage === 'sch' ? 'zh_SC' : 'en_US'
}

export function getLocaleISOCodeFromLanguageSetting(
  vipLanguage: MaybeCode,
): 'en' | 'zh-HK' | 'zh-CN' {
  if (vipLanguage === 'tch') return 'zh-HK'
  return vipLanguage === 'sch' ? 'zh-CN' : 'en'
}

const dateLocales = { en: 'en', tc: 'zh-hk', sc: 'zh-cn' } as const satisfies Record<
  LanguageCode,
  string
>

/** The same date, whose month and day names are written in the interface language. */
export function changeDateLocale(date: Dayjs): Dayjs {
  return date.locale(dateLocales[i18n.locale])
}

type NumberedNames<Text> = { nameLang1: Text; nameLang2: Text; nameLang3: Text }

/** Picks a name from a record of the member service: 2 is Traditional Chinese, 3 Simplified. */
export function getLocalizedTextNameLangObj<Text>(
  language: MaybeCode,
  names: Readonly<NumberedNames<Text>>,
): Text {
  if (language === 'sc') return names.nameLang3
  return language === 'tc' ? names.nameLang2 : names.nameLang1
}
