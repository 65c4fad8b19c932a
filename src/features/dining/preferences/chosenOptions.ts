import type { BookingPurpose, TablePreference } from '../partner/partnerReplies'

export type OptionId = number | string

/** The English text of the option for "no preference". */
export const ANY = 'Any'

/** The value for the partner: the id of "Any", or those of the chosen options. */
function joinIds(anyId: OptionId | undefined, ids: readonly OptionId[]): string {
  return anyId === undefined ? ids.join(',') : String(anyId)
}

export function joinPreferences(
  data: readonly TablePreference[] | undefined,
  selectedPrefAny: boolean,
  selectedPrefList: readonly OptionId[],
): string {
  const any = selectedPrefAny ? data?.find(({ titleEn }) => titleEn === ANY) : undefined
  return joinIds(any?.pId, selectedPrefList)
}

export function joinPurposes(
  data: readonly BookingPurpose[] | undefined,
  selectedPurposeAny: boolean,
  selectedPurposeList: readonly OptionId[],
): string {
  const any = selectedPurposeAny ? data?.find(({ purposeEn }) => purposeEn === ANY) : undefined
  return joinIds(any?.ppId, selectedPurposeList)
}
