import type { LangText } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/i18nHelpers'

/**
 * Many fields of malls, shops and offers are stored as the JSON text of what their file said, and as
 * the empty text when it said nothing.
 */
export function getInfoByData<Value>(jsonText: string | null | undefined): Value | null {
  if (!jsonText) return null
  try {
    return JSON.parse(jsonText) as Value
  } catch {
    return null
  }
}

/** The text in the interface language; the empty text when there is none. */
export function getInfoByLanguageData(jsonText: string | null | undefined): string {
  return getInfoByLanguageObj(getInfoByData<Partial<LangText>>(jsonText))
}

export type Phase = { name: string; phone: string; phaseId: string | number }

type StoredPhase = {
  phase_name?: Partial<LangText>
  phone: string
  phase_id: string | number
}

/** The buildings of a mall, from its field `phase`. */
export function getPhaseObjByData(jsonText: string | null | undefined): Phase[] {
  const phases = getInfoByData<StoredPhase[]>(jsonText) ?? []
  return phases.map(({ phase_name, phone, phase_id }) => ({
    name: getInfoByLanguageObj(phase_name),
    phone,
    phaseId: phase_id,
  }))
}
