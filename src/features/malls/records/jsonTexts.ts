import type { LangText } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { toText, toWholeNumber } from '@/core/values/fileValues'

type JsonText = string | null | undefined

/** Stored JSON texts are empty where the file had no value. An empty or invalid text is read as null. */
function parse(jsonText: JsonText): unknown {
  if (!jsonText) return null
  try {
    return JSON.parse(jsonText)
  } catch {
    return null
  }
}

/** A stored list, such as a mall's phone numbers; empty if there is none. Old records may contain nulls. */
export function getInfoByData<Item>(jsonText: JsonText): Item[] {
  const value = parse(jsonText)
  return Array.isArray(value) ? (value as Item[]).filter(item => item !== null) : []
}

/** A stored text or number as a text; empty if there is none. */
export const getTextByData = (jsonText: JsonText): string => toText(parse(jsonText))

/** A stored id, which may be a number or a text; NaN if there is none. */
export function getIdByData(jsonText: JsonText): number {
  return toWholeNumber(parse(jsonText))
}

/** A stored text, or an address, in several languages. */
export function getLangTextByData(jsonText: JsonText): Partial<LangText> {
  return parse(jsonText) ?? {}
}

/** The text in the interface language; empty if there is none. */
export function getInfoByLanguageData(jsonText: JsonText): string {
  return getInfoByLanguageObj(getLangTextByData(jsonText))
}

export type Phase = { name: string; phone: string; phaseId?: string | number }
type StoredPhase = { phase_name: LangText; phone: string; phase_id?: string | number }

/** The buildings of a mall, from its field `phase`. */
export function getPhaseObjByData(jsonText: JsonText): Phase[] {
  return getInfoByData<StoredPhase>(jsonText).map(({ phase_name, phone, phase_id }) => ({
    name: getInfoByLanguageObj(phase_name),
    phone,
    phaseId: phase_id,
  }))
}
