import type { LanguageCode } from '@/core/language/languageCodes'

/** One value in the three languages, side by side, so that none is forgotten. */
export type Translation<Value = string> = Readonly<Record<LanguageCode, Value>>

export type Translations = Readonly<Record<string, Translation>>
