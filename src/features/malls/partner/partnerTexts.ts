import type { TextKey } from '@/core/language/i18n'
import { i18nTranslator } from '@/core/language/i18nHelpers'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { toText } from '@/core/values/fileValues'
import type { PartnerTexts } from './partnerRestaurant'

const suffixes = { eng: 'En', tch: 'Zht', sch: 'Zhs' } as const
/** The status of a queue names its languages differently. */
const shortSuffixes = { eng: 'En', tch: 'Zh', sch: 'Tc' } as const

const pickWith =
  (endings: Readonly<Record<string, string>>) =>
  (language: LongLanguageCode, stem: string, record: object | null | undefined): string => {
    const field = stem + (endings[language] ?? 'En')
    return toText((record as Record<string, unknown> | null | undefined)?.[field])
  }

/** A text of the app's own in the form in which the partner gives its words. */
export const toPartnerTexts = <Stem extends string>(stem: Stem, key: TextKey) =>
  ({
    [`${stem}En`]: i18nTranslator.en(key),
    [`${stem}Zht`]: i18nTranslator.tc(key),
    [`${stem}Zhs`]: i18nTranslator.sc(key),
  }) as PartnerTexts<Stem>

/** A text that the partner gives as, say, "suspendEn"; the empty text without one. */
export const getLocalizedString = pickWith(suffixes)

/** The same for the remark in the status of a queue. */
export const getLocalizedStringShortLanguage = pickWith(shortSuffixes)
