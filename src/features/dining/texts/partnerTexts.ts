import type { LongLanguageCode } from '@/core/language/languageCodes'
import { toText } from '@/core/values/fileValues'

const suffixes = { eng: 'En', tch: 'Zht', sch: 'Zhs' } as const
/** The status of a queue names its languages differently. */
const shortSuffixes = { eng: 'En', tch: 'Zh', sch: 'Tc' } as const

const pickWith =
  (endings: Readonly<Record<string, string>>) =>
  (language: LongLanguageCode, stem: string, record: object | null | undefined): string => {
    const field = stem + (endings[language] ?? 'En')
    return toText((record as Record<string, unknown> | null | undefined)?.[field])
  }

/** A text that the partner gives as, say, "suspendEn"; the empty text without one. */
export const getLocalizedString = pickWith(suffixes)

/** The same for the remark in the status of a queue. */
export const getLocalizedStringShortLanguage = pickWith(shortSuffixes)
