import type { LangText } from '@/core/database/records'
import { i18n, type TextKey, type TextOptions } from './i18n'
import type { LanguageCode } from './languageCodes'

const inLanguage =
  (locale: LanguageCode) =>
  (key: TextKey, options: TextOptions = {}): string =>
    i18n.t(key, { ...options, locale })

/** Texts in a fixed language, for entries that the app adds to lists from a server. */
export const i18nTranslator = {
  en: inLanguage('en'),
  tc: inLanguage('tc'),
  sc: inLanguage('sc'),
}

/** The text in the interface language, or an empty text if it is missing, but never another language. */
export function getInfoByLanguageObj(texts: Partial<LangText> | null | undefined): string {
  return texts?.[i18n.locale] ?? ''
}

type QueryValue = string | number | boolean | null | undefined | readonly (string | number)[]

/** Does not encode anything: values that need it must be encoded already. */
export function queryStringParams(params: Readonly<Record<string, QueryValue>>): string {
  return Object.entries(params)
    .map(([name, value]) => `${name}=${String(value)}`)
    .join('&')
}

export function escapeDoubleQuote(text: string): string {
  return text.replaceAll('"', '\\"')
}
