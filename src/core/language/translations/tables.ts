import type { LanguageCode } from '@/core/language/languageCodes'
import { accountTexts } from './accountTexts'
import { bookingTexts } from './bookingTexts'
import { commonTexts } from './commonTexts'
import { directoryTexts } from './directoryTexts'
import { eventTexts } from './eventTexts'
import { homeTexts } from './homeTexts'
import { lists, type Salutation } from './lists'
import { mallTexts } from './mallTexts'
import { memberZoneTexts } from './memberZoneTexts'
import { offerTexts } from './offerTexts'
import { parkingRegistrationTexts } from './parkingRegistrationTexts'
import { parkingTexts } from './parkingTexts'
import { paymentTexts } from './paymentTexts'
import { receiptTexts } from './receiptTexts'
import { redemptionTexts } from './redemptionTexts'
import { rewardTexts } from './rewardTexts'

const texts = {
  ...commonTexts,
  ...accountTexts,
  ...mallTexts,
  ...homeTexts,
  ...rewardTexts,
  ...paymentTexts,
  ...redemptionTexts,
  ...memberZoneTexts,
  ...offerTexts,
  ...eventTexts,
  ...directoryTexts,
  ...bookingTexts,
  ...receiptTexts,
  ...parkingTexts,
  ...parkingRegistrationTexts,
}

/** A key that holds a text. Take this type for a key that is passed on to be shown. */
export type TextKey = keyof typeof texts
export type TranslationKey = TextKey | keyof typeof lists

export type TranslationTable = Readonly<Record<TextKey, string>> & {
  readonly txt_month_names: readonly string[]
  readonly txt_day_names: readonly string[]
  readonly txt_salute: readonly Salutation[]
}

const allEntries = Object.entries({ ...texts, ...lists })

function pickTable(language: LanguageCode): TranslationTable {
  const table: Record<string, unknown> = {}
  for (const [key, translation] of allEntries) table[key] = translation[language]
  return table as TranslationTable
}

export const enTranslations = pickTable('en')
export const scTranslations = pickTable('sc')
export const tcTranslations = pickTable('tc')
