import type { LanguageCode } from './languageCodes'

/** For each interface language, the field of a record that holds its text. */
export type LangTag<Field extends string = string> = Readonly<Record<LanguageCode, Field>>

/** For the name of a mall in the local database. */
export const MALL_LANG_TAG = { sc: 'sc', tc: 'tc', en: 'en' } as const satisfies LangTag

/** For the name of a mall in the member service's own list. */
export const VIP_MALL_LANG_TAG = {
  sc: 'nameLang3',
  tc: 'nameLang2',
  en: 'nameLang1',
} as const satisfies LangTag
