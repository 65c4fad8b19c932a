import type { LangText } from '@/core/database/records'
import { i18n } from './i18n'
import type { LangTag } from './langTags'

type MaybeText = string | null | undefined

/** How the merchant offers file names the languages of its texts. */
type LongTagTexts = { en?: MaybeText; 'zh-cn'?: MaybeText; 'zh-tw'?: MaybeText }

function createLangText(en: MaybeText, sc: MaybeText, tc: MaybeText): LangText | null {
  if (!en && !sc && !tc) return null
  return { en: en || '', sc: sc || '', tc: tc || '' }
}

/** Null if there is no text in any language. */
export function createLanguageObjectShortTag(
  source: { en?: MaybeText; sc?: MaybeText; tc?: MaybeText } | null | undefined,
): LangText | null {
  return createLangText(source?.en, source?.sc, source?.tc)
}

export function createLanguageObjectLongTag(
  source: LongTagTexts | null | undefined,
): LangText | null {
  return createLangText(source?.en, source?.['zh-cn'], source?.['zh-tw'])
}

/** Throws if there is no record, so that the caller can use another name instead. */
export function retrieveTextByLangTag<Field extends string, Text>(
  record: Readonly<Record<Field, Text>> | null | undefined,
  langTag: LangTag<Field>,
): Text {
  if (!record) throw new Error('There is no record to take a text from.')
  return record[langTag[i18n.locale]]
}
