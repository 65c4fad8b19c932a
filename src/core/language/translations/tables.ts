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

/** A key that holds a text, not a list: the type for keys that are passed on to be shown. */
export type TextKey = keyof typeof texts
export type TranslationKey = TextKey | keyof typeof lists

type Table = Readonly<Record<TextKey, string>> & {
  readonly txt_month_names: readonly string[]
  readonly txt_day_names: readonly string[]
  readonly txt_salute: readonly Salutation[]
}

export const translations: {
  readonly [Key in TranslationKey]: Readonly<Record<LanguageCode, Table[Key]>>
} = { ...texts, ...lists }
